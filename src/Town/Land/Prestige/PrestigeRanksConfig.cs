namespace Quarrowfall.Town.Land.Prestige;

/// <summary>The ranks that a town can reach, from the lowest on.</summary>
public sealed class PrestigeRanksConfig : BaseGameConfig
{
    private const int LeastRanks = 2;

    public static PrestigeRanksConfig Instance => Load<PrestigeRanksConfig>();

    public IReadOnlyList<PrestigeRankDescription> Ranks { get; private set; } = [];

    /// <summary>The rank of a town with so much prestige.</summary>
    public int ComputeRank(int prestige) => Math.Max(Ranks.Count(rank => rank.PrestigeAmount <= prestige), 1);

    /// <summary>The prestige without what a new town has already: players count from there.</summary>
    public int GetGain(int prestige) => Math.Max(prestige - Ranks[0].PrestigeAmount, 0);

    /// <summary>The rank, with the way to the next one as its fraction.</summary>
    public float GetRankProgress(int prestige)
    {
        int rank = ComputeRank(prestige);
        return GetWayToNextRank(prestige) is { } way ? rank + way.Done / (float)way.Whole : rank;
    }

    /// <summary>How much prestige the town has gained since its last rank, and how much it takes from there to the next; null at the last.</summary>
    public (int Done, int Whole)? GetWayToNextRank(int prestige)
    {
        int rank = ComputeRank(prestige);
        if (rank == Ranks.Count)
            return null;
        int from = Ranks[rank - 1].PrestigeAmount;
        return (Math.Max(prestige, from) - from, Ranks[rank].PrestigeAmount - from);
    }

    protected override string GetName() => "default-prestige_ranks";

    private sealed record Form([property: JsonPropertyName("data")] IReadOnlyList<PrestigeRankDescription> Ranks);

    protected override void ParseJsonData(string json)
    {
        List<PrestigeRankDescription> ranks = [.. ConfigReader.Read<Form>(json).Ranks.OrderBy(static rank => rank.RankNumber.Val)];
        if (ranks.Count < LeastRanks || ranks.Zip(ranks.Skip(1)).Any(static pair => pair.First.PrestigeAmount >= pair.Second.PrestigeAmount))
            throw new InvalidDataException("A town needs two ranks or more, each with more prestige than the one before.");
        Ranks = ranks;
    }
}
