using Citizens;
using Quarrowfall.Town.Land.Objects;
using Quests;

namespace Quarrowfall.Check.Rules;

/// <summary>Whoever lives in a house can be seen, and has something to say.</summary>
internal sealed class InhabitantsRule : EachTownObjectRule
{
    protected override IEnumerable<string> Check(MapObject thing)
    {
        foreach (CitizenName name in LevelsOf(thing).SelectMany(static level => level.citizens))
        {
            if (!MinionDirectionLogic.HasPictures(name.ToString()))
                yield return $"{name} lives here, but nobody sees him: there are no pictures of him in resources/people";
            if (CharacterPhrasesConfig.Instance.GetRandomStory(null, name, told: [], isStoryOver: false) is null)
                yield return $"{name} lives here, but has nothing to say when the story doesn't give him words (\"fin00q00\" in configs/default-characters_phrases.json)";
        }
    }
}
