namespace Quarrowfall.Game.Town;

/// <summary>A piece of road. Its picture joins it to the roads beside it, of whatever kind.</summary>
public sealed class Road : Component, IMapObjectPart
{
    /// <summary>Begins the names of this kind's pictures.</summary>
    [Setting] private string prefix = "";

    private MapObject mapObject = null!;

    /// <summary>Joins all roads once the whole town stands.</summary>
    internal static void JoinAll(Map map)
    {
        foreach (MapObject placed in map.MapObjectsController.Objects)
            Update(placed.IsFlat ? placed.Get<Road>() : null);
    }

    void IMapObjectPart.OnPlace(MapObject placed)
    {
        mapObject = placed;
        UpdateAround();
    }

    void IMapObjectPart.OnRemove(MapObject removed) => UpdateAround();

    /// <summary>While the town is being built its roads are still on their way.</summary>
    private void UpdateAround()
    {
        if (!mapObject.Map.Loaded)
            return;
        for (int x = -1; x <= 1; x++)
            for (int y = -1; y <= 1; y++)
                Update(RoadAt(mapObject.Cell.Plus(x, y)));
    }

    private static void Update(Road? road)
    {
        if (road != null)
            road.mapObject.CurrentLevel.Picture.Sprite = Resources.Load<Sprite>(TileJoins.NameOf(road.prefix, road.mapObject.Cell, cell => road.RoadAt(cell) != null));
    }

    private Road? RoadAt(Cell cell)
    {
        MapObject? standing = mapObject.Map.MapCellsController.GetObject(cell);
        return standing != null && standing.IsFlat ? standing.Get<Road>() : null;
    }
}
