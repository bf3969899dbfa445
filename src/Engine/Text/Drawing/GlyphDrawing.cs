using Quarrowfall.Engine.Text.Fonts;
using SkiaSharp;

namespace Quarrowfall.Engine.Text.Drawing;

/// <summary>What a glyph's picture shows. Sizes are pixels; the shift moves the glyph to the right by a part of a pixel.</summary>
internal readonly record struct GlyphLook(FontFace Face, ushort Id, float Size, float Shift, float Outline);

/// <summary>One glyph, ready to be drawn by Skia: filled, or as an outline with round joins that lies under the filled one.</summary>
internal sealed class GlyphDrawing : IDisposable
{
    private static readonly SKPaint Paint = new() { IsAntialias = true, StrokeJoin = SKStrokeJoin.Round, Color = SKColors.White };

    private readonly GlyphLook look;
    private readonly SKFont font;
    private readonly SKPath? path;

    public GlyphDrawing(in GlyphLook look)
    {
        this.look = look;
        font = new(look.Face.Typeface, look.Size)
        {
            Edging = SKFontEdging.Antialias,
            Hinting = SKFontHinting.None,
            Subpixel = true,
            LinearMetrics = true,
            Embolden = look.Face.IsThickened,
        };
        path = font.GetGlyphPath(look.Id);
        IsColored = path is null || path.IsEmpty;
        SKRect bounds = IsColored ? MeasureColored() : path!.TightBounds;
        if (bounds.IsEmpty || IsColored && look.Outline > 0)
            return;
        bounds.Inflate(look.Outline, look.Outline);
        bounds.Offset(look.Shift, 0);
        Bounds = SKRectI.Ceiling(bounds, outwards: true);
    }

    /// <summary>An emoji brings its own colours; other glyphs are white and take the text's.</summary>
    public bool IsColored { get; }

    /// <summary>The pixels that it covers around its own point; y points down. Empty for a blank, and for the outline of an emoji.</summary>
    public SKRectI Bounds { get; }

    /// <summary>Draws it with the upper left corner of its bounds at a place.</summary>
    public void DrawAt(SKCanvas canvas, int x, int y)
    {
        canvas.Save();
        canvas.Translate(x - Bounds.Left + look.Shift, y - Bounds.Top);
        if (IsColored)
        {
            using SKTextBlobBuilder builder = new();
            builder.AddRun([look.Id], font);
            using SKTextBlob blob = builder.Build()!;
            Paint.Style = SKPaintStyle.Fill;
            canvas.DrawText(blob, 0, 0, Paint);
        }
        else
        {
            Paint.Style = look.Outline > 0 ? SKPaintStyle.StrokeAndFill : SKPaintStyle.Fill;
            Paint.StrokeWidth = look.Outline * 2;
            canvas.DrawPath(path!, Paint);
        }
        canvas.Restore();
    }

    public void Dispose()
    {
        path?.Dispose();
        font.Dispose();
    }

    private SKRect MeasureColored()
    {
        Span<SKRect> bounds = stackalloc SKRect[1];
        font.GetGlyphWidths([look.Id], stackalloc float[1], bounds);
        return bounds[0];
    }
}
