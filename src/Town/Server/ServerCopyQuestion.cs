namespace Quarrowfall.Town.Server;

/// <summary>The server has a game of the player's that is further than this device's: he decides which one he goes on with.</summary>
internal static class ServerCopyQuestion
{
    private const string FromServer = "replaced_of_server", FromDevice = "replaced_by_server";

    /// <summary>Before the town is there. A player who has nothing yet, or has lost it, gets the copy without being asked.</summary>
    /// <returns>False when neither could make way for the other.</returns>
    public static async Task<bool> AskAtStart(Table copy) =>
        !State.Player.HasProgress || await IsWanted(copy) ? TwoTowns.Take(copy, FromDevice) : TwoTowns.Leave(copy, FromServer);

    /// <summary>As soon as nothing else has the player's attention in his town.</summary>
    /// <param name="settled">It is decided which game goes on.</param>
    public static void AskInTown(Table copy, Action settled) =>
        Main.Instance.Run(Stage.Current.Show(Act.Account, () => LetChoose(copy, settled), static () => !State.Current.IsAlien));

    private static async void LetChoose(Table copy, Action settled)
    {
        // He may have come as far by now.
        if (!ServerCopy.IsFurther(copy))
            settled();
        else if (await IsWanted(copy))
            Main.Instance.synchronizer.ShowSync(() => Settle(TwoTowns.Take(copy, FromDevice)));
        else
            Settle(TwoTowns.Leave(copy, FromServer));

        void Settle(bool isSaved)
        {
            if (isSaved)
                settled();
        }
    }

    private static async Task<bool> IsWanted(Table copy)
    {
        TaskCompletionSource<bool> answer = new();
        MessageBox.Show(new("server_copy_title", ServerCopy.IsAfterStory(copy) ? "server_copy_finished" : "server_copy_text")
        {
            Values = [State.Player.Level, copy.Int(SaveKeys.Level)],
            Answers = [new("server_copy_keep", () => answer.TrySetResult(false)), new("server_copy_take", () => answer.TrySetResult(true))],
        });
        return await answer.Task;
    }
}
