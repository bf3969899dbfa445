using System.Numerics;
using Quarrowfall.Engine.Templates;
using SkiaSharp;

namespace Quarrowfall.Engine.Graphics;

/// <summary>
/// A picture, measured in interface units whatever the resolution in which it is drawn.
/// Those in the resources are SVG files, whose origin is the pivot; code makes others from textures.
/// </summary>
public sealed class Sprite : ISharedAsset
{
    public string Name { get; init; } = "";
    public string Path { get; init; } = "";
    public Vector2 Size { get; init; }

    /// <summary>The point that lies on its node, as a fraction from the lower left corner.</summary>
    public Vector2 Pivot { get; init; } = new(0.5f);

    /// <summary>Left, bottom, right and top parts that keep their size when the picture is stretched.</summary>
    public Vector4 Border { get; init; }

    /// <summary>The pixels of a sprite that code has made; null for one of the resources.</summary>
    public Texture? Texture { get; init; }

    /// <summary>Shows a whole texture, one unit a pixel.</summary>
    public static Sprite From(Texture texture, string name = "") => new() { Name = name, Size = texture.Size, Texture = texture };

    /// <summary>The picture in pixels, for code that reads or cuts it.</summary>
    public Texture ToTexture(float pixelsPerUnit = 1)
    {
        Texture copy = new((int)MathF.Ceiling(Size.X * pixelsPerUnit), (int)MathF.Ceiling(Size.Y * pixelsPerUnit));
        copy.Draw(this, new(0, 0, copy.Width, copy.Height));
        return copy;
    }

    internal SKImage Render(float pixelsPerUnit) => throw new InvalidOperationException();
}
