using System.Diagnostics.CodeAnalysis;
using Quarrowfall.Engine.Graphics.Pictures;
using Quarrowfall.Engine.Hosting;
using SDL;
using SkiaSharp;

namespace Quarrowfall.Engine.Graphics.Rendering;

/// <summary>
/// Puts triangles on the screen or into a texture. All opacity is premultiplied, so that smoothed edges never show the colour of what is transparent.
/// </summary>
internal abstract class Renderer : IDisposable
{
    /// <summary>The window's renderer; without a window one that draws on the processor.</summary>
    [AllowNull]
    public static Renderer Current
    {
        get => field ??= new SkiaRenderer((int)Screen.Width, (int)Screen.Height);
        set
        {
            field?.Dispose();
            field = value;
        }
    }

    /// <summary>
    /// Draws with the graphics card. Without a driver for it SDL would draw on the processor, where it puts black boxes around pictures and loses large ones.
    /// </summary>
    public static unsafe Renderer Open(SDL_Window* window)
    {
        SdlRenderer card = new(window);
        Device.Renderer = card.Name;
        if (card.Name != "software")
            return card;
        card.Dispose();
        return new SurfaceRenderer(window);
    }

    protected Renderer() => Atlas = new(this);

    public Atlas Atlas { get; }

    public abstract int LargestTexture { get; }

    public abstract CardTexture CreateTexture(int width, int height, bool isTarget);

    /// <summary>Turns to a texture, or to the screen, for all that follows.</summary>
    public abstract void SetTarget(CardTexture? target);

    /// <summary>Fills the whole target.</summary>
    public abstract void Clear(Color color);

    public abstract void Draw(CardTexture? texture, ReadOnlySpan<CardVertex> vertices, ReadOnlySpan<int> indices, SKRectI clip, Blend blend);

    /// <summary>Follows what was drawn in one go. No texture changes before it, so a renderer may wait for it to draw all at once.</summary>
    public virtual void Finish()
    {
    }

    /// <summary>The pixels of a texture, or of the screen.</summary>
    public abstract SKBitmap Read(CardTexture? target);

    /// <summary>Shows the finished frame.</summary>
    public virtual void Present()
    {
    }

    /// <summary>Waits for every n-th picture of the display, where that is possible; 0 doesn't wait.</summary>
    public virtual bool TrySetVSync(int interval) => false;

    /// <summary>The card has lost all pictures; they are made anew when they are next drawn.</summary>
    public virtual void ForgetTextures()
    {
    }

    public abstract void Dispose();

    /// <summary>Brings a texture's latest pixels to the card.</summary>
    public CardTexture Prepare(Texture texture)
    {
        if (texture.OnCard is not { IsReleased: false } card)
        {
            texture.OnCard = card = CreateTexture(texture.Width, texture.Height, texture is RenderTexture);
            if (texture is not RenderTexture)
                texture.Touch(new(0, 0, texture.Width, texture.Height));
        }
        if (!texture.Changed.IsEmpty && texture is not RenderTexture)
        {
            using SKPixmap all = texture.Bitmap.PeekPixels();
            using SKPixmap part = all.ExtractSubset(texture.Changed)!;
            card.Update(texture.Changed.Left, texture.Changed.Top, part);
            texture.Changed = SKRectI.Empty;
        }
        return card;
    }
}
