namespace Quests;

/// <summary>What a finished chapter gives: a building for the town, and a chest with the rest.</summary>
public sealed record PuzzleRewardDescription([property: Spread] BuildingDescription BuildingInfo) : IRewards
{
    public static readonly PuzzleRewardDescription Empty = new(new BuildingDescription(""));

    /// <summary>Stands in a building's place for the scroll that tells of the daily bonus.</summary>
    private const string DailyBonusScroll = "s00recipe01name";

    /// <summary>So many of something, in the chest's place of that number.</summary>
    public readonly record struct Prize(int Count, int Place);

    [Spread("zoomX", "zoomY")] public Vector2 ZoomPosition { get; init; }
    [JsonPropertyName("camFollowBuild")] public bool IsCameraFollowingBuilding { get; init; }
    [JsonPropertyName("pinch")] public float PinchZoom { get; init; } = 1;
    [JsonPropertyName("zoomTime")] public float ZoomTime { get; init; } = 0.5f;
    [Spread] public TerritoryDescription Territory { get; init; } = TerritoryDescription.None;
    [JsonPropertyName("scrollPlace")] public int ScrollPrizePlace { get; init; }
    [Spread("coins", "coinsPlace")] public Prize PremiumCurrency { get; init; }
    [Spread("dust", "dustPlace")] public Prize GameCurrency { get; init; }
    [Spread("lifes", "lifesPlace")] public Prize Lifes { get; init; }

    /// <summary>Seconds of unlimited lives; they come instead when the number of lives is negative.</summary>
    [JsonPropertyName("infLifesTime")] public int UnlimitedLifesTime { get; init; }

    /// <summary>The boosters with which a level can begin, and the hammer.</summary>
    [Spread("IntroFirstBonusCount", "IntroFirstBonusPrizePlace")] public Prize IntroFirstBonus { get; init; }
    [Spread("IntroSecondBonusCount", "IntroSecondBonusPrizePlace")] public Prize IntroSecondBonus { get; init; }
    [Spread("IntroThirdBonusCount", "IntroThirdBonusPrizePlace")] public Prize IntroThirdBonus { get; init; }
    [Spread("InMatchBonusCount", "InMatchBonusPrizePlace")] public Prize InMatchBonus { get; init; }

    public ChestRewardSettings GetChestRewards() => new(GameQuestsSingleton.Instance.QuestsManager.CurrentPuzzle?.Goal ?? "",
    [
        new(RewardName.coin, PremiumCurrency.Count, PremiumCurrency.Place),
        new(RewardName.dust, GameCurrency.Count, GameCurrency.Place),
        new(RewardName.Bonus_001, IntroFirstBonus.Count, IntroFirstBonus.Place),
        new(RewardName.Bonus_002, IntroSecondBonus.Count, IntroSecondBonus.Place),
        new(RewardName.Bonus_003, IntroThirdBonus.Count, IntroThirdBonus.Place),
        new(RewardName.Bonus_sladge, InMatchBonus.Count, InMatchBonus.Place),
        new(BuildingInfo.Id == DailyBonusScroll ? RewardName.DailyBonusScroll : RewardName.BuildingScroll, BuildingInfo.Id == "" ? 0 : 1, ScrollPrizePlace),
        Lifes.Count < 0 ? new(RewardName.heart_infinite, UnlimitedLifesTime, Lifes.Place) : new(RewardName.heart, Lifes.Count, Lifes.Place),
    ]);

    public bool HasBuilding => BuildingInfo.Id is not ("" or DailyBonusScroll);

    public override string ToString() => $"{BuildingInfo.Id} lvl: {BuildingInfo.Level}, clean territory: {Territory.IsCleaned}";
}
