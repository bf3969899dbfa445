using Quarrowfall.Town.Land.Ground;

namespace Quarrowfall.Town.Land.Roads;

/// <summary>A piece of road. Its picture joins it to the roads beside it, of whatever kind, also while the player looks for its place.</summary>
public sealed class Road : Component, IMapObjectPart
{
    /// <summary>Where the next piece goes when there is no line to go on with.</summary>
    private static readonly (int X, int Y)[] Sides = [(0, -1), (0, 1), (-1, 0), (1, 0)];

    /// <summary>Where a line goes on from its last piece; upwards before sideways.</summary>
    private static readonly (int X, int Y)[] Onward = [(0, 1), (0, -1), (1, 0), (-1, 0)];

    /// <summary>Begins the names of this kind's pictures.</summary>
    [Setting] private string prefix = "";

    internal string Prefix => prefix;

    private MapObject mapObject = null!;

    /// <summary>The roads around this cell have been joined to it.</summary>
    private Cell joinedAt;

    /// <summary>Joins all roads once the whole town stands.</summary>
    internal static void JoinAll(Map map)
    {
        foreach (MapObject placed in map.MapObjectsController.Objects)
            if (placed.IsFlat)
                placed.Get<Road>()!.Join();
    }

    /// <summary>Where the player will want the next piece: further on in line, else beside this one. Null when there is no room.</summary>
    internal Cell? FindNext()
    {
        Cell end = mapObject.Cell;
        foreach ((int x, int y) in Onward)
            if (RoadAt(end.Plus(-x, -y)) != null && IsFree(end.Plus(x, y)))
                return end.Plus(x, y);
        foreach ((int x, int y) in Sides)
            if (IsFree(end.Plus(x, y)))
                return end.Plus(x, y);
        return null;
    }

    void IMapObjectPart.OnPlace(MapObject placed) => JoinAt(placed, placed.Cell);

    void IMapObjectPart.OnCarry(MapObject carried) => JoinAt(carried, carried.Moveable.Candidate);

    void IMapObjectPart.OnRemove(MapObject removed) => JoinAround(joinedAt);

    private void JoinAt(MapObject own, Cell cell)
    {
        Cell before = mapObject == null ? cell : joinedAt;
        (mapObject, joinedAt) = (own, cell);
        JoinAround(before);
        JoinAround(cell);
        Join();
    }

    /// <summary>While the town is being built its roads are still on their way.</summary>
    private void JoinAround(Cell cell)
    {
        if (!mapObject.Map.Loaded)
            return;
        foreach (Road road in cell.Plus(-1, -1).To(cell.Plus(1, 1)).Select(RoadAt).OfType<Road>())
            road.Join();
        foreach (MapObject beside in Sides.Select(side => mapObject.Map.MapCellsController.GetObject(cell.Plus(side.X, side.Y))).OfType<MapObject>())
            beside.Connectable.LeadToDoor();
    }

    /// <summary>Carried over something else it lies nowhere, and joins nothing.</summary>
    internal void Join()
    {
        bool lies = RoadAt(joinedAt) == this;
        mapObject.CurrentLevel.Picture.Sprite = Resources.Load<Sprite>(TileJoins.NameOf(prefix, joinedAt, cell => lies && (RoadAt(cell) != null || LeadsInto(cell))));
    }

    /// <summary>It goes on to the door of the house there.</summary>
    private bool LeadsInto(Cell cell)
    {
        MapObject? house = mapObject.Map.MapCellsController.GetObject(cell);
        return house != null && house.Connectable.LeadsIn(joinedAt, cell);
    }

    private Road? RoadAt(Cell cell) => At(mapObject.Map, cell);

    /// <summary>The road on a cell; also the one in the player's hand, when it is over free ground.</summary>
    internal static Road? At(Map map, Cell cell)
    {
        MapCellsController cells = map.MapCellsController;
        MapObject? there = cells.GetRoad(cell), carried = map.MapObjectsController.MovingObject;
        if (cells.GetObject(cell) == null && carried != null && carried.IsFlat && carried.Moveable.Candidate == cell)
            there = carried;
        return there != null ? there.Get<Road>() : null;
    }

    private bool IsFree(Cell cell) => mapObject.Map.MapCellsController.CanBuildOn(cell);
}
