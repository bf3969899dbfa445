/*
 * Keeps the costs in one flat dictionary, keyed by object id, level and kind of cost, from which
 * GetCost answers. ParseJsonData fills it from JSON nested by object id and then by level, with
 * three costs each. What it reads is laid over the costs already held, so entries missing from the
 * new JSON keep their values.
 */
using System.Globalization;

namespace Quarrowfall.Town.Land.Prices;

/// <summary>What every level of every town object costs: resources/configs/default-mapobjects.json.</summary>
public sealed class GameMapObjectsConfig : BaseGameConfig
{
    private Dictionary<(string Id, int Level, CostType Type), Cost> costs = [];

    public static GameMapObjectsConfig Instance => Load<GameMapObjectsConfig>();

    /// <summary>Null for what isn't for sale.</summary>
    public Cost? GetCost(string id, int level, CostType costType) => costs.GetValueOrDefault((id, level, costType));

    protected override string GetName() => "default-mapobjects";

    protected override bool IsLaidOverOwn => true;

    /// <summary>What one level costs.</summary>
    private sealed record Prices
    {
        [JsonRequired, JsonPropertyName("BuildCost")] public Cost BuildCost { get; init; } = new();
        [JsonRequired, JsonPropertyName("DestroyCost")] public Cost DestroyCost { get; init; } = new();
        [JsonRequired, JsonPropertyName("StoreCost")] public Cost StoreCost { get; init; } = new();
    }

    protected override void ParseJsonData(string json)
    {
        Dictionary<(string, int, CostType), Cost> read = new(costs);
        foreach ((string id, Dictionary<string, Prices> levels) in ConfigReader.Read<Dictionary<string, Dictionary<string, Prices>>>(json))
            foreach ((string name, Prices prices) in levels)
            {
                // JSON keys are text, so "3" becomes level 3; a key that is no whole number
                // throws.
                int level = int.Parse(name, CultureInfo.InvariantCulture);
                read[(id, level, CostType.Build)] = prices.BuildCost;
                read[(id, level, CostType.Destroy)] = prices.DestroyCost;
                read[(id, level, CostType.Store)] = prices.StoreCost;
            }
        // Replaced only once everything is read, so a failure midway leaves the old costs whole.
        costs = read;
    }
}
