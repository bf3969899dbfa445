namespace Quarrowfall.Town.Server;

/// <summary>Asks the player whether the server's copy may take the place of what he has reached on this device.</summary>
internal static class ServerCopyQuestion
{
    /// <summary>True when he wants the copy.</summary>
    public static async Task<bool> Ask(int ownLevel, Table copy)
    {
        TaskCompletionSource<bool> answer = new();
        MessageBox.Show(new("server_copy_title", ServerCopy.IsAfterStory(copy) ? "server_copy_finished" : "server_copy_text")
        {
            Values = [ownLevel, copy.Int(SaveKeys.Level)],
            Answers = [new("server_copy_keep", () => answer.TrySetResult(false)), new("server_copy_take", () => answer.TrySetResult(true))],
        });
        return await answer.Task;
    }
}
