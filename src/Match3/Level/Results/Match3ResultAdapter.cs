namespace MatchGame;

/// <summary>
/// Collects the results of one visit to the board, which may take in several levels, and stores them anew after each,
/// so that nothing is lost whenever the game ends.
/// </summary>
public sealed class Match3ResultAdapter
{
    private readonly List<LevelResult> won = [], lost = [];
    private int usedLives;
    private Action? finished;

    /// <summary>The player leaves the board: the town may now take in the stored result.</summary>
    public static event Action? Finished { add => Visit.finished += value; remove => Visit.finished -= value; }

    private static Match3ResultAdapter Visit => World.Current.Part<Match3ResultAdapter>();

    /// <summary>Each level counts once in a visit, with its latest result. A level that was won stays won, however another try ends.</summary>
    public static void SendLevelResult(LevelResult result, QuestType type, int usedLive, string eventId)
    {
        Match3ResultAdapter visit = Visit;
        visit.usedLives += usedLive;
        bool isWon = result.Result != 0;
        if (isWon || !visit.won.Exists(known => known.LevelId == result.LevelId))
        {
            visit.won.RemoveAll(known => known.LevelId == result.LevelId);
            visit.lost.RemoveAll(known => known.LevelId == result.LevelId);
            (isWon ? visit.won : visit.lost).Add(result);
        }
        new Match3Result(type, visit.usedLives, eventId, [.. visit.won], [.. visit.lost]).Save();
    }

    public static void ExitFromMatch() => Visit.finished?.Invoke();

    /// <summary>The next visit begins with nothing.</summary>
    public static void ClearData()
    {
        Match3ResultAdapter visit = Visit;
        visit.won.Clear();
        visit.lost.Clear();
        visit.usedLives = 0;
    }
}
