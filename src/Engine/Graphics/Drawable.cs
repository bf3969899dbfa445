using Quarrowfall.Engine.Maths;
using Quarrowfall.Engine.Scenes;

namespace Quarrowfall.Engine.Graphics;

/// <summary>Anything that can be seen. Order: sorting layer, order, depth (smaller z in front), then the hierarchy.</summary>
public abstract class Drawable : Component
{
    [Setting] public string SortingLayer { get; set; } = "";
    [Setting] public int Order { get; set; }
    [Setting] public virtual Color Color { get; set; } = Color.White;

    public float Alpha
    {
        get => Color.A;
        set => Color = Color.WithAlpha(value);
    }

    /// <summary>What it covers in its node's own plane.</summary>
    public abstract Rect LocalBounds { get; }

    protected internal abstract void Draw(DrawList list);
}
