/*
 * Turns a value into the bytes of one message. Write sends the value through Add, which limits the
 * nesting, to AddAny, which picks the code by the value's runtime type; containers, arrays and
 * records call Add again for their parts. Everything goes into one growing buffer, and Write puts
 * the header in front once the body is complete. Texts and records are numbered as they are
 * written, so a repeated one becomes a short reference. BinMsgReader rebuilds the same numbers
 * from the order alone, so a change to the order or to the rules of numbering must be made on both
 * sides.
 */
using System.Buffers;
using System.Buffers.Binary;
using System.Reflection;
using System.Runtime.InteropServices;
using System.Text;
using Code = Quarrowfall.Kit.Storage.BinMsgCode;

namespace Quarrowfall.Kit.Storage;

/// <summary>Writes one message.</summary>
internal sealed class BinMsgWriter(int estimatedSize)
{
    /// <summary>
    /// Holds the body without the header. The estimate only sets the first size; the buffer grows
    /// when more is needed.
    /// </summary>
    private readonly ArrayBufferWriter<byte> buffer = new(Math.Max(estimatedSize, 256) + 256);
    /// <summary>
    /// Gives each text its number, counted from 0 in order of first writing. The comparison is
    /// ordinal, so texts that differ only in case stay apart.
    /// </summary>
    private readonly Dictionary<string, int> knownTexts = new(128, StringComparer.Ordinal);
    /// <summary>
    /// Compares by reference, not by Equals: two records with equal contents are both written out,
    /// while one object held in two places is read back as one.
    /// </summary>
    private readonly Dictionary<object, int> knownRecords = new(ReferenceEqualityComparer.Instance);
    private int depth;

    /// <summary>
    /// Meant for one call per instance, as the buffer and the numbering aren't reset.
    /// </summary>
    public byte[] Write(object? value)
    {
        Add(value);
        byte[] message = new byte[BinMsg.HeaderSize + buffer.WrittenCount];
        buffer.WrittenSpan.CopyTo(message.AsSpan(BinMsg.HeaderSize));
        // Holds the high byte of the number of texts: 700 gives 2. Without the cap, 65536 >> 8
        // would be 256 and end up as 0 in a byte.
        message[0] = (byte)(Math.Min(knownTexts.Count, ushort.MaxValue) >> 8);
        message[1] = (byte)(Math.Min(knownRecords.Count, ushort.MaxValue) >> 8);
        // The checksum covers the body alone, so it can be worked out only now, and the two bytes
        // before it lie outside it.
        BinaryPrimitives.WriteUInt32LittleEndian(message.AsSpan(2), BinMsg.Adler32(buffer.WrittenSpan));
        return message;
    }

    private void Add(object? value)
    {
        // A record gets its number only after its fields, so one that holds itself is not yet
        // known when met again; the recursion ends here instead of overflowing the stack.
        if (++depth > Code.MostNested)
            throw new InvalidOperationException("The value is nested too deep, or holds itself.");
        AddAny(value);
        depth--;
    }

