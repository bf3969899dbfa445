namespace Quarrowfall.Town.Land.Buildings;

/// <summary>Tells those who draw the town's plan the cell of a thing, also while they carry it.</summary>
public sealed class CoordinatesIndicator : Component, IMapObjectPart
{
    /// <summary>A cursor that can be carried anywhere and stands nowhere.</summary>
    private const string Cursor = "indicator";

    void IMapObjectPart.OnPlace(MapObject mapObject) => Show(mapObject);

    void IMapObjectPart.OnCarry(MapObject mapObject) => Show(mapObject);

    /// <summary>Gives every thing but the roads its numbers, or takes them away.</summary>
    public static void Toggle(Map map)
    {
        map.AreCoordinatesShown = !map.AreCoordinatesShown;
        foreach (MapObject thing in map.MapObjectsController.Objects.Where(static thing => !thing.IsFlat))
            if (map.AreCoordinatesShown)
                thing.Object.Add<CoordinatesIndicator>().Show(thing);
            else
                thing.Popups.RemovePopup<CoordinatesLabel>();
    }

    /// <summary>Gives the developer the cursor, or takes it away.</summary>
    public static void ToggleCursor(Map map)
    {
        MapObject? moving = map.MapObjectsController.MovingObject;
        map.MapObjectsController.CancelMovingAndSelection();
        if (moving == null || moving.identifier != Cursor)
            map.MapObjectsController.AddObject(Cursor, Grid.Cell.At(map.mapPanZoom.mapCamera.WorldArea.Center), level: 1, isNew: true);
    }

    private void Show(MapObject thing)
    {
        if (!thing.Map.AreCoordinatesShown && thing.identifier != Cursor)
            return;
        Grid.Cell cell = thing.Moveable.IsPicked ? thing.Moveable.Candidate : thing.Cell;
        CoordinatesLabel label = thing.Popups.GetOrCreatePopup<CoordinatesLabel>();
        label.SetText($"{cell.X},{cell.Y}");
        label.Show();
    }
}
