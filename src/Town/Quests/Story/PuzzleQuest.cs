using System.Globalization;

namespace Quests;

/// <summary>
/// A quest: someone asks for something, the player wins its levels, and the town gets better for it.
/// The configuration's records never change; the story works with copies of them.
/// </summary>
public sealed record PuzzleQuest([property: JsonPropertyName("id")] string ID)
{
    /// <summary>Seconds of the camera's flight to the place of the reward.</summary>
    public const float RewardFlightTime = 2;

    [JsonPropertyName("titleId")] public string TitleID { get; init; } = "";
    [JsonPropertyName("infoId")] public string InfoID { get; init; } = "";

    /// <summary>Who gives the quest, unless a building does.</summary>
    [JsonPropertyName("initChar")] public CitizenName InitCharacter { get; init; }
    [JsonPropertyName("initBuilding")] public string InitBuilding { get; init; } = "";

    [JsonPropertyName("camfollowchar")] public bool IsCameraFollowingCharacter { get; init; }
    [JsonPropertyName("camfollowtime")] public float CameraFollowingTime { get; init; }
    [JsonPropertyName("startCamPos")] public CameraDescription? StartDialogCameraPosition { get; init; }
    [JsonPropertyName("startDialog")] public DialogDescription StartDialog { get; init; } = DialogDescription.Empty;
    [JsonPropertyName("finishDialog")] public DialogDescription FinishDialog { get; init; } = DialogDescription.Empty;

    /// <summary>They are numbered by their names; where the names are no numbers, their order in the file counts.</summary>
    [JsonPropertyName("levels")]
    public IReadOnlyList<QuestLevel> Levels
    {
        get;
        init => field = [.. value.OrderBy(static level => int.TryParse(level.ID, NumberStyles.None, CultureInfo.InvariantCulture, out int number) ? number : 0)];
    } = [];

    [JsonPropertyName("reward")] public PuzzleQuestRewardDescription Reward { get; init; } = PuzzleQuestRewardDescription.Empty;
    [JsonPropertyName("customIcon")] public PuzzleQuestCustomIconDescription CustomIcon { get; init; } = PuzzleQuestCustomIconDescription.None;

    /// <summary>The quest also pays a piece of the chapter's picture.</summary>
    [JsonPropertyName("puzzlePiece")] public bool RewardPuzzlePiece { get; init; } = true;

    /// <summary>A disabled quest is played in its turn, but its piece doesn't count.</summary>
    [JsonPropertyName("enable")] public bool Enable { get; init; } = true;

    /// <summary>The piece's place in the picture, and on which sides it has a tab.</summary>
    [JsonIgnore] public (int Row, int Column, bool Right, bool Top) Piece { get; init; }

    /// <summary>The configuration has all of it in one number.</summary>
    [JsonInclude, JsonPropertyName("rc")]
    internal int PackedPiece { init => Piece = (value / 2048, value % 1024 / 2, value / 1024 % 2 == 1, value % 2 == 1); }

    /// <summary>Where the camera goes for the reward: a cell, counted from the reward building if it follows that.</summary>
    [Spread("camposX", "camposY")] public Vector2 CameraPosition { get; init; }
    [JsonPropertyName("camfollowbuild")] public bool IsCameraFollowingBuilding { get; init; }
    [Spread("scrposX", "scrposY")] public Cell ScrollPosition { get; init; }

    public bool IsDone => Levels.All(static level => level.IsDone);
    public int DoneLevelsCount => Levels.Count(static level => level.IsDone);
    public bool HasReward => RewardPuzzlePiece || !Reward.IsEmpty;

    /// <summary>This quest as it is before anyone has played it.</summary>
    public PuzzleQuest Copy() => this with { Levels = [.. Levels.Select(static level => level with { })] };
}
