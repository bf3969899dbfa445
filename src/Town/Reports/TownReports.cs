using System.Text.RegularExpressions;
using Citizens;
using Quarrowfall.Player.Reports;
using Kind = Quarrowfall.Player.Reports.Analytics.CityEventCategory;

namespace Quarrowfall.Town.Reports;

/// <summary>Composes what is reported of the town itself: its buildings, people, story and feasts.</summary>
internal static partial class TownReports
{
    private static GameState Player => State.Player;

    // The story

    public static void QuestTaken(PuzzleQuest quest) => Analytics.SendCityAnalytic(Kind.Quest, new() { [quest.ID] = "Take" });

    /// <summary>The word has always begun with a Cyrillic letter, and is counted so.</summary>
    public static void QuestRewarded(PuzzleQuest quest) => Analytics.SendCityAnalytic(Kind.Quest, new() { [quest.ID] = "\u0421omplete" });

    /// <summary>The player hears what a quest is about, or gets what it pays.</summary>
    public static void QuestGoesOn(PuzzleQuest quest) => CityReports.Button("Play", new Table { [quest.ID] = new Table { ["new"] = "char" } });

    public static void Picture(string puzzleId, string action) => CityReports.Button("Puzzle", new Table { [puzzleId] = action });

    public static void PictureDug(Puzzle puzzle)
    {
        Table told = CountsOf(puzzle.Reward.GetChestRewards().Rewards);
        (told[puzzle.ID], told["LifesCount"]) = ("dig", puzzle.Reward.Lifes.Count);
        CityReports.Button("Puzzle", told);
    }

    /// <summary>A lesson has come to these words, which are named after its number and the step's.</summary>
    public static void LessonStep(string term)
    {
        if (StepName().Match(term) is { Success: true } step)
            Analytics.SendTutorialAnalytic(step.Groups["lesson"].Value, step.Groups["step"].Value);
    }

    /// <summary>The player has done what a lesson asked him for.</summary>
    public static void LessonFollowed(string lesson, string step) => Analytics.SendTutorialAnalytic(lesson, step);

    [GeneratedRegex(@"tutorial_step_(?<lesson>\d+)\.(?<step>\d+)$")]
    private static partial Regex StepName();

    // Buildings and decorations

    public static void UpgradeBegins(MapObject building) => Analytics.SendCityAnalytic(Kind.UpdateBuilding, new()
    {
        [building.identifier] = building.CurrentLevel.level,
        ["gameCoin"] = Player.GameCurrency,
        ["Quest"] = CityReports.Quest,
    });

    public static void RewardBuilt(MapObject building, int coins) => Analytics.SendCityAnalytic(Kind.UpdateBuilding, new()
    {
        [building.identifier] = building.CurrentLevel.level,
        ["gameCoin"] = Player.GameCurrency,
        ["premiumCoin"] = Player.PremiumCurrency,
        ["PremiumCoinsCount"] = coins,
        ["Quest"] = CityReports.Quest,
    });

    /// <summary>Something has made room for a better form of it. The money was taken already; what the player had before is told too.</summary>
    public static void Restored(MapObject old, MapObject form, Currency price) => Analytics.SendCityAnalytic(Kind.Restore, new()
    {
        ["current object"] = old.identifier,
        ["target object"] = form.identifier,
        ["Quest"] = CityReports.Quest,
        ["gameCoin"] = MoneyBefore(price, CurrencyType.Game),
        ["cost"] = price.Cost.Val,
        ["premiumCoin"] = MoneyBefore(price, CurrencyType.Premium),
        ["after gameCoin"] = Player.GameCurrency,
    });

    private static int MoneyBefore(Currency paid, CurrencyType kind) => Player.GetMoney(kind) + (paid.Type == kind ? paid.Cost : 0);

    public static void SkinChanged(MapObject skin) =>
        Analytics.SendCityAnalytic(Kind.ChangeSkin, new() { ["Name"] = skin.identifier, ["Quest"] = CityReports.Quest, ["Status"] = "Success" });

    public static void Removed(MapObject thing, Currency price) => Analytics.SendCityAnalytic(Kind.Remove, new()
    {
        ["Object"] = thing.identifier,
        ["Quest"] = CityReports.Quest,
        ["price"] = new Table { ["type"] = $"{price.Type}", ["cost"] = price.Cost.Val },
        ["after premiumCoin"] = Player.PremiumCurrency,
        ["after gameCoin"] = Player.GameCurrency,
    });

