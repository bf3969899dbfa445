using System.Buffers.Binary;
using System.IO.Compression;
using System.Text;

namespace Quarrowfall.Kit.Storage;

/// <summary>Long texts on their way to and from the server: the length of the UTF-8 text in four bytes, lowest first, then the text as gzip.</summary>
public static class CompressData
{
    /// <summary>No text of the game comes near it; whoever announces more wants to fill the memory.</summary>
    private const int LongestText = 32 << 20;

    public static byte[] Zip(string text)
    {
        byte[] plain = Encoding.UTF8.GetBytes(text), length = new byte[4];
        BinaryPrimitives.WriteInt32LittleEndian(length, plain.Length);
        using MemoryStream packed = new();
        packed.Write(length);
        using (GZipStream gzip = new(packed, CompressionMode.Compress, leaveOpen: true))
            gzip.Write(plain);
        return packed.ToArray();
    }

    /// <summary>Throws an <see cref="InvalidDataException"/> for anything that isn't a whole packed text.</summary>
    public static string UnZip(byte[] packed)
    {
        if (packed.Length < 4)
            throw new InvalidDataException("A packed text has at least four bytes.");
        int length = BinaryPrimitives.ReadInt32LittleEndian(packed);
        if (length is < 0 or > LongestText)
            throw new InvalidDataException($"A packed text announces {length} bytes.");
        // The packed form ends with the length too. Without this, a text whose checksum was cut off would be read unchecked.
        if (BinaryPrimitives.ReadInt32LittleEndian(packed.AsSpan(packed.Length - 4)) != length)
            throw new InvalidDataException("A packed text is cut off.");
        using GZipStream gzip = new(new MemoryStream(packed, 4, packed.Length - 4), CompressionMode.Decompress);
        using MemoryStream plain = new();

        // The room grows with what really comes, not with what is announced.
        byte[] part = new byte[Math.Min(length, 16384) + 1];
        for (int read; plain.Length <= length && (read = gzip.Read(part)) > 0;)
            plain.Write(part, 0, read);
        if (plain.Length != length)
            throw new InvalidDataException($"A packed text announces {length} bytes and has others.");
        return Encoding.UTF8.GetString(plain.GetBuffer(), 0, length);
    }
}
