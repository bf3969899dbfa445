using System.Text;
using System.Text.RegularExpressions;
using Quarrowfall.Engine.Assets;
using Quarrowfall.Engine.Text;
using Quarrowfall.Engine.Text.Fonts;

namespace Quarrowfall.Engine.Tests.Text;

/// <summary>The game's own tables: what a translator may forget.</summary>
public partial class TextTablesTests
{
    /// <summary>Some languages say what is saved, others what is left to pay.</summary>
    private const string Discount = "offer_discount";

    [GeneratedRegex(@"\{\d+\}|</?\w+(=[^>]*)?>|\[[0-9a-fA-F]{6}\]|\[-\]")]
    private static partial Regex Marks { get; }

    /// <summary>A language may be unfinished, but English serves where another one lacks a text.</summary>
    [Fact]
    public void EveryTextHasTheMarksOfTheEnglishOne()
    {
        TextTable table = new();
        foreach (string path in Resources.List<string>("texts/"))
            table.Read(path, Resources.Load<string>(path)!);
        List<string> faults = [];
        foreach (string term in table.Terms)
        {
            string[] marks = [.. table.Languages.Select(language => table.Find(language, term)).OfType<string>().Select(MarksOf).Distinct()];
            if (marks.Length > 1 && term != Discount || table.Find("en", term) is null)
                faults.Add($"{term}: {string.Join(" | ", marks)}");
        }
        Assert.Empty(faults);
    }

    [Fact]
    public void EveryTextShowsWithoutTheMachinesFonts()
    {
        TextTable table = new();
        foreach (string path in Resources.List<string>("texts/"))
            table.Read(path, Resources.Load<string>(path)!);
        IEnumerable<Rune> characters = table.Languages.SelectMany(language => table.Terms.SelectMany(term => (table.Find(language, term) ?? "").EnumerateRunes()));
        Assert.Equal("", string.Concat(characters.Distinct().Where(static character =>
            !Rune.IsControl(character) && !BuiltInFont.Get(500).Has(character.Value) && !(BuiltInFont.GetChinese(400).Has(character.Value) && BuiltInFont.GetChinese(700).Has(character.Value)))));
    }

    /// <summary>The numbers and tags in a text, whose order is the translator's.</summary>
    private static string MarksOf(string text) => string.Join(' ', Marks.Matches(text).Select(mark => mark.Value).Order(StringComparer.Ordinal));
}
