using System.Text.RegularExpressions;
using Quarrowfall.Engine.Text;

namespace Quarrowfall.Check.Rules;

/// <summary>Each line of the texts can be read and is its term's only one; and a number or a name that the game puts into it has its place, like "{0}", in each language.</summary>
internal sealed partial class TextLinesRule(ResourceFiles files) : IRule
{
    /// <summary>It gets what is saved and what is paid, and each language says one of them.</summary>
    private const string EitherNumber = "offer_discount";

    private readonly HashSet<string> terms = [];

    [GeneratedRegex(@"\{\d+\}")]
    private static partial Regex Placeholder { get; }

    public IEnumerable<string> Check() => files.Find("texts/*.csv").SelectMany(CheckTable);

    private IEnumerable<string> CheckTable(string table)
    {
        CsvLines lines = new(File.ReadAllText(Path.Combine(files.Folder, table)));
        List<string> columns = lines.Read()!;
        while (Read(lines) is { } texts)
        {
            string place = $"resources/{table}({lines.Number})";
            if (texts.Count == 0)
            {
                yield return $"{place}: the quotes don't match";
                continue;
            }
            if (texts[0] != "" && !terms.Add(texts[0]))
                yield return $"{place}: the term \"{texts[0]}\" stands in the texts twice";

            // Half of a text, and all behind it, stand in the columns of other languages. The space gives that away where the last column was left out.
            if (texts.Count > columns.Count || texts.Skip(1).Any(static text => text.StartsWith(' ')))
            {
                yield return $"{place}: \"{texts[0]}\" has a comma too many; a text with a comma needs quotes around it";
                continue;
            }
            foreach ((string column, string text) in columns.Zip(texts).Skip(2))
            {
                string[] wanted = PlaceholdersIn(texts[1]), found = PlaceholdersIn(text);
                bool fits = texts[0] == EitherNumber ? found.Length == 1 : found.SequenceEqual(wanted);

                // A text that is missing as a whole is for the rule about terms.
                if (!fits && text != "" && column != "note")
                    yield return $"{place}: \"{texts[0]}\" has {Say(wanted)} in {columns[1]}, and {Say(found)} in {column}";
            }
        }
    }

    /// <summary>The next line, null at the end; empty where it can't be read.</summary>
    private static List<string>? Read(CsvLines lines)
    {
        try
        {
            return lines.Read();
        }
        catch (FormatException)
        {
            return [];
        }
    }

    private static string[] PlaceholdersIn(string text) => [.. Placeholder.Matches(text).Select(static found => found.Value).Distinct().Order()];

    private static string Say(string[] placeholders) => placeholders.Length == 0 ? "nothing" : string.Join(", ", placeholders);
}
