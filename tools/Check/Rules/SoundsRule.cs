using System.Text.RegularExpressions;

namespace Quarrowfall.Check.Rules;

/// <summary>Every sound that code, templates or clips play is in the sound table.</summary>
internal sealed class SoundsRule(SourceNames code, ResourceFiles files) : NamesRule
{
    public override IEnumerable<string> Check()
    {
        HashSet<string> sounds = [.. files.Attributes["name"].Where(static name => name.Place.StartsWith("resources/sounds/", StringComparison.Ordinal)).Select(static name => name.Text)];
        IEnumerable<SourceNames.Name> played =
        [
            .. code.GivenToMethod("Sound.Play"), .. code.GivenToMethod("PlayMusic"), .. code.GivenToMethod("PlaySound"), .. code.GivenTo("Sound"), .. code.GivenTo("Sounds"),
            .. files.Attributes.Where(static attribute => attribute.Key.Contains("sound", StringComparison.OrdinalIgnoreCase)).SelectMany(static attribute => attribute),
            .. from attribute in files.Attributes.SelectMany(static attribute => attribute)
               from Match cue in Regex.Matches(attribute.Text, @"PlaySound\((.*?)\)")
               select attribute with { Text = cue.Groups[1].Value },
        ];
        return Missing(played, sounds.Contains, "sound");
    }
}
