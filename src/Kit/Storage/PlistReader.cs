using System.Text;

namespace Quarrowfall.Kit.Storage;

/// <summary>
/// Reads one property list. Objects may refer to any others, so each is read only once: a list that holds itself is an error, and one that
/// is held a thousand times costs no more than one held once.
/// </summary>
internal sealed class PlistReader
{
    private const int MostNested = 256;

    private readonly byte[] bytes;
    private readonly int offsetWidth, referenceWidth, top, offsetsStart;
    private readonly object?[] objects;
    private readonly bool[] isBegun, isRead;
    private int depth;

    public PlistReader(byte[] bytes)
    {
        this.bytes = bytes;
        int trailer = bytes.Length - Plist.TrailerSize;
        if (trailer < Plist.Header.Length || !bytes.AsSpan().StartsWith(Plist.Header))
            throw new InvalidDataException("It is no property list.");
        offsetWidth = bytes[trailer + 6];
        referenceWidth = bytes[trailer + 7];
        int count = (int)Number(trailer + 12, 4);
        top = (int)Number(trailer + 20, 4);
        offsetsStart = (int)Number(trailer + 28, 4);
        if (offsetWidth is 0 or > 8 || referenceWidth is 0 or > 8 || count < 0 || offsetsStart < 0 || (long)count * offsetWidth > trailer - offsetsStart)
            throw new InvalidDataException("The trailer is damaged.");
        objects = new object?[count];
        isBegun = new bool[count];
        isRead = new bool[count];
    }

    public object? Read() => Object(top);

    private object? Object(long index)
    {
        if ((ulong)index >= (ulong)objects.Length)
            throw new InvalidDataException("A reference leads nowhere.");
        if (isRead[index])
            return objects[index];
        if (isBegun[index] || ++depth > MostNested)
            throw new InvalidDataException("An object holds itself or is nested too deep.");
        isBegun[index] = true;
        objects[index] = ReadObject(Number(offsetsStart + index * offsetWidth, offsetWidth));
        isRead[index] = true;
        depth--;
        return objects[index];
    }

    private object? ReadObject(long at)
    {
        byte marker = (byte)Number(at++, 1);
        int size = marker & 15;
        switch (marker & 0xF0)
        {
            case 0 when size > 0:
                return marker == Plist.True;
            case Plist.Int:
                return Int(at, size);
            case Plist.Real when size == 2:
                return (double)BitConverter.Int32BitsToSingle((int)Number(at, 4));
            case Plist.Real:
                return BitConverter.Int64BitsToDouble(Number(at, 8));
            case Plist.Date & 0xF0:
                return Date(BitConverter.Int64BitsToDouble(Number(at, 8)));
            case Plist.Data:
                return Part(ref at, size, 1).ToArray();
            case Plist.Latin:
                return Encoding.Latin1.GetString(Part(ref at, size, 1));
            case Plist.Text:
                return Encoding.BigEndianUnicode.GetString(Part(ref at, size, 2));
            case Plist.List:
                return References(Part(ref at, size, referenceWidth)).ConvertAll(Object);
            case Plist.Dictionary:
                List<long> references = References(Part(ref at, size, 2 * referenceWidth));
                Table table = [];
                for (int i = 0, count = references.Count / 2; i < count; i++)
                    table[Object(references[i]) as string ?? throw new InvalidDataException("A key is no text.")] = Object(references[count + i]);
                return table;
            default:
                return null;
        }
    }

    private static DateTime Date(double seconds) =>
        Math.Abs(seconds) < 1e10 ? Plist.DateOrigin.AddSeconds(seconds).ToLocalTime() : throw new InvalidDataException("A date is too far away.");

    private int Int(long at, int power) => power <= 4 ? (int)Number(at, 1 << power) : throw new InvalidDataException("A number is too long.");

    /// <summary>The bytes of a counted object; a count of 15 stands for the int object behind the marker.</summary>
    private ReadOnlySpan<byte> Part(ref long at, int count, int width)
    {
        if (count == 15)
        {
            int power = (int)Number(at++, 1) & 15;
            count = Int(at, power);
            at += 1 << power;
        }
        return Slice(at, (long)count * width);
    }

    private List<long> References(ReadOnlySpan<byte> part)
    {
        List<long> references = new(part.Length / referenceWidth);
        for (; part.Length > 0; part = part[referenceWidth..])
            references.Add(Number(part[..referenceWidth]));
        return references;
    }

    private long Number(long at, int width) => Number(Slice(at, width));

    private static long Number(ReadOnlySpan<byte> digits)
    {
        long number = 0;
        foreach (byte digit in digits)
            number = number << 8 | digit;
        return number;
    }

    private ReadOnlySpan<byte> Slice(long at, long length) =>
        at >= 0 && length >= 0 && at <= bytes.Length - length
            ? bytes.AsSpan((int)at, (int)length)
            : throw new InvalidDataException("An object reaches beyond the end.");
}
