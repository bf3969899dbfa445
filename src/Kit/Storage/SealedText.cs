using System.Security.Cryptography;
using System.Text;

namespace Quarrowfall.Kit.Storage;

/// <summary>
/// Texts in the data folder that the game believes: a single wrong letter could change a price or a level unnoticed. Their last line is a checksum
/// of all before it. A file without one, from an older version or a developer's hand, is read as it stands.
/// </summary>
public static class SealedText
{
    private const string Mark = "\n// checksum ";

    /// <summary>False when the disk is full or the folder can't be written.</summary>
    public static bool Write(string path, ReadOnlySpan<byte> text) => SafeFile.Write(path, [.. text, .. Encoding.UTF8.GetBytes(Mark + ChecksumOf(text))]);

    /// <summary>Null for a damaged file.</summary>
    public static string? Read(string path)
    {
        byte[] file = File.ReadAllBytes(path);
        int end = file.AsSpan().LastIndexOf(Encoding.UTF8.GetBytes(Mark));
        if (end < 0)
            return File.ReadAllText(path);
        ReadOnlySpan<byte> text = file.AsSpan(0, end);
        return Encoding.UTF8.GetString(file.AsSpan(end + Mark.Length)) == ChecksumOf(text) ? Encoding.UTF8.GetString(text).TrimStart('\uFEFF') : null;
    }

    private static string ChecksumOf(ReadOnlySpan<byte> text) => Convert.ToHexStringLower(SHA256.HashData(text).AsSpan(0, 8));
}
