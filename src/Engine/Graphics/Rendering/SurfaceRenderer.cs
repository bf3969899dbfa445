using SDL;
using SkiaSharp;
using static SDL.SDL3;

namespace Quarrowfall.Engine.Graphics.Rendering;

/// <summary>Draws in a window where there is no driver for the graphics card. All processors draw at once, each a band of the picture.</summary>
internal sealed unsafe class SurfaceRenderer(SDL_Window* window) : SkiaRenderer((int)Screen.Width, (int)Screen.Height)
{
    /// <summary>Low enough that no processor has to wait long for the others.</summary>
    private const int BandHeight = 64;

    private readonly List<SkiaTriangles> waiting = [];

    /// <summary>The screen follows the window's size.</summary>
    public override void SetTarget(CardTexture? to)
    {
        if (to is null)
            Resize((int)Screen.Width, (int)Screen.Height);
        base.SetTarget(to);
    }

    public override void Draw(CardTexture? texture, ReadOnlySpan<CardVertex> vertices, ReadOnlySpan<int> indices, SKRectI clip, Blend blend)
    {
        for (int start = 0, end; start < indices.Length; start = end)
        {
            Vector4? color = ColorOf(vertices, indices[start..]);
            end = start + 3;
            while (end < indices.Length && ColorOf(vertices, indices[end..]) == color)
                end += 3;
            waiting.Add(Make(texture, vertices, indices[start..end], clip, blend, inOneColor: color is not null));
        }
    }

    /// <summary>The colour of the first triangle, if it has only one.</summary>
    private static Vector4? ColorOf(ReadOnlySpan<CardVertex> vertices, ReadOnlySpan<int> indices)
    {
        Vector4 color = vertices[indices[0]].Color;
        return color == vertices[indices[1]].Color && color == vertices[indices[2]].Color ? color : null;
    }

    public override void Finish()
    {
        SKBitmap target = Target;
        Parallel.For(0, (target.Height + BandHeight - 1) / BandHeight, band =>
        {
            using SKCanvas canvas = new(target);
            canvas.ClipRect(SKRectI.Create(0, band * BandHeight, target.Width, BandHeight));
            foreach (SkiaTriangles triangles in waiting)
                triangles.Draw(canvas);
        });
        foreach (SkiaTriangles triangles in waiting)
            triangles.Dispose();
        waiting.Clear();
    }

    public override void Present()
    {
        // Whenever the window has changed its size it is another one.
        SDL_Surface* surface = SDL_GetWindowSurface(window);
        if (surface == null)
            return;
        SDL_ConvertPixels(Math.Min(Picture.Width, surface->w), Math.Min(Picture.Height, surface->h),
            SDL_PixelFormat.SDL_PIXELFORMAT_ABGR8888, Picture.GetPixels(), Picture.RowBytes, surface->format, surface->pixels, surface->pitch);
        SDL_UpdateWindowSurface(window);
    }
}
