using SkiaSharp;
using Svg.Skia;

namespace Quarrowfall.Art;

/// <summary>One picture, tinted the way the game tints sprites.</summary>
internal sealed class Layer(SKPicture picture, SKColor? tint)
{
    public SKRect Size => picture.CullRect;

    public static Layer Load(string text)
    {
        string[] parts = text.Split('*');
        SKPicture picture = new SKSvg().Load(parts[0]) ?? throw new InvalidDataException($"{parts[0]} isn't a picture.");
        return new Layer(picture, parts.Length > 1 ? SKColor.Parse(parts[1]) : null);
    }

    /// <summary>Draws at the canvas' origin, cut at the picture's edge.</summary>
    public void Draw(SKCanvas canvas)
    {
        using var paint = new SKPaint();
        if (tint is { } colour)
            paint.ColorFilter = SKColorFilter.CreateBlendMode(colour, SKBlendMode.Modulate);
        canvas.Save();
        canvas.ClipRect(Size);
        canvas.DrawPicture(picture, paint);
        canvas.Restore();
    }
}
