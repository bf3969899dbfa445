namespace Quarrowfall.Kit.Controls;

/// <summary>Keeps a background, with all that stands in it, just as large as its parent needs it, whatever the window's shape.</summary>
public sealed class CoveringPicture : Component
{
    /// <summary>How far it is painted beyond its left and right edges: it only grows in a window that is wider still.</summary>
    [Setting] private float beside;

    protected override void OnEnabled() => OnUpdate();

    protected override void OnUpdate()
    {
        UiRect own = Node.Rect!, parent = Node.Parent!.Rect!;
        float painted = Math.Clamp(parent.Width, own.Width, own.Width + 2 * beside);
        float scale = MathF.Max(parent.Width / painted, parent.Height / own.Height);
        if (scale != Node.LocalScale.X)
            Node.LocalScale = new(scale, scale, 1);
    }
}
