namespace Quarrowfall.Player.Reports;

/// <summary>
/// The one front through which every area reports what the player does. A report is one line at the place where the thing happens;
/// it never changes the game.
/// </summary>
public static class Analytics
{
    /// <summary>The names are part of the reports.</summary>
    public enum AnalyticsCategory
    {
        Match3Events,
        CityEvent,
        Tutorial,
    }

    /// <summary>The names are part of the reports.</summary>
    public enum CityEventCategory
    {
        StartGame,
        Button,
        Quest,
        InitGameState,
        BuyDecoration,
        UpdateBuilding,
        BuyHealth,
        BuyDust,
        BuyNoDustWindow,
        BuyPremiumCoin,
        Restore,
        Remove,
        MillDust,
        StarterPack,
        DailyBonus,
        characterHelpDesire,
        EventWindow,
        Ads,
        Todo,
        ContinueGame,
        PushNotification,
        ChangeSkin,
        StartBuildDecorationFromStore,
        StartBuildDecorationFromStock,
        StartBuildDecorationFromGift,
        FinishBuildDecorationFromStore,
        FinishBuildDecorationFromStock,
        FinishBuildDecorationFromGift,
        EmptyLife,
    }

    /// <summary>Everything else follows from this: the line in the player's own file, what the publisher hears, and the record for the operator.</summary>
    /// <param name="attributes">A table, or a text for the steps of lessons.</param>
    public static void TagEvent(string category, string subCategory, object? attributes)
    {
        Table plain = new() { [subCategory] = attributes };

        // Who takes part in a test is told apart from all others by the category.
        (string name, Table values) = ABTestingData.IsAbTester ? (ABTestingData.AbTestName, new() { [category] = plain }) : (category, plain);
        ReportFile.Add(name, values);
        PublisherEvents.PassOn(name, values);
        PublisherEvents.TellOfTown(subCategory, attributes);
        OperatorRecords.SendDataToSarvikBI(name, subCategory, plain);
        PublisherEvents.SendDataToAppsflyer(name, plain);
    }

    public static void SendCityAnalytic(CityEventCategory kind, Table data) => TagEvent(nameof(AnalyticsCategory.CityEvent), kind.ToString(), data);

    public static void SendMatch3Analytic(string levelId, Table data) => TagEvent(nameof(AnalyticsCategory.Match3Events), levelId, data);

    public static void SendTutorialAnalytic(string tutorialId, string step) => TagEvent(nameof(AnalyticsCategory.Tutorial), tutorialId, step);
}
