/*
 * Collects pictures with Add and draws them into one PNG with Save. Arrange first gives each a
 * place in units of the pictures, because the height of the bitmap follows from the rows; Scale
 * then turns units into pixels, while Width is in pixels already.
 */
using SkiaSharp;

namespace Quarrowfall.Art;

/// <summary>Pictures in rows, each cut at its own edge as in the game, so that whatever sticks out is seen to be missing.</summary>
internal sealed class ContactSheet
{
    private const float Gap = 4;

    /// <summary>
    /// One entry for each place on the sheet, its layers from the lowest to the topmost.
    /// </summary>
    private readonly List<Layer[]> _pictures = [];

    public string Ground { get; set; } = "#8b97cf";
    public float Scale { get; set; } = 1;
    public int Width { get; set; } = 1280;

    public void Add(string picture)
    {
        if (Directory.Exists(picture))
        {
            // Sorted because the file system promises no order.
            foreach (string file in Directory.EnumerateFiles(picture, "*.svg").Order(StringComparer.Ordinal))
                _pictures.Add([Layer.Load(file)]);
        }
        else
        {
            _pictures.Add([.. picture.Split('+').Select(Layer.Load)]);
        }
    }

    public void Save(string path)
    {
        Layer? tile = Ground.StartsWith('#') ? null : Layer.Load(Ground);
        var places = Arrange(out float height);
        using var bitmap = new SKBitmap(Width, (int)MathF.Ceiling(height * Scale));
        using var canvas = new SKCanvas(bitmap);
        // With a tile as ground, this colour shows only where no tile lies, as in the gaps.
        canvas.Clear(tile is null ? SKColor.Parse(Ground) : new SKColor(0xff6572ad));
        canvas.Scale(Scale);
        foreach ((Layer[] layers, SKPoint at) in places)
        {
            canvas.Save();
            canvas.Translate(at.X, at.Y);
            tile?.Draw(canvas);
            foreach (Layer layer in layers)
                layer.Draw(canvas);
            canvas.Restore();
        }

        using SKData png = bitmap.Encode(SKEncodedImageFormat.Png, 100);
        using FileStream file = File.Create(path);
        png.SaveTo(file);
    }

    private List<(Layer[] Layers, SKPoint At)> Arrange(out float height)
    {
        var places = new List<(Layer[], SKPoint)>();
        float x = Gap, y = Gap, row = 0;
        foreach (Layer[] layers in _pictures)
        {
            SKRect size = layers[0].Size;
            // The first layer alone gives the size. A picture wider than the sheet stays in a row
            // of its own, without an empty row before it. With a width of 100, a scale of 1 and
            // pictures 40 wide, the third would end at 92 + 40 = 132 and starts a new row.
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
}
