/*
 * Draws a picture in several sizes and packs the PNGs into one icon file. Save hands a function
 * that draws a given size to ForWindows or ForMac, chosen by the path's extension, and these write
 * the layout of their format around the results.
 */
using System.Buffers.Binary;
using System.Text;
using SkiaSharp;

namespace Quarrowfall.Art;

/// <summary>One picture in all the sizes that Windows (.ico) or macOS (.icns) wants of a program's icon, each as a PNG.</summary>
internal static class IconFile
{
    /// <summary>Up to this size a simpler picture is clearer.</summary>
    private const int Small = 32;

    private static readonly int[] WindowsSizes = [16, 24, 32, 48, 64, 128, 256];

    /// <summary>
    /// Some sizes come twice under different kinds, since macOS has its own for screens of double
    /// density: ic11 is 16 points drawn with 32 pixels.
    /// </summary>
    private static readonly (string Kind, int Size)[] MacSizes =
        [("icp4", 16), ("icp5", 32), ("ic07", 128), ("ic08", 256), ("ic09", 512), ("ic11", 32), ("ic12", 64), ("ic13", 256), ("ic14", 512)];

    public static bool IsIcon(string path) => Path.GetExtension(path) is ".ico" or ".icns";

    public static void Save(string path, string picture, string smallPicture)
    {
        Layer large = Layer.Load(picture), small = Layer.Load(smallPicture);
        // 32 still takes the simpler picture, 48 the large one.
        byte[] Draw(int size) => IconFile.Draw(size > Small ? large : small, size);
        File.WriteAllBytes(path, Path.GetExtension(path) == ".ico" ? ForWindows(Draw) : ForMac(Draw));
    }

    private static byte[] ForWindows(Func<int, byte[]> draw)
    {
        byte[][] drawn = [.. WindowsSizes.Select(draw)];
        var file = new MemoryStream();
        using var writer = new BinaryWriter(file);
        // The header: a reserved 0, type 1 for icons, and the number of pictures. BinaryWriter
        // writes the low byte first, as the format wants.
        writer.Write((short)0);
        writer.Write((short)1);
        writer.Write((short)drawn.Length);
        // The first PNG begins after the header of 6 bytes and an entry of 16 for each picture: 6
        // + 16 * 7 = 118.
        int place = 6 + 16 * drawn.Length;
        for (int i = 0; i < drawn.Length; i++)
        {
            // A side of 256 is written as 0.
            writer.Write((byte)WindowsSizes[i]);
            writer.Write((byte)WindowsSizes[i]);
            // Two single bytes in one, the number of palette colours and a reserved one; one plane
            // and 32 bits a pixel follow.
            writer.Write((short)0);
            writer.Write((short)1);
            writer.Write((short)32);
            writer.Write(drawn[i].Length);
            writer.Write(place);
            place += drawn[i].Length;
        }

        foreach (byte[] png in drawn)
            writer.Write(png);
        return file.ToArray();
    }

    private static byte[] ForMac(Func<int, byte[]> draw)
    {
        var file = new MemoryStream();
        foreach ((string kind, int size) in MacSizes)
            WriteBlock(file, kind, draw(size));
        var whole = new MemoryStream();
        // The whole file is itself a block, with all the others as its content.
        WriteBlock(whole, "icns", file.ToArray());
        return whole.ToArray();
    }

    private static void WriteBlock(Stream file, string kind, byte[] content)
    {
        Span<byte> length = stackalloc byte[4];
        // The length includes the 8 bytes of kind and length: 100 bytes of content give 108.
        BinaryPrimitives.WriteInt32BigEndian(length, content.Length + 8);
        file.Write(Encoding.ASCII.GetBytes(kind));
        file.Write(length);
        file.Write(content);
    }

    private static byte[] Draw(Layer picture, int size)
    {
        using var bitmap = new SKBitmap(size, size);
        using var canvas = new SKCanvas(bitmap);
        canvas.Clear(SKColors.Transparent);
        // The width alone sets the scale, so a picture taller than wide loses its lower part. The
        // shift after it is in the picture's units, and brings its upper left corner to the
        // origin.
        canvas.Scale(size / picture.Size.Width);
        canvas.Translate(-picture.Size.Left, -picture.Size.Top);
        picture.Draw(canvas);
        canvas.Flush();
        using SKData png = bitmap.Encode(SKEncodedImageFormat.Png, 100);
        return png.ToArray();
    }
}
