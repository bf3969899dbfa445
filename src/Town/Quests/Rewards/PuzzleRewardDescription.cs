using Quarrowfall.Player.Rewards;
using Quarrowfall.Town.Land.Prizes;

namespace Quests;

/// <summary>What a finished chapter gives: a building for the town, and a chest with the rest.</summary>
public sealed record PuzzleRewardDescription(BuildingDescription BuildingInfo) : IRewards
{
    public static readonly PuzzleRewardDescription Empty = new(new BuildingDescription(""));

    /// <summary>So many of something, in the chest's place of that number.</summary>
    public readonly record struct Prize(int Count, int Place);

    public Vector2 ZoomPosition { get; init; }
    public bool IsCameraFollowingBuilding { get; init; }
    public float PinchZoom { get; init; } = 1;
    public float ZoomTime { get; init; } = 0.5f;
    public TerritoryDescription Territory { get; init; } = TerritoryDescription.None;
    public int ScrollPrizePlace { get; init; }
    public Prize PremiumCurrency { get; init; }
    public Prize GameCurrency { get; init; }
    public Prize Lifes { get; init; }

    /// <summary>Seconds of unlimited lives; they come instead when the number of lives is negative.</summary>
    public int UnlimitedLifesTime { get; init; }

    /// <summary>The boosters with which a level can begin, and the hammer.</summary>
    public Prize IntroFirstBonus { get; init; }
    public Prize IntroSecondBonus { get; init; }
    public Prize IntroThirdBonus { get; init; }
    public Prize InMatchBonus { get; init; }

    public ChestRewardSettings GetChestRewards() => new(GameQuestsSingleton.Instance.QuestsManager.CurrentPuzzle?.Goal ?? "",
    [
        new(RewardName.coin, PremiumCurrency.Count, PremiumCurrency.Place),
        new(RewardName.dust, GameCurrency.Count, GameCurrency.Place),
        new(RewardName.Bonus_001, IntroFirstBonus.Count, IntroFirstBonus.Place),
        new(RewardName.Bonus_002, IntroSecondBonus.Count, IntroSecondBonus.Place),
        new(RewardName.Bonus_003, IntroThirdBonus.Count, IntroThirdBonus.Place),
        new(RewardName.Bonus_sladge, InMatchBonus.Count, InMatchBonus.Place),
        new(RewardName.BuildingScroll, BuildingInfo.Id == "" ? 0 : 1, ScrollPrizePlace),
        Lifes.Count < 0 ? new(RewardName.heart_infinite, UnlimitedLifesTime, Lifes.Place) : new(RewardName.heart, Lifes.Count, Lifes.Place),
    ]);

    internal static PuzzleRewardDescription From(Table? json)
    {
        if (json is null)
            return Empty;
        Prize Read(string count, string place) => new(json.Int(count), json.Int(place));
        return new(BuildingDescription.From(json))
        {
            ZoomPosition = new(json.Int("zoomX"), json.Int("zoomY")),
            IsCameraFollowingBuilding = json.Bool("camFollowBuild"),
            PinchZoom = json.Float("pinch", 1),
            ZoomTime = json.Float("zoomTime", 0.5f),
            Territory = TerritoryDescription.From(json),
            ScrollPrizePlace = json.Int("scrollPlace"),
            PremiumCurrency = Read("coins", "coinsPlace"),
            GameCurrency = Read("dust", "dustPlace"),
            Lifes = Read("lifes", "lifesPlace"),
            UnlimitedLifesTime = json.Int("infLifesTime"),
            IntroFirstBonus = Read("IntroFirstBonusCount", "IntroFirstBonusPrizePlace"),
            IntroSecondBonus = Read("IntroSecondBonusCount", "IntroSecondBonusPrizePlace"),
            IntroThirdBonus = Read("IntroThirdBonusCount", "IntroThirdBonusPrizePlace"),
            InMatchBonus = Read("InMatchBonusCount", "InMatchBonusPrizePlace"),
        };
    }

    public override string ToString() => $"{BuildingInfo.Id} lvl: {BuildingInfo.Level}, clean territory: {Territory.IsCleaned}";
}
