using Quarrowfall.Engine.Inputs;
using Quarrowfall.Engine.Timing;

namespace Quarrowfall.Engine.Ui;

/// <summary>
/// Moves its content under its own rectangle by dragging, throwing and the wheel. A drag along a direction in which it doesn't scroll
/// goes to the scroll view around it. To clip the content, put a <see cref="ClipArea"/> beside it.
/// </summary>
public sealed class ScrollView : Component, IDragPossible, IDragBegin, IDrag, IScroll
{
    /// <summary>Seconds that one notch of the wheel takes, and those after which the player has stopped turning it. A touchpad sends many small parts of notches.</summary>
    private const float WheelTime = 0.25f, WheelRest = 0.2f;

    private ScrollView? drags;
    private Vector2 dragStart, contentStart, shownPosition;

    /// <summary>Who drags the content, or did so last. Of several fingers it is the one that began last.</summary>
    private Touch? finger;

    private float sinceWheel = WheelRest;

    /// <summary>Where the content is on its way to, and how many seconds that takes; null while it lies still, is dragged or thrown.</summary>
    private (Vector2 Place, float Time)? goal;

    [Setting] private Node? content;

    [Setting] public bool Horizontal { get; set; }
    [Setting] public bool Vertical { get; set; } = true;

    /// <summary>Interface units that one notch of the wheel moves.</summary>
    [Setting] public float WheelStep { get; set; } = 60;

    /// <summary>Runs whenever the content has moved, with <see cref="Position"/>.</summary>
    [Setting] public Signal<Vector2> Changed { get; set; } = new();

    /// <summary>What is scrolled: a child, larger than the view. It can be exchanged at any time.</summary>
    public Node? Content
    {
        get => content;
        set
        {
            content = value;
            Stop();
        }
    }

    /// <summary>Interface units a second.</summary>
    public Vector2 Velocity { get; set; }

    private bool IsDragging => finger is { IsDragging: true };

    /// <summary>The player drags the content, or has just turned the wheel over it.</summary>
    public bool IsInHand => IsDragging || sinceWheel < WheelRest;

    /// <summary>Where the content lies or is on its way to, as its anchored position; pulled beyond its end, it is on its way back.</summary>
    public Vector2 Destination => goal?.Place ?? content!.UseRect().AnchoredPosition + Excess();

    public void Stop()
    {
        Velocity = Vector2.Zero;
        goal = null;
    }

    /// <summary>Moves the content until a finger, the wheel or somebody else wants it elsewhere.</summary>
    public void GlideTo(Vector2 place, float seconds)
    {
        Stop();
        goal = (place, seconds);
    }

    /// <summary>Which part is shown, from 0 (left, bottom) to 1 (right, top).</summary>
    public Vector2 Position
    {
        get
        {
            if (content == null)
                return Vector2.Zero;
            Rect view = View, bounds = ContentBounds;
            Vector2 room = bounds.Size - view.Size;
            return new(room.X > 0 ? (view.X - bounds.X) / room.X : 0, room.Y > 0 ? (view.Y - bounds.Y) / room.Y : 1);
        }
        set
        {
            if (content == null)
                return;
            Stop();
            Rect view = View, bounds = ContentBounds;
            Vector2 room = Vector2.Max(bounds.Size - view.Size, Vector2.Zero);
            Move(view.Min - room * value - bounds.Min);
            Move(Excess());
        }
    }

    /// <summary>The window on the content: usually the view itself, always the content's parent.</summary>
    private Node Frame => content!.Parent is { } parent ? parent : Node;

    private Rect View => Frame.UseRect().Local;

    /// <summary>The content's rectangle in its parent's plane.</summary>
    private Rect ContentBounds
    {
        get
        {
            Rect local = content!.UseRect().Local;
            Vector3 place = content.LocalPosition, scale = content.LocalScale;
            return new(place.X + local.X * scale.X, place.Y + local.Y * scale.Y, local.Width * scale.X, local.Height * scale.Y);
        }
    }

    /// <summary>A finger anywhere on it holds a list that glides, also one around it.</summary>
    void IDragPossible.OnDragPossible(Touch touch)
    {
        for (Node? node = Node; node is not null; node = node.Parent)
            if (node.Object.Get<ScrollView>() is { } view)
                view.Stop();
    }

    void IDragBegin.OnDragBegin(Touch touch)
    {
        Vector2 way = Vector2.Abs(touch.TotalDrag);
        drags = FindFor(way.X > way.Y);
        if (drags != null)
            drags.Begin(touch);
    }

    void IDrag.OnDrag(Touch touch)
    {
        if (drags != null)
            drags.Drag(touch);
    }

