namespace Quarrowfall.Engine.Inputs;

/// <summary>
/// One press: a finger on the screen, or the mouse with its left button down, from then until it is lifted or taken away. It belongs to what it has hit,
/// and whoever follows a finger keeps its touch: the next press of the same finger is another one. Touch 0 is the mouse, which exists also while no button
/// is down. Positions are in pixels from the screen's lower left corner.
/// </summary>
public sealed class Touch
{
    /// <summary>How far, in interface units, a press may slip before it becomes a drag, and how far before it can't be a click any more: some hands tremble.</summary>
    private const float DragThreshold = 10, ClickThreshold = 20;

    /// <summary>Seconds in which even a slow double click is over.</summary>
    public const float DoubleClick = 0.5f;

    internal Touch(int id) => Id = id;

    public int Id { get; }
    public bool IsDown { get; internal set; }
    public Vector2 Position { get; internal set; }

    /// <summary>Where it went down.</summary>
    public Vector2 PressPosition { get; internal init; }

    /// <summary>How far it moved since the last drag event, or in this frame when nothing is dragged.</summary>
    public Vector2 Delta { get; internal set; }

    /// <summary>How far it is from where it went down.</summary>
    public Vector2 TotalDrag => Position - PressPosition;

    /// <summary>A drag has begun and somebody takes it; only a short one may still end with a click.</summary>
    public bool IsDragging { get; internal set; }

    /// <summary>
    /// Its click completes a double click. Some players double-click everything: it must not take back what their first click has done. Further clicks count again.
    /// </summary>
    public bool IsSecondClick { get; internal set; }

    /// <summary>A click may still come of it, also of a drag that has just begun. A view may follow that at once, but nothing should be carried by it.</summary>
    public bool MayClick => ClickTarget != null;

    /// <summary>No click comes of it: it has been something else than a tap, or what it has clicked wasn't ready. Then the next click isn't a second one.</summary>
    public void ForgoClick() => ClickTarget = null;

    /// <summary>The camera that shows what was pressed, or what lies below the free mouse; none over nothing.</summary>
    public Camera? Camera { get; internal set; }

    // Who takes part in the running press.
    internal SceneObject? PressTarget, ClickTarget, DragTarget;
    internal List<SceneObject> Hovered { get; init; } = [];
    internal Vector2 Notches;

    internal bool HasSlipped => TotalDrag.Length() > DragThreshold * Screen.InterfaceScale;
    internal bool HasGoneFar => TotalDrag.Length() > ClickThreshold * Screen.InterfaceScale;

    /// <summary>The touch in a node's own plane, as the camera that shows the node sees it.</summary>
    public Vector2 PointIn(Node node) => PointIn(node, Position);

    /// <summary>A point of the screen in a node's own plane, seen in the same way.</summary>
    public Vector2 PointIn(Node node, Vector2 position)
    {
        Vector3 local = Camera != null ? node.ToLocal(Camera.ToWorld(position)) : Vector3.Zero;
        return new(local.X, local.Y);
    }
}
