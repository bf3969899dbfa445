using Quarrowfall.Player.Rewards;

namespace Quests;

/// <summary>A round of the play that goes on after the story: somebody has a wish, a few levels fulfil it, and a reward follows.</summary>
public sealed record GameFinisherModel(string FinisherId, CitizenName Character) : ILevelChain
{
    /// <summary>The term of what the wish is about.</summary>
    public string InfoId { get; init; } = "";
    public DialogDescription StartDialog { get; init; } = DialogDescription.Empty;
    public DialogDescription FinishDialog { get; init; } = DialogDescription.Empty;

    public IReadOnlyList<string> Levels { get; init; } = [];

    public int HummerCount { get; init; }
    public int CoinsCount { get; init; }
    public int StartBonusCount { get; init; }

    /// <summary>Appears in the town; empty for none.</summary>
    public string DecorationId { get; init; } = "";

    public ChestRewardSettings GetChestRewards() => new("finisher_reward",
    [
        new(RewardName.Bonus_sladge, HummerCount, 1),
        new(RewardName.Bonus_003, StartBonusCount, 2),
        new(RewardName.coin, CoinsCount, 3),
    ]);

    internal static GameFinisherModel From(Table json)
    {
        Table reward = json.Inner("_finisherReward") ?? [];
        return new(json.Text("_finisherId"), (CitizenName)json.Int("_character"))
        {
            InfoId = json.Text("_infoId"),
            StartDialog = DialogDescription.FromLines(json.List("_startDialog")),
            FinishDialog = DialogDescription.FromLines(json.List("_finishDialog")),
            Levels = [.. json.List("_finisherLevels").Cast<Table>().Select(static level => level.Text("_levelName"))],
            HummerCount = reward.Int("_hummerCount"),
            CoinsCount = reward.Int("_coinsCount"),
            StartBonusCount = reward.Int("_startBonusCount"),
            DecorationId = reward.Inner("_decoration")?.Text("_id") ?? "",
        };
    }
}