    private void AddAny(object? value)
    {
        // The order of the cases matters: a small uint must be tried before the general one, and
        // the structs with codes before ValueType, which would take them all. Reference types
        // without a case of their own become records.
        switch (value)
        {
            case null: AddByte(Code.Null); break;
            case string text: AddText(text); break;
            case int number: AddInt(number); break;
            case bool flag: AddByte(flag ? Code.True : Code.False); break;
            case float number: AddByte(Code.Float); AddFloats(number); break;
            case byte number: AddByte(Code.Byte); AddByte(number); break;
            case Table table: AddTable(table); break;
            case List<object?> list: AddItems(Code.List, list); break;
            case Array array: AddArray(array); break;
            case short number: AddByte(Code.Short); AddShort((ushort)number); break;
            case ushort number: AddByte(Code.UShort); AddShort(number); break;
            case char letter: AddByte(Code.Char); AddShort(letter); break;
            case long number: AddByte(Code.Long); AddLong((ulong)number); break;
            case ulong number: AddByte(Code.ULong); AddLong(number); break;
            case uint and <= ushort.MaxValue and var number: AddByte(Code.UInt16); AddShort((ushort)number); break;
            case uint number: AddByte(Code.UInt32); AddUInt(number); break;
            case double number: AddByte(Code.Double); AddLong(BitConverter.DoubleToUInt64Bits(number)); break;
            case Vector2 v: AddByte(Code.Vector2); AddFloats(v.X, v.Y); break;
            case Vector3 v: AddByte(Code.Vector3); AddFloats(v.X, v.Y, v.Z); break;
            case Vector4 v: AddByte(Code.Vector4); AddFloats(v.X, v.Y, v.Z, v.W); break;
            // Whole seconds only; a fraction is dropped. The time is turned to UTC first, and the
            // reader gives it back as local time.
            case DateTime date: AddByte(Code.Date); AddUInt((uint)(int)(date.ToUniversalTime() - Code.DateOrigin).TotalSeconds); break;
            case Color color: AddByte(Code.Color); AddColor(color); break;
            case Color32 color: AddByte(Code.Color32); buffer.Write([color.R, color.G, color.B, color.A]); break;
            case Rect rect: AddByte(Code.Rect); AddFloats(rect.X, rect.Y, rect.Width, rect.Height); break;
            case Quaternion q: AddByte(Code.Space); AddByte(1); AddFloats(q.X, q.Y, q.Z, q.W); break;
            case Box { Center: var c, Size: var s }: AddByte(Code.Space); AddByte(0); AddFloats(c.X, c.Y, c.Z, s.X, s.Y, s.Z); break;
            // A stack enumerates from the top, so it is reversed here: with 3 on top of 2 and 1,
            // the message holds 1, 2, 3, and pushing them in that order restores it.
            case Stack<object?> stack: AddRow(stack.Count, BinMsgType.Stack, stack.Reverse()); break;
            case Queue<object?> queue: AddRow(queue.Count, BinMsgType.Queue, queue); break;
            // Other plain values, enumerations among them, have no code; whoever wants to keep one stores its number.
            case ValueType: AddByte(Code.Null); break;
            default: AddRecord(value); break;
        }
    }

    private void AddByte(byte value)
    {
        // GetSpan makes sure there is room, and only Advance makes the byte count as written; the
        // same pair of steps appears in the helpers below.
        buffer.GetSpan(1)[0] = value;
        buffer.Advance(1);
    }

    private void AddShort(ushort value)
    {
        BinaryPrimitives.WriteUInt16LittleEndian(buffer.GetSpan(2), value);
        buffer.Advance(2);
    }

    private void AddUInt(uint value)
    {
        BinaryPrimitives.WriteUInt32LittleEndian(buffer.GetSpan(4), value);
        buffer.Advance(4);
    }

    private void AddLong(ulong value)
    {
        BinaryPrimitives.WriteUInt64LittleEndian(buffer.GetSpan(8), value);
        buffer.Advance(8);
    }

    private void AddFloats(params ReadOnlySpan<float> values)
    {
        // The bit pattern is stored, so a float comes back exactly as it was.
        foreach (float value in values)
            AddUInt(BitConverter.SingleToUInt32Bits(value));
    }

    private void AddColor(Color color)
    {
        foreach (float part in (ReadOnlySpan<float>)[color.R, color.G, color.B, color.A])
            AddByte((byte)(int)(part * 255));
    }

    private void AddInt(int value)
    {
        // 200 takes two bytes in all, -1 three and 40000 five. Negative numbers start with the
        // second form, because the first has no sign.
        if (value is >= 0 and <= 255)
        {
            AddByte(Code.Int8);
            AddByte((byte)value);
        }
        else if (value is >= short.MinValue and <= short.MaxValue)
        {
            AddByte(Code.Int16);
            AddShort((ushort)value);
        }
        else
        {
            AddByte(Code.Int32);
            AddUInt((uint)value);
        }
    }

