/*
 * Reads small JSON texts into nested records and checks what the reader forgives and what it
 * refuses. Bell gathers the cases: values that may come as another kind, defaults, lists, a free
 * table, and members marked Spread, whose keys stand directly among those of the bell. The strict
 * mode is a static switch, so the test that uses it has to put it back.
 */
using System.Numerics;
using System.Text.Json;
using System.Text.Json.Serialization;
using Quarrowfall.Kit.Numbers;
using Quarrowfall.Kit.Storage;

namespace Quarrowfall.Kit.Tests;

public class ConfigReaderTests
{
    private enum Metal
    {
        Iron,
        Gold,
    }

    private sealed record Size([property: JsonPropertyName("size")] int Value = 3);

    private sealed record Bell([property: JsonPropertyName("name")] string Name)
    {
        /// <summary>
        /// Shared by all bells that leave out their size. Reading a size of 9 for one bell must not
        /// write into it.
        /// </summary>
        public static readonly Size Usual = new();

        [JsonPropertyName("metal")] public Metal Metal { get; init; }
        [JsonPropertyName("price")] public SafeInt Price { get; init; } = 7;
        [JsonPropertyName("rings")] public bool Rings { get; init; } = true;
        [JsonPropertyName("tones")] public IReadOnlyList<int> Tones { get; init; } = [];
        /// <summary>
        /// A missing key keeps its part of the default: with "y" alone the place becomes (1, 4.5).
        /// </summary>
        [Spread("x", "y")] public Vector2 Place { get; init; } = new(1, 2);
        [JsonPropertyName("holes")] public IReadOnlyList<Vector2> Holes { get; init; } = [];
        [Spread] public Size Size { get; init; } = Usual;
        [JsonPropertyName("clapper")] public Table Clapper { get; init; } = [];
    }

    private sealed record Tower([property: JsonPropertyName("bells")] IReadOnlyList<Bell> Bells);

    /// <summary>Configurations come from several tools and versions: what one of them writes as a text, or not at all, is the same to the game.</summary>
    [Fact]
    public void ValuesMayStandInAnyKindOrBeLeftOut()
    {
        Tower tower = ConfigReader.Read<Tower>("""
            {"bells": [{"name": 5, "metal": "gold", "price": "2963:-37:12", "rings": "False", "tones": ["1", 2.0], "y": "4.5", "size": 9, "holes": [{"x": 3}]}, {"metal": "1", "price": null, "tones": null,},]}
            """);
        // The first bell has its values in unusual kinds, such as a number for the name and a text
        // for the truth value. The second leaves most out or gives null, and both lead to the
        // defaults; a missing name becomes an empty text. Metal is found by name in any case or by
        // number.
        Assert.Equal([("5", Metal.Gold, 250, false, new(1, 4.5f), 9), ("", Metal.Gold, 7, true, new(1, 2), 3)],
            tower.Bells.Select(static bell => (bell.Name, bell.Metal, bell.Price.Val, bell.Rings, bell.Place, bell.Size.Value)));
        Assert.Equal([1, 2], tower.Bells[0].Tones);
        // A vector in a list has no default to keep, so its missing "y" is 0.
        Assert.Equal([new Vector2(3, 0)], tower.Bells[0].Holes);
        Assert.Equal(3, Bell.Usual.Value);
    }

    [Theory]
    [InlineData("{\"metal\": \"goold\"}", "\"goold\" is no Metal")]
    [InlineData("{\"tones\": [1, \"two\"]}", "\"two\" is no Int32")]
    [InlineData("{\"price\": {}}", "single value")]
    [InlineData("null", "nothing where an item belongs")]
    public void AMistakeIsToldWithItsLine(string bell, string fault)
    {
        // The line breaks put the bell on the third line, which JsonException counts as 2 because
        // it starts from zero.
        JsonException error = Assert.Throws<JsonException>(() => ConfigReader.Read<Tower>($"{{\n\"bells\": [\n{bell}]}}"));
        Assert.Contains(fault, error.Message, StringComparison.Ordinal);
        Assert.Contains("LineNumber: 2", error.Message, StringComparison.Ordinal);
    }

    /// <summary>The game goes on with one of two equal keys. Whoever checks the files hears of them, also in a part that is kept as a table.</summary>
    [Theory]
    [InlineData("{\"metal\": 0, \"metal\": 1}", "'metal'")]
    [InlineData("{\"clapper\": {\"length\": 1, \"length\": 2}}", "'length'")]
    public void OnlyACheckRefusesAKeyThatStandsTwice(string bell, string key)
    {
        string bells = $"{{\n\"bells\": [\n{bell}]}}";
        // Without the strict mode the same text is read without complaint.
        Assert.Single(ConfigReader.Read<Tower>(bells).Bells);
        ConfigReader.IsStrict = true;
        try
        {
            JsonException error = Assert.Throws<JsonException>(() => ConfigReader.Read<Tower>(bells));
            Assert.Contains($"Duplicate property {key}", error.Message, StringComparison.Ordinal);
            Assert.Contains("LineNumber: 2", error.Message, StringComparison.Ordinal);
        }
        finally
        {
            // Must also happen when an assertion fails, or later tests would read strictly.
            ConfigReader.IsStrict = false;
        }
    }
}
