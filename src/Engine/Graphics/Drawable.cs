namespace Quarrowfall.Engine.Graphics;

/// <summary>Anything that can be seen. Order: sorting layer, order, depth (smaller z in front), then the hierarchy.</summary>
public abstract class Drawable : Component
{
    /// <summary>Its place in the order of the last frame, from the back; -1 before it had one.</summary>
    internal int DrawPlace = -1;

    /// <summary>What its listeners have heard last.</summary>
    internal bool WasVisible;

    private int sortingLayerId = -1;

    /// <summary>Without a name it stays inside its sorting group, or in the default layer.</summary>
    [Setting]
    public string SortingLayer
    {
        get;
        set
        {
            field = value;
            sortingLayerId = -1;
        }
    } = "";

    internal int SortingLayerId => sortingLayerId >= 0 ? sortingLayerId : sortingLayerId = SortingLayers.IdOf(SortingLayer);

    [Setting] public int Order { get; set; }
    [Setting] public virtual Color Color { get; set; } = Color.White;

    public float Alpha { get => Color.A; set => Color = Color.WithAlpha(value); }

    /// <summary>What it covers in its node's own plane.</summary>
    public abstract Rect LocalBounds { get; }

    /// <summary>What it covers in the world.</summary>
    public Rect Bounds => LocalBounds.Transform(Node.WorldMatrix);

    /// <summary>Whether a camera sees it, worked out once a frame whether drawn or not. A new one isn't seen yet.</summary>
    public bool IsVisible { get; internal set; }

    /// <summary>Tells other components that it came into view (true) or left it.</summary>
    public event Action<bool>? VisibilityChanged;

    protected internal abstract void Draw(DrawList list);

    protected virtual void OnBecameVisible() { }
    protected virtual void OnBecameInvisible() { }

    internal void TellVisibility()
    {
        WasVisible = IsVisible;
        if (IsVisible)
            OnBecameVisible();
        else
            OnBecameInvisible();
        VisibilityChanged?.Invoke(IsVisible);
    }
}
