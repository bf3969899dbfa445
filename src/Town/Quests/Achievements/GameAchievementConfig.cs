namespace Quests;

/// <summary>All that can be achieved, in the order in which it is shown.</summary>
public sealed class GameAchievementConfig : BaseGameConfig
{
    public static GameAchievementConfig Instance => Load<GameAchievementConfig>();

    public IReadOnlyList<GameAchievement> Achievements { get; private set; } = [];

    protected override string GetName() => "default-puzzle_gameachivment";

    protected override void ParseJsonData(Table json) =>
        Achievements = [.. json.List("achivment").Cast<Table>().Select(GameAchievement.From).OrderBy(static achievement => achievement.SortNumber)];
}
