using SkiaSharp;

namespace Quarrowfall.Engine.Graphics.Rendering;

/// <summary>A renderer's own form of a texture.</summary>
internal abstract class CardTexture(int width, int height)
{
    public int Width { get; } = width;
    public int Height { get; } = height;

    /// <summary>Set once the renderer is gone or the texture was given back; whoever needs it makes it anew.</summary>
    public bool IsReleased { get; protected set; }

    /// <summary>Takes over pixels with premultiplied opacity; the place counts from the top left corner.</summary>
    public abstract void Update(int x, int y, SKPixmap pixels);

    public abstract void Release();
}
