namespace Quarrowfall.Town.Land.Objects.Behaviours;

/// <summary>Takes the drags on an object that the player has taken up; without it they move the town.</summary>
internal sealed class CarryTouch : Component, IDragPossible, IDrag, IDragEnd
{
    private MapObject mapObject = null!;

    protected override void OnCreated() => mapObject = Get<MapObject>()!;

    void IDragPossible.OnDragPossible(Touch touch) => mapObject.Moveable.Press();

    void IDrag.OnDrag(Touch touch) => mapObject.Moveable.Drag(touch.TotalDrag / mapObject.Map.mapPanZoom.mapCamera.PixelsAUnit);

    void IDragEnd.OnDragEnd(Touch touch) => mapObject.Moveable.Release();
}
