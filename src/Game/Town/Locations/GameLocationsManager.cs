namespace Quarrowfall.Game.Town;

/// <summary>The town's districts. They come out of the darkness one after another, in the order of their ids.</summary>
public sealed class GameLocationsManager(Map map)
{
    /// <summary>Between the ids of two districts.</summary>
    public const int LocationStep = 10;

    /// <summary>All districts up to this one are open.</summary>
    public byte CurrentLocationId => State.Current.LastOpenLocationId;

    /// <summary>The cell in a district's middle, for cameras.</summary>
    public Cell GetCameraPoint(byte locationId)
    {
        Vector2[] places = [.. map.MapCellsController.Cells.Where(cell => cell.LocationId == locationId).Select(static cell => cell.Cell.Position)];
        return places.Length == 0 ? Cell.At(Vector2.Zero) : Cell.At(places.Aggregate(Vector2.Add) / places.Length);
    }

    public void OpenLocation(byte locationId)
    {
        State.Current.LastOpenLocationId = locationId;
        UpdateDarkness();
    }

    public void UpdateDarkness() => ShowOpenUpTo(CurrentLocationId);

    /// <summary>Shades what stands in later districts than this, and covers them. Which are open stays as it is.</summary>
    public void ShowOpenUpTo(byte locationId)
    {
        foreach (MapObject mapObject in map.MapObjectsController.Objects)
            mapObject.SetDark(mapObject.LocationId > locationId);
        map.darkness.Cover(map.MapCellsController, locationId);
    }
}
