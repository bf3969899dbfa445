namespace Quests;

/// <summary>A match-3 level of a quest. The id is also the name of the level's file.</summary>
public sealed record QuestLevel([property: JsonPropertyName("id")] string ID)
{
    /// <summary>The quest stars that winning pays.</summary>
    [JsonPropertyName("stars")] public int Stars { get; init; } = 1;

    // The ways that the level's reward window offers.
    [JsonPropertyName("exitToTownButton")] public bool ExitToTownButton { get; init; } = true;
    [JsonPropertyName("playNextLevelButton")] public bool PlayNextLevelButton { get; init; } = true;

    public bool IsDone { get; set; }
}
