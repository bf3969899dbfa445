/*
 * Turns the bytes of one message back into a value by recursive descent. Read checks the nesting
 * and hands the leading code byte to ReadAny, which takes a plain value with the Next helpers or
 * turns to the method for a text, list, table, array or record; the containers call Read again for
 * what they hold. They share one position that only moves forward, so parts must be read in the
 * order BinMsgWriter wrote them, even those that are then dropped. The texts and records met on
 * the way are numbered as the writer numbered them, since later references are indexes.
 */
using System.Buffers.Binary;
using System.Reflection;
using System.Runtime.InteropServices;
using System.Text;
using Code = Quarrowfall.Kit.Storage.BinMsgCode;

namespace Quarrowfall.Kit.Storage;

/// <summary>
/// Reads one message. Nothing in it is believed before the bytes for it are there: a malformed one ends in an
/// <see cref="InvalidDataException"/>, whatever it announces.
/// </summary>
internal sealed class BinMsgReader(byte[] message, int position)
{
    /// <summary>
    /// Texts in the order they came. One entry too many or too few would shift the references that
    /// follow.
    /// </summary>
    private readonly List<string> texts = [];
    /// <summary>
    /// Records in the order they were finished, with null for one whose type is unknown.
    /// </summary>
    private readonly List<object?> records = [];
    /// <summary>
    /// The first counts the calls of Read that are open now; the second sums the counts accepted so
    /// far in the whole message and doesn't go down again.
    /// </summary>
    private int depth, announced;

    /// <summary>Room that a list or table gets before its entries have come.</summary>
    private const int FirstRoom = 64;

    private int Remaining => message.Length - position;

    public object? Read()
    {
        if (++depth > Code.MostNested)
            throw new InvalidDataException("nested too deep");
        // The depth isn't put back when this throws, because the failure ends the reading of the
        // whole message.
        object? value = ReadAny(NextByte());
        depth--;
        return value;
    }

    /// <summary>
    /// Arguments are evaluated from left to right, so the calls within an arm take the bytes in the
    /// order written; swapping two would swap components. A code without an arm, Null among them,
    /// gives null.
    /// </summary>
    private object? ReadAny(byte code) => code switch
    {
        Code.True => true,
        Code.False => false,
        Code.Byte => NextByte(),
        Code.Char => (char)NextShort(),
        Code.Short => (short)NextShort(),
        Code.UShort => NextShort(),
        Code.Int8 or Code.Int16 or Code.Int32 => ReadInt(code),
        Code.UInt16 => (uint)NextShort(),
        Code.UInt32 => NextUInt(),
        Code.Long => (long)NextLong(),
        Code.ULong => NextLong(),
        Code.Float => NextFloat(),
        Code.Double => BitConverter.UInt64BitsToDouble(NextLong()),
        Code.Date => Code.DateOrigin.AddSeconds(NextUInt()).ToLocalTime(),
        Code.Vector2 => new Vector2(NextFloat(), NextFloat()),
        Code.Vector3 => NextVector3(),
        Code.Vector4 => new Vector4(NextFloat(), NextFloat(), NextFloat(), NextFloat()),
        Code.Color => NextColor(),
        Code.Color32 => new Color32(NextByte(), NextByte(), NextByte(), NextByte()),
        Code.Rect => new Rect(NextFloat(), NextFloat(), NextFloat(), NextFloat()),
        Code.Space => NextByte() switch
        {
            0 => new Box(NextVector3(), NextVector3()),
            1 => new Quaternion(NextFloat(), NextFloat(), NextFloat(), NextFloat()),
            _ => null,
        },
        Code.KnownRecord => Known(records, ReadInt(NextByte())),
        Code.Record => ReadRecord(),
        >= Code.KnownText and < Code.Text + 32 => ReadText(code),
        >= Code.Array and < Code.List => ReadArray(ReadCount(code, 0)),
        >= Code.List and < Code.TypedList => ReadList(ReadCount(code, 1)),
        >= Code.Table and < Code.TypedTable => ReadTable(ReadCount(code, 2)),
        _ => null,
    };

    /// <summary>
    /// Takes the next bytes, or throws before moving. The span looks into the message itself, so
    /// callers convert or copy it.
    /// </summary>
    private ReadOnlySpan<byte> Next(int count)
    {
        if (count > Remaining)
            throw new InvalidDataException("it ends early");
        position += count;
        return message.AsSpan(position - count, count);
    }

