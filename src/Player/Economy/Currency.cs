/*
 * Carries the configured base price, to which Cost.GetCoinsCost adds by building count.
 */
using System.Text.Json.Serialization;

namespace Game;

/// <summary>An amount of one currency.</summary>
public sealed class Currency
{
    /// <summary>
    /// Left out of the JSON, this is Game (0), not coins.
    /// </summary>
    [JsonPropertyName("type")] public CurrencyType Type { get; init; }
    [JsonPropertyName("Shoptype")] public ShopGroup ShopType { get; init; }
    [JsonPropertyName("cost")] public SafeInt Cost { get; init; }
}
