namespace Quarrowfall.Town.Server;

/// <summary>
/// What this run of the game knows of the player's state on the server. Nothing takes its place before it has been seen: a game that has lost
/// its save begins anew, and would wipe out the last that is left of the town.
/// </summary>
internal sealed class ServerCopy(ServerGameStateController server)
{
    private enum Standing
    {
        Unseen,
        IsFurther,
        MayBeReplaced,
    }

    private Standing standing;
    private Task? search;

    /// <summary>Asks the server for it. Null when the device's own state is as far, or the server has none. Throws without an answer.</summary>
    public async Task<Table?> FindFurther(bool isWaitedFor)
    {
        Table copy = await Load(isWaitedFor);
        standing = IsFurther(copy) ? Standing.IsFurther : Standing.MayBeReplaced;
        return standing == Standing.IsFurther ? copy : null;
    }

    /// <summary>The device has taken it over, or the player has seen it and goes on without it.</summary>
    public void Settle() => standing = Standing.MayBeReplaced;

    /// <summary>
    /// Asks the server first as long as it hasn't answered. Nothing is taken from under a running game: a copy that is further stays as it is
    /// until the player has seen it.
    /// </summary>
    public async Task<bool> MayBeReplaced()
    {
        if (standing == Standing.Unseen)
            await (search is { IsCompleted: false } ? search : search = FindLate());
        return standing == Standing.MayBeReplaced;
    }

    /// <summary>The start didn't wait for the answer.</summary>
    private async Task FindLate()
    {
        try
        {
            if (await FindFurther(isWaitedFor: false) is { } further)
                ServerCopyQuestion.AskInTown(further, Send);
        }
        catch (ServerException error)
        {
            Log.Warning($"Nothing is sent to the server before it has shown its copy: {error.Message}");
        }

        void Send()
        {
            Settle();
            State.Player.Save(force: true);
        }
    }

    /// <summary>Than the player's own state. The level says little in the rounds after the story, but any of them is further than a story that goes on.</summary>
    public static bool IsFurther(Table copy)
    {
        int own = State.Player.Level;
        return IsAfterStory(copy) ? !IsAfterStory(own, State.Player.UsedQuests) : own != 0 && copy.Int(SaveKeys.Level) > own;
    }

    public static bool IsAfterStory(Table values) => IsAfterStory(values.Int(SaveKeys.Level, 1), values.Inner(SaveKeys.UsedQuests));

    private async Task<Table> Load(bool isWaitedFor)
    {
        try
        {
            return (await server.GetGameState(State.Player.GameId, isWaitedFor)).Values;
        }
        catch (ServerUnknownPlayerException)
        {
            return [];
        }
    }

    /// <summary>Older versions of the game gave a finished story the level 0.</summary>
    private static bool IsAfterStory(int level, Table? quests) => level == 0 || quests?.Inner("__current")?.Text("__puzzle") == "fin00";
}
