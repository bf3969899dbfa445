namespace Quests;

/// <summary>A match-3 level of a quest. The id is also the name of the level's file.</summary>
public sealed record QuestLevel(string ID)
{
    /// <summary>The quest stars that winning pays.</summary>
    public int Stars { get; init; } = 1;

    // The ways that the level's reward window offers.
    public bool ExitToTownButton { get; init; } = true;
    public bool PlayNextLevelButton { get; init; } = true;

    public bool IsDone { get; set; }

    internal static QuestLevel From(Table json) => new(json.Text("id"))
    {
        Stars = json.Int("stars", 1),
        ExitToTownButton = json.Bool("exitToTownButton", true),
        PlayNextLevelButton = json.Bool("playNextLevelButton", true),
    };
}
