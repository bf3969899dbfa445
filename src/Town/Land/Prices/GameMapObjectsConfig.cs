using System.Globalization;

namespace Quarrowfall.Town.Land.Prices;

/// <summary>What every level of every town object costs: resources/configs/default-mapobjects.json.</summary>
public sealed class GameMapObjectsConfig : BaseGameConfig
{
    private static readonly string[] CostNames = ["BuildCost", "DestroyCost", "StoreCost"];

    private Dictionary<(string Id, int Level, CostType Type), Cost> costs = [];

    public static GameMapObjectsConfig Instance => Load<GameMapObjectsConfig>();

    /// <summary>Null for what isn't for sale.</summary>
    public Cost? GetCost(string id, int level, CostType costType) => costs.GetValueOrDefault((id, level, costType));

    protected override string GetName() => "default-mapobjects";

    protected override bool IsLaidOverOwn => true;

    protected override void ParseJsonData(Table json)
    {
        Dictionary<(string, int, CostType), Cost> read = new(costs);
        foreach ((object id, object? levels) in json)
            foreach ((object level, object? prices) in (Table)levels!)
                foreach (CostType type in Enum.GetValues<CostType>())
                    read[((string)id, int.Parse((string)level, CultureInfo.InvariantCulture), type)] = Cost.Read((Table)((Table)prices!)[CostNames[(int)type]]!);
        costs = read;
    }
}
