using System.IO.Enumeration;
using System.Text.RegularExpressions;
using System.Xml.Linq;
using Quarrowfall.Engine.Assets;
using Quarrowfall.Engine.Text;
using Quarrowfall.Match3.Effects.Board;

namespace Quarrowfall.Town.Tests.ResourceFiles;

/// <summary>A sprite, sound, window, effect or text that the code asks for and nobody has made is found here, with file and line, and not by a player.</summary>
public class MissingNamesTests
{
    private static readonly string Folder = FolderSource.FindBuiltIn();
    private static readonly string[] Files = [.. new FolderSource(Folder).Files.Select(static file => Path.ChangeExtension(file, null))];
    private static readonly SourceNames Code = new();

    /// <summary>The attributes of all templates, by their names.</summary>
    private static readonly ILookup<string, SourceNames.Name> Templates = Files.Where(static file => File.Exists($"{Folder}/{file}.xml"))
        .SelectMany(static file => XDocument.Load($"{Folder}/{file}.xml").Descendants().Attributes().Select(attribute => (File: file, Attribute: attribute)))
        .ToLookup(static found => found.Attribute.Name.LocalName, static found => new SourceNames.Name(found.Attribute.Value, $"{found.File}.xml, {found.Attribute.Parent!.Name}"));

    [Fact]
    public void EveryPathInTheCodeLeadsToAFile()
    {
        string[] folders = [.. Directory.GetDirectories(Folder).Select(static folder => Path.GetFileName(folder) + "/")];
        Check(Code.All().Where(name => folders.Any(folder => name.Text.StartsWith(folder, StringComparison.Ordinal))), static path => Exists(path) || Exists(path + "*"));
    }

    [Fact]
    public void EveryEffectAndWindowInTheCodeIsThere()
    {
        Check(Code.GivenToMethod("EffectController.Show"), static name => Exists($"board/effects/{name}"));
        Check([.. Code.GivenToMethod("GetEffect"), .. Code.GivenTo("effectName"), .. Code.All().Where(static name => name.Text.Contains("Effect-"))],
            static name => Exists($"effects/board/{name}"));
        Check([.. Code.GivenToMethod("GetWindowFSMLumoUI"), .. Code.GivenToMethod("DialogAdapter.Show")],
            static name => Exists($"Windows/LUI/{name}") || Exists($"Windows/LUI/Match3/{name}"));
    }

    [Fact]
    public void EverySoundIsThere()
    {
        string[] sounds = [.. XDocument.Load(Path.Combine(Folder, "sounds", "sounds.xml")).Descendants("sound").Select(static sound => sound.Attribute("name")!.Value)];
        Check([.. Code.GivenToMethod("Sound.Play"), .. Code.GivenToMethod("PlayMusic"), .. Code.GivenToMethod("PlaySound"), .. Code.GivenTo("Sound"), .. Code.GivenTo("Sounds")],
            sounds.Contains);
        Check(Templates.Where(static attribute => attribute.Key.Contains("sound", StringComparison.OrdinalIgnoreCase)).SelectMany(static attribute => attribute), sounds.Contains);
        Check(
            from attribute in Templates.SelectMany(static attribute => attribute)
            from Match cue in Regex.Matches(attribute.Text, @"PlaySound\((.*?)\)")
            select attribute with { Text = cue.Groups[1].Value },
            sounds.Contains);
    }

    [Fact]
    public void EveryTermHasItsTextInEachLanguage()
    {
        Resources.AddBuiltIn();
        string shown = Localization.Language;
        foreach (string language in Localization.Languages)
        {
            Localization.Language = language;
            Check([.. Code.GivenToMethod("Localization.Translate"), .. Code.GivenTo("Term")], static term => term.Contains('*') || Localization.Has(term));
            Check([.. Templates["term"], .. Templates["m_toolTipLocalizationText"]], Localization.Has);
            Check(LessonTerms(), Localization.Has);
        }
        Localization.Language = shown;
    }

    /// <summary>What the levels' lessons say.</summary>
    private static IEnumerable<SourceNames.Name> LessonTerms() =>
        from level in Resources.List<string>("SarvikMatch3Levels/")
        from Match term in Regex.Matches(Resources.Load<string>(level)!, @"""m_(?:Tutorial)?Localization(?:Id|Key)"":""([^""]+)""")
        select new SourceNames.Name(term.Groups[1].Value, level);

    private static bool Exists(string pattern) => Array.Exists(Files, file => FileSystemName.MatchesSimpleExpression(pattern, file, ignoreCase: false));

    private static void Check(IEnumerable<SourceNames.Name> names, Func<string, bool> isThere)
    {
        SourceNames.Name[] all = [.. names];
        string[] missing = [.. all.Where(name => !isThere(name.Text)).Select(static name => $"{name.Place}: {name.Text}").Distinct()];
        Assert.True(missing.Length == 0, string.Join('\n', missing));
        Assert.NotEmpty(all);
    }
}
