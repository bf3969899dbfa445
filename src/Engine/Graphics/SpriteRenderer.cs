namespace Quarrowfall.Engine.Graphics;

/// <summary>Shows a sprite in the world, a hundredth of a world unit for each of its units, with its pivot on the node.</summary>
public class SpriteRenderer : Drawable
{
    public const float UnitScale = 0.01f;

    private static readonly int[] RectangleTriangles = [0, 1, 2, 2, 1, 3];

    [Setting] public Sprite? Sprite { get; set; }
    [Setting] public bool FlipX { get; set; }
    [Setting] public Blend Blend { get; set; }

    /// <summary>Width and height in the sprite's units; 0 for its own.</summary>
    [Setting] public Vector2 Size { get; set; }

    /// <summary>The part of the picture that is shown, as fractions from its lower left corner.</summary>
    [Setting] public Rect Part { get; set; } = new(0, 0, 1, 1);

    /// <summary>Colours of the corners, multiplied in: lower left, lower right, upper left, upper right.</summary>
    [Setting] public Color[]? CornerColors { get; set; }

    /// <summary>Corners and triangles of its own in place of the plain rectangle, in the node's plane.</summary>
    public SpriteMesh? Mesh { get; set; }

    /// <summary>The whole picture's rectangle; a part of it is shown where it lies in the whole.</summary>
    public override Rect LocalBounds
    {
        get
        {
            if (Sprite is not { } sprite)
                return default;
            Vector2 size = (Size == Vector2.Zero ? sprite.Size : Size) * UnitScale;
            return new(-size.X * (FlipX ? 1 - sprite.Pivot.X : sprite.Pivot.X), -size.Y * sprite.Pivot.Y, size.X, size.Y);
        }
    }

    /// <summary>Shows from now on what another one shows at this moment.</summary>
    public virtual void LookLike(SpriteRenderer other) => (Sprite, FlipX, Blend, Size, Part, CornerColors, Mesh, Color) =
        (other.Sprite, other.FlipX, other.Blend, other.Size, other.Part, other.CornerColors, other.Mesh, other.Color);

    protected internal override void Draw(DrawList list)
    {
        if (Sprite is not { } sprite)
            return;
        if (Mesh is { } mesh)
        {
            DrawMesh(list, sprite, mesh, Color);
            return;
        }
        Rect bounds = LocalBounds;
        Matrix3x2 place = Node.WorldMatrix;
        if (FlipX)
            place = new Matrix3x2(-1, 0, 0, 1, bounds.X + bounds.Right, 0) * place;
        Rect area = new(bounds.X + Part.X * bounds.Width, bounds.Y + Part.Y * bounds.Height, Part.Width * bounds.Width, Part.Height * bounds.Height);
        if (CornerColors is not { Length: 4 } corners)
        {
            list.AddSprite(sprite, area, Part, place, Color, Blend);
            return;
        }
        ReadOnlySpan<Vertex> rectangle =
        [
            new(Vector2.Transform(area.Min, place), Part.Min, Color * corners[0]),
            new(Vector2.Transform(new(area.Right, area.Y), place), new(Part.Right, Part.Y), Color * corners[1]),
            new(Vector2.Transform(new(area.X, area.Top), place), new(Part.X, Part.Top), Color * corners[2]),
            new(Vector2.Transform(area.Max, place), Part.Max, Color * corners[3]),
        ];
        list.AddMesh(sprite, rectangle, RectangleTriangles, Blend);
    }

    /// <summary>Draws a picture in a shape of its own.</summary>
    protected void DrawMesh(DrawList list, Sprite sprite, SpriteMesh mesh, Color color)
    {
        Span<Vertex> corners = mesh.Corners.Length <= 64 ? stackalloc Vertex[mesh.Corners.Length] : new Vertex[mesh.Corners.Length];
        for (int i = 0; i < corners.Length; i++)
            corners[i] = new(Vector2.Transform(mesh.Corners[i], Node.WorldMatrix), mesh.Texture[i], color);
        list.AddMesh(sprite, corners, mesh.Triangles, Blend);
    }
}
