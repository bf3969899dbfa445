using System.Globalization;

namespace Quarrowfall.Player.Reports;

/// <summary>
/// What the game's publisher hears: every report as it is, and besides, for those that he counts, a flat one with texts only.
/// A report of another form than expected is only passed on.
/// </summary>
internal static class PublisherEvents
{
    private const string Original = "Original_", Own = "QX_Tvl_";

    /// <summary>The report as it is: one text with all its values.</summary>
    public static void PassOn(string name, Table values) => Tell(Original + name, new() { [name] = JsonHelper.Write(values) });

    /// <summary>Purchases in the town, and quests.</summary>
    public static void TellOfTown(string subCategory, object? attributes)
    {
        if (attributes == null)
            return;
        if (subCategory is "BuyDust" or "BuyHealth" or "EmptyLife")
            Tell(Own + subCategory, Flat(attributes as Table));
        else if (subCategory == "Quest")
            Tell(Own + subCategory, new() { ["Detail"] = JsonHelper.Write(attributes) });
    }

    /// <summary>Levels, lessons and payments.</summary>
    /// <param name="values">One pair: what it is about, and what has happened.</param>
    public static void SendDataToAppsflyer(string category, Table values)
    {
        (object key, object? value) = values.First();
        string about = Text(key);
        if (category == nameof(Analytics.AnalyticsCategory.Match3Events) && value is Table level)
        {
            SendAppsflyerStartgame(about, level);
            SendAppsflyerEndGame(about, level);
        }
        else if (category == nameof(Analytics.AnalyticsCategory.Tutorial))
        {
            Tell($"{Own}Tutorial", new() { ["TutorialEvent"] = JsonHelper.Write(values) });
        }
        SendAppsflyerPayment(values.Inner("BuyPremiumCoin") ?? (value as Table)?.Inner("BuyPremiumCoinM3"));
    }

    private static void SendAppsflyerStartgame(string levelId, Table level)
    {
        if (level.Inner("StartGame") is not { } start || !start.ContainsKey("LevelSessionID"))
            return;
        Table told = Begin(levelId, start);
        foreach ((object name, object? value) in Flat(start.Inner("StartBonuses")))
            told[$"StartBonuses{name}"] = value;
        CopyJson(start, "BuyBonusesCount", told);
        Copy(start, told, "Lives");
        told["Detail"] = Detail(levelId, new() { ["StartBonuses"] = start["StartBonuses"] });
        Tell($"{Own}StartGame", told);
    }

    private static void SendAppsflyerEndGame(string levelId, Table level)
    {
        if (level.Inner("FinishGame") is { } finish && finish.ContainsKey("LevelSessionID"))
        {
            Table told = Begin(levelId, finish);
            Copy(finish, told, "GameCurrencyCount");
            Tell($"{Own}FinishGame", told);
        }
        else if (level.Inner("CompleteTargets") is { } won && won.ContainsKey("LevelSessionID"))
        {
            Table told = Begin(levelId, won);
            Copy(won, told, "GameCurrencyCount");
            AddPlay(won, told);
            told["Detail"] = Detail(levelId, new() { ["InGameBonuses"] = won["InGameBonuses"], ["BuyStepsCount"] = won["BuyStepsCount"] });
            Tell($"{Own}CompleteTargets", told);
        }
        else if (level.Keys.Select(Text).FirstOrDefault(static name => name.Contains("FailGame_", StringComparison.Ordinal)) is { } counter
            && level.Inner(counter) is { } lost && lost.ContainsKey("LevelSessionID"))
        {
            Table told = Begin(levelId, lost);
            told["FailCounter"] = counter;
            Copy(lost, told, "Lives");
            AddPlay(lost, told);
            told["Detail"] = Detail(levelId, new() { ["InGameBonuses"] = lost["InGameBonuses"], ["BuyStepsCount"] = lost["BuyStepsCount"], ["FailCounter"] = counter });
            Tell($"{Own}FailGame", told);
        }
    }

    /// <summary>A purchase of coins, in the town or in a level. One that failed has no price and isn't told of.</summary>
    private static void SendAppsflyerPayment(Table? purchase)
    {
        if (purchase?["AppPurchaseSKU"] is not string product || !purchase.ContainsKey("AppPurchasePrice"))
            return;
        Table told = new()
        {
            ["af_currency"] = "RMB",
            ["af_revenue"] = purchase.Int("AppPurchasePrice").ToString(CultureInfo.InvariantCulture),
            ["af_quantity"] = "1",

            // Only for the detail: by itself an empty text isn't told.
            [product] = "",
            ["af_GameIapName"] = product,
            ["Status"] = purchase.ContainsKey("Status") ? purchase["Status"] as string : "empty",
        };
        told["Detail"] = JsonHelper.Write(told);
        told["IsOfficiallyOrder"] = OperatorRecords.IsOfficiallyVersion.ToString();
        OperatorRecords.SendDataToSarvikBI(nameof(Analytics.AnalyticsCategory.CityEvent), OperatorRecords.Payment, new() { [OperatorRecords.Payment] = new Table(told) });
        Tell($"{Own}BuyPremiumCoin", told);
    }

    private static Table Begin(string levelId, Table happened) => new() { ["LevelID"] = levelId, ["LevelSessionID"] = Text(happened["LevelSessionID"]) };

    private static void AddPlay(Table happened, Table told)
    {
        Copy(happened, told, "BuyStepsCount");
        foreach ((object name, object? value) in Flat(happened.Inner("InGameBonuses")))
            told[name] = value;
        CopyJson(happened, "ElementsCount", told);
    }

    private static void Copy(Table from, Table to, string key)
    {
        if (from.TryGetValue(key, out object? value))
            to[key] = Text(value);
    }

    private static void CopyJson(Table from, string key, Table to)
    {
        if (from.TryGetValue(key, out object? value))
            to[key] = JsonHelper.Write(value);
    }

    private static string Detail(string levelId, Table values) => JsonHelper.Write(new Table { [levelId] = values });

    private static string Text(object? value) => Convert.ToString(value, CultureInfo.InvariantCulture) ?? "";

    /// <summary>Names and values as texts. Tables within can't be told so; none of those that are has any.</summary>
    private static Table Flat(Table? table) => new((table ?? []).Select(static pair => KeyValuePair.Create<object, object?>(Text(pair.Key), Text(pair.Value))));

    /// <summary>Empty texts aren't told, and neither is a report without any others.</summary>
    private static void Tell(string name, Table values)
    {
        Table told = new(values.Where(static pair => pair.Value is string { Length: > 0 }));
        if (told.Count == 0)
            return;
        Log.Info($"====>>Analys: {name} - {JsonHelper.Write(told)}");
        Services.Publisher.Report(name, told);
    }
}
