using System.Text.RegularExpressions;
using Quarrowfall.Engine.Assets;
using Quarrowfall.Engine.Text;

namespace Quarrowfall.Check.Rules;

/// <summary>Whatever the player reads has a text in each language.</summary>
internal sealed class TermsRule(SourceNames code, ResourceFiles files) : NamesRule
{
    /// <summary>So many missing terms are named for a language that is on its way.</summary>
    private const int Examples = 5;

    public override IEnumerable<string> Check()
    {
        SourceNames.Name[] terms =
        [
            .. code.GivenToMethod("Localization.Translate"), .. code.GivenTo("Term"), .. code.SetAs("Term"), .. files.Attributes["term"], .. files.Attributes["m_toolTipLocalizationText"], .. LessonTerms(),
        ];
        string shown = Localization.Language;
        List<string> missing = [];
        foreach (string language in Localization.Languages)
        {
            Localization.Language = language;
            missing.AddRange(Missing(terms, static term => term.Contains('*') || Localization.Has(term), $"text in {language} for"));
        }
        Localization.Language = shown;
        return missing.Concat(Localization.Unfinished.Select(static lacking =>
            $"resources/texts(1): players aren't offered {lacking.Language}, as it lacks {lacking.Terms.Length} texts: {string.Join(", ", lacking.Terms.Take(Examples))}{(lacking.Terms.Length > Examples ? " and more" : "")}"));
    }

    /// <summary>What the levels' lessons say.</summary>
    private static IEnumerable<SourceNames.Name> LessonTerms() =>
        from level in Resources.List<string>("SarvikMatch3Levels/")
        from Match term in Regex.Matches(Resources.Load<string>(level)!, @"""m_(?:Tutorial)?Localization(?:Id|Key)"":""([^""]+)""")
        select new SourceNames.Name(term.Groups[1].Value, $"resources/{level}.json(1)");
}
