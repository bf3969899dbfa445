using System.Numerics;
using Quarrowfall.Engine.Text.Fonts;
using SkiaSharp;

namespace Quarrowfall.Engine.Text.Drawing;

/// <summary>What a glyph's picture shows. Sizes are pixels; the shift moves the glyph to the right by a part of a pixel.</summary>
internal readonly record struct GlyphLook(FontFace Face, ushort Id, float Size, float Shift, float Outline);

/// <summary>A glyph's pixels, the lowest row first, and the place of their lower left corner as seen from the glyph's own point.</summary>
internal readonly ref struct GlyphPixels(ReadOnlySpan<byte> pixels, int width, int height, Vector2 corner, bool isColored)
{
    public readonly ReadOnlySpan<byte> Pixels = pixels;
    public readonly int Width = width, Height = height;
    public readonly Vector2 Corner = corner;

    /// <summary>An emoji brings its own colours; other glyphs are white and take the text's.</summary>
    public readonly bool IsColored = isColored;
}

/// <summary>Draws glyphs with Skia: filled, or as an outline with round joins that lies under the filled one.</summary>
internal static class GlyphRaster
{
    private static readonly SKPaint Paint = new() { IsAntialias = true, StrokeJoin = SKStrokeJoin.Round, Color = SKColors.White };
    private static byte[] pixels = [];

    /// <summary>Draws a glyph; the pixels stay valid until the next one. Nothing for a blank.</summary>
    public static GlyphPixels Draw(in GlyphLook look)
    {
        using SKFont font = new(look.Face.Typeface, look.Size)
        {
            Edging = SKFontEdging.Antialias, Hinting = SKFontHinting.None, Subpixel = true, LinearMetrics = true, Embolden = look.Face.IsThickened,
        };
        using SKPath? path = font.GetGlyphPath(look.Id);
        bool isColored = path is null || path.IsEmpty;
        SKRect bounds = isColored ? MeasureColored(font, look.Id) : path!.TightBounds;
        if (bounds.IsEmpty || isColored && look.Outline > 0)
            return default;

        bounds.Inflate(look.Outline, look.Outline);
        int left = (int)MathF.Floor(bounds.Left + look.Shift), top = (int)MathF.Floor(bounds.Top);
        int width = (int)MathF.Ceiling(bounds.Right + look.Shift) - left, height = (int)MathF.Ceiling(bounds.Bottom) - top;
        using SKBitmap bitmap = new(new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Premul));
        bitmap.Erase(SKColors.Transparent);
        using SKCanvas canvas = new(bitmap);
        canvas.Translate(look.Shift - left, -top);
        if (isColored)
        {
            using SKTextBlobBuilder builder = new();
            builder.AddRun([look.Id], font);
            using SKTextBlob blob = builder.Build()!;
            canvas.DrawText(blob, 0, 0, Paint);
        }
        else
        {
            Paint.Style = look.Outline > 0 ? SKPaintStyle.StrokeAndFill : SKPaintStyle.Fill;
            Paint.StrokeWidth = look.Outline * 2;
            canvas.DrawPath(path!, Paint);
        }
        canvas.Flush();
        return new(Take(bitmap, isColored), width, height, new(left, -top - height), isColored);
    }

    private static SKRect MeasureColored(SKFont font, ushort id)
    {
        Span<SKRect> bounds = stackalloc SKRect[1];
        font.GetGlyphWidths([id], stackalloc float[1], bounds);
        return bounds[0];
    }

    /// <summary>Turns the rows over, and Skia's premultiplied colours into straight ones.</summary>
    private static ReadOnlySpan<byte> Take(SKBitmap bitmap, bool isColored)
    {
        int stride = bitmap.Width * 4, size = stride * bitmap.Height;
        if (pixels.Length < size)
            pixels = new byte[Math.Max(size, 16384)];
        ReadOnlySpan<byte> source = bitmap.GetPixelSpan();
        for (int y = 0; y < bitmap.Height; y++)
        {
            ReadOnlySpan<byte> from = source.Slice(y * bitmap.RowBytes, stride);
            Span<byte> to = pixels.AsSpan((bitmap.Height - 1 - y) * stride, stride);
            for (int x = 0; x < stride; x += 4)
            {
                byte alpha = from[x + 3];
                for (int part = 0; part < 3; part++)
                    to[x + part] = !isColored ? (byte)255 : alpha == 0 ? (byte)0 : (byte)Math.Min(255, from[x + part] * 255 / alpha);
                to[x + 3] = alpha;
            }
        }
        return pixels.AsSpan(0, size);
    }
}
