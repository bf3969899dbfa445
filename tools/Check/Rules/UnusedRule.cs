using System.IO.Enumeration;
using System.Text.RegularExpressions;
using Quarrowfall.Engine.Assets;
using Quarrowfall.Engine.Graphics;
using Quarrowfall.Engine.Text;
using Quests;

namespace Quarrowfall.Check.Rules;

/// <summary>Pictures, sounds and texts that nothing names take room, and work from whoever draws, plays or translates them.</summary>
internal sealed partial class UnusedRule(SourceNames code, ResourceFiles files) : IRule
{
    private const string Sounds = "resources/sounds/";

    /// <summary>A name with holes says something only with so many letters beside them.</summary>
    private const int LeastLetters = 4;

    /// <summary>In these folders names are put together from parts.</summary>
    private static readonly string[] Composed = ["board/", "Characters/", "people/", "Prizes/", "store/", "town/", "WindowsLumoGUI/"];

    /// <summary>The icons are in the programs' files for Windows, macOS and Linux; the others are in the engine's galleries.</summary>
    private static readonly string[] UsedElsewhere = ["ui/app_icon", "ui/app_icon_small", "effects/glow_core"];

    /// <summary>For what levels could hold, boosters could say and letters from earlier versions could tell, and don't today.</summary>
    private static readonly string[] Spare =
    [
        "match3.targets.descriptions.unicorn.small", "match3.bonuses.swap_bonus.name", "match3.bonuses.buy", "match3.bonuses.buy_want", "match3.nomatch.content", "match3.skip.all.tutorial",
        "map_informer_collectioner", "notification_energy_is_full", "notification_active_bonus_crafted", "notification_passive_bonus_crafted", "notification_come_back",
        "notification_upgrade_complete", "notification_restore_complete", "notification_building_complete",
    ];

    private readonly HashSet<string> names = [];
    private string[] patterns = [];

    [GeneratedRegex("\"([^\"]*)\"")]
    private static partial Regex Quoted { get; }

    public IEnumerable<string> Check()
    {
        ILookup<bool, string> texts = code.All().Select(static name => name.Text.EndsWith('_') ? $"{name.Text}*" : name.Text).ToLookup(static text => text.Contains('*'));
        patterns = [.. texts[true].Distinct().Where(static text => text[(text.LastIndexOf('/') + 1)..].Count(char.IsLetter) >= LeastLetters)];
        names.UnionWith(texts[false]);
        names.UnionWith(Enum.GetNames<CitizenName>());
        names.UnionWith(Spare);
        names.UnionWith(files.Attributes.SelectMany(static attribute => attribute).Where(static attribute => !attribute.Place.StartsWith(Sounds, StringComparison.Ordinal))
            .SelectMany(static attribute => Regex.Split(attribute.Text, @",\s*|[()]").Append(attribute.Text)));
        foreach (string file in files.Find("*.json"))
            names.UnionWith(Quoted.Matches(File.ReadAllText(Path.Combine(files.Folder, file))).Select(static text => text.Groups[1].Value).SelectMany(static text => (string[])[text, $"ui/{text}"]));

        string[] tables = [.. files.Find("texts/*.csv").Select(table => Path.Combine(files.Folder, table))];
        names.UnionWith(tables.SelectMany(File.ReadLines).SelectMany(static line => line.Split(',').Skip(1)));
        return
        [
            .. Resources.List<Sprite>("").Except(UsedElsewhere).Where(sprite => !Composed.Any(sprite.StartsWith) && IsUnused(sprite)).Select(static sprite => $"resources/{sprite}.svg(1): nothing shows this picture"),
            .. files.Attributes["name"].Where(sound => sound.Place.StartsWith(Sounds, StringComparison.Ordinal) && IsUnused(sound.Text)).Select(static sound => $"{sound.Place}: nothing plays \"{sound.Text}\""),
            .. from table in tables
               from line in File.ReadLines(table).Index()
               let term = line.Item.Split(',')[0]
               where Localization.Has(term) && IsUnused(term)
               select $"resources/texts/{Path.GetFileName(table)}({line.Index + 1}): nothing says \"{term}\"",
        ];
    }

    private bool IsUnused(string name) => !names.Contains(name) && !Array.Exists(patterns, pattern => FileSystemName.MatchesSimpleExpression(pattern, name, ignoreCase: false));
}
