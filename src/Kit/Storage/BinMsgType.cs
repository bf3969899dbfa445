namespace Quarrowfall.Kit.Storage;

/// <summary>The bytes that name the type of an array's elements. Most are the code of a single value of that type.</summary>
internal static class BinMsgType
{
    public const byte
        Any = 0, Record = 31, RecordToo = 32, Text = 48, Table = 49, List = 52, ArrayOfRank = 55, QueueItem = 60, StackItem = 61;

    // These stand in the same place as a type and say that something else than a plain row of elements follows.
    public const byte
        Dimensions = 31, TwoDimensions = 33, FourDimensions = 35, FirstUnread = 36, Queue = 39, Stack = 40, LastUnread = 47;

    public const int MostDimensions = 4;

    /// <summary>Types that need no more than their byte.</summary>
    public static readonly Dictionary<Type, byte> Simple = new()
    {
        [typeof(object)] = Any,
        [typeof(bool)] = BinMsgCode.True,
        [typeof(byte)] = BinMsgCode.Byte,
        [typeof(char)] = BinMsgCode.Char,
        [typeof(short)] = BinMsgCode.Short,
        [typeof(ushort)] = BinMsgCode.UShort,
        [typeof(int)] = BinMsgCode.Int32,
        [typeof(uint)] = BinMsgCode.UInt32,
        [typeof(long)] = BinMsgCode.Long,
        [typeof(ulong)] = BinMsgCode.ULong,
        [typeof(float)] = BinMsgCode.Float,
        [typeof(double)] = BinMsgCode.Double,
        [typeof(DateTime)] = BinMsgCode.Date,
        [typeof(Vector2)] = BinMsgCode.Vector2,
        [typeof(Vector3)] = BinMsgCode.Vector3,
        [typeof(Vector4)] = BinMsgCode.Vector4,
        [typeof(Color)] = BinMsgCode.Color,
        [typeof(Color32)] = BinMsgCode.Color32,
        [typeof(Rect)] = BinMsgCode.Rect,
        [typeof(string)] = Text,
        [typeof(Table)] = Table,
        [typeof(List<object?>)] = List,
        [typeof(Queue<object?>)] = QueueItem,
        [typeof(Stack<object?>)] = StackItem,
    };

    public static readonly Dictionary<byte, Type> ByCode = new(Simple.Select(pair => new KeyValuePair<byte, Type>(pair.Value, pair.Key)))
    {
        [BinMsgCode.Int8] = typeof(int),
        [BinMsgCode.Int16] = typeof(int),
        [BinMsgCode.UInt16] = typeof(uint),
    };
}
