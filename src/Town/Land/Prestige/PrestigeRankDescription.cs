namespace Quarrowfall.Town.Land.Prestige;

/// <summary>A rank of the town, and what the player gets on reaching it.</summary>
/// <param name="RankNumber">Counted from 1.</param>
/// <param name="PrestigeAmount">The prestige that it takes.</param>
public sealed record PrestigeRankDescription([property: JsonRequired, JsonPropertyName("rank")] SafeInt RankNumber, [property: JsonPropertyName("prestige")] SafeInt PrestigeAmount)
{
    [JsonRequired, JsonPropertyName("currtype")] public CurrencyType CurrencyType { get; init; }
    [JsonRequired, JsonPropertyName("curramount")] public SafeInt CurrencyAmount { get; init; }

    /// <summary>A decoration of which so many may be built for nothing.</summary>
    [JsonRequired, JsonPropertyName("decorid")] public string DecorationId { get; init; } = "";
    [JsonRequired, JsonPropertyName("decorcount")] public SafeInt DecorationCount { get; init; }

    /// <summary>The rank as the configuration writes it, for the player's state.</summary>
    internal Table ToTable() => new()
    {
        ["rank"] = $"{RankNumber}",
        ["prestige"] = $"{PrestigeAmount}",
        ["currtype"] = (int)CurrencyType,
        ["curramount"] = $"{CurrencyAmount}",
        ["decorid"] = DecorationId,
        ["decorcount"] = $"{DecorationCount}",
    };
}