    private byte NextByte() => Next(1)[0];
    private ushort NextShort() => BinaryPrimitives.ReadUInt16LittleEndian(Next(2));
    private uint NextUInt() => BinaryPrimitives.ReadUInt32LittleEndian(Next(4));
    private ulong NextLong() => BinaryPrimitives.ReadUInt64LittleEndian(Next(8));
    private float NextFloat() => BitConverter.UInt32BitsToSingle(NextUInt());
    private Vector3 NextVector3() => new(NextFloat(), NextFloat(), NextFloat());
    private Color NextColor() => Color.FromBytes(NextByte(), NextByte(), NextByte(), NextByte());

    /// <summary>
    /// Int8 is unsigned here and covers 0 to 255, while Int16 carries a sign: -1 comes as Int16
    /// with two bytes of 255. Lengths, field counts and record numbers are read this way too, so
    /// they may turn out negative.
    /// </summary>
    private int ReadInt(byte code) => code switch
    {
        Code.Int8 => NextByte(),
        Code.Int16 => (short)NextShort(),
        Code.Int32 => (int)NextUInt(),
        _ => throw new InvalidDataException($"the code {code} stands where a whole number belongs"),
    };

    /// <summary>Reads a count and refuses one for which the message is too short.</summary>
    private int ReadCount(byte code, int leastBytesForEach)
    {
        // The code's low five bits choose the form: below 16 they are the count, otherwise they
        // hold its top bits and one to three bytes follow, highest first. For 300 they are 17 and
        // the next byte is 44: 1 << 8 | 44. The longest form has 26 bits, which is just
        // Code.MostItems.
        int count = (code & 31) switch
        {
            < 16 and var few => few,
            < 24 => (code & 7) << 8 | NextByte(),
            < 28 => (code & 3) << 16 | NextByte() << 8 | NextByte(),
            _ => (code & 3) << 24 | NextByte() << 16 | NextByte() << 8 | NextByte(),
        };
        RequireRoom(count, leastBytesForEach);
        // Arrays pass 0, since the size of their elements is known only after the kind byte; their
        // own methods make both checks later.
        if (leastBytesForEach > 0)
            Announce(count);
        return count;
    }

    /// <summary>Each entry takes a byte at least, wherever it stands: lists within lists can't all announce the whole message.</summary>
    private void Announce(long count)
    {
        // In a message of 100 bytes, a list of 60 entries whose first entry is a list of 50 fails
        // here, though each count alone might fit.
        if (count > message.Length - announced)
            throw new InvalidDataException("its parts announce more than it holds");
        announced += (int)count;
    }

    private void RequireRoom(long count, int bytesForEach)
    {
        // The count is a long, so the product can't overflow before it is compared.
        if (count * bytesForEach > Remaining)
            throw new InvalidDataException($"it announces {count} items and ends early");
    }

    /// <summary>
    /// The cast turns a negative index into a huge one, so a single comparison refuses both ends.
    /// </summary>
    private static T Known<T>(List<T> table, int index) =>
        (uint)index < table.Count ? table[index] : throw new InvalidDataException("it refers to what never came");

    private string ReadText(byte code)
    {
        // The short form keeps bits 8 and 9 in the code: 29 followed by 5 means 1 << 8 | 5, text
        // 261. A code below KnownText makes the index negative, and Known refuses it.
        if (code < Code.Ascii)
            return Known(texts, code == Code.KnownText ? NextShort() : code - Code.KnownTextShort << 8 | NextByte());
        if (code is < Code.KnownText or >= Code.Text + 32)
            throw new InvalidDataException($"the code {code} stands where a text belongs");
        // The count is in UTF-16 units, each of at least one byte, so the string about to be
        // created stays in proportion to the bytes that remain.
        int count = ReadCount(code, 1);
        string text = code < Code.Text ? Encoding.ASCII.GetString(Next(count)) : string.Create(count, this, static (units, reader) => reader.ReadUnits(units));
        // Must be the same condition as in BinMsgWriter.AddText, or the two sides number their
        // texts differently.
        if (count is > 0 and <= Code.LongestKnownText && texts.Count < Code.MostKnownTexts)
            texts.Add(text);
        return text;
    }

