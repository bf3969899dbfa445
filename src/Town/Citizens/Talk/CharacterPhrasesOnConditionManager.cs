namespace Citizens;

/// <summary>Chooses who greets a player that comes back, and how; or who tells him that something can be built.</summary>
/// <param name="hasWish">Whoever wishes for something himself has no mind for greetings.</param>
public sealed class CharacterPhrasesOnConditionManager(Func<CitizenName, bool> hasWish)
{
    private const int DaysInTwoMonths = 60, DaysInOneMonth = 30, DaysInAWeek = 6;

    /// <param name="say">Runs at most once, with who speaks and what he says.</param>
    public void TryToShowConditionalPhrase(Puzzle? chapter, PuzzleQuest? quest, int daysOutside, Action<CitizenName, string> say)
    {
        if (chapter is null || quest is null)
            return;
        CharacterStories[] people = [.. CharacterPhrasesConfig.Instance.GetCharacters(quest).Where(character => character.Name != CitizenLooks.PersonWith(quest.InitCharacter) && !hasWish(character.Name))];
        if (Draw(people, static character => character.Weight) is not { } speaker)
            return;
        CharacterStory[] stories = [.. TypesFor(chapter, daysOutside).Select(type => speaker.Stories.FirstOrDefault(story => story.Type == type)).OfType<CharacterStory>()];
        if (Draw(stories, static story => story.Weight) is not { } told || Draw(told.Phrases, static phrase => phrase.Weight) is not { } phrase)
            return;
        string text = Localization.Translate(phrase.Term);
        say(speaker.Name, told.Type == CharacterStoryType.SomethingToBuild ? string.Format(text, Localization.Translate($"obj_{chapter.Reward.BuildingInfo.Id}_name")) : text);
    }

    private static IEnumerable<CharacterStoryType> TypesFor(Puzzle chapter, int daysOutside)
    {
        CharacterStoryType special = daysOutside switch
        {
            >= DaysInTwoMonths => CharacterStoryType.WelcomeFrom2Months,
            >= DaysInOneMonth => CharacterStoryType.WelcomeFromMonthTo2Months,
            >= DaysInAWeek => CharacterStoryType.WelcomeFrom6DaysToMonth,
            2 or 3 or 4 => CharacterStoryType.WelcomeFrom2To5Days,
            _ => CharacterStoryType.WelcomeStandard,
        };
        if (special != CharacterStoryType.WelcomeStandard)
            yield return special;
        yield return CharacterStoryType.WelcomeStandard;
        if (chapter.Reward.BuildingInfo.Id != "")
            yield return CharacterStoryType.SomethingToBuild;
    }

    /// <summary>By chance, the heavier the likelier; the first when none weighs anything.</summary>
    private static T? Draw<T>(IReadOnlyList<T> candidates, Func<T, int> weight) where T : class
    {
        int rest = Chance.Range(0, Math.Max(candidates.Sum(weight), 1));
        foreach (T candidate in candidates)
            if ((rest -= weight(candidate)) < 0)
                return candidate;
        return candidates.Count > 0 ? candidates[0] : null;
    }
}
