using Quarrowfall.Engine.Text;

namespace Quarrowfall.Engine.Ui;

/// <summary>
/// Arranges the active children of its rectangle, in their order, whenever they or their sizes have changed, just before the frame is drawn.
/// Between such changes their positions are free. A child whose anchors stretch it keeps to them. A label that neither wraps nor shrinks is as wide as its text.
/// </summary>
public abstract class LayoutGroup : Component
{
    private readonly List<Node> items = [];
    private int lastState;

    /// <summary>Free space inside the rectangle: left, bottom, right and top.</summary>
    [Setting] public Vector4 Padding { get; set; }

    /// <summary>Where the children stand in space that they don't need: (0, 1) is the upper left corner.</summary>
    [Setting] public Vector2 Align { get; set; } = new(0, 1);

    /// <summary>Gives the group's own rectangle the length that its children need.</summary>
    [Setting] public bool FitsContent { get; set; }

    /// <summary>Arranges the children now, for those who need their places or the group's size at once.</summary>
    public void Arrange()
    {
        Collect();
        if (FitsContent)
        {
            UiRect rect = Node.UseRect();
            Vector2 padding = new(Padding.X + Padding.Z, Padding.Y + Padding.W), least = Get<LayoutItem>() is { } item ? item.MinSize : Vector2.Zero;
            rect.Size = Vector2.Max(Measure(items, rect.Size - padding) + padding, least);
        }
        Rect own = Node.UseRect().Local;
        Place(items, new(own.X + Padding.X, own.Y + Padding.Y, own.Width - Padding.X - Padding.Z, own.Height - Padding.Y - Padding.W));
        lastState = State();
    }

    /// <summary>Arranges the children if anything that matters has changed since the last time.</summary>
    internal bool Refresh()
    {
        Collect();
        if (State() == lastState)
            return false;
        Arrange();
        return true;
    }

    /// <summary>The inner size that the children need; a length that they don't decide stays as given.</summary>
    protected abstract Vector2 Measure(List<Node> items, Vector2 size);

    protected abstract void Place(List<Node> items, Rect inner);

    /// <summary>Adds the settings that decide the arrangement.</summary>
    protected abstract void AddState(ref HashCode state);

    protected static Vector2 SizeOf(Node item)
    {
        Vector3 scale = item.LocalScale;
        return item.UseRect().Size * new Vector2(scale.X, scale.Y);
    }

    /// <summary>Puts an item's lower left corner to a point of the group's plane.</summary>
    protected static void Place(Node item, Vector2 corner)
    {
        Rect local = item.UseRect().Local;
        Vector3 at = item.LocalPosition, scale = item.LocalScale;
        item.LocalPosition = new(corner.X - local.X * scale.X, corner.Y - local.Y * scale.Y, at.Z);
    }

    protected internal override void OnEnabled()
    {
        lastState = 0;
        Object.World!.Part<Layout>().Groups.Add(this);
    }

    protected internal override void OnDisabled() => Object.World!.Part<Layout>().Groups.Remove(this);

    private void Collect()
    {
        items.Clear();
        for (int i = 0; i < Node.ChildCount; i++)
        {
            Node child = Node.Child(i);
            if (!child.Object.IsActive || child.Rect is not { } rect)
                continue;
            if (child.Object.Get<Label>() is { Wrap: false, Fit: false } label)
                rect.Width = label.TextBounds.Width;
            if (child.Object.Get<LayoutItem>() is { MinSize: var least } && least != new Vector2(-1) && child.Object.Get<LayoutGroup>() is not { FitsContent: true })
                rect.Size = new(least.X < 0 ? rect.Width : least.X, least.Y < 0 ? rect.Height : least.Y);
            items.Add(child);
        }
    }

    private int State()
    {
        HashCode state = new();
        state.Add(Padding);
        state.Add(Align);
        state.Add(Node.UseRect().Size);
        AddState(ref state);
        foreach (Node item in items)
        {
            state.Add(item.Id);
            state.Add(SizeOf(item));
        }
        return state.ToHashCode();
    }
}
