using Quarrowfall.Town.Reports;

namespace Quests;

/// <summary>Shows the chapter's picture. When it is whole, the player digs up what it hides, and the chapter ends.</summary>
public sealed class PuzzleWindowLGUI : Component, IHelpTitleParams
{
    public const string WindowName = "PuzzleWindow";

    [Setting] private Label _progressText = null!;

    /// <summary>Shown while pieces are missing.</summary>
    [Setting] private SceneObject _progressPart = null!;

    /// <summary>Shown when there is something to dig up.</summary>
    [Setting] private SceneObject _completePart = null!;

    [Setting] public Node DigButton = null!;

    [Setting] private ChestController _chestController = null!;

    private static GameQuestsManager Story => GameQuestsSingleton.Instance.QuestsManager;

    public void OnPlayQuestClick() => GameScreen.Current.Say("alert_puzzle_complete_quests");

    public void OnDiggingButtonClick()
    {
        TownReports.Picture(Story.CurrentPuzzle!.ID, "find");
        DialogsManager.GetWindowFSMLumoUI(WindowName).Hide();
        Story.IsRewardWanted = true;
    }

    /// <summary>How many pieces are missing.</summary>
    public string[] GetTitleParams() => [$"{Story.GetMaxQuestPieces(withPuzzle: true) - Story.GetCompleteQuestPieces(withPuzzle: true)}"];

    protected override void OnEnabled()
    {
        TownReports.Picture(Story.PuzzleToShow.ID, "enter");
        _chestController.SetColor(ChestColor.Green);
        bool isWhole = Story.Phase == StoryPhase.ChestWaits;
        _progressPart.SetActive(!isWhole);
        _completePart.SetActive(isWhole);
        _progressText.Text = $"{Story.GetCompleteQuestPieces(withPuzzle: true)}/{Story.GetMaxQuestPieces(withPuzzle: true)}";
    }
}
