using System.Buffers;
using System.Buffers.Binary;
using System.Globalization;

namespace Quarrowfall.Kit.Storage;

/// <summary>Writes one property list. Objects are numbered as they are written, so a list comes after its items and the top object is the last.</summary>
internal sealed class PlistWriter(object top)
{
    private const int LongestSharedText = 255;

    private readonly ArrayBufferWriter<byte> buffer = new();
    private readonly List<int> offsets = [];
    private readonly Dictionary<string, int> sharedTexts = [];
    private readonly int referenceWidth = Width(Count(top));

    public byte[] Write()
    {
        buffer.Write(Plist.Header);
        int topObject = Add(top), offsetsStart = buffer.WrittenCount, offsetWidth = Width(offsetsStart);
        foreach (int offset in offsets)
            AddNumber(offset, offsetWidth);
        AddNumber(0, 6);
        AddNumber(offsetWidth, 1);
        AddNumber(referenceWidth, 1);
        AddNumber(offsets.Count, 8);
        AddNumber(topObject, 8);
        AddNumber(offsetsStart, 8);
        return buffer.WrittenSpan.ToArray();
    }

    private static int Width(int number) => number switch
    {
        < 1 << 8 => 1,
        < 1 << 16 => 2,
        < 1 << 24 => 3,
        _ => 4,
    };

    /// <summary>How many objects there are at most; texts that come again don't count twice later.</summary>
    private static int Count(object? value) => value switch
    {
        List<object?> list => 1 + list.Sum(Count),
        Table table => 1 + table.Sum(static pair => 1 + Count(pair.Value)),
        _ => 1,
    };

    private int Add(object value)
    {
        switch (value)
        {
            case string text:
                return AddText(text);
            case List<object?> list:
                return AddReferences(Plist.List, [.. list.OfType<object>().Select(Add)], 1);
            case Table table:
                KeyValuePair<object, object?>[] entries = [.. table.Where(static pair => pair.Value != null)];
                int[] keys = [.. entries.Select(static pair => Convert.ToString(pair.Key, CultureInfo.InvariantCulture)!).Select(AddText)];
                return AddReferences(Plist.Dictionary, [.. keys, .. entries.Select(pair => Add(pair.Value!))], 2);
        }

        int number = Begin();
        switch (value)
        {
            case bool flag:
                AddNumber(flag ? Plist.True : Plist.False, 1);
                break;
            case int whole:
                AddInt(whole);
                break;
            case double or float:
                AddNumber(Plist.Real + 3, 1);
                AddNumber(BitConverter.DoubleToInt64Bits(Convert.ToDouble(value, CultureInfo.InvariantCulture)), 8);
                break;
            case byte[] bytes:
                AddCount(Plist.Data, bytes.Length);
                buffer.Write(bytes);
                break;
            case DateTime date:
                AddNumber(Plist.Date, 1);
                AddNumber(BitConverter.DoubleToInt64Bits(Math.Floor((date.ToUniversalTime() - Plist.DateOrigin).TotalSeconds)), 8);
                break;
            default:
                throw new ArgumentException($"Not found type for: {value}");
        }
        return number;
    }

    private int Begin()
    {
        offsets.Add(buffer.WrittenCount);
        return offsets.Count - 1;
    }

    private int AddText(string text)
    {
        bool isShared = text.Length <= LongestSharedText;
        if (isShared && sharedTexts.TryGetValue(text, out int known))
            return known;
        int number = Begin(), unitWidth = text.All(static unit => unit < 256) ? 1 : 2;
        AddCount(unitWidth == 1 ? Plist.Latin : Plist.Text, text.Length);
        foreach (char unit in text)
            AddNumber(unit, unitWidth);
        if (isShared)
            sharedTexts.Add(text, number);
        return number;
    }

    private int AddReferences(byte marker, int[] references, int referencesForEach)
    {
        int number = Begin();
        AddCount(marker, references.Length / referencesForEach);
        foreach (int reference in references)
            AddNumber(reference, referenceWidth);
        return number;
    }

    private void AddCount(byte marker, int count)
    {
        AddNumber(marker + Math.Min(count, 15), 1);
        if (count >= 15)
            AddInt(count);
    }

    private void AddInt(int value)
    {
        int power = value switch
        {
            >= 0 and < 1 << 8 => 0,
            >= 0 and < 1 << 16 => 1,
            _ => 2,
        };
        AddNumber(Plist.Int + power, 1);
        AddNumber(value, 1 << power);
    }

    private void AddNumber(long value, int width)
    {
        Span<byte> bytes = stackalloc byte[8];
        BinaryPrimitives.WriteInt64BigEndian(bytes, value);
        buffer.Write(bytes[^width..]);
    }
}
