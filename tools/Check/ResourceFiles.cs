using System.IO.Enumeration;
using System.Xml;
using System.Xml.Linq;
using Quarrowfall.Engine.Assets;

namespace Quarrowfall.Check;

/// <summary>The files under "resources", and where in them something stands.</summary>
internal sealed class ResourceFiles
{
    private readonly string[] names;
    private readonly Dictionary<string, string[]> lines = [];

    public ResourceFiles(string folder)
    {
        Folder = folder;
        names = [.. new FolderSource(folder).Files.Select(static file => Path.ChangeExtension(file, null))];
        Attributes = names.Where(file => File.Exists($"{folder}/{file}.xml"))
            .SelectMany(file => XDocument.Load($"{folder}/{file}.xml", LoadOptions.SetLineInfo).Descendants().Attributes().Select(attribute => (File: file, Attribute: attribute)))
            .ToLookup(static found => found.Attribute.Name.LocalName, static found => new SourceNames.Name(found.Attribute.Value, $"resources/{found.File}.xml({((IXmlLineInfo)found.Attribute).LineNumber})"));
    }

    public string Folder { get; }

    /// <summary>The attributes of all templates, by their names.</summary>
    public ILookup<string, SourceNames.Name> Attributes { get; }

    /// <param name="pattern">A path without extension; "*" stands for anything.</param>
    public bool Exists(string pattern) => Array.Exists(names, file => FileSystemName.MatchesSimpleExpression(pattern, file, ignoreCase: false));

    /// <summary>The place where a file first writes a text in quotes, below a line that holds another one.</summary>
    public string PlaceOf(string file, string text, string below = "")
    {
        string[] all = lines.TryGetValue(file, out string[]? known) ? known : lines[file] = File.ReadAllLines(Path.Combine(Folder, file));
        int start = below == "" ? 0 : Math.Max(Array.FindIndex(all, line => line.Contains($"\"{below}\"")), 0);
        int found = Array.FindIndex(all, start, line => line.Contains($"\"{text}\""));
        return $"resources/{file}({(found < 0 ? start : found) + 1})";
    }
}