    /// <summary>
    /// Fills the new string in place, one unit from one, two or three bytes. Surrogate halves come
    /// singly, so a character outside the basic plane takes two turns of the loop.
    /// </summary>
    private void ReadUnits(Span<char> units)
    {
        for (int i = 0; i < units.Length; i++)
        {
            byte first = NextByte();
            // The bytes C3 A9 give 3 << 6 | 41 = 233, "é". With three bytes the cast to char cuts
            // off the marker bits of the first: E2 82 AC gives 20AC, "€".
            units[i] = first switch
            {
                < 0x80 => (char)first,
                < 0xE0 => (char)((first & 63) << 6 | NextByte() & 63),
                _ => (char)(first << 12 | (NextByte() & 63) << 6 | NextByte() & 63),
            };
        }
    }

    private Table ReadTable(int count)
    {
        Table table = new(Math.Min(count, FirstRoom));
        // The key is read before the value, because an indexer's argument is evaluated before the
        // right-hand side.
        for (int i = 0; i < count; i++)
            table[Read() ?? throw new InvalidDataException("a key is missing")] = Read();
        return table;
    }

    private List<object?> ReadList(int count)
    {
        // Growth beyond the first room is paid for by entries that have really been read.
        List<object?> list = new(Math.Min(count, FirstRoom));
        for (int i = 0; i < count; i++)
            list.Add(Read());
        return list;
    }

    /// <summary>
    /// The count comes unchecked, so each branch that uses it has to compare it with the remaining
    /// bytes before it allocates.
    /// </summary>
    private object? ReadArray(int count)
    {
        byte kind = NextByte();
        switch (kind)
        {
            case Code.Byte: return Next(count).ToArray();
            case Code.Float: return ReadFloats<float>(count);
            case Code.Vector2: return ReadFloats<Vector2>(count);
            case Code.Vector3: return ReadFloats<Vector3>(count);
            // Color32 is four bytes in the order R, G, B, A, so the bytes can be copied as they
            // are.
            case Code.Color32: return MemoryMarshal.Cast<byte, Color32>(NextElements(count, 4)).ToArray();
            case Code.Color:
                RequireRoom(count, 4);
                Color[] colors = new Color[count];
                for (int i = 0; i < count; i++)
                    colors[i] = NextColor();
                return colors;
            case BinMsgType.Queue:
                RequireRoom(count, 1);
                Announce(count);
                return new Queue<object?>(ReadList(count));
            case BinMsgType.Stack:
                // The entries come bottom first, and the constructor pushes them in that order, so
                // the last one read is on top again.
                RequireRoom(count, 1);
                Announce(count);
                return new Stack<object?>(ReadList(count));
            case >= BinMsgType.TwoDimensions and <= BinMsgType.FourDimensions:
                // The kinds 33 to 35 become the ranks 2 to 4.
                return ReadDimensions(count, kind - BinMsgType.Dimensions);
            case >= BinMsgType.FirstUnread and <= BinMsgType.LastUnread:
                return null;
            default:
                return ReadElements(ReadType(kind), count);
        }
    }

    private ReadOnlySpan<byte> NextElements(int count, int size)
    {
        RequireRoom(count, size);
        return Next(count * size);
    }

    /// <summary>
    /// Only for types made up of floats and nothing else. The span is a view of the new array, so
    /// writing a float through it fills the next component, in the message's byte order on any
    /// machine.
    /// </summary>
    private T[] ReadFloats<T>(int count) where T : unmanaged
    {
        RequireRoom(count, Marshal.SizeOf<T>());
        T[] vectors = new T[count];
        foreach (ref float value in MemoryMarshal.Cast<T, float>(vectors.AsSpan()))
            value = NextFloat();
        return vectors;
    }

    private object? ReadDimensions(int first, int rank)
    {
        // The first length was the array's count; the others follow as whole numbers with codes,
        // and the element type comes after them.
        int[] lengths = new int[rank];
        lengths[0] = first;
        for (int i = 1; i < rank; i++)
            lengths[i] = ReadInt(NextByte());
        return ReadElements(ReadType(NextByte()), lengths);
    }

