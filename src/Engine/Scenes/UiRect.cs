namespace Quarrowfall.Engine.Scenes;

/// <summary>
/// A node's rectangle in the interface. Anchors are fractions of the parent's rectangle, the pivot is a fraction of its own;
/// every answer is worked out from them at once, without waiting for a layout.
/// </summary>
public sealed class UiRect
{
    private readonly Node node;
    private Vector2 anchorMin = new(0.5f), anchorMax = new(0.5f), pivot = new(0.5f), anchoredPosition, sizeDelta;

    internal UiRect(Node node) => this.node = node;

    internal UiRect(Node node, UiRect other) : this(node)
    {
        anchorMin = other.anchorMin;
        anchorMax = other.anchorMax;
        pivot = other.pivot;
        anchoredPosition = other.anchoredPosition;
        sizeDelta = other.sizeDelta;
    }

    /// <summary>Components on this node that fade or clip all graphics here and below.</summary>
    internal IUiScope[] Scopes = [];

    /// <summary>How far all graphics here and below are shown above their place, in the node's own units. Touches find them where they stand.</summary>
    public float Lift { get; set; }

    /// <summary>A child came, went or changed its place among its siblings.</summary>
    public event Action? OnChildrenChanged;

    public Vector2 AnchorMin { get => anchorMin; set => Set(ref anchorMin, value); }

    public Vector2 AnchorMax { get => anchorMax; set => Set(ref anchorMax, value); }

    public Vector2 Pivot { get => pivot; set => Set(ref pivot, value); }

    /// <summary>The pivot, seen from the point between the anchors.</summary>
    public Vector2 AnchoredPosition { get => anchoredPosition; set => Set(ref anchoredPosition, value); }

    /// <summary>How much larger the rectangle is than the space between its anchors.</summary>
    public Vector2 SizeDelta { get => sizeDelta; set => Set(ref sizeDelta, value); }

    public Vector2 Size
    {
        get => ParentRect.Size * (anchorMax - anchorMin) + sizeDelta;
        set => SizeDelta = value - ParentRect.Size * (anchorMax - anchorMin);
    }

    public float Width { get => Size.X; set => Size = new(value, Size.Y); }

    public float Height { get => Size.Y; set => Size = new(Size.X, value); }

    /// <summary>The lower left corner, seen from the lower left anchor.</summary>
    public Vector2 OffsetMin
    {
        get => anchoredPosition - sizeDelta * pivot;
        set
        {
            Vector2 change = value - OffsetMin;
            SizeDelta -= change;
            AnchoredPosition += change * (Vector2.One - pivot);
        }
    }

    /// <summary>The upper right corner, seen from the upper right anchor.</summary>
    public Vector2 OffsetMax
    {
        get => anchoredPosition + sizeDelta * (Vector2.One - pivot);
        set
        {
            Vector2 change = value - OffsetMax;
            SizeDelta += change;
            AnchoredPosition += change * pivot;
        }
    }

    /// <summary>The rectangle in the node's own plane, where the pivot is at zero.</summary>
    public Rect Local
    {
        get
        {
            Vector2 size = Size, min = -size * pivot;
            return new(min.X, min.Y, size.X, size.Y);
        }
    }

    /// <summary>Fills the parent's rectangle.</summary>
    public void Stretch()
    {
        AnchorMin = Vector2.Zero;
        AnchorMax = Vector2.One;
        AnchoredPosition = SizeDelta = Vector2.Zero;
    }

    /// <summary>Where the parent's anchors put a rectangle whose anchored position is zero, in the parent's plane.</summary>
    internal Vector2 AnchorPoint
    {
        get
        {
            Rect parent = ParentRect;
            return parent.Min + parent.Size * (anchorMin + (anchorMax - anchorMin) * pivot);
        }
    }

    internal void ChildrenChanged() => OnChildrenChanged?.Invoke();

    private Rect ParentRect => node.Parent is { Rect: { } rect } ? rect.Local : default;

    private void Set(ref Vector2 field, Vector2 value)
    {
        if (field == value)
            return;
        field = value;
        node.MarkMoved();
    }
}
