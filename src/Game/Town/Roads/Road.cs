namespace Quarrowfall.Game.Town;

/// <summary>A piece of road. Its picture joins it to its neighbours: roads, and the entrances of houses.</summary>
public sealed class Road : Component, IMapObjectPart
{
    /// <summary>The neighbours at the sides, and those at the corners with the two sides between which each lies. The values name the pictures.</summary>
    private static readonly (int Bit, int X, int Y)[] Sides = [(8, 1, 0), (4, 0, -1), (2, -1, 0), (1, 0, 1)];
    private static readonly (int Bit, int X, int Y, int Between)[] Corners = [(8, 1, 1, 9), (4, 1, -1, 12), (2, -1, -1, 6), (1, -1, 1, 3)];

    /// <summary>Begins the names of this kind's pictures.</summary>
    [Setting] private string prefix = "";

    private MapObject mapObject = null!;

    public void OnPlace(MapObject placed)
    {
        mapObject = placed;
        UpdateRoad();
        UpdateNeighbours(placed);
    }

    public void OnRemove(MapObject removed) => UpdateNeighbours(removed);

    private static void UpdateNeighbours(MapObject around)
    {
        for (int x = -1; x <= 1; x++)
            for (int y = -1; y <= 1; y++)
                if ((x, y) != (0, 0))
                    Update(RoadAt(around, x, y));
    }

    private static void Update(Road? road)
    {
        if (road != null)
            road.UpdateRoad();
    }

    private void UpdateRoad()
    {
        // While the town is being loaded its roads are still on their way.
        if (mapObject == null || mapObject.Map.IsLoading)
            return;
        int sides = Sides.Where(side => RoadAt(mapObject, side.X, side.Y) != null).Sum(static side => side.Bit);
        int corners = Corners.Where(corner => (sides & corner.Between) == corner.Between && RoadAt(mapObject, corner.X, corner.Y) != null).Sum(static corner => corner.Bit);
        string name = $"{prefix}{sides:B4}{(corners == 0 ? "" : $"_{corners:B4}")}";
        mapObject.CurrentLevel.Picture.Sprite = Resources.Load<Sprite>(name);
    }

    /// <summary>Joins all roads once the whole town stands.</summary>
    internal static void JoinAll(Map map)
    {
        foreach (MapObject road in map.MapObjectsController.Objects)
            Update(road.Get<Road>());
    }

    private static Road? RoadAt(MapObject from, int x, int y)
    {
        MapObject? neighbour = from.Map.MapCellsController.GetObject(from.Cell.Plus(x, y));
        return neighbour == null ? null : neighbour.Get<Road>();
    }
}
