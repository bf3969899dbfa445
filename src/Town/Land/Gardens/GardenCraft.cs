namespace Quarrowfall.Town.Land.Gardens;

/// <summary>What a building is making now. It is kept with the town, so that the work goes on while nobody plays.</summary>
/// <param name="Instance">Tells the building from others of its kind.</param>
public sealed record GardenCraft(string Building, int Instance, WorkTime Time, CurrencyType Prize, int Count)
{
    private const string Key = "gardens";

    public float TimeLeft => (float)Math.Max(Time.End - State.Current.RealTime, 0);

    /// <param name="usualPrize">For saves that don't tell what the building makes.</param>
    public static GardenCraft? Of(MapObject building, CurrencyType usualPrize = default) =>
        AllOf(State.Current.Map, usualPrize).FirstOrDefault(craft => craft.IsIn(building.identifier, building.Instance));

    public static IEnumerable<GardenCraft> AllOf(Table town, CurrencyType usualPrize = default) => town.List(Key).OfType<Table>().Select(saved => From(saved, usualPrize));

    /// <summary>In the place of what the building has made until now.</summary>
    public void Save()
    {
        IEnumerable<object?> others = State.Player.Map.List(Key).Where(record => record is not Table saved || !From(saved).IsIn(Building, Instance));
        State.Player.Map = new(State.Player.Map) { [Key] = (List<object?>)[.. others, ToTable()] };
    }

    private bool IsIn(string building, int instance) => (Building, Instance) == (building, instance);

    private static GardenCraft From(Table saved, CurrencyType usualPrize = default) => new(saved.Text("identifier"), saved.Int("instance"),
        new(saved.Double("craft_start"), saved.Double("craft_end")), (CurrencyType)saved.Int("craft_resource", (int)usualPrize), saved.Int("craft_count", 1));

    private Table ToTable() => new()
    {
        ["identifier"] = Building,
        ["instance"] = Instance,
        ["craft_start"] = Time.Start,
        ["craft_end"] = Time.End,
        ["craft_resource"] = (int)Prize,
        ["craft_count"] = Count,
    };
}
