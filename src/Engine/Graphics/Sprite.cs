using Quarrowfall.Engine.Graphics.Pictures;
using Quarrowfall.Engine.Graphics.Rendering;
using Quarrowfall.Engine.Hosting;

namespace Quarrowfall.Engine.Graphics;

/// <summary>
/// A picture, measured in interface units whatever the resolution in which it is drawn.
/// Those in the resources are SVG files, whose origin is the pivot; code makes others from textures.
/// </summary>
public sealed class Sprite : ISharedAsset
{
    /// <summary>The atlas that knows the pictures below.</summary>
    internal Atlas? PicturesOwner;
    internal SpritePicture?[] Pictures = [];

    public string Name { get; init; } = "";
    public string Path { get; init; } = "";
    public Vector2 Size { get; init; }

    /// <summary>The point that lies on its node, as a fraction from the lower left corner.</summary>
    public Vector2 Pivot { get; init; } = new(0.5f);

    /// <summary>Where it lies around its pivot, as large as it is drawn.</summary>
    public Rect Bounds => Rect.FromCorners(-Pivot * Size * SpriteRenderer.UnitScale, (Vector2.One - Pivot) * Size * SpriteRenderer.UnitScale);

    /// <summary>Left, bottom, right and top parts that keep their size when the picture is stretched.</summary>
    public Vector4 Border { get; init; }

    /// <summary>The pixels of a sprite that wasn't drawn as vectors; null for all others.</summary>
    public Texture? Texture { get; init; }

    internal SvgPicture? Svg { get; init; }

    /// <summary>Shows a whole texture, one unit a pixel.</summary>
    public static Sprite From(Texture texture, string name = "") => new() { Name = name, Size = texture.Size, Texture = texture };

    /// <summary>Has it painted in the background, for a window that will soon show it at this size.</summary>
    public void Prepare(float pixelsAUnit)
    {
        if (Svg is not null && GameHost.HasWindow)
            Renderer.Current.Atlas.Prepare(this, pixelsAUnit);
    }

    /// <summary>A copy of the picture in pixels, for code that reads or cuts it.</summary>
    public Texture ToTexture(float pixelsAUnit = 1)
    {
        int width = Math.Max(1, (int)MathF.Ceiling(Size.X * pixelsAUnit)), height = Math.Max(1, (int)MathF.Ceiling(Size.Y * pixelsAUnit));
        if (Texture is { } texture)
            return texture.Resize(width, height);
        return Svg is { } svg ? new(PictureCache.LoadOrPaint(svg, width, height)) : new(width, height);
    }
}
