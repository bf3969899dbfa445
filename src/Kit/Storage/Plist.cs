namespace Quarrowfall.Kit.Storage;

/// <summary>
/// The published binary property-list format ("bplist00"), for exchanging plain values with other programs: booleans, ints, doubles,
/// byte arrays, dates, texts, lists and tables with texts as keys. Numbers are big-endian.
/// <code>
/// "bplist00"
/// the objects, each beginning with a marker: its kind in the high four bits, its length or size in the low ones
/// the offset of each object
/// 32 bytes: 6 zeros, the widths of an offset and of a reference, then in 8 bytes each the number of objects,
/// the top object's number and the place of the offsets
/// </code>
/// </summary>
public static class Plist
{
    internal const int TrailerSize = 32;

    // Markers. In the low four bits of those from Data on stands a count; 15 says that an int object with it follows.
    internal const byte False = 0x08, True = 0x09, Int = 0x10, Real = 0x20, Date = 0x33, Data = 0x40, Latin = 0x50, Text = 0x60, List = 0xA0, Dictionary = 0xD0;

    internal static readonly DateTime DateOrigin = new(2001, 1, 1, 0, 0, 0, DateTimeKind.Utc);

    internal static ReadOnlySpan<byte> Header => "bplist00"u8;

    /// <summary>Writes a value. Lists lose their null items, tables their null entries.</summary>
    public static byte[] Encode(object value) => new PlistWriter(value).Write();

    /// <summary>False when the bytes are no whole property list.</summary>
    public static bool TryDecode(byte[] bytes, out object? value)
    {
        try
        {
            value = new PlistReader(bytes).Read();
            return true;
        }
        catch (InvalidDataException)
        {
            value = null;
            return false;
        }
    }
}
