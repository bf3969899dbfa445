using System.Numerics;
using Quarrowfall.Engine.Graphics.Rendering;
using SkiaSharp;

namespace Quarrowfall.Engine.Graphics.Pictures;

/// <summary>A vector sprite at one resolution: first being painted, then a place on a page of the atlas.</summary>
internal sealed class SpritePicture(Sprite sprite, int width, int height)
{
    public Sprite Sprite { get; } = sprite;
    public int Width { get; } = width;
    public int Height { get; } = height;

    /// <summary>There is nothing to draw it with; others wait for their turn until it is painted.</summary>
    public bool IsMissing { get; init; }

    /// <summary>What was painted, with its edge, until the atlas has taken it over.</summary>
    public SKBitmap? Painted { get; set; }

    /// <summary>Why the file can't be painted; none for one that can.</summary>
    public string? Fault { get; set; }

    public AtlasPage? Page { get; set; }

    /// <summary>Its upper left corner and size as fractions of the page.</summary>
    public Vector2 Place { get; set; }
    public Vector2 Extent { get; set; }

    public bool IsReady => Page is { Texture.IsReleased: false };
}
