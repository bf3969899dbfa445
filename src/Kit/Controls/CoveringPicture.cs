namespace Quarrowfall.Kit.Controls;

/// <summary>Keeps a background, with all that stands in it, just as large as its parent needs it, whatever the window's shape.</summary>
public sealed class CoveringPicture : Component
{
    protected override void OnEnabled() => OnUpdate();

    protected override void OnUpdate()
    {
        UiRect own = Node.Rect!, parent = Node.Parent!.Rect!;
        float scale = MathF.Max(parent.Width / own.Width, parent.Height / own.Height);
        if (scale != Node.LocalScale.X)
            Node.LocalScale = new(scale, scale, 1);
    }
}
