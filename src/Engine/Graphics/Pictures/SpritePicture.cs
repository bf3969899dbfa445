using SkiaSharp;

namespace Quarrowfall.Engine.Graphics.Pictures;

/// <summary>A vector sprite at one resolution: first being painted, then a place on a page of the atlas.</summary>
internal sealed class SpritePicture(Sprite sprite, float pixelsAUnit)
{
    public Sprite Sprite { get; } = sprite;
    public float PixelsAUnit { get; } = pixelsAUnit;
    public int Width { get; } = Pixels(sprite.Size.X * pixelsAUnit);
    public int Height { get; } = Pixels(sprite.Size.Y * pixelsAUnit);
    public long Bytes => (long)Width * Height * 4;

    /// <summary>There is nothing to draw it with; others wait for their turn until it is painted.</summary>
    public bool IsMissing { get; set; }

    /// <summary>It waits to be painted, or is being painted.</summary>
    public bool IsAsked { get; set; }

    /// <summary>The frame in which it was last wanted, drawn or not: who zooms quickly leaves sizes behind before they are painted.</summary>
    public int LastWanted { get; set; }

    /// <summary>What was painted, with its edge, until the atlas has taken it over.</summary>
    public SKBitmap? Painted { get; set; }

    /// <summary>Why the file can't be painted; none for one that can.</summary>
    public string? Fault { get; set; }

    public AtlasPage? Page { get; set; }

    /// <summary>Its upper left corner and size as fractions of the page.</summary>
    public Vector2 Place { get; set; }
    public Vector2 Extent { get; set; }

    public bool IsReady => Page is { Texture.IsReleased: false };

    public bool NeedsPainting => !IsAsked && Fault is null && (!IsReady || Page!.IsLeaving);

    private static int Pixels(float size) => Math.Max(1, (int)MathF.Ceiling(size - 0.01f));
}
