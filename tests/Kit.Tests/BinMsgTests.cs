/*
 * Pins down the binary message format byte by byte and checks how its reader stands up to damage.
 * A message has two leading bytes, four bytes of Adler-32 over the body, and then the body with
 * one value, which may hold others. Some tests compare exact bytes, others send values there and
 * back, and the rest build bodies by hand or at random and give them a correct checksum through
 * WithHeader, so that the reader has to deal with the body itself.
 */
using System.Numerics;
using Quarrowfall.Engine.Logging;
using Quarrowfall.Engine.Maths;
using Quarrowfall.Kit.Storage;

namespace Quarrowfall.Kit.Tests;

public class BinMsgTests
{
    private enum Season
    {
        Winter = 3,
    }

    public sealed class Note
    {
        public string Text = "";
        public int Count;
        public Note? Next;
    }

    /// <summary>
    /// Left unregistered on purpose, so that encoding it must fail.
    /// </summary>
    private sealed class Stranger
    {
        public int Number = 5;
    }

    /// <summary>
    /// Registration has to come before any test encodes or decodes a Note, which a static
    /// constructor ensures.
    /// </summary>
    static BinMsgTests() => RecordTypes.Register<Note>();

    [Fact]
    public void AWholeMessageIsExactToTheByte()
    {
        Table table = new() { ["hi"] = new List<object?> { "hi", 300, true } };
        // After the six leading bytes: C1 is a table with one entry, 22 a text of two letters
        // followed by "hi", 83 a list of three. 1C00 refers back to text number 0 instead of
        // writing "hi" again, 08 2C01 is 300 with its low byte first, and 01 is true.
        Assert.Equal("00008A027E15C1226869831C00082C0101", Convert.ToHexString(BinMsg.Encode(table)));
        // Null is a single zero byte. Its Adler-32 is 00010001, stored with the low byte first.
        Assert.Equal("000001000100" + "00", Convert.ToHexString(BinMsg.Encode(null)));
    }

    /// <summary>
    /// Whole numbers take the smallest form that holds them: 255 fits one byte, 256 needs two.
    /// Texts beyond ASCII count UTF-16 units and not bytes, so the emoji has length 2 and takes
    /// three bytes for each half. A colour part of 0.5 becomes 127 (7F), a date counts seconds from
    /// the start of 1980, and an enumeration value is written like null.
    /// </summary>
    public static TheoryData<object?, string> Forms => new()
    {
        { 255, "07FF" },
        { 256, "080001" },
        { -1, "08FFFF" },
        { 32768, "0900800000" },
        { -32769, "09FF7FFFFF" },
        { 65535u, "0AFFFF" },
        { 65536u, "0B00000100" },
        { "", "20" },
        { "é", "41C3A9" },
        { "😀", "42EDA0BDEDB880" },
        { new Color(0.5f, 0, 1), "147F00FFFF" },
        { new[] { true, false }, "62010102" },
        { new[] { 1, -2 }, "6209070108FEFF" },
        { new[,] { { 1, 2, 3 }, { 4, 5, 6 } }, "6221070309070107020703070407050706" },
        { Season.Winter, "00" },
        { new DateTime(1980, 1, 1, 0, 1, 0, DateTimeKind.Utc), "103C000000" },
    };

    /// <summary>
    /// The six leading bytes are cut off, so each form shows the value alone.
    /// </summary>
    [Theory]
    [MemberData(nameof(Forms))]
    public void ValuesHaveTheirExactForm(object? value, string form) =>
        Assert.Equal(form, Convert.ToHexString(BinMsg.Encode(value).AsSpan(6)));

