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

    public static SKBitmap LoadOrPaint(SvgPicture picture, int width, int height)
    {
        if (Device.CacheFolder == "")
            return picture.Paint(width, height);
        string file = Path.Combine(Device.CacheFolder, "pictures", $"{Convert.ToHexStringLower(SHA256.HashData(picture.File).AsSpan(0, 12))}-{width}x{height}-{Version}");
        if (TryRead(file, width, height) is { } kept)
            return kept;
        SKBitmap painted = picture.Paint(width, height);
        Write(file, painted);
        return painted;
    }

    private static SKBitmap? TryRead(string file, int width, int height)
    {
        if (!File.Exists(file))
            return null;
        SKBitmap bitmap = Texture.NewBitmap(width, height);
        try
        {
            using ZLibStream pixels = new(File.OpenRead(file), CompressionMode.Decompress);
            pixels.ReadExactly(bitmap.GetPixelSpan());

            // The checksum stands behind the last pixel, and only whoever reads on has it compared.
            return pixels.ReadByte() < 0 ? bitmap : throw new InvalidDataException("There are pixels too many.");
        }
        catch (Exception error) when (error is IOException or InvalidDataException or UnauthorizedAccessException)
        {
            bitmap.Dispose();
            return null;
        }
    }

    private static void Write(string file, SKBitmap bitmap)
    {
        // Another thread or program may write the same picture; each finishes its own file and then puts it in place.
        string unfinished = $"{file}.{Guid.NewGuid():n}";
        try
        {
            Directory.CreateDirectory(Path.GetDirectoryName(file)!);
            using (ZLibStream pixels = new(File.Create(unfinished), CompressionLevel.Fastest))
                pixels.Write(bitmap.GetPixelSpan());
            File.Move(unfinished, file, overwrite: true);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            // Without the cache the next start is slower, no more; a full disk must not leave half a file behind.
            try
            {
                File.Delete(unfinished);
            }
            catch (Exception again) when (again is IOException or UnauthorizedAccessException)
            {
            }
        }
    }
}
