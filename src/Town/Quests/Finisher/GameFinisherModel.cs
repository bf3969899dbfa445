namespace Quests;

/// <summary>A round of the play that goes on after the story: somebody has a wish, a few levels fulfil it, and a reward follows.</summary>
public sealed record GameFinisherModel([property: JsonPropertyName("_finisherId")] string FinisherId, [property: JsonPropertyName("_character")] CitizenName Character) : ILevelChain
{
    /// <summary>The term of what the wish is about.</summary>
    [JsonPropertyName("_infoId")] public string InfoId { get; init; } = "";
    [JsonIgnore] public DialogDescription StartDialog { get; init; } = DialogDescription.Empty;
    [JsonIgnore] public DialogDescription FinishDialog { get; init; } = DialogDescription.Empty;
    [JsonIgnore] public IReadOnlyList<string> Levels { get; init; } = [];
    [JsonPropertyName("_finisherReward")] public GameFinisherReward Reward { get; init; } = new();

    // As the configuration has them.
    [JsonInclude, JsonPropertyName("_startDialog")] internal IReadOnlyList<ChainLine> StartLines { init => StartDialog = ChainLine.ToDialog(value); }
    [JsonInclude, JsonPropertyName("_finishDialog")] internal IReadOnlyList<ChainLine> FinishLines { init => FinishDialog = ChainLine.ToDialog(value); }
    [JsonInclude, JsonPropertyName("_finisherLevels")] internal IReadOnlyList<ChainLevel> ChainLevels { init => Levels = [.. value.Select(static level => level.Name)]; }

    public ChestRewardSettings GetChestRewards() => new("finisher_reward",
    [
        new(RewardName.Bonus_sladge, Reward.HummerCount, 1),
        new(RewardName.Bonus_003, Reward.StartBonusCount, 2),
        new(RewardName.coin, Reward.CoinsCount, 3),
    ]);
}