    [Fact]
    public void EveryKindComesBackAsItWas()
    {
        object?[] values =
        [
            null, true, false, (byte)3, (short)-4, (ushort)5, 'x', -70000, 7, 7u, 70000u, long.MinValue, ulong.MaxValue, 1.5f, 2.5,
            new DateTime(2025, 2, 3, 4, 5, 6, DateTimeKind.Local), new Vector2(1, 2), new Vector3(1, 2, 3), new Vector4(1, 2, 3, 4),
            new Color(1, 0, 1, 0), new Color32(1, 2, 3, 4), new Rect(1, 2, 3, 4), new Quaternion(1, 2, 3, 4),
            new Box(new(1, 2, 3), new(4, 5, 6)), "text", "тень \ud83d", new string('a', 300),
            new List<object?> { 1, "text", null }, new Table { ["a"] = 1, [-5] = 2.0 }, new Queue<object?>([1, 2]), new Stack<object?>([1, 2]),
            new byte[] { 1, 2 }, new[] { 1.5f }, new[] { "text", "other" }, new[] { new Vector2(1, 2) }, new[] { new Vector3(1, 2, 3) },
            new[] { new Color32(9, 8, 7, 6) }, new[] { new Color(1, 0, 0) }, new[] { 1.5, 2.5 }, new object?[] { 1, null, "a" },
            new[] { new Table { ["a"] = 1 } }, new[,,] { { { 1L, 2L } } }, new[] { new[] { 1 }, [2, 3] }, new int[3, 0], new[] { new Box() },
        ];
        List<object?> read = Assert.IsType<List<object?>>(BinMsg.Decode(BinMsg.Encode(new List<object?>(values))));
        Assert.Equal(values.Length, read.Count);
        for (int i = 0; i < values.Length; i++)
        {
            // Types are compared separately, because a list and an array with equal items would
            // pass as equal.
            Assert.Equal(values[i]?.GetType(), read[i]?.GetType());
            Assert.Equal(values[i], read[i]);
        }
    }

    /// <summary>
    /// The length takes one byte up to 15, two up to 2046, three up to 262143 and then four. The 1
    /// in the sum is the code of the element type: 16 bytes give 6 + 2 + 1 + 16 = 25.
    /// </summary>
    [Theory]
    [InlineData(15, 1)]
    [InlineData(16, 2)]
    [InlineData(2046, 2)]
    [InlineData(2047, 3)]
    [InlineData(262143, 3)]
    [InlineData(262144, 4)]
    public void LongerCountsTakeMoreBytes(int count, int bytes)
    {
        byte[] message = BinMsg.Encode(new byte[count]);
        Assert.Equal(6 + bytes + 1 + count, message.Length);
        Assert.Equal(new byte[count], BinMsg.Decode(message));
    }

    [Fact]
    public void ShortTextsAreWrittenOnceEvenWhenThereAreThousands()
    {
        List<object?> list = [.. Enumerable.Range(0, 70_000).Select(i => $"text {i}")];
        // The three texts added later don't change how many bytes the list's own count takes, so
        // this length is also the place where they begin in the longer message.
        int once = BinMsg.Encode(list).Length;
        list.AddRange([list[1023], list[1024], list[69_999]]);
        byte[] message = BinMsg.Encode(list);
        // Text 1023 is the last with a two-byte reference (1C00 + 3FF = 1FFF). Text 1024 takes 1B
        // and two bytes, low byte first. Number 69,999 is too large for two bytes, so that text is
        // written out again, beginning with 2A for its ten letters.
        Assert.Equal("1FFF1B0004" + "2A", Convert.ToHexString(message.AsSpan(once, 6)));
        Assert.Equal(255, message[0]);
        Assert.Equal(list, BinMsg.Decode(message));
    }

    [Fact]
    public void OnlyRegisteredRecordsAreMade()
    {
        Note shared = new() { Text = "inner", Count = 2 }, outer = new() { Text = "outer", Next = shared };
        List<object?> read = Assert.IsType<List<object?>>(BinMsg.Decode(BinMsg.Encode(new List<object?> { outer, shared, 7 })));
        Note note = Assert.IsType<Note>(read[0]);
        Assert.Equal(("outer", "inner", 2), (note.Text, note.Next!.Text, note.Next.Count));
        // A record that occurs twice comes back as one object, not as two equal ones.
        Assert.Same(note.Next, read[1]);
        Assert.Throws<ArgumentException>(() => BinMsg.Encode(new Stranger()));

        // A message from outside that names a class of the runtime: the record is dropped, what follows is still read.
        byte[] body = [0x82, 25, 0x21, (byte)'m', 0x2E, .. "System.Version"u8, 7, 1, 0x21, (byte)'n', 7, 9, 7, 5];
        // The dropped record still fills its place in the list with null, and the 5 behind it is
        // found because the fields of the record were read past.
        Assert.Equal([null, 5], Assert.IsType<List<object?>>(BinMsg.Decode(WithHeader(body))));
    }

