namespace MatchGame;

/// <summary>
/// Collects the results of one visit to the board, which may take in several levels, and stores them anew after each,
/// so that nothing is lost whenever the game ends.
/// </summary>
public static class Match3ResultAdapter
{
    private static readonly List<LevelResult> LevelsComplete = [], LevelsFail = [];
    private static int usedLives;

    /// <summary>The player leaves the board: the town may now take in the stored result.</summary>
    public static event Action? Finished;

    /// <summary>Each level counts once in a visit, with its latest result.</summary>
    public static void SendLevelResult(LevelResult result, QuestType type, int usedLive, string eventId)
    {
        LevelsComplete.RemoveAll(known => known.LevelId == result.LevelId);
        LevelsFail.RemoveAll(known => known.LevelId == result.LevelId);
        usedLives += usedLive;
        (result.Result != 0 ? LevelsComplete : LevelsFail).Add(result);
        new Match3Result(type, usedLives, eventId, [.. LevelsComplete], [.. LevelsFail]).Save();
    }

    public static void ExitFromMatch() => Finished?.Invoke();

    /// <summary>The next visit begins with nothing.</summary>
    public static void ClearData()
    {
        LevelsComplete.Clear();
        LevelsFail.Clear();
        usedLives = 0;
    }
}
