using System.Numerics;
using Quarrowfall.Engine.Maths;
using Quarrowfall.Engine.Scenes;

namespace Quarrowfall.Engine.Graphics;

/// <summary>Shows a sprite in the world, a hundredth of a world unit for each of its units, with its pivot on the node.</summary>
public class SpriteRenderer : Drawable
{
    public const float UnitScale = 0.01f;

    [Setting] public Sprite? Sprite { get; set; }
    [Setting] public bool FlipX { get; set; }
    [Setting] public bool FlipY { get; set; }
    [Setting] public Blend Blend { get; set; }

    /// <summary>Width and height in the sprite's units; 0 for its own.</summary>
    [Setting] public Vector2 Size { get; set; }

    /// <summary>The part of the picture that is shown, as fractions from its lower left corner.</summary>
    [Setting] public Rect Part { get; set; } = new(0, 0, 1, 1);

    /// <summary>Colours of the corners, multiplied in: lower left, lower right, upper left, upper right.</summary>
    [Setting] public Color[]? CornerColors { get; set; }

    /// <summary>Vertices and triangles of its own in place of the plain rectangle, in the node's plane.</summary>
    public SpriteMesh? Mesh { get; set; }

    public override Rect LocalBounds
    {
        get
        {
            if (Sprite is not { } sprite)
                return default;
            Vector2 size = (Size == Vector2.Zero ? sprite.Size : Size) * UnitScale;
            Vector2 pivot = new(FlipX ? 1 - sprite.Pivot.X : sprite.Pivot.X, FlipY ? 1 - sprite.Pivot.Y : sprite.Pivot.Y);
            return new(-size.X * pivot.X, -size.Y * pivot.Y, size.X, size.Y);
        }
    }

    protected internal override void Draw(DrawList list)
    {
    }
}
