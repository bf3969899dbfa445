namespace Quarrowfall.Town.LiveOps.Events;

/// <summary>What lies in the chest at an event's end.</summary>
public sealed record EventReward
{
    /// <summary>So much of something, and its place among the others.</summary>
    public sealed record Item([property: JsonPropertyName("RewardCount")] int Count, [property: JsonPropertyName("RewardOrder")] int Order);

    /// <summary>The term over the chest.</summary>
    [JsonPropertyName("_titleLocalizationId")] public string Title { get; init; } = "";

    [JsonPropertyName("_hammerBonus")] public Item? Hammer { get; init; }
    [JsonPropertyName("_firstStartBonus")] public Item? FirstStartBonus { get; init; }
    [JsonPropertyName("_secondStartBonus")] public Item? SecondStartBonus { get; init; }
    [JsonPropertyName("_thirdStartBonus")] public Item? ThirdStartBonus { get; init; }
    [JsonPropertyName("_gameCoins")] public Item? Dust { get; init; }
    [JsonPropertyName("_premiumCoins")] public Item? Coins { get; init; }
    [JsonPropertyName("_infinityLife")] public Item? UnlimitedLives { get; init; }
    [JsonPropertyName("_prestige")] public Item? Prestige { get; init; }

    /// <summary>What the town gets; empty for events that have only smaller rewards.</summary>
    [JsonPropertyName("_decorationId")] public string DecorationId { get; init; } = "";
    [JsonPropertyName("_decorationOrder")] public int DecorationOrder { get; init; }

    [JsonPropertyName("_rewardEventWindowType")] public RewardEventWindowType WindowType { get; init; }

    /// <summary>The cell at which the camera looks while a scroll is handed over.</summary>
    [Spread("_rewardCameraPositionX", "_rewardCameraPositionY")] public Vector2 CameraPosition { get; init; }

    public Reward? Decoration => DecorationId == "" ? null : new(RewardName.decoration, 1, DecorationOrder) { Decoration = DecorationId };

    /// <summary>Those with the same place stand in this order.</summary>
    public IReadOnlyList<Reward> Rewards =>
    [
        .. Of(RewardName.coin, Coins), .. Of(RewardName.dust, Dust),
        .. Of(RewardName.Bonus_001, FirstStartBonus), .. Of(RewardName.Bonus_002, SecondStartBonus), .. Of(RewardName.Bonus_003, ThirdStartBonus),
        .. Decoration is { } decoration ? (ReadOnlySpan<Reward>)[decoration] : [],
        .. Of(RewardName.Bonus_sladge, Hammer), .. Of(RewardName.Presige, Prestige), .. Of(RewardName.heart_infinite, UnlimitedLives),
    ];

    private static IEnumerable<Reward> Of(RewardName name, Item? part) => part is null ? [] : [new(name, part.Count, part.Order)];
}
