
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

    internal static PrestigeRankDescription Read(Table json) => new(Number(json, "rank"), Number(json, "prestige"))
    {
        CurrencyType = (CurrencyType)json.Int("currtype"),
        CurrencyAmount = Number(json, "curramount"),
        DecorationId = json.Text("decorid"),
        DecorationCount = Number(json, "decorcount"),
    };

    /// <summary>The form of <see cref="Read"/>, for the player's state.</summary>
    internal Table ToTable() => new()
    {
        ["rank"] = $"{RankNumber}",
        ["prestige"] = $"{PrestigeAmount}",
        ["currtype"] = (int)CurrencyType,
        ["curramount"] = $"{CurrencyAmount}",
        ["decorid"] = DecorationId,
        ["decorcount"] = $"{DecorationCount}",
    };

    /// <summary>Plain or protected; what can't be read is 0.</summary>
    private static SafeInt Number(Table json, string key) => SafeInt.TryParse(json.Text(key, "0"), out SafeInt number) ? number : 0;
}
