using SkiaSharp;
using Svg.Skia;

namespace Quarrowfall.Art;

/// <summary>Pictures in rows, each cut at its own edge as in the game, so that whatever sticks out is seen to be missing.</summary>
internal sealed class ContactSheet
{
    private const float Gap = 4;

    private readonly List<SKPicture[]> _pictures = [];

    public string Ground { get; set; } = "#8b97cf";
    public float Scale { get; set; } = 1;
    public int Width { get; set; } = 1280;

    public void Add(string picture)
    {
        if (Directory.Exists(picture))
        {
            foreach (string file in Directory.EnumerateFiles(picture, "*.svg").Order(StringComparer.Ordinal))
                _pictures.Add([Load(file)]);
        }
        else
        {
            _pictures.Add([.. picture.Split('+').Select(Load)]);
        }
    }

    public void Save(string path)
    {
        SKPicture? tile = Ground.StartsWith('#') ? null : Load(Ground);
        var places = Arrange(out float height);
        using var bitmap = new SKBitmap(Width, (int)MathF.Ceiling(height * Scale));
        using var canvas = new SKCanvas(bitmap);
        canvas.Clear(tile is null ? SKColor.Parse(Ground) : new SKColor(0xff6572ad));
        canvas.Scale(Scale);
        foreach ((SKPicture[] layers, SKPoint at) in places)
        {
            if (tile is not null)
                Draw(canvas, tile, at);
            foreach (SKPicture layer in layers)
                Draw(canvas, layer, at);
        }

        using SKData png = bitmap.Encode(SKEncodedImageFormat.Png, 100);
        using FileStream file = File.Create(path);
        png.SaveTo(file);
    }

    private List<(SKPicture[] Layers, SKPoint At)> Arrange(out float height)
    {
        var places = new List<(SKPicture[], SKPoint)>();
        float x = Gap, y = Gap, row = 0;
        foreach (SKPicture[] layers in _pictures)
        {
            SKRect size = layers[0].CullRect;
            if (x > Gap && (x + size.Width) * Scale > Width)
            {
                (x, y, row) = (Gap, y + row + Gap, 0);
            }

            places.Add((layers, new SKPoint(x, y)));
            x += size.Width + Gap;
            row = MathF.Max(row, size.Height);
        }

        height = y + row + Gap;
        return places;
    }

    private static void Draw(SKCanvas canvas, SKPicture picture, SKPoint at)
    {
        canvas.Save();
        canvas.Translate(at.X, at.Y);
        canvas.ClipRect(picture.CullRect);
        canvas.DrawPicture(picture);
        canvas.Restore();
    }

    private static SKPicture Load(string file)
    {
        var svg = new SKSvg();
        return svg.Load(file) ?? throw new InvalidDataException($"{file} isn't a picture.");
    }
}
