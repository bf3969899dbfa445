namespace Quarrowfall.Town.Land.Objects.Behaviours;

/// <summary>Takes the drags on an object that the player has taken up; without it they move the town.</summary>
internal sealed class CarryTouch : Component, IDragPossible, IDrag, IDragEnd
{
    private MapObject Carried => Get<MapObject>()!;

    void IDragPossible.OnDragPossible(Touch touch) => Carried.Moveable.Press();

    void IDrag.OnDrag(Touch touch) => Carried.Moveable.Drag(touch.TotalDrag / Carried.Map.mapPanZoom.mapCamera.PixelsAUnit);

    void IDragEnd.OnDragEnd(Touch touch) => Carried.Moveable.Release();
}
