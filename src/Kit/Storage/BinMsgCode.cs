namespace Quarrowfall.Kit.Storage;

/// <summary>The byte that begins each value of a message and says what follows. Numbers are little-endian.</summary>
internal static class BinMsgCode
{
    public const byte
        Null = 0, True = 1, False = 2, Byte = 3, Char = 4, Short = 5, UShort = 6,
        // An int takes the shortest of these three, a uint of the two after them.
        Int8 = 7, Int16 = 8, Int32 = 9, UInt16 = 10, UInt32 = 11,
        Long = 12, ULong = 13, Float = 14, Double = 15,
        // Seconds since 1980.
        Date = 16,
        Vector2 = 17, Vector3 = 18, Vector4 = 19, Color = 20, Color32 = 21, Rect = 22,
        // A box, or with a 1 behind it a rotation.
        Space = 23,
        KnownRecord = 24, Record = 25,
        // A text that came before: a number of 2 bytes, or of 1 byte and the code's two lowest bits.
        KnownText = 27, KnownTextShort = 28;

    // From here on the code's low five bits begin a count: 0 to 15, or the high bits of a longer one.
    public const byte
        Ascii = 32, Text = 64, Array = 96, List = 128, TypedList = 160, Table = 192, TypedTable = 224;

    public const int MostItems = 67_108_863;

    /// <summary>Texts of this length or less are written once and then referred to.</summary>
    public const int LongestKnownText = 255;

    public const int MostKnownTexts = 65536;

    /// <summary>Deeper values are neither written nor read: a hostile message must not use up the stack.</summary>
    public const int MostNested = 256;

    public static readonly DateTime DateOrigin = new(1980, 1, 1, 0, 0, 0, DateTimeKind.Utc);
}