    /// <summary>
    /// Needs a code whose low five bits are zero, since the count or its top bits are added to
    /// them. The bytes that follow go from high to low, unlike the little-endian numbers elsewhere:
    /// 300 becomes code + 17 and 44, and 5000 becomes code + 24, 19 and 136.
    /// </summary>
    private void AddCount(byte code, int count)
    {
        switch (count)
        {
            case < 16:
                AddByte((byte)(code + count));
                break;
            case < 2047:
                buffer.Write([(byte)(code + 16 + (count >> 8)), (byte)count]);
                break;
            case < 262144:
                buffer.Write([(byte)(code + 24 + (count >> 16)), (byte)(count >> 8), (byte)count]);
                break;
            case <= Code.MostItems:
                buffer.Write([(byte)(code + 28 + (count >> 24)), (byte)(count >> 16), (byte)(count >> 8), (byte)count]);
                break;
            default:
                throw new InvalidOperationException($"A message can't hold {count} items in one place.");
        }
    }

    private void AddText(string text)
    {
        // Empty texts are left out, as they take a single byte anyway and a reference would be
        // longer.
        bool isShort = text.Length is > 0 and <= Code.LongestKnownText;
        if (isShort && knownTexts.TryGetValue(text, out int index))
        {
            // Ten bits fit into the short form: number 261 is written as 29 and 5. From 1024 on,
            // the number takes two bytes of its own after the code.
            if (index < 1024)
                buffer.Write([(byte)(Code.KnownTextShort + (index >> 8)), (byte)index]);
            else
            {
                AddByte(Code.KnownText);
                AddShort((ushort)index);
            }
            return;
        }
        // An ASCII text has one byte for each character, so its length is also its size in bytes.
        if (Ascii.IsValid(text))
        {
            AddCount(Code.Ascii, text.Length);
            buffer.Advance(Encoding.ASCII.GetBytes(text, buffer.GetSpan(text.Length)));
        }
        else
        {
            // The count is in UTF-16 units, not bytes; the reader finds the end by decoding that
            // many units.
            AddCount(Code.Text, text.Length);
            AddUnits(text);
        }
        // Numbered only after it is written, under the condition that the reader repeats. Once the
        // table is full, new texts are written out in full each time.
        if (isShort && knownTexts.Count < Code.MostKnownTexts)
            knownTexts.Add(text, knownTexts.Count);
    }

    /// <summary>Like UTF-8, but each half of a surrogate pair stands for itself.</summary>
    private void AddUnits(string text)
    {
        // Three bytes for each unit is the upper limit; only those really used are committed at
        // the end.
        Span<byte> space = buffer.GetSpan(text.Length * 3);
        int at = 0;
        foreach (char unit in text)
        {
            // "é" (E9) becomes C3 A9 and "€" (20AC) becomes E2 82 AC. A surrogate pair takes six
            // bytes.
            if (unit < 0x80)
                space[at++] = (byte)unit;
            else if (unit < 0x800)
            {
                space[at++] = (byte)(0xC0 | unit >> 6);
                space[at++] = (byte)(0x80 | unit & 63);
            }
            else
            {
                space[at++] = (byte)(0xE0 | unit >> 12);
                space[at++] = (byte)(0x80 | unit >> 6 & 63);
                space[at++] = (byte)(0x80 | unit & 63);
            }
        }
        buffer.Advance(at);
    }

    private void AddTable(Table table)
    {
        // Counts pairs, not single values; key and value follow each other.
        AddCount(Code.Table, table.Count);
        foreach ((object key, object? value) in table)
        {
            Add(key);
            Add(value);
        }
    }

    private void AddItems(byte code, List<object?> items)
    {
        AddCount(code, items.Count);
        foreach (object? item in items)
            Add(item);
    }

