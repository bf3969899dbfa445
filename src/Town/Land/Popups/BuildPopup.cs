namespace Quarrowfall.Town.Land.Popups;

/// <summary>Over something new while the player looks for its place: build it here, or give it back.</summary>
public sealed class BuildPopup : Popup
{
    [Setting] private LumoUISimpleButton yesButton = null!;
    [Setting] private LumoUISimpleButton noButton = null!;

    private MapObject mapObject = null!;

    protected override int Order => PopupOrder.Placing;

    /// <summary>In the town's units, before it is scaled to keep its size on the screen.</summary>
    public float Height => Node.Rect!.Height * Node.LocalScale.Y;

    public void Show(MapObject bought)
    {
        mapObject = bought;
        yesButton.NotFsmAction = () => bought.Map.MapObjectsController.Build(bought);
        noButton.NotFsmAction = bought.Map.MapObjectsController.UnmoveCurrent;
        Show();
    }

    protected override void OnUpdate() => yesButton.AttachedButton.Interactable = mapObject.Moveable.Placeable;

    /// <summary>After the camera has moved: at the edges of the screen, and below its counters, the buttons leave their place over the thing, so that they can always be reached.</summary>
    protected override void OnLateUpdate()
    {
        Node over = Node.Parent!;
        Vector2 scale = over.LocalScale.AsVector2(), size = Node.Rect!.Size * Node.LocalScale.X * scale;
        Vector2 place = over.WorldPosition.AsVector2();
        Rect seen = mapObject.Map.mapPanZoom.SeenBelowCounters;

        // Under the thing where there is no room over it, so that it can still be seen.
        if (place.Y + size.Y > seen.Top)
            place.Y = mapObject.Node.WorldPosition.Y + mapObject.CurrentLevel.Picture.LocalBounds.Y - size.Y;
        Vector2 kept = Vector2.Clamp(place, new(seen.X + size.X / 2, seen.Y), new(seen.Right - size.X / 2, seen.Top - size.Y));
        SetShiftDelta((kept - over.WorldPosition.AsVector2()) / scale);
    }
}
