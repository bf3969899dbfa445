using Quests;

namespace Citizens;

/// <summary>When something is told. Configurations hold the numbers.</summary>
public enum CharacterStoryType
{
    ByClick,

    // To a player who comes back after so long.
    WelcomeStandard,
    WelcomeFrom2To5Days,
    WelcomeFrom6DaysToMonth,
    WelcomeFromMonthTo2Months,
    WelcomeFrom2Months,

    /// <summary>The chapter pays with a building, which the text names.</summary>
    SomethingToBuild,

    // Nobody says anything to these yet.
    LostMatch3,
    WonMatch3,
}

/// <param name="Term">What is said.</param>
/// <param name="Weight">How likely this one of a story is chosen, where only one is.</param>
public sealed record CharacterPhrase(string Term, int Weight)
{
    internal static CharacterPhrase From(Table json) => new(json.Text("localization"), json.Int("weight", 1));
}

/// <summary>What somebody tells in one go: a phrase for each tap.</summary>
public sealed record CharacterStory(string Title, CharacterStoryType Type, int Weight, IReadOnlyList<CharacterPhrase> Phrases)
{
    internal static CharacterStory From(Table json) =>
        new(json.Text("title"), json.Choice<CharacterStoryType>("type"), json.Int("weight", 1), [.. json.List("phrases").Cast<Table>().Select(CharacterPhrase.From)]);
}

/// <summary>All that somebody has to tell during a quest.</summary>
/// <param name="Weight">How likely he is the one who greets the player.</param>
public sealed record CharacterStories(CitizenName Name, int Weight, IReadOnlyList<CharacterStory> Stories)
{
    internal static CharacterStories From(Table json) =>
        new(json.Choice<CitizenName>("name"), json.Int("weight", 1), [.. json.List("stories").Cast<Table>().Select(CharacterStory.From)]);
}
