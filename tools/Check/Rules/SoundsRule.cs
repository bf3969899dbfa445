using System.Text.RegularExpressions;
using System.Xml.Linq;

namespace Quarrowfall.Check.Rules;

/// <summary>Every sound that code, templates or clips play is in the sound table.</summary>
internal sealed class SoundsRule(SourceNames code, ResourceFiles files) : NamesRule
{
    public override IEnumerable<string> Check()
    {
        HashSet<string> sounds = [.. XDocument.Load(Path.Combine(files.Folder, "sounds", "sounds.xml")).Descendants("sound").Select(static sound => sound.Attribute("name")!.Value)];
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
