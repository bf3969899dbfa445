/*
 * Counts what the player buys and uses, and sends it with the level's targets and turns as one
 * table for each event. The counters lie in the instance that belongs to the current World, which
 * the static methods reach through Now. The start, complete and finish events clear them after
 * reporting; a fail keeps them, so the next report counts on from there.
 */
using Quarrowfall.Player.Reports;

namespace MatchGame;

/// <summary>Reports what happens in a level: its start, its end, and what the player used and bought on the way.</summary>
public sealed class AnalyticsAdapter
{
    private readonly Table m_BuyBonusesCount = [];
    private int m_countUseBombBonys, m_buyStepsCount;

    private static AnalyticsAdapter Now => World.Current.Part<AnalyticsAdapter>();

    public static void AddUseBombBonys() => Now.m_countUseBombBonys++;

    /// <summary>
    /// A type not yet in the table counts as 0, so its first purchase stores 1 and its second 2.
    /// </summary>
    public static void AddBuyBonuses(string type) => Now.m_BuyBonusesCount[type] = Now.m_BuyBonusesCount.Get(type, 0) + 1;

    public static void AddBuySteps() => Now.m_buyStepsCount++;

    public static void SendStartEvent(string levelId, IReadOnlyList<TargetBase> targets, int turns, string levelSessionId, Table bonuses)
    {
        Table data = GetStandartTable(targets, turns, levelSessionId);
        data["StartBonuses"] = bonuses;
        // A table of its own, since ClearAnalyticData empties the shared one right after the
        // report.
        data["BuyBonusesCount"] = new Table(Now.m_BuyBonusesCount);
        if (SaveDataAtapter.Player.HasUnlimitedLives)
            data["Lives"] = SaveDataAtapter.GetGameLife();
        Report(levelId, "StartGame", data);
        ClearAnalyticData();
    }

    /// <summary>The player may buy turns and go on, so nothing is forgotten yet.</summary>
    public static void SendFailEvent(string levelId, IReadOnlyList<TargetBase> targets, int turns, string levelSessionId)
    {
        Table data = GetStandartTable(targets, turns, levelSessionId);
        AddPlay(data);
        data["Lives"] = SaveDataAtapter.GetGameLife();
        // The number of step purchases is part of the name: a fail before any purchase is
        // FailGame_0, one after the first is FailGame_1.
        Report(levelId, $"FailGame_{Now.m_buyStepsCount}", data);
    }

    public static void SendCompleteEvent(string levelId, IReadOnlyList<TargetBase> targets, int turns, string levelSessionId, int gameCurrencyCount, int addedStar)
    {
        Table data = GetStandartTable(targets, turns, levelSessionId);
        AddPlay(data);
        data["currentStar"] = SaveDataAtapter.Player.QuestStars;
        data["addedStar"] = addedStar;
        data["GameCurrencyCount"] = CheckGameCurrency(gameCurrencyCount);
        Report(levelId, "CompleteTargets", data);
        ClearAnalyticData();
    }

    public static void SendFinishLevelEvent(string levelId, IReadOnlyList<TargetBase> targets, int turns, string levelSessionId, int gameCurrencyCount, string eventId)
    {
        Table data = GetStandartTable(targets, turns, levelSessionId);
        data["GameCurrencyCount"] = CheckGameCurrency(gameCurrencyCount);
        if (eventId != "")
            data["eventId"] = eventId;
        Report(levelId, "FinishGame", data);
        ClearAnalyticData();
    }

    /// <summary>
    /// Takes no more than the first two targets; where one is missing, its key stays and holds
    /// null.
    /// </summary>
    private static Table GetStandartTable(IReadOnlyList<TargetBase> targets, int turns, string levelSessionId) => new()
    {
        ["FirstTarget"] = targets.Count > 0 ? GetTargetInfo(targets[0]) : null,
        ["SecondTarget"] = targets.Count > 1 ? GetTargetInfo(targets[1]) : null,
        ["TurnCount"] = turns,
        ["LevelSessionID"] = levelSessionId,
    };

    /// <summary>
    /// OverflowTargetCount is the whole count and not just the surplus: a CountLogic of 20 and an
    /// OverflowCount of 3 give 23.
    /// </summary>
    private static Table GetTargetInfo(TargetBase target) => new()
    {
        ["Target"] = target is Color6Target color ? $"{target.TargetType}:{color.Color}" : target.TargetType.ToString(),
        ["TargetCount"] = target.Quantity,
        ["OverflowTargetCount"] = target.CountLogic + target.OverflowCount,
    };

    private static void AddPlay(Table data)
    {
        data["Stats"] = GameControllerBase.GameFieldController.Stats.AllStats;
        data["InGameBonuses"] = new Table { ["Hammer"] = Now.m_countUseBombBonys };
        data["BuyStepsCount"] = Now.m_buyStepsCount;
    }

    /// <summary>
    /// A count below 0 goes out as a text that says so, while 0 is a real count and gives "0".
    /// </summary>
    private static string CheckGameCurrency(int gameCurrencyCount) => gameCurrencyCount < 0 ? "not calculate points" : gameCurrencyCount.ToString();

    /// <summary>
    /// Has to run after Report, and needs the field controller to exist, as it also clears the
    /// board's statistics.
    /// </summary>
    private static void ClearAnalyticData()
    {
        Now.m_countUseBombBonys = Now.m_buyStepsCount = 0;
        Now.m_BuyBonusesCount.Clear();
        GameControllerBase.GameFieldController.Stats.ClearStatDestroy();
    }

    private static void Report(string levelId, string name, Table data) => Analytics.SendMatch3Analytic(levelId, new() { [name] = data });
}
