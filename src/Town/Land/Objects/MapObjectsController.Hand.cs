namespace Quarrowfall.Town.Land.Objects;

/// <summary>
/// What the player has selected, and what he has in the hand: never both. A selected thing that can be moved shows it, and stands where it is
/// until it is dragged.
/// </summary>
public sealed partial class MapObjectsController
{
    public MapObject? SelectedObject { get; private set; }

    /// <summary>He carries it, or it is new and waits for its place.</summary>
    public MapObject? MovingObject { get; private set; }

    /// <summary>What he has in the hand has no place yet to which it could go back.</summary>
    internal bool IsPlacing => MovingObject != null && MovingObject.newCreated;

    public void Select(MapObject mapObject)
    {
        if (mapObject == SelectedObject || !mapObject.selectable)
            return;
        UnselectCurrent();
        UnmoveCurrent();
        SelectedObject = mapObject;
        mapObject.Selectable.Select();
        map.OnMapObjectSelect();
        Move(mapObject, isMoving: false);
    }

    /// <param name="isTakenUp">The player has it in the hand from now on, so nobody puts it down.</param>
    public void UnselectCurrent(bool isTakenUp = false)
    {
        if (SelectedObject == null)
            return;
        MapObject selected = SelectedObject;
        if (!isTakenUp)
            selected.Moveable.Place();
        SelectedObject = null;
        selected.Selectable.Unselect();
        map.OnMapObjectUnselect();
    }

    /// <summary>Takes something up, or only shows that this can be done. A selected thing that is dragged is no longer selected.</summary>
    internal void Move(MapObject mapObject, bool isMoving)
    {
        if (!mapObject.moveable || State.Current.IsAlien || mapObject.IsBusy)
            return;
        if (isMoving)
        {
            UnselectCurrent(isTakenUp: mapObject == SelectedObject);
            MovingObject = mapObject;
        }
        mapObject.Moveable.Pick(isMoving);
    }

    /// <summary>Puts down what is in the hand; something new goes back to the shop.</summary>
    public void UnmoveCurrent()
    {
        if (MovingObject == null)
            return;
        MapObject moving = MovingObject;
        MovingObject = null;
        if (moving.newCreated)
            Remove(moving);
        else
            moving.Moveable.Drop();
    }

    /// <summary>A window or a scene takes over the screen: nothing is selected any more, and what was carried is back where it was.</summary>
    public void CancelMovingAndSelection()
    {
        UnselectCurrent();
        if (MovingObject != null && !IsPlacing)
            MovingObject.Moveable.Return();
        UnmoveCurrent();
    }

    /// <summary>The player wants something new where it is now. Nothing happens while it doesn't fit there.</summary>
    public void Build(MapObject mapObject)
    {
        if (mapObject != MovingObject || !mapObject.newCreated || !mapObject.Moveable.Dropable)
            return;
        map.MapBuildingProcessController.Complete(mapObject, placed: () =>
        {
            // Yes and no over a road wait until its next piece is offered: they may go on to that.
            if (!mapObject.IsFlat)
                mapObject.Popups.RemovePopup<BuildPopup>();
            mapObject.Moveable.Drop();
            mapObject.newCreated = false;
            MovingObject = null;
        });
    }
}
