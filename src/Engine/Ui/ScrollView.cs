using Quarrowfall.Engine.Inputs;
using Quarrowfall.Engine.Timing;

namespace Quarrowfall.Engine.Ui;

/// <summary>
/// Moves its content under its own rectangle by dragging, throwing and the wheel. A drag along a direction in which it doesn't scroll
/// goes to the scroll view around it. To clip the content, put a <see cref="ClipArea"/> beside it.
/// </summary>
public sealed class ScrollView : Component, IDragPossible, IDragBegin, IDrag, IDragEnd, IScroll
{
    /// <summary>Interface units that one notch of the wheel moves.</summary>
    private const float WheelStep = 60;

    private ScrollView? drags;
    private Vector2 dragStart, contentStart, shownPosition;
    private bool isDragging;

    [Setting] private Node? content;

    [Setting] public bool Horizontal { get; set; }
    [Setting] public bool Vertical { get; set; } = true;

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

    public void Stop() => Velocity = Vector2.Zero;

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

    void IDragEnd.OnDragEnd(Touch touch)
    {
        if (drags != null)
            drags.isDragging = false;
        drags = null;
    }

    void IScroll.OnScroll(Touch touch, float notches)
    {
        ScrollView? view = FindFor(isSideways: false) ?? this;
        if (view == null || view.content == null)
            return;
        view.Stop();
        Vector2 step = view.Vertical ? new(0, -notches * WheelStep) : new(notches * WheelStep, 0);
        view.Move(step);
        view.Move(view.Excess());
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
        isDragging = true;
        Stop();
        dragStart = touch.PointIn(Frame, touch.PressPosition);
        contentStart = content.UseRect().AnchoredPosition;
    }

    private void Drag(Touch touch)
    {
        if (!isDragging || content == null)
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
        isDragging = false;
        Stop();
    }

    protected internal override void OnLateUpdate()
    {
        if (content == null)
            return;
        float delta = Time.RealDelta;
        if (isDragging)
            MeasureSpeed(delta);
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
    private Vector2 Excess()
    {
        Rect view = View, bounds = ContentBounds;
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