    /// <summary>A wheel also moves what lies side by side. A touchpad's swipe to the side moves nothing else.</summary>
    void IScroll.OnScroll(Touch touch, Vector2 notches)
    {
        bool isSideways = notches.X != 0;
        ScrollView? view = FindFor(isSideways) ?? (isSideways ? null : this);
        if (view == null || view.content == null || view.IsDragging)
            return;
        view.sinceWheel = 0;
        Vector2 way = view.Vertical && !isSideways ? new(0, -notches.Y) : new(notches.Y - notches.X, 0);
        Vector2 place = view.Destination + way * view.WheelStep;
        view.GlideTo(place + view.Excess(place - view.content.UseRect().AnchoredPosition), WheelTime);
    }

    /// <summary>This view or the nearest around it that scrolls in a direction.</summary>
    private ScrollView? FindFor(bool isSideways)
    {
        for (Node? node = Node; node is not null; node = node.Parent)
            if (node.Object.Get<ScrollView>() is { IsActive: true } view && (isSideways ? view.Horizontal : view.Vertical))
                return view;
        return null;
    }

    private void Begin(Touch touch)
    {
        if (content == null)
            return;
        finger = touch;
        Stop();
        dragStart = touch.PointIn(Frame, touch.PressPosition);
        contentStart = content.UseRect().AnchoredPosition;
    }

    private void Drag(Touch touch)
    {
        if (touch != finger || content == null)
            return;
        Vector2 wanted = contentStart + touch.PointIn(Frame) - dragStart;
        Vector2 before = content.UseRect().AnchoredPosition;
        Move(wanted - before);
        Vector2 excess = Excess(), size = View.Size;
        Move(excess - new Vector2(ScrollPhysics.Resist(excess.X, size.X), ScrollPhysics.Resist(excess.Y, size.Y)));
    }

    protected internal override void OnEnabled()
    {
        if (content != null)
            shownPosition = content.UseRect().AnchoredPosition;
    }

    protected internal override void OnDisabled()
    {
        finger = null;
        Stop();
    }

    protected internal override void OnLateUpdate()
    {
        if (content == null)
            return;
        float delta = Time.RealDelta;
        sinceWheel += delta;
        if (IsDragging)
            MeasureSpeed(delta);
        else if (goal is { } wanted)
            Approach(wanted.Place, ScrollPhysics.Approach(delta, wanted.Time));
        else
            Glide(delta);
        Vector2 position = content.UseRect().AnchoredPosition;
        if (position == shownPosition)
            return;
        shownPosition = position;
        if (Changed.ListenerCount > 0)
            Changed.Invoke(Position);
    }

    private void MeasureSpeed(float delta)
    {
        if (delta > 0)
            Velocity = Vector2.Lerp(Velocity, (content!.UseRect().AnchoredPosition - shownPosition) / delta, MathF.Min(1, delta * 10));
    }

    /// <param name="part">How much of the way it goes now.</param>
    private void Approach(Vector2 place, float part)
    {
        const float close = 0.5f;
        Vector2 way = place - content!.UseRect().AnchoredPosition;
        if (way.Length() > close)
        {
            Move(way * part);
            return;
        }
        Move(way);
        goal = null;
    }

    private void Glide(float delta)
    {
        Vector2 excess = Excess();
        if (excess == Vector2.Zero && Velocity == Vector2.Zero)
            return;
        (float x, float speedX) = ScrollPhysics.Glide(excess.X, Velocity.X, delta);
        (float y, float speedY) = ScrollPhysics.Glide(excess.Y, Velocity.Y, delta);
        Velocity = new(speedX, speedY);
        Move(new(x, y));
    }

    /// <summary>How far the content must move so that no gap shows; content smaller than the view keeps to the side of its pivot.</summary>
    /// <param name="moved">How far it has moved before.</param>
    private Vector2 Excess(Vector2 moved = default)
    {
        Rect view = View, bounds = ContentBounds;
        bounds = bounds.MovedTo(bounds.Min + moved);
        Vector2 pivot = content!.UseRect().Pivot;
        return new(
            Horizontal ? Excess(view.X, view.Right, bounds.X, bounds.Right, pivot.X) : 0,
            Vertical ? Excess(view.Y, view.Top, bounds.Y, bounds.Top, pivot.Y) : 0);
    }

    private static float Excess(float viewMin, float viewMax, float min, float max, float pivot)
    {
        float room = viewMax - viewMin - (max - min);
        if (room > 0)
            return viewMin + room * pivot - min;
        return min > viewMin ? viewMin - min : max < viewMax ? viewMax - max : 0;
    }

    private void Move(Vector2 way)
    {
        way = new(Horizontal ? way.X : 0, Vertical ? way.Y : 0);
        if (way != Vector2.Zero)
            content!.UseRect().AnchoredPosition += way;
    }
}
