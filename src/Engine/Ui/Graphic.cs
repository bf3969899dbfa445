using Quarrowfall.Engine.Inputs;

namespace Quarrowfall.Engine.Ui;

/// <summary>
/// What the interface shows in its rectangles: images and labels. Opacity groups and clip areas above it hold for it, and it can catch touches.
/// </summary>
public abstract class Graphic : Drawable
{
    /// <summary>
    /// Touches on its rectangle end here and go to the nearest control on or above its object, also when it is transparent;
    /// otherwise they reach what lies behind.
    /// </summary>
    [Setting] public bool CatchesTouches { get; set; }

    public override Rect LocalBounds => Node.Rect is { } rect ? rect.Local : default;

    /// <summary>Draws it with its own colour.</summary>
    /// <param name="place">Leads from the node's own plane to where it is shown in the world.</param>
    /// <param name="opacity">What the groups above it leave of its own opacity.</param>
    protected abstract void Paint(DrawList list, in Matrix3x2 place, float opacity);

    protected internal sealed override void Draw(DrawList list)
    {
        Surroundings surroundings = Surroundings.Of(Node);

        // Something that grows out of nothing has no size at first.
        if (surroundings.Opacity <= 0 || Node.WorldMatrix.GetDeterminant() == 0 || surroundings.IsClipped && !surroundings.Clip.Overlaps(Grow(Bounds)))
            return;
        if (surroundings.IsClipped)
            list.PushClip(surroundings.Clip);
        Matrix3x2 place = Node.WorldMatrix;
        place.Translation += surroundings.Shift;
        Paint(list, place, surroundings.Opacity);
        if (surroundings.IsClipped)
            list.PopClip();
    }

    /// <summary>Outlines, shadows and a held button reach a little beyond the rectangle.</summary>
    private static Rect Grow(Rect area)
    {
        const float margin = 0.3f;
        return new(area.X - margin, area.Y - margin, area.Width + 2 * margin, area.Height + 2 * margin);
    }

    protected internal override void OnEnabled() => Object.World!.Part<TouchTargets>().Graphics.Add(this);

    protected internal override void OnDisabled() => Object.World!.Part<TouchTargets>().Graphics.Remove(this);
}
