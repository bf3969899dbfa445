using Quarrowfall.Kit.Storage;

namespace Quarrowfall.Check;

/// <summary>
/// All that the game reports, and with which values. Whoever counts the reports relies on these names, so that a test and every play script
/// hold what was sent against them.
/// </summary>
public static class ReportCatalogue
{
    private static readonly string[] LevelMembers = ["FirstTarget", "SecondTarget", "TurnCount", "LevelSessionID"];
    private static readonly string[] StockMembers = ["premiumCoin", "gameCoin", "StartBonuses/First", "StartBonuses/Second", "StartBonuses/Third", "InGameBonuses/Hammer"];

    public static readonly IReadOnlyList<Row> Rows =
    [
        City("InitGameState", "premiumCoin", "gameCoin", "star"),
        City("StartGame", [.. StockMembers.Select(static member => $"*/{member}")]),
        City("ContinueGame", [.. StockMembers.Select(static member => $"*/{member}")]),
        City("Quest", "*=Take"),
        City("Quest", "*=\u0421omplete"),
        City("UpdateBuilding", "*", "gameCoin", "Quest"),
        City("UpdateBuilding", "*", "gameCoin", "premiumCoin", "PremiumCoinsCount", "Quest"),
        City("BuyHealth", "quest_id", "after premiumCoin", "after gameCoin", "cost"),
        City("BuyDust", "Quest", "Name", "after premiumCoin", "after gameCoin", "premiumCoin", "gameCoin", "gameCoin received", "Status=Success"),
        City("BuyDust", "Quest", "Name", "after premiumCoin", "after gameCoin", "Status=Fail"),
        City("BuyNoDustWindow", "Quest", "after premiumCoin", "after gameCoin", "premiumCoin", "gameCoin", "cost", "gameCoin received", "Status=Success"),
        City("BuyPremiumCoin", "AppPurchaseSKU", "AppPurchasePrice", "Quest", "Status=Success", "premiumCoin"),
        City("BuyPremiumCoin", "AppPurchaseSKU", "Quest", "Status=Fail", "Reason"),
        City("BuyPremiumCoin", "AppPurchaseSKU", "AppPurchasePrice", "Quest", "Status=Fail", "premiumCoin"),
        City("Restore", "current object", "target object", "Quest", "gameCoin", "cost", "premiumCoin", "after gameCoin"),
        City("ChangeSkin", "Name", "Quest", "Status=Success"),
        City("Remove", "Object", "Quest", "price/type", "price/cost", "after premiumCoin", "after gameCoin"),
        City("MillDust", "Garden", "Quest", "*Coin", "prizeCount"),
        City("DailyBonus", "Quest", "CurrentDay", "*"),
        City("characterHelpDesire", "CitizenName", "HelpDesireID", "Solution ", "health ", "cost"),
        City("EventWindow", "*=enter"),
        City("EventWindow", "success", "Reward/GameCurrency", "Reward/PremiumCurrency", "Reward/InfinityLife", "Reward/IntroFirstBonus", "Reward/IntroSecondBonus", "Reward/IntroThirdBonus",
            "Reward/InMatchBonus", "Reward/Prestige", "Reward/Decoration"),
        City("PushNotification", "LifePush", "ResourcePush", "EventPush", "GiftPush", "SettingsPush"),
        City("StartBuildDecorationFromStore", "Name", "Quest"),
        City("StartBuildDecorationFromStore", "Name", "Quest", "gameCoin", "Status=Fail"),
        City("StartBuildDecorationFromStock", "Name", "Quest"),
        City("StartBuildDecorationFromGift", "Name", "Quest"),
        .. new[] { "Store", "Stock", "Gift" }.Select(static shelf => City($"FinishBuildDecorationFrom{shelf}", "gameCoin", "decoration", "cost", "premiumCoin", "Status=Success")),
        .. Window("Health", "Lives"),
        .. Window("Store"),
        .. Window("Dust", "gameCoin"),
        .. Window("Decoration"),
        .. Window("Leaderboard"),
        City("Button", "Leaderboard/*=home"),
        City("Button", "Leaderboard/*=travel"),
        .. new[] { "enter", "find", "read", "comics" }.Select(static action => City("Button", $"Puzzle/*={action}")),
        City("Button", "Puzzle/*=dig", "Puzzle/GameCurrency", "Puzzle/PremiumCurrency", "Puzzle/LifesCount", "Puzzle/IntroFirstBonus", "Puzzle/IntroSecondBonus", "Puzzle/IntroThirdBonus", "Puzzle/InMatchBonus"),
        City("Button", "Quest/*=close"),
        City("Button", "Play/*/new=char"),
        City("Button", "PutStock/decor_name", "PutStock/quest_id", "PutStock/result=success"),
        City("Button", "characterHelpDesire=close"),
        Level("StartGame", "StartBonuses", "BuyBonusesCount"),
        Level("FailGame_*", "Stats", "InGameBonuses/Hammer", "BuyStepsCount", "Lives"),
        Level("CompleteTargets", "currentStar", "addedStar", "InGameBonuses/Hammer", "GameCurrencyCount", "Stats", "BuyStepsCount"),
        Level("FinishGame", "GameCurrencyCount"),
        new("Match3Events", "*", "BuyPremiumCoinM3/AppPurchaseSKU", "BuyPremiumCoinM3/Quest", "BuyPremiumCoinM3/Status"),
        new("Match3Events", "*", "WinCounterEvent/TimeStamp", "WinCounterEvent/WinCounter"),
        new("Tutorial", "*"),
    ];

    /// <param name="Event">What it is about: the kind of the event, the level or the lesson; "*" for any.</param>
    /// <param name="Members">The values that it has at least, as ways from the outside in. "*" stands for any letters of a name, and "=" for a value.</param>
    public sealed record Row(string Category, string Event, params string[] Members)
    {
        public bool Fits(string category, string about, object? values) =>
            category == Category && Matches(about, Event) && Members.All(member => Has(values, member.Split('/')));

        public override string ToString() => $"{Category} {Event}: {string.Join(", ", Members)}";

        private static bool Has(object? values, ReadOnlySpan<string> way)
        {
            if (way.Length == 0)
                return true;
            string[] parts = way[0].Split('=');
            foreach ((object name, object? value) in values as Table ?? [])
                if (Matches((string)name, parts[0]) && (parts.Length == 1 || value as string == parts[1]) && Has(value, way[1..]))
                    return true;
            return false;
        }

        private static bool Matches(string text, string pattern) => System.IO.Enumeration.FileSystemName.MatchesSimpleExpression(pattern, text, ignoreCase: false);
    }

    /// <summary>The rows that a report fits; none for one that nobody expects.</summary>
    /// <param name="line">As the game has written it into its file.</param>
    public static Row[] Find(string line)
    {
        Table report = (Table)JsonHelper.Parse(line)!;
        (object about, object? values) = report.Inner("values")!.Single();
        return [.. Rows.Where(row => row.Fits(report.Text("name"), (string)about, values))];
    }

    private static Row City(string kind, params string[] members) => new("CityEvent", kind, members);

    private static Row Level(string what, params string[] members) => new("Match3Events", "*", [.. LevelMembers.Concat(members).Select(member => $"{what}/{member}")]);

    private static Row[] Window(string group, params string[] members) =>
        [.. new[] { "enter", "close" }.Select(action => City("Button", [$"{group}/*={action}", .. members.Select(member => $"{group}/{member}")]))];
}
