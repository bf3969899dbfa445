using static Quests.GameAchievement;
using static Quests.GameAchievementLevel;

namespace Quests;

/// <summary>What the player has done so far, and what he has achieved by it.</summary>
public sealed class GameAchievementManager(GameState player)
{
    private const string StatusKey = "status", ValuesKey = "values";

    /// <summary>The names under which saves hold the counters.</summary>
    public const string Built = "built", BuildingsUpgraded = "buildingsUpgrate", Decor = "decor";

    public int GetValue(string counter) => player.UsedGameAchivments.Inner(ValuesKey)?.Int(counter) ?? 0;

    public LevelStatus GetStatus(GameAchievementLevel level) => (LevelStatus)(player.UsedGameAchivments.Inner(StatusKey)?.Int(level.Key) ?? 0);

    /// <summary>Counts one more, which may end a level.</summary>
    public void AddValue(string counter)
    {
        Store(ValuesKey, counter, GetValue(counter) + 1);
        UpdateStatus();
    }

    /// <summary>Notes which levels are reached. They stay so, also when the town loses something.</summary>
    public void UpdateStatus()
    {
        foreach (GameAchievement achievement in GameAchievementConfig.Instance.Achievements)
            foreach (GameAchievementLevel level in achievement.Levels)
                if (GetStatus(level) == LevelStatus.Active && Progress(achievement) >= level.Count)
                    Store(StatusKey, level.Key, (int)LevelStatus.Done);
    }

    public int Progress(GameAchievement achievement) => achievement.Type switch
    {
        GameAchievementType.Buildings => Math.Max(GetValue(Built), CountHousesOfStory()),
        GameAchievementType.BuildingsUpgrate => GetValue(BuildingsUpgraded),
        GameAchievementType.Decor => GetValue(Decor),
        GameAchievementType.BuildingsID => Services.Town.GetBuildingCount(achievement.BuildingID),
        GameAchievementType.Coins => GetValue("coins"),
        GameAchievementType.Connections => GetValue("connected"),
        GameAchievementType.Steps => GetValue("steps"),
        GameAchievementType.Games => GetValue("game"),
        GameAchievementType.Wins => GetValue("win"),
        _ => 0,
    };

    /// <summary>Pays a reached level, once.</summary>
    /// <param name="from">What the coins come out of.</param>
    public void TakePrize(GameAchievementLevel level, Node? from = null)
    {
        if (GetStatus(level) == LevelStatus.Done)
            new Reward(RewardName.coin, level.Prize).Give(from, () => Store(StatusKey, level.Key, (int)LevelStatus.Closed));
    }

    /// <summary>The oldest saves have no counter yet, but these houses the player has restored at least.</summary>
    private static int CountHousesOfStory()
    {
        GameQuestsManager story = GameQuestsSingleton.Instance.QuestsManager;
        return story.Config.Quests.Count(quest => quest.Reward is { Type: PuzzleQuestRewardDescription.RewardType.Building, BuildingInfo: { Level: 1 } house }
            && story.GetQuestCompleteTotalCount(quest.ID) > 0 && MapObjectsController.FindObject(house.Id) is var restored && restored != null && !restored.isDecoration);
    }

    private void Store(string list, string key, int value)
    {
        Table used = player.UsedGameAchivments, values = used.Inner(list) ?? [];
        values[key] = value;
        used[list] = values;
        player.UsedGameAchivments = used;
    }
}
