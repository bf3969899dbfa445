using Quarrowfall.Player.Rewards;

namespace Quests;

/// <summary>A round of the play that goes on after the story: somebody has a wish, a few levels fulfil it, and a reward follows.</summary>
public sealed record GameFinisherModel(string FinisherId, CitizenName Character) : ILevelChain
{
    /// <summary>The square before the town hall.</summary>
    internal static readonly CameraDescription UsualCamera = new(49, 47, 3, 2);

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

    /// <summary>Comes in its place when that is a house and has risen as high as it can.</summary>
    public string LaterDecorationId { get; init; } = "";

    /// <summary>Where it appears.</summary>
    public CameraDescription Camera { get; init; } = UsualCamera;

    public ChestRewardSettings GetChestRewards() => new("finisher_reward",
    [
        new(RewardName.Bonus_sladge, HummerCount, 1),
        new(RewardName.Bonus_003, StartBonusCount, 2),
        new(RewardName.coin, CoinsCount, 3),
    ]);

    internal static GameFinisherModel From(Table json)
    {
        Table reward = json.Inner("_finisherReward") ?? [];
        Table? camera = reward.Inner("_camera");
        return new(json.Text("_finisherId"), json.Choice<CitizenName>("_character"))
        {
            InfoId = json.Text("_infoId"),
            StartDialog = DialogDescription.FromLines(json.List("_startDialog")),
            FinishDialog = DialogDescription.FromLines(json.List("_finishDialog")),
            Levels = [.. json.List("_finisherLevels").Cast<Table>().Select(static level => level.Text("_levelName"))],
            HummerCount = reward.Int("_hummerCount"),
            CoinsCount = reward.Int("_coinsCount"),
            StartBonusCount = reward.Int("_startBonusCount"),
            DecorationId = reward.Inner("_decoration")?.Text("_id") ?? "",
            LaterDecorationId = reward.Inner("_laterDecoration")?.Text("_id") ?? "",
            Camera = camera is null ? UsualCamera : new(camera.Int("_positionX"), camera.Int("_positionY"), camera.Int("_zoom"), camera.Int("_pinch")),
        };
    }
}
