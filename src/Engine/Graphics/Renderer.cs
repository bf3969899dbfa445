using SkiaSharp;

namespace Quarrowfall.Engine.Graphics;

/// <summary>Puts triangles on the screen or into a texture.</summary>
internal abstract class Renderer
{
    public static Renderer Current { get; set; } = null!;

    public abstract SKBitmap Read(RenderTexture texture);
}
