namespace Citizens;

/// <summary>When something is told. Configurations hold the numbers.</summary>
public enum CharacterStoryType
{
    ByClick = 0,

    // To a player who comes back after so long.
    WelcomeStandard = 1,
    WelcomeFrom2To5Days = 2,
    WelcomeFrom6DaysToMonth = 3,
    WelcomeFromMonthTo2Months = 4,
    WelcomeFrom2Months = 5,

    /// <summary>The chapter pays with a building, which the text names.</summary>
    SomethingToBuild = 6,

    // Nobody says anything to these yet.
    LostMatch3 = 7,
    WonMatch3 = 8,
}

/// <param name="Term">What is said.</param>
/// <param name="Weight">How likely this one of a story is chosen, where only one is.</param>
/// <param name="Enable">A writer's mark. It keeps nobody from saying it.</param>
public sealed record CharacterPhrase(
    [property: JsonPropertyName("localization")] string Term,
    [property: JsonPropertyName("weight")] int Weight = 1,
    [property: JsonPropertyName("enable")] bool Enable = true);

/// <summary>What somebody tells in one go: a phrase for each tap.</summary>
public sealed record CharacterStory(
    [property: JsonPropertyName("title")] string Title,
    [property: JsonPropertyName("type")] CharacterStoryType Type,
    [property: JsonPropertyName("phrases")] IReadOnlyList<CharacterPhrase> Phrases,
    [property: JsonPropertyName("weight")] int Weight = 1)
{
    /// <summary>The term with which it begins. It tells a story apart, which may stand under several quests.</summary>
    public string Beginning => Phrases.Count > 0 ? Phrases[0].Term : "";
}

/// <summary>All that somebody has to tell during a quest.</summary>
/// <param name="Weight">How likely he is the one who greets the player.</param>
public sealed record CharacterStories(
    [property: JsonPropertyName("name")] CitizenName Name,
    [property: JsonPropertyName("stories")] IReadOnlyList<CharacterStory> Stories,
    [property: JsonPropertyName("weight")] int Weight = 1);