    /// <summary>Reads the elements row by row; those of an unknown type are read and dropped.</summary>
    private Array? ReadElements(Type? type, params int[] lengths)
    {
        // A zero anywhere makes the product zero from the start, so the loop below checks the
        // lengths but asks for no room.
        long count = lengths.Contains(0) ? 0 : 1;
        foreach (int length in lengths)
        {
            if (length is < 0 or > Code.MostItems)
                throw new InvalidDataException($"an array has the length {length}");
            count *= length;
            // Checking after each factor keeps the product within the message's size, so the next
            // multiplication can't overflow.
            RequireRoom(count, 1);
        }
        Announce(count);
        Array? array = type is null ? null : Array.CreateInstance(type, lengths);
        int[] at = new int[lengths.Length];
        for (; count > 0; count--)
        {
            // Read even when there is no array to fill, so that the position, texts and records
            // move on as usual.
            object? element = Read();
            try
            {
                array?.SetValue(element, at);
            }
            catch (Exception error) when (error is InvalidCastException or ArgumentException)
            {
                // BinMsg.TryDecode catches only InvalidDataException, so the misfit has to be
                // reported as one.
                throw new InvalidDataException($"an array of {type} holds a {element?.GetType()}");
            }
            // Steps the index like an odometer, last dimension fastest: with lengths 2 and 3, [0,
            // 2] becomes [0, 3] and then [1, 0].
            for (int dimension = at.Length - 1; dimension >= 0 && ++at[dimension] == lengths[dimension]; dimension--)
                at[dimension] = 0;
        }
        return array;
    }

    /// <summary>The type that a descriptor names; null for a record type that isn't registered.</summary>
    private Type? ReadType(byte code, int depthLeft = BinMsgType.MostDimensions)
    {
        if (BinMsgType.ByCode.TryGetValue(code, out Type? simple))
            return simple;
        switch (code)
        {
            case Code.Space:
                return NextByte() == 0 ? typeof(Box) : typeof(Quaternion);
            case BinMsgType.Record or BinMsgType.RecordToo:
                // The module name isn't used, but it has to be read: it takes up bytes and may add
                // an entry to the texts.
                ReadText(NextByte());
                return FindRecordType(ReadText(NextByte()));
            // The limit on nested array types also bounds this recursion, which doesn't pass
            // through Read and its depth check.
            case > BinMsgType.ArrayOfRank and <= BinMsgType.ArrayOfRank + BinMsgType.MostDimensions when depthLeft > 0:
                int rank = code - BinMsgType.ArrayOfRank;
                Type? element = ReadType(NextByte(), depthLeft - 1);
                // MakeArrayType(1) would give a different type from the ordinary one-dimensional
                // array, hence the separate call.
                return rank == 1 ? element?.MakeArrayType() : element?.MakeArrayType(rank);
            default:
                throw new InvalidDataException($"the code {code} stands where a type belongs");
        }
    }

    private static Type? FindRecordType(string name)
    {
        Type? type = RecordTypes.Find(name);
        if (type is null)
            Log.Error($"Tried to load an unknown type {name}");
        return type;
    }

    private object? ReadRecord()
    {
        ReadText(NextByte());
        Type? type = FindRecordType(ReadText(NextByte()));
        // No room check is needed, as nothing is allocated by this count: one that is too high
        // runs into the end of the message.
        int count = ReadInt(NextByte());
        object? record = type is null ? null : Activator.CreateInstance(type);
        for (int i = 0; i < count; i++)
        {
            string name = ReadText(NextByte());
            object? value = Read();
            if (type is not null)
                SetField(type, record!, name, value);
        }
        // Added after its fields, as the writer does, so inner records get the lower numbers. A
        // null is added too, to keep the numbering in step.
        records.Add(record);
        return record;
    }

    /// <summary>A field that the class no longer has, or now has as another kind, doesn't make the rest unreadable.</summary>
    private static void SetField(Type type, object record, string name, object? value)
    {
        FieldInfo? field = Array.Find(RecordTypes.FieldsOf(type), field => field.Name == name);
        // The type must fit without conversion: an int saved for a field that is now a long is
        // skipped, and the field keeps what the constructor gave it. A null passes this check for
        // any field.
        if (field is null || value is not null && !field.FieldType.IsInstanceOfType(value))
            Log.Warning($"{type.Name} has no field {name} for a {value?.GetType().Name}.");
        else
            field.SetValue(record, value);
    }
}
