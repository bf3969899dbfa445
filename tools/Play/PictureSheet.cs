using Quarrowfall.Engine.Assets;
using SkiaSharp;

namespace Quarrowfall.Play;

/// <summary>Small pictures side by side on one large one, each with a name below it.</summary>
internal sealed class PictureSheet : IDisposable
{
    private readonly int columns, width, height, nameHeight;
    private readonly SKBitmap sheet;
    private readonly SKCanvas canvas;
    private readonly SKFont font;
    private readonly SKPaint paint = new() { Color = SKColors.White, IsAntialias = true };
    private int count;

    /// <param name="shape">Height by width of the pictures.</param>
    public PictureSheet(int pictures, int columns, int width, float shape, int nameHeight)
    {
        (this.columns, this.width, height, this.nameHeight) = (Math.Min(columns, pictures), width, (int)(width * shape), nameHeight);
        sheet = new(width * this.columns, (pictures + this.columns - 1) / this.columns * (height + nameHeight));
        canvas = new(sheet);
        canvas.Clear(SKColors.DarkSlateBlue);

        // The machine may have no fonts of its own.
        using SKData letters = SKData.CreateCopy(Resources.Load<byte[]>("fonts/Inter-Medium")!);
        font = new(SKTypeface.FromData(letters), nameHeight * 0.7f);
    }

    /// <param name="part">What is shown of the picture, in its pixels.</param>
    public void Add(SKBitmap picture, SKRect part, string name)
    {
        using SKImage image = SKImage.FromBitmap(picture);
        SKRect place = SKRect.Create(count % columns * width, count / columns * (height + nameHeight), width, height);
        canvas.DrawImage(image, part, place, new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
        canvas.DrawText(name, place.Left + 6, place.Bottom + nameHeight * 0.75f, SKTextAlign.Left, font, paint);
        count++;
    }

    public string Save(string path)
    {
        path = Path.GetFullPath(path);
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        using FileStream file = File.Create(path);
        sheet.Encode(file, SKEncodedImageFormat.Png, 100);
        return $"see {path}";
    }

    public void Dispose()
    {
        font.Dispose();
        paint.Dispose();
        canvas.Dispose();
        sheet.Dispose();
    }
}
