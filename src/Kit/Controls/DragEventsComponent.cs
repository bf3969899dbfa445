namespace Quarrowfall.Kit.Controls;

/// <summary>Lets the player drag its object, and tells a template's other components of it. Each hears where the finger is on the screen.</summary>
public sealed class DragEventsComponent : Component, IDragBegin, IDrag, IDragEnd
{
    [Setting] public Signal<Vector2> BeginDragEvent { get; set; } = new();
    [Setting] public Signal<Vector2> DragEvent { get; set; } = new();
    [Setting] public Signal<Vector2> EndDragEvent { get; set; } = new();

    /// <summary>The object follows the finger.</summary>
    [Setting] private bool DefaultMove;

    private Vector3 start, grip;

    void IDragBegin.OnDragBegin(Touch touch)
    {
        // It stays where it was taken hold of, and doesn't jump below the finger.
        start = Node.WorldPosition;
        grip = start - PlaceOf(touch);
        BeginDragEvent.Invoke(touch.Position);
    }

    void IDrag.OnDrag(Touch touch)
    {
        DragEvent.Invoke(touch.Position);
        if (DefaultMove)
            Node.WorldPosition = PlaceOf(touch) + grip;
    }

    void IDragEnd.OnDragEnd(Touch touch) => EndDragEvent.Invoke(touch.Position);

    /// <summary>It isn't put down: it is back where it was taken up.</summary>
    void IDragEnd.OnDragLost(Touch touch)
    {
        if (DefaultMove)
            Node.WorldPosition = start;
    }

    private Vector3 PlaceOf(Touch touch)
    {
        Camera camera = World.Current.FindAll<Camera>().Where(camera => camera.Sees(Object.Layer)).MaxBy(static camera => camera.Order)!;
        return camera.ToWorld(touch.Position) with { Z = Node.WorldPosition.Z };
    }
}
