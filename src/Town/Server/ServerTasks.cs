namespace Quarrowfall.Town.Server;

/// <summary>For what the game can do without until the server answers again.</summary>
internal static class ServerTasks
{
    /// <summary>Ends without an error, too, when the server can't be reached or refuses.</summary>
    /// <param name="loss">What the log says then.</param>
    /// <param name="note">A warning, unless a developer has asked for it himself.</param>
    public static async Task OrNote(this Task asking, string loss, Action<string>? note = null)
    {
        try
        {
            await asking;
        }
        catch (ServerException error)
        {
            (note ?? Log.Warning)($"{loss}: {error.Message}");
        }
    }
}
