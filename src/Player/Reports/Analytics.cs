using Game;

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

    /// <param name="attributes">A table, or a text for the steps of lessons.</param>
    public static void TagEvent(string category, string subCategory, object? attributes) =>
        Services.Publisher.Report($"Original_{category}", new() { [subCategory] = attributes });

    public static void SendCityAnalytic(CityEventCategory kind, Table data) => TagEvent(nameof(AnalyticsCategory.CityEvent), kind.ToString(), data);

    public static void SendMatch3Analytic(string levelId, Table data) => TagEvent(nameof(AnalyticsCategory.Match3Events), levelId, data);

    public static void SendTutorialAnalytic(string tutorialId, string step) => TagEvent(nameof(AnalyticsCategory.Tutorial), tutorialId, step);
}
