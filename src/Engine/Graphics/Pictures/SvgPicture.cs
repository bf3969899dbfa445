using System.Globalization;
using System.Xml;
using SkiaSharp;
using Svg.Skia;

namespace Quarrowfall.Engine.Graphics.Pictures;

/// <summary>A vector picture as its file has it.</summary>
internal sealed class SvgPicture(byte[] file, Vector2 origin, Vector2 size)
{
    public byte[] File { get; } = file;

    /// <summary>The upper left corner, y pointing down.</summary>
    public Vector2 Origin { get; } = origin;
    public Vector2 Size { get; } = size;

    /// <summary>Reads the whole file, so that a damaged one is told when it is loaded and not when it is first seen.</summary>
    public static SvgPicture Read(byte[] file)
    {
        using XmlReader xml = XmlReader.Create(new MemoryStream(file), new() { DtdProcessing = DtdProcessing.Ignore });
        xml.MoveToContent();
        if (xml.LocalName != "svg")
            throw new FormatException("it is no SVG picture");
        float[] box = Numbers(xml.GetAttribute("viewBox") ?? $"0 0 {xml.GetAttribute("width")} {xml.GetAttribute("height")}");
        if (box is not [_, _, > 0, > 0])
            throw new FormatException("it has no viewBox of four numbers");
        while (xml.Read())
        {
        }
        return new(file, new(box[0], box[1]), new(box[2], box[3]));
    }

    /// <summary>Paints over whatever the pixels hold.</summary>
    public void Paint(SKPixmap pixels)
    {
        using SKSvg svg = new();
        SKPicture picture = svg.Load(new MemoryStream(File)) ?? throw new FormatException("it can't be drawn");
        using SKSurface surface = SKSurface.Create(pixels);
        surface.Canvas.Clear();
        surface.Canvas.Scale(pixels.Width / Size.X, pixels.Height / Size.Y);
        surface.Canvas.DrawPicture(picture);
    }

    private static float[] Numbers(string text)
    {
        List<float> numbers = [];
        foreach (string part in text.Split([' ', ',', '\n', '\t'], StringSplitOptions.RemoveEmptyEntries))
            if (float.TryParse(part.Replace("px", ""), NumberStyles.Float, CultureInfo.InvariantCulture, out float number))
                numbers.Add(number);
        return [.. numbers];
    }
}
