namespace Quests;

/// <summary>All that can be achieved, in the order in which it is shown.</summary>
public sealed class GameAchievementConfig : BaseGameConfig
{
    public static GameAchievementConfig Instance => Load<GameAchievementConfig>();

    public IReadOnlyList<GameAchievement> Achievements { get; private set; } = [];

    protected override string GetName() => "default-puzzle_gameachivment";

    private sealed record Form([property: JsonPropertyName("achivment")] IReadOnlyList<GameAchievement> Achievements);

    protected override void ParseJsonData(string json) => Achievements =
    [
        .. ConfigReader.Read<Form>(json).Achievements.Where(static achievement => achievement.Levels.Count > 0).OrderBy(static achievement => achievement.SortNumber)
            .Select(static achievement => achievement with { Levels = [.. achievement.Levels.Select((level, i) => level with { Key = $"{achievement.Id}_{i}" })] }),
    ];
}
