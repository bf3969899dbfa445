
namespace Quarrowfall.Town.Land.Prestige;

/// <summary>A rank of the town, and what the player gets on reaching it.</summary>
/// <param name="RankNumber">Counted from 1.</param>
/// <param name="PrestigeAmount">The prestige that it takes.</param>
public sealed record PrestigeRankDescription(SafeInt RankNumber, SafeInt PrestigeAmount)
{
    public CurrencyType CurrencyType { get; init; }
    public SafeInt CurrencyAmount { get; init; }

    /// <summary>A decoration of which so many may be built for nothing.</summary>
    public string DecorationId { get; init; } = "";
    public SafeInt DecorationCount { get; init; }

    internal static PrestigeRankDescription Read(Table json) => new(json.Int("rank"), json.Int("prestige"))
    {
        CurrencyType = (CurrencyType)json.Int("currtype"),
        CurrencyAmount = json.Int("curramount"),
        DecorationId = json.Text("decorid"),
        DecorationCount = json.Int("decorcount"),
    };

    /// <summary>The form of <see cref="Read"/>, for the player's state.</summary>
    internal Table ToTable() => new()
    {
        ["rank"] = RankNumber.Val,
        ["prestige"] = PrestigeAmount.Val,
        ["currtype"] = (int)CurrencyType,
        ["curramount"] = CurrencyAmount.Val,
        ["decorid"] = DecorationId,
        ["decorcount"] = DecorationCount.Val,
    };
}
