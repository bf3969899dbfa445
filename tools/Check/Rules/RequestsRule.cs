using Citizens;
using Quarrowfall.Engine.Assets;
using Quarrowfall.Engine.Graphics;
using Quarrowfall.Engine.Text;

namespace Quarrowfall.Check.Rules;

/// <summary>What people ask for has its texts and pictures.</summary>
internal sealed class RequestsRule(ResourceFiles files) : IRule
{
    private const string File = "configs/default-characters_help_desires.json";

    public IEnumerable<string> Check()
    {
        foreach (CharacterHelpDesireDescription request in CharacterHelpDesiresConfig.Instance.AllList)
        {
            string[] terms = [request.WrongAnswerLocalizationId, .. request.SolutionVariants.SelectMany(static answer => (string[])[answer.TaskLocalizationId, answer.AnswerLocalizationId])];
            foreach (string term in terms)
                if (!Localization.Has(term))
                    yield return $"{files.PlaceOf(File, term)}: there is no text for \"{term}\"";
            foreach (string picture in request.SolutionVariants.Select(static answer => answer.Picture))
                if (!Resources.Has<Sprite>(picture))
                    yield return $"{files.PlaceOf(File, picture)}: there is no picture \"{picture}\"";
        }
    }
}