    [Fact]
    public void AValueThatHoldsItselfIsRefusedBeforeItIsWritten()
    {
        List<object?> list = [];
        list.Add(list);
        // Following the list into itself would end in a stack overflow, which no test could catch;
        // an ordinary exception is required instead.
        Assert.Throws<InvalidOperationException>(() => BinMsg.Encode(list));
    }

    /// <summary>Damage behind a correct checksum, as only a hostile or faulty sender makes it.</summary>
    [Fact]
    public void DamagedMessagesNeverCrashOrTakeMuchMemory()
    {
        // Only the body is kept, since each damaged version gets a checksum of its own.
        byte[] good = BinMsg.Encode(new Table
        {
            ["list"] = new List<object?> { 1, "a", "a", 2.5, new int[2, 2], new[] { new Color32(1, 2, 3, 4) }, new Note { Next = new() } },
            ["table"] = new Table { ["town"] = new Table { ["a"] = new Queue<object?>([1, "é"]), [5] = new DateTime(2000, 1, 1) } },
        })[6..];
        // The fixed seed makes a failure repeatable.
        Random random = new(5);
        long largest = 0;
        Log.IsOn = false;
        for (int i = 0; i < 100_000; i++)
        {
            // Keeps at least one byte, then changes up to three. Any exception from Decode fails
            // the test.
            byte[] body = good[..random.Next(1, good.Length + 1)];
            for (int changes = random.Next(4); changes > 0; changes--)
                body[random.Next(body.Length)] = (byte)random.Next(256);
            long before = GC.GetAllocatedBytesForCurrentThread();
            BinMsg.Decode(WithHeader(body));
            largest = Math.Max(largest, GC.GetAllocatedBytesForCurrentThread() - before);
        }
        Log.IsOn = true;
        Assert.InRange(largest, 0, 1_000_000);

        // A million lists, each inside the one before: a reader that descends without a limit
        // would exhaust its stack.
        Assert.False(BinMsg.TryDecode(WithHeader(Enumerable.Repeat((byte)0x81, 1_000_000).ToArray()), out _));
    }

    /// <summary>200 tables or lists in each other; each of them announces nearly all that follows.</summary>
    [Theory]
    [InlineData(0xDC, 1_900_000)]
    [InlineData(0x9C, 3_900_000)]
    public void RoomIsMadeForWhatComesNotForWhatIsAnnounced(byte code, int count)
    {
        byte[] body = new byte[4 << 20];
        // Writes 200 headers of four bytes, a code and a count with its high byte first. The
        // counts are chosen to be believable: 1.9 million entries of at least two bytes, or 3.9
        // million items of one, fit into the 4 MiB. Comparing a count with the bytes left is
        // therefore not enough; reserving room for each header would take gigabytes.
        for (int at = 0; at < 800; at += 4)
            (body[at], body[at + 1], body[at + 2], body[at + 3]) = (code, (byte)(count >> 16), (byte)(count >> 8), (byte)count);
        byte[] message = WithHeader(body);
        long before = GC.GetAllocatedBytesForCurrentThread();
        Assert.False(BinMsg.TryDecode(message, out _));
        Assert.InRange(GC.GetAllocatedBytesForCurrentThread() - before, 0, 1_000_000);
    }

    [Fact]
    public void AnyChangeIsNoticed()
    {
        byte[] message = BinMsg.Encode(new Table { ["coins"] = 100 });
        // Starts at 2 because the checksum does not cover the first two bytes. From there each
        // byte, of the checksum or the body, has one bit flipped, and the message is also cut off
        // at that point.
        for (int i = 2; i < message.Length; i++)
        {
            byte[] changed = [.. message];
            changed[i] ^= 1;
            Assert.False(BinMsg.TryDecode(changed, out _));
            Assert.Null(BinMsg.Decode(message[..i]));
        }
        Assert.Null(BinMsg.Decode(null));
    }

    /// <summary>
    /// Puts six bytes before a body: two zeros and its Adler-32, so that the checksum is no reason
    /// to refuse it.
    /// </summary>
    private static byte[] WithHeader(byte[] body)
    {
        byte[] message = [0, 0, 0, 0, 0, 0, .. body];
        BitConverter.TryWriteBytes(message.AsSpan(2), BinMsg.Adler32(body));
        return message;
    }
}
