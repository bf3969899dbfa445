using Quarrowfall.Town.Land.Objects;
using Quarrowfall.Town.Land.Prizes;

namespace Quarrowfall.Town.Land.Gardens;

/// <summary>What a building is making now. It is kept with the town, so that the work goes on while nobody plays.</summary>
public readonly record struct GardenCraft(double StartTime, double EndTime, CurrencyType Prize, int Count)
{
    internal const string Key = "gardens";

    public float TimeLeft => (float)Math.Max(EndTime - State.Current.RealTime, 0);

    public static GardenCraft? Of(MapObject building) => Find(State.Current.Map.List(Key), building) is { } record
        ? new(record.Double("craft_start"), record.Double("craft_end"), (CurrencyType)record.Int("craft_resource"), record.Int("craft_count", 1))
        : null;

    public void Save(MapObject building)
    {
        List<object?> records = [.. State.Player.Map.List(Key)];
        records.Remove(Find(records, building));
        records.Add(new Table
        {
            ["identifier"] = building.identifier,
            ["instance"] = building.Instance,
            ["craft_start"] = StartTime,
            ["craft_end"] = EndTime,
            ["craft_resource"] = (int)Prize,
            ["craft_count"] = Count,
        });
        State.Player.Map = new(State.Player.Map) { [Key] = records };
    }

    private static Table? Find(List<object?> records, MapObject building) => records.OfType<Table>()
        .FirstOrDefault(record => record.Text("identifier") == building.identifier && record.Int("instance") == building.Instance);
}
