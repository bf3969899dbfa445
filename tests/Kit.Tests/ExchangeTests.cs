/*
 * Checks three exchange formats, each by exact output or by a way there and back. JSON is read
 * both into typed records and into loose tables, packed texts carry their length in front, and
 * property lists are in Apple's binary form. The last test damages the two binary formats at
 * random and watches for unexpected errors and for memory use.
 */
using System.Text;
using Quarrowfall.Kit.Storage;

namespace Quarrowfall.Kit.Tests;

/// <summary>The forms in which values travel to other programs: JSON, packed texts and property lists.</summary>
public class ExchangeTests
{
    private sealed class Prize
    {
        public string id = "";
        public int count;
    }

    [Fact]
    public void RecordsStandInJsonByTheirFieldNames()
    {
        string json = JsonHelper.ToJson([new Prize { id = "dust", count = 5 }]);
        Assert.Equal("""{"Items":[{"id":"dust","count":5}]}""", json);
        Assert.Equal(5, Assert.Single(JsonHelper.FromJson<Prize>(json)).count);
        Assert.Empty(JsonHelper.FromJson<Prize>(JsonHelper.ToJson<Prize>([])));
        // JSON that breaks off gives an empty result, not an exception.
        Assert.Empty(JsonHelper.FromJson<Prize>("{\"Items\":[{"));
    }

    [Fact]
    public void UntypedJsonKeepsItsValues()
    {
        Table table = (Table)JsonHelper.Parse("""{"a":[1,2.5,"x",null,true],"b":{"c":3000000000},"price":"12"}""")!;
        Assert.Equal([1, 2.5, "x", null, true], table.List("a"));
        // Too large for an Int32, the number is held as a double, yet it is written back without
        // an exponent.
        Assert.Equal(3e9, table.Inner("b")!["c"]);
        // The text "12" can be read as each of these kinds; a key that is missing gives the
        // default passed in.
        Assert.Equal((12, 12f, true, "12", 7), (table.Int("price"), table.Float("price"), table.Bool("price"), table.Text("price"), table.Int("none", 7)));
        Assert.Equal("""{"a":[1,2.5,"x",null,true],"b":{"c":3000000000},"price":"12"}""", JsonHelper.Write(table));
    }

    [Theory]
    [InlineData("")]
    [InlineData("тень and 影")]
    public void TextsArePackedWithTheLengthOfTheirBytes(string text)
    {
        byte[] packed = CompressData.Zip(text);
        // The first four bytes hold the length in UTF-8 bytes, not letters: the second text has 10
        // letters and 16 bytes.
        Assert.Equal(Encoding.UTF8.GetByteCount(text), BitConverter.ToInt32(packed));
        Assert.Equal(text, CompressData.UnZip(packed));
    }

    /// <summary>
    /// Chosen to reach the larger forms: a text of 300 letters needs a separate length, and the 300
    /// entries of "many" make more objects than one-byte references can number. "flag" is both a
    /// key and a value.
    /// </summary>
    private static Table Sample => new()
    {
        ["flag"] = true, ["small"] = 200, ["negative"] = -2, ["real"] = 2.5, ["data"] = new byte[] { 1, 2 }, ["text"] = "flag", ["wide"] = "тень",
        ["date"] = new DateTime(2020, 5, 6, 7, 8, 9, DateTimeKind.Local), ["list"] = new List<object?> { 1, "text", new string('x', 300) },
        ["many"] = new Table(Enumerable.Range(0, 300).Select(i => KeyValuePair.Create<object, object?>($"{i}", i))),
    };

    [Fact]
    public void PropertyListsAreExact()
    {
        // Objects are numbered as written: "a", "b", 1, the list, the table. "a" is stored once
        // and serves as key and as value. Null has no form here, so the list shrinks to one item
        // and "lost" disappears. The offsets start at 8, after the signature, and their table lies
        // at 8 + 2 + 2 + 2 + 2 + 5 = 21, hexadecimal 15.
        Assert.Equal(
            "62706C6973743030" + "5161" + "5162" + "1001" + "A102" + "D200010300" + "080A0C0E10"
            + "000000000000" + "01" + "01" + "0000000000000005" + "0000000000000004" + "0000000000000015",
            Convert.ToHexString(Plist.Encode(new Table { ["a"] = new List<object?> { 1, null }, ["b"] = "a", ["lost"] = null })));
        Assert.Equal("Not found type for: 5", Assert.Throws<ArgumentException>(() => Plist.Encode(5L)).Message);
    }

    [Fact]
    public void PropertyListsComeBack()
    {
        Assert.True(Plist.TryDecode(Plist.Encode(Sample), out object? read));
        // Sorted on both sides, so that the order of entries plays no part.
        Assert.Equal(Sample.OrderBy(pair => pair.Key), ((Table)read!).OrderBy(pair => pair.Key));
    }

    [Fact]
    public void DamagedBytesGiveAnErrorAndTakeLittleMemory()
    {
        byte[] list = Plist.Encode(Sample), text = CompressData.Zip(new string('a', 5000) + "тень");
        Random random = new(7);
        long largest = 0;
        for (int i = 0; i < 100_000; i++)
        {
            long before = GC.GetAllocatedBytesForCurrentThread();
            Plist.TryDecode(Damage(list, random), out _);
            try
            {
                CompressData.UnZip(Damage(text, random));
            }
            catch (InvalidDataException)
            {
                // What a caller expects; any other error fails the test.
            }
            largest = Math.Max(largest, GC.GetAllocatedBytesForCurrentThread() - before);
        }
        Assert.InRange(largest, 0, 2_000_000);
    }

    /// <summary>
    /// Cuts about a third of the copies short, even down to nothing, and changes up to three bytes.
    /// Half of the changes go to the last 40 bytes, since a property list ends with the 32-byte
    /// trailer from which all else is found.
    /// </summary>
    private static byte[] Damage(byte[] good, Random random)
    {
        byte[] damaged = random.Next(3) == 0 ? good[..random.Next(good.Length)] : [.. good];
        for (int changes = random.Next(4); changes > 0 && damaged.Length > 0; changes--)
            damaged[random.Next(2) == 0 ? random.Next(damaged.Length) : damaged.Length - 1 - random.Next(Math.Min(40, damaged.Length))] = (byte)random.Next(256);
        return damaged;
    }
}
