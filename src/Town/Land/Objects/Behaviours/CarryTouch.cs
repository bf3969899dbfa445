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
            CarryOn(touch);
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

    /// <summary>It stays under the mouse while the wheel zooms the town: who carries it far sees more of the way so.</summary>
    protected override void OnUpdate()
    {
        if (carrying is { IsDragging: true, MayClick: false })
            CarryOn(carrying);
    }

    /// <summary>The mouse may go on beyond the window; what it carries stays in sight.</summary>
    private void CarryOn(Touch touch) => Carried.Moveable.Drag(PlaceOf(Vector2.Clamp(touch.Position, Vector2.Zero, Screen.Size)));

    private Vector2 PlaceOf(Vector2 screen) => View.mapCamera.ToWorld(screen).AsVector2();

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
        Carried.Moveable.Press(PlaceOf(touch.PressPosition));
    }
}