    /// <summary>
    /// The count is written before the items are walked, so it has to match their number exactly.
    /// </summary>
    private void AddRow(int count, byte kind, IEnumerable<object?> items)
    {
        AddCount(Code.Array, count);
        AddByte(kind);
        foreach (object? item in items)
            Add(item);
    }

    private void AddArray(Array array)
    {
        Type type = array.GetType().GetElementType()!;
        // Only the first length goes into the count; for more dimensions, a byte that names the
        // rank follows, then the other lengths.
        AddCount(Code.Array, array.GetLength(0));
        if (array.Rank > BinMsgType.MostDimensions)
            throw new ArgumentException($"A message can't hold an array of {array.Rank} dimensions.");
        if (array.Rank > 1)
        {
            AddByte((byte)(BinMsgType.Dimensions + array.Rank));
            for (int dimension = 1; dimension < array.Rank; dimension++)
                AddInt(array.GetLength(dimension));
        }
        AddType(type);
        // Only one-dimensional arrays take the compact form. A float[,] writes a code before each
        // element, which is how the reader takes it.
        if (array.Rank == 1 && AddPlainElements(array))
            return;
        // Walks all dimensions with the last index fastest, the order in which the reader fills
        // them.
        foreach (object? element in array)
            Add(element);
    }

    /// <summary>The elements of some types need no codes of their own.</summary>
    private bool AddPlainElements(Array array)
    {
        // Each type here needs its own branch in BinMsgReader.ReadArray, which would otherwise
        // look for a code before each element.
        switch (array)
        {
            case byte[] bytes: buffer.Write(bytes); return true;
            case float[] floats: AddFloats(floats); return true;
            case Vector2[] vectors: AddFloats(MemoryMarshal.Cast<Vector2, float>(vectors)); return true;
            case Vector3[] vectors: AddFloats(MemoryMarshal.Cast<Vector3, float>(vectors)); return true;
            case Color32[] colors: buffer.Write(MemoryMarshal.AsBytes<Color32>(colors)); return true;
            case Color[] colors:
                foreach (Color color in colors)
                    AddColor(color);
                return true;
            default: return false;
        }
    }

    private void AddType(Type type)
    {
        // Peels off array types from the outside in: for an int[][] the element type int[] is
        // written as 56, one dimension, and then the code of int.
        for (; type.IsArray; type = type.GetElementType()!)
            AddByte((byte)(BinMsgType.ArrayOfRank + type.GetArrayRank()));
        if (BinMsgType.Simple.TryGetValue(type, out byte code))
            AddByte(code);
        else if (type == typeof(Box) || type == typeof(Quaternion))
            buffer.Write([Code.Space, type == typeof(Box) ? (byte)0 : (byte)1]);
        else
        {
            AddByte(BinMsgType.Record);
            // Module and name go through AddText, so a type named again costs only references.
            AddText(RecordTypes.ModuleOf(type));
            AddText(RecordTypes.NameOf(type));
        }
    }

    private void AddRecord(object record)
    {
        if (knownRecords.TryGetValue(record, out int index))
        {
            AddByte(Code.KnownRecord);
            // The number goes through AddInt, so references to the first 256 records take three
            // bytes in all.
            AddInt(index);
            return;
        }
        Type type = record.GetType();
        FieldInfo[] fields = RecordTypes.FieldsOf(type);
        AddByte(Code.Record);
        AddText(RecordTypes.ModuleOf(type));
        AddText(RecordTypes.NameOf(type));
        AddInt(fields.Length);
        foreach (FieldInfo field in fields)
        {
            // Fields are matched by name when read, so their order in the class may change between
            // saving and loading, but a renamed field loses its value.
            AddText(field.Name);
            Add(field.GetValue(record));
        }
        // Must stay after the loop: if A holds B, B gets 0 and A gets 1, and the reader counts the
        // same way.
        knownRecords.Add(record, knownRecords.Count);
    }
}
