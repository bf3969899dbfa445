using System.IO.Compression;
using System.Security.Cryptography;
using Quarrowfall.Engine.Hosting;
using SkiaSharp;

namespace Quarrowfall.Engine.Graphics.Pictures;

/// <summary>
/// Keeps the pixels of vector pictures on disk for the next start. Named by the picture's content and size, an entry is never outdated;
/// a missing or damaged one is only painted again.
/// </summary>
internal static class PictureCache
{
    /// <summary>Grows when pictures are painted in another way.</summary>
    private const int Version = 1;

    /// <summary>A folder on a disk that has become full: it takes no pictures any more in this run.</summary>
    private static string? closed;

    private static string Folder => Path.Combine(Device.CacheFolder, "pictures");

    /// <param name="edge">So many pixels are left free on each side, for the caller to fill.</param>
    public static SKBitmap LoadOrPaint(SvgPicture picture, int width, int height, int edge = 0)
    {
        SKBitmap bitmap = new(new SKImageInfo(width + 2 * edge, height + 2 * edge, SKColorType.Rgba8888, SKAlphaType.Premul));
        using SKPixmap whole = bitmap.PeekPixels();
        using SKPixmap inner = whole.ExtractSubset(SKRectI.Create(edge, edge, width, height))!;
        if (Device.CacheFolder == "")
        {
            picture.Paint(inner);
            return bitmap;
        }
        string file = Path.Combine(Folder, $"{Convert.ToHexStringLower(SHA256.HashData(picture.File).AsSpan(0, 12))}-{width}x{height}-{Version}");
        if (!TryRead(file, inner))
        {
            picture.Paint(inner);
            Write(file, inner);
        }
        return bitmap;
    }

    /// <summary>Gives its room on the disk to what can't be painted anew; false when it has taken none.</summary>
    public static bool MakeRoom()
    {
        if (Device.CacheFolder == "")
            return false;
        closed = Folder;
        try
        {
            return Directory.GetFiles(Folder).Count(TryDelete) > 0;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            return false;
        }
    }

    private static bool TryDelete(string file)
    {
        try
        {
            File.Delete(file);
            return true;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            return false;
        }
    }

    private static bool TryRead(string file, SKPixmap into)
    {
        if (!File.Exists(file))
            return false;
        try
        {
            using ZLibStream pixels = new(File.OpenRead(file), CompressionMode.Decompress);
            for (int y = 0; y < into.Height; y++)
                pixels.ReadExactly(Row(into, y));

            // The checksum stands behind the last pixel, and only whoever reads on has it compared.
            return pixels.ReadByte() < 0;
        }
        catch (Exception error) when (error is IOException or InvalidDataException or UnauthorizedAccessException)
        {
            return false;
        }
    }

    private static unsafe Span<byte> Row(SKPixmap pixels, int y) => new((byte*)pixels.GetPixels() + y * pixels.RowBytes, pixels.Width * pixels.BytesPerPixel);

    private static void Write(string file, SKPixmap bitmap)
    {
        if (closed == Folder)
            return;

        // Another thread or program may write the same picture; each finishes its own file and then puts it in place.
        string unfinished = $"{file}.{Guid.NewGuid():n}";
        try
        {
            Directory.CreateDirectory(Path.GetDirectoryName(file)!);
            using (ZLibStream pixels = new(File.Create(unfinished), CompressionLevel.Fastest))
                for (int y = 0; y < bitmap.Height; y++)
                    pixels.Write(Row(bitmap, y));
            File.Move(unfinished, file, overwrite: true);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            // Without the cache the next start is slower, no more; a full disk must not leave half a file behind.
            TryDelete(unfinished);
        }
    }
}
