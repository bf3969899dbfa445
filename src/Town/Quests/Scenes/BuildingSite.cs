namespace Game.Cutscenes;

/// <summary>Where an earned building comes: what has to go for it, and what changes around it.</summary>
internal sealed class BuildingSite(Map map, BuildingDescription building, TerritoryDescription territory)
{
    /// <summary>It stands there already and only rises.</summary>
    public MapObject? Old { get; } = map.FindStanding(building);

    public IReadOnlyList<MapObject> Leaving { get; } = territory.IsCleaned
        ? [.. territory.Cells.Select(map.MapCellsController.GetObject).OfType<MapObject>().Distinct()]
        : [];

    /// <summary>More of the same that was built along with it; the scene shows them one after another.</summary>
    public IReadOnlyList<MapObject> Row { get; private set; } = [];

    public MapObject? Build()
    {
        List<Cell> freed = [.. Leaving.SelectMany(static thing => thing.Footprint)];
        Clear();
        foreach (HouseMoveDescription move in territory.Moves)
            map.StepAside(move);
        MapObject? built = map.BuildReward(building.Id, Old != null ? Old.Cell : building.Position, building.Level, building.IsQuiet);
        Row = [.. building.Row.Select(cell => map.BuildReward(building.Id, cell, building.Level, isQuiet: true)).OfType<MapObject>()];
        foreach (StreetDescription street in territory.Streets)
            map.LayStreet(street);
        if (territory.IsFilled)
            Block(freed);
        return built;
    }

    /// <summary>What the player could have kept isn't lost.</summary>
    private void Clear()
    {
        foreach (MapObject thing in Leaving)
            if (thing.storable)
                thing.Destroyable.MakeWay();
            else
                map.MapObjectsController.Remove(thing);
    }

    /// <summary>Nothing can be built there from now on.</summary>
    private void Block(IEnumerable<Cell> freed)
    {
        foreach (Cell cell in freed)
            if (map.MapCellsController.IsEmpty(cell))
                map.MapObjectsController.AddObject("unavailableCell", cell, level: 1);
    }
}
