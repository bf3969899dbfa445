using Quarrowfall.Player.Rewards;

namespace Quarrowfall.Town.LiveOps.Events;

/// <summary>What lies in the chest at an event's end.</summary>
/// <param name="Title">The term over the chest.</param>
public sealed record EventReward(string Title = "", params IReadOnlyList<Reward> Rewards) : IRewards
{
    private static readonly (string Key, RewardName Name)[] Kinds =
    [
        ("_hammerBonus", RewardName.Bonus_sladge),
        ("_firstStartBonus", RewardName.Bonus_001),
        ("_secondStartBonus", RewardName.Bonus_002),
        ("_thirdStartBonus", RewardName.Bonus_003),
        ("_gameCoins", RewardName.dust),
        ("_premiumCoins", RewardName.coin),
        ("_infinityLife", RewardName.heart_infinite),
        ("_prestige", RewardName.Presige),
    ];

    public RewardEventWindowType WindowType { get; init; }

    /// <summary>The cell at which the camera looks while a scroll is handed over.</summary>
    public Vector2 CameraPosition { get; init; }

    /// <summary>What the town gets; null for events that have only smaller rewards.</summary>
    public Reward? Decoration => Rewards.Where(static reward => reward.Name == RewardName.decoration).Cast<Reward?>().FirstOrDefault();

    public ChestRewardSettings GetChestRewards() => new(Title, Rewards);

    internal static EventReward From(Table json)
    {
        List<Reward> rewards = [];
        foreach ((string key, RewardName name) in Kinds)
            if (json.Inner(key) is { } item)
                rewards.Add(new(name, item.Int("RewardCount"), item.Int("RewardOrder")));
        if (json.Text("_decorationId") is { Length: > 0 } decoration)
            rewards.Add(new(RewardName.decoration, 1, json.Int("_decorationOrder")) { Decoration = decoration });
        return new(json.Text("_titleLocalizationId"), rewards)
        {
            WindowType = json.Choice<RewardEventWindowType>("_rewardEventWindowType"),
            CameraPosition = new(json.Int("_rewardCameraPositionX"), json.Int("_rewardCameraPositionY")),
        };
    }
}
