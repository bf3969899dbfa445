using System.IO.Enumeration;
using System.Net;
using System.Text.RegularExpressions;
using Quarrowfall.Engine.Assets;

namespace Quarrowfall.Check;

/// <summary>The files under "resources", and where in them something stands. They are looked through by their form, since one that can't be read names things, too.</summary>
internal sealed partial class ResourceFiles
{
    private readonly string[] paths;
    private readonly Dictionary<string, string[]> lines = [];

    public ResourceFiles(string folder)
    {
        Folder = folder;
        Names = [.. new FolderSource(folder).Files.Order(StringComparer.Ordinal)];
        paths = [.. Names.Select(static file => Path.ChangeExtension(file, null))];
        Attributes = Pairs("*.xml", Attribute);
        Entries = Pairs("configs/*.json", Entry);
    }

    public string Folder { get; }

    /// <summary>All files, as "texts/hud.csv".</summary>
    public IReadOnlyList<string> Names { get; }

    /// <summary>The attributes of all templates, by their names.</summary>
    public ILookup<string, SourceNames.Name> Attributes { get; }

    /// <summary>What the configurations hold, by their keys; nothing where it isn't a text.</summary>
    public ILookup<string, SourceNames.Name> Entries { get; }

    // A comment is taken as a whole, so that nothing in it counts.
    [GeneratedRegex("""<!--[\s\S]*?-->|(?<name>[\w.]+)\s*=\s*(?:"(?<value>[^"<]*)"|'(?<value>[^'<]*)')""")]
    private static partial Regex Attribute { get; }

    [GeneratedRegex("""//.*|/\*[\s\S]*?\*/|"(?<name>(?:[^"\\\n]|\\.)*)"\s*:(?:\s*"(?<value>(?:[^"\\\n]|\\.)*)")?""")]
    private static partial Regex Entry { get; }

    /// <param name="pattern">A path without extension; "*" stands for anything.</param>
    public bool Exists(string pattern) => Array.Exists(paths, file => FileSystemName.MatchesSimpleExpression(pattern, file, ignoreCase: false));

    /// <summary>The place where a file first writes a text in quotes, below a line that holds another one.</summary>
    public string PlaceOf(string file, string text, string below = "")
    {
        string[] all = lines.TryGetValue(file, out string[]? known) ? known : lines[file] = Names.Contains(file) ? File.ReadAllLines(Path.Combine(Folder, file)) : [];
        int start = below == "" ? 0 : Math.Max(Array.FindIndex(all, line => line.Contains($"\"{below}\"")), 0);
        int found = Array.FindIndex(all, start, line => line.Contains($"\"{text}\""));
        return $"resources/{file}({(found < 0 ? start : found) + 1})";
    }

    /// <summary>The files of a pattern, as "configs/*.json".</summary>
    public IEnumerable<string> Find(string pattern) => Names.Where(file => FileSystemName.MatchesSimpleExpression(pattern, file, ignoreCase: false));

    private ILookup<string, SourceNames.Name> Pairs(string pattern, Regex pair) =>
        Find(pattern).SelectMany(file => PairsIn(file, pair)).ToLookup(static found => found.Name, static found => found.Value);

    private IEnumerable<(string Name, SourceNames.Name Value)> PairsIn(string file, Regex pair)
    {
        string text = File.ReadAllText(Path.Combine(Folder, file));
        int line = 1, at = 0;
        foreach (Match found in pair.Matches(text))
        {
            line += text.AsSpan(at, found.Index - at).Count('\n');
            at = found.Index;
            if (found.Groups["name"].Success)
                yield return (found.Groups["name"].Value, new(WebUtility.HtmlDecode(found.Groups["value"].Value), $"resources/{file}({line})"));
        }
    }
}
