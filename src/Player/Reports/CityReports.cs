using Quarrowfall.Player.Store;
using Kind = Quarrowfall.Player.Reports.Analytics.CityEventCategory;

namespace Quarrowfall.Player.Reports;

/// <summary>Composes what is reported of windows, purchases and the way into levels. Amounts are those that the player has at that moment.</summary>
public static class CityReports
{
    private const string StatusKey = "Status", Success = "Success", Fail = "Fail";

    /// <summary>Where the player is in the story.</summary>
    public static string Quest => Services.Quests.CurrentQuestId;

    /// <summary>-1 while they don't count.</summary>
    public static int Lives => Player.Energy.IsEnergyInfinity ? -1 : Player.Energy.GetCurrentEnergy();

    private static GameState Player => State.Player;

    /// <summary>The player's state was loaded.</summary>
    public static void StateLoaded() => Analytics.SendCityAnalytic(Kind.InitGameState, new()
    {
        ["premiumCoin"] = $"{Player.PremiumCurrency}",
        ["gameCoin"] = $"{Player.GameCurrency}",
        ["star"] = $"{Player.QuestStars}",
    });

    /// <summary>A level begins, from the town or right after another one.</summary>
    public static void LevelBegins(Kind how, string levelId) => Analytics.SendCityAnalytic(how, new()
    {
        [levelId] = new Table
        {
            ["premiumCoin"] = Player.PremiumCurrency,
            ["gameCoin"] = Player.GameCurrency,
            ["StartBonuses"] = new Table { ["First"] = Player.GetStartingBonusCount(0), ["Second"] = Player.GetStartingBonusCount(1), ["Third"] = Player.GetStartingBonusCount(2) },
            ["InGameBonuses"] = new Table { ["Hammer"] = Player.BombBonusCount },
        },
    });

    /// <summary>Something was done in one of the windows.</summary>
    public static void Window(string group, string action)
    {
        Table told = new() { [Quest] = action };
        if (group == "Health")
            told["Lives"] = Lives;
        else if (group == "Dust")
            told["gameCoin"] = Player.GameCurrency;
        Button(group, told);
    }

    public static void Button(string group, object data) => Analytics.SendCityAnalytic(Kind.Button, new() { [group] = data });

    public static void LivesBought(int cost) => Analytics.SendCityAnalytic(Kind.BuyHealth, WithMoney(new() { ["quest_id"] = Quest, ["cost"] = cost }));

    /// <summary>The player has bought a pack of dust, or has too few coins for it.</summary>
    public static void DustBought(DustPack pack, bool isPaid)
    {
        Table told = WithMoney(new() { ["Quest"] = Quest, ["Name"] = pack.SpriteName });
        if (isPaid)
            AddTrade(told, pack.Amount, pack.Cost);
        else
            told[StatusKey] = Fail;
        Analytics.SendCityAnalytic(Kind.BuyDust, told);
    }

    public static void MissingDustBought(int dust, int coins)
    {
        Table told = WithMoney(new() { ["Quest"] = Quest, ["cost"] = coins });
        AddTrade(told, dust, coins);
        Analytics.SendCityAnalytic(Kind.BuyNoDustWindow, told);
    }

    /// <summary>What the player wants to be reminded of.</summary>
    public static void RemindersChosen()
    {
        GamePushState wishes = Player.GamePush;
        Analytics.SendCityAnalytic(Kind.PushNotification, new()
        {
            ["LifePush"] = wishes.IsLifePushOn,
            ["ResourcePush"] = wishes.IsResourcePushOn,
            ["EventPush"] = wishes.IsEventPushOn,
            ["GiftPush"] = wishes.IsGiftPushOn,
            ["SettingsPush"] = wishes.IsSettingsOn,
        });
    }

    private static Table WithMoney(Table told)
    {
        told["after premiumCoin"] = Player.PremiumCurrency;
        told["after gameCoin"] = Player.GameCurrency;
        return told;
    }

    /// <summary>What the player had before, and what the coins have brought.</summary>
    private static void AddTrade(Table told, int dust, int coins)
    {
        told["premiumCoin"] = Player.PremiumCurrency + coins;
        told["gameCoin"] = Player.GameCurrency - dust;
        told["gameCoin received"] = dust;
        told[StatusKey] = Success;
    }
}
