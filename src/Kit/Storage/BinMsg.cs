using System.Buffers.Binary;

namespace Quarrowfall.Kit.Storage;

/// <summary>
/// The binary form of saves, server copies and ready-made towns. Each value keeps its exact kind.
/// <code>
/// byte 0      number of short texts in the message / 256
/// byte 1      number of records / 256
/// bytes 2-5   Adler-32 of all that follows, lowest byte first
/// bytes 6-    one value: a code byte and what belongs to it (see <see cref="BinMsgCode"/>)
/// </code>
/// </summary>
public static class BinMsg
{
    internal const int HeaderSize = 6;
    private const int UsualSize = 6144;

    /// <summary>Writes a value. A good guess of the size spares copying.</summary>
    public static byte[] Encode(object? value, int estimatedSize = UsualSize) => new BinMsgWriter(estimatedSize).Write(value);

    /// <summary>The message's value, or null when it is damaged.</summary>
    public static object? Decode(byte[]? message) => TryDecode(message, out object? value) ? value : null;

    /// <summary>Reads a message from anywhere: false when it is cut off, changed or malformed.</summary>
    public static bool TryDecode(byte[]? message, out object? value)
    {
        value = null;
        if (message is not { Length: > HeaderSize })
            return false;
        if (BinaryPrimitives.ReadUInt32LittleEndian(message.AsSpan(2)) != Adler32(message.AsSpan(HeaderSize)))
            return false;
        try
        {
            value = new BinMsgReader(message, HeaderSize).Read();
            return true;
        }
        catch (InvalidDataException error)
        {
            Log.Warning($"A message is malformed: {error.Message}");
            return false;
        }
    }

    public static uint Adler32(ReadOnlySpan<byte> data)
    {
        const uint modulus = 65521;

        // The longest run of bytes whose sums still fit in 32 bits.
        const int longestRun = 5552;

        uint a = 1, b = 0;
        while (data.Length > 0)
        {
            int run = Math.Min(data.Length, longestRun);
            foreach (byte next in data[..run])
            {
                a += next;
                b += a;
            }
            a %= modulus;
            b %= modulus;
            data = data[run..];
        }
        return b << 16 | a;
    }
}
