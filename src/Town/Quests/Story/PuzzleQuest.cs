using System.Globalization;
using Quarrowfall.Player.Rewards;

namespace Quests;

/// <summary>
/// A quest: someone asks for something, the player wins its levels, and the town gets better for it.
/// The configuration's records never change; the story works with copies of them.
/// </summary>
public sealed record PuzzleQuest(string ID)
{
    /// <summary>Seconds of the camera's flight to the place of the reward.</summary>
    public const float RewardFlightTime = 2;

    public string TitleID { get; init; } = "";
    public string InfoID { get; init; } = "";

    /// <summary>Who gives the quest, unless a building does.</summary>
    public CitizenName InitCharacter { get; init; }
    public string InitBuilding { get; init; } = "";

    public bool IsCameraFollowingCharacter { get; init; }
    public float CameraFollowingTime { get; init; }
    public CameraDescription? StartDialogCameraPosition { get; init; }
    public DialogDescription StartDialog { get; init; } = DialogDescription.Empty;
    public DialogDescription FinishDialog { get; init; } = DialogDescription.Empty;

    public IReadOnlyList<QuestLevel> Levels { get; init; } = [];
    public PuzzleQuestRewardDescription Reward { get; init; } = PuzzleQuestRewardDescription.Empty;
    public PuzzleQuestCustomIconDescription CustomIcon { get; init; } = PuzzleQuestCustomIconDescription.None;

    /// <summary>The quest also pays a piece of the chapter's picture.</summary>
    public bool RewardPuzzlePiece { get; init; } = true;

    /// <summary>A disabled quest is played in its turn, but its piece doesn't count.</summary>
    public bool Enable { get; init; } = true;

    /// <summary>The piece's place in the picture, and on which sides it has a tab.</summary>
    public (int Row, int Column, bool Right, bool Top) Piece { get; init; }

    /// <summary>Where the camera goes for the reward: a cell, counted from the reward building if it follows that.</summary>
    public Vector2 CameraPosition { get; init; }
    public bool IsCameraFollowingBuilding { get; init; }
    public Vector2 ScrollPosition { get; init; }

    public QuestState State { get; set; }

    public bool IsDone => Levels.All(static level => level.IsDone);
    public int DoneLevelsCount => Levels.Count(static level => level.IsDone);
    public bool HasReward => RewardPuzzlePiece || !Reward.IsEmpty;

    /// <summary>The same quest as it is before anyone has played it.</summary>
    public PuzzleQuest Copy() => this with { State = QuestState.WaitingDialog, Levels = [.. Levels.Select(static level => level with { IsDone = level.IsDone })] };

    internal static PuzzleQuest From(Table json)
    {
        int packed = json.Int("rc");
        return new(json.Text("id"))
        {
            TitleID = json.Text("titleId"),
            InfoID = json.Text("infoId"),
            Enable = json.Bool("enable", true),
            RewardPuzzlePiece = json.Bool("puzzlePiece", true),

            // Levels are numbered by their names; where the names are no numbers, their order in the file counts.
            Levels = [.. json.List("levels").Select(static level => QuestLevel.From((Table)level!))
                .OrderBy(static level => int.TryParse(level.ID, NumberStyles.None, CultureInfo.InvariantCulture, out int number) ? number : 0)],
            Reward = PuzzleQuestRewardDescription.From(json.Inner("reward")),
            CustomIcon = PuzzleQuestCustomIconDescription.From(json.Inner("customIcon")),
            StartDialogCameraPosition = json.Inner("startCamPos") is { } camera ? CameraDescription.From(camera) : null,
            StartDialog = DialogDescription.From(json.Inner("startDialog")),
            FinishDialog = DialogDescription.From(json.Inner("finishDialog")),
            InitCharacter = json.Choice<CitizenName>("initChar"),
            InitBuilding = json.Text("initBuilding"),
            IsCameraFollowingCharacter = json.Bool("camfollowchar"),
            CameraFollowingTime = json.Float("camfollowtime"),
            Piece = (packed / 2048, packed % 1024 / 2, packed / 1024 % 2 == 1, packed % 2 == 1),
            CameraPosition = new(json.Float("camposX"), json.Float("camposY")),
            IsCameraFollowingBuilding = json.Bool("camfollowbuild"),
            ScrollPosition = new(json.Float("scrposX"), json.Float("scrposY")),
        };
    }
}
