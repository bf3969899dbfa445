using Quarrowfall.Engine.Graphics.Rendering;
using SkiaSharp;

namespace Quarrowfall.Engine.Graphics;

/// <summary>A picture that a camera draws into. Reading its pixels brings them back from the graphics card; <see cref="Texture.Cut"/> keeps them as they are.</summary>
public sealed class RenderTexture(int width, int height) : Texture(width, height)
{
    private SKBitmap? read;

    /// <summary>The graphics card no longer has what was drawn into it.</summary>
    public bool IsLost => OnCard is not { IsReleased: false };

    /// <summary>A camera has drawn into it since its pixels were last read.</summary>
    internal bool IsNewer;

    internal override SKBitmap Bitmap
    {
        get
        {
            if (read is null || IsNewer)
            {
                read?.Dispose();
                read = Renderer.Current.Read(Renderer.Current.Prepare(this));
                IsNewer = false;
            }
            return read;
        }
    }

    public override void Dispose()
    {
        base.Dispose();
        read?.Dispose();
        read = null;
    }
}
