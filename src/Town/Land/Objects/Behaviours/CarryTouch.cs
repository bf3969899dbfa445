using Quarrowfall.Town.Land.View;

namespace Quarrowfall.Town.Land.Objects.Behaviours;

/// <summary>Takes the drags on an object that the player has taken up; without it they move the town. While a finger carries, all others do nothing.</summary>
internal sealed class CarryTouch : Component, IDragPossible, IDragBegin, IDrag, IDragEnd
{
    private Touch? carrying;

    /// <summary>Has begun to drag, but may still click.</summary>
    private Touch? undecided;

    private MapObject Carried => Get<MapObject>()!;
    private MapPanZoom View => Carried.Map.mapPanZoom;

    /// <summary>What is only selected still stands there like a house: the finger may become one of two that zoom the town.</summary>
    void IDragPossible.OnDragPossible(Touch touch)
    {
        if (Carried.Moveable.Moving)
            Carry(touch);
        else
            View.Hold(touch);
    }

    void IDragBegin.OnDragBegin(Touch touch) => undecided = touch;

    /// <summary>A finger that slips in a tap carries nothing, also not in one on a button over the object.</summary>
    void IDrag.OnDrag(Touch touch)
    {
        if (touch.MayClick && !View.IsPinching)
            return;
        if (touch == undecided)
        {
            undecided = null;
            TakeUp(touch);
        }
        if (touch == carrying)
            Carried.Moveable.Drag(touch.TotalDrag / View.mapCamera.PixelsAUnit);
        else
            View.Follow(touch);
    }

    void IDragEnd.OnDragEnd(Touch touch)
    {
        if (touch == carrying)
            Carried.Moveable.Release();
    }

    /// <summary>It waits where it is for another finger.</summary>
    void IDragEnd.OnDragLost(Touch touch)
    {
    }

    private void TakeUp(Touch touch)
    {
        if (touch == carrying || View.IsPinching)
            return;
        Carried.Map.MapObjectsController.Move(Carried, isMoving: true);
        if (Carried.Moveable.Moving)
            Carry(touch);
    }

    private void Carry(Touch touch)
    {
        carrying = touch;
        Input.LeaveOnly(touch);

        // A flight would take the camera away from what the finger holds.
        View.TakeOver();
        View.LetGo(touch);
        Carried.Moveable.Press();
    }
}
