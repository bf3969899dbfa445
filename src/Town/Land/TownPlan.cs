namespace Quarrowfall.Town.Land;

/// <summary>A town as a designer draws it: streets from cell to cell, and what stands beside them.</summary>
public sealed class TownPlan : DataAsset
{
    /// <summary>The town in which the story begins.</summary>
    public static TownPlan First => Resources.Load<TownPlan>("town/plan")!;

    /// <summary>A rectangle of road.</summary>
    public sealed class Street
    {
        public string Kind { get; set; } = "road";
        public Cell From { get; set; }
        public Cell To { get; set; }

        internal IEnumerable<Cell> Cells => From.To(To);
    }

    public sealed class Thing
    {
        public string Id { get; set; } = "";
        public Cell At { get; set; }
        public int Level { get; set; } = 1;
    }

    /// <summary>Changed with the plan: that brings what is new in it into the dark districts of towns that exist already.</summary>
    [Setting] public string Version { get; private set; } = "";

    [Setting] public List<Street> Streets { get; private set; } = [];
    [Setting] public List<Thing> Things { get; private set; } = [];

    /// <summary>What stood there in earlier versions, and still stands in towns from then: the curse has taken its colours, too.</summary>
    [Setting] public List<Thing> Former { get; private set; } = [];

    /// <summary>The plan in the form of saves.</summary>
    public Table ToTable()
    {
        IEnumerable<SavedThing> streets = Streets.SelectMany(static street => street.Cells.Select(cell => new SavedThing(street.Kind, cell))).DistinctBy(static piece => piece.Cell);
        IEnumerable<SavedThing> things = Things.Select(static thing => new SavedThing(thing.Id, thing.At, thing.Level));
        return new() { [SavedThing.Key] = streets.Concat(things).Select(static thing => (object?)thing.ToTable()).ToList() };
    }
}