    public static void PutIntoStock(MapObject thing, bool isPaid) => CityReports.Button("PutStock", new Table
    {
        ["decor_name"] = thing.identifier,
        ["quest_id"] = CityReports.Quest,
        ["result"] = isPaid ? "success" : "fail",
    });

    /// <param name="shelf">Where it comes from when it is the player's already.</param>
    public static void DecorationChosen(string id, DecorationsInStore.StoreType? shelf, bool canPay)
    {
        Table told = new() { ["Name"] = id, ["Quest"] = CityReports.Quest };
        if (!canPay)
            (told["gameCoin"], told["Status"]) = (Player.GameCurrency, "Fail");
        Analytics.SendCityAnalytic(From("StartBuildDecorationFrom", shelf), told);
    }

    /// <summary>The money was taken already; what the player had before is told.</summary>
    public static void DecorationPlaced(MapObject bought, DecorationsInStore.StoreType? shelf, Currency paid) => Analytics.SendCityAnalytic(From("FinishBuildDecorationFrom", shelf), new()
    {
        ["gameCoin"] = MoneyBefore(paid, CurrencyType.Game),
        ["decoration"] = bought.identifier,
        ["cost"] = bought.CurrentLevel.Cost.Currency.Cost.Val,
        ["premiumCoin"] = MoneyBefore(paid, CurrencyType.Premium),
        ["Status"] = "Success",
    });

    private static Kind From(string what, DecorationsInStore.StoreType? shelf) => Enum.Parse<Kind>(what + (shelf?.ToString() ?? "Store"));

    /// <summary>A building has made coins or dust.</summary>
    public static void PrizeMade(MapObject building, CurrencyType kind, int count) => Analytics.SendCityAnalytic(Kind.MillDust, new()
    {
        ["Garden"] = building.identifier,
        ["Quest"] = CityReports.Quest,
        [kind == CurrencyType.Premium ? "premiumCoin" : "gameCoin"] = Player.GetMoney(kind),
        ["prizeCount"] = count,
    });

    // People and feasts

    /// <summary>The blanks at the end of two names have always been there.</summary>
    public static void HelpAnswered(CharacterHelpDesire desire, CharacterHelpDesireSolutionDescription answer) => Analytics.SendCityAnalytic(Kind.characterHelpDesire, new()
    {
        ["CitizenName"] = $"{desire.Description.Character}",
        ["HelpDesireID"] = desire.RightSolution.TaskLocalizationId,
        ["Solution "] = $"{(answer == desire.RightSolution ? CharacterHelpDesireSolutionDescription.SolutionType.Rewardable : answer.Solution)}",
        ["health "] = Player.Energy.GetCurrentEnergy(),
        ["cost"] = desire.RightSolution.DustPrice,
    });

    public static void DailyBonusTaken(int day, IEnumerable<Reward> rewards)
    {
        Table told = new() { ["Quest"] = CityReports.Quest, ["CurrentDay"] = day };
        foreach (Reward reward in rewards)
            told[$"{reward.Name}"] = reward.Quantity;
        Analytics.SendCityAnalytic(Kind.DailyBonus, told);
    }

    public static void EventOpened(string eventId) => Analytics.SendCityAnalytic(Kind.EventWindow, new() { [eventId] = "enter" });

    public static void EventWon(string eventId, IReadOnlyList<Reward> rewards)
    {
        Table won = CountsOf(rewards);
        (won["InfinityLife"], won["Prestige"]) = (CountOf(RewardName.heart_infinite, rewards), CountOf(RewardName.Presige, rewards));
        won["Decoration"] = rewards.FirstOrDefault(static reward => reward.Name == RewardName.decoration).Decoration ?? "";
        Analytics.SendCityAnalytic(Kind.EventWindow, new() { ["success"] = eventId, ["Reward"] = won });
    }

    private static Table CountsOf(IEnumerable<Reward> rewards) => new()
    {
        ["GameCurrency"] = CountOf(RewardName.dust, rewards),
        ["PremiumCurrency"] = CountOf(RewardName.coin, rewards),
        ["IntroFirstBonus"] = CountOf(RewardName.Bonus_001, rewards),
        ["IntroSecondBonus"] = CountOf(RewardName.Bonus_002, rewards),
        ["IntroThirdBonus"] = CountOf(RewardName.Bonus_003, rewards),
        ["InMatchBonus"] = CountOf(RewardName.Bonus_sladge, rewards),
    };

    private static int CountOf(RewardName name, IEnumerable<Reward> rewards) => rewards.Where(reward => reward.Name == name).Sum(static reward => reward.Quantity);
}
