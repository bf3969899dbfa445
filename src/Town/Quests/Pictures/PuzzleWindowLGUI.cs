using Quarrowfall.Player.Rewards;
using Quarrowfall.Town.Land;
using Quarrowfall.Town.Land.Grid;
using Quarrowfall.Town.Land.View;
using Quarrowfall.Town.Reports;
using Quarrowfall.Town.Ui.Hud;
using Quarrowfall.Town.Ui.Rewards;

namespace Quests;

/// <summary>Shows the chapter's picture. When it is whole, the player digs up what it hides, and the chapter ends.</summary>
public sealed class PuzzleWindowLGUI : Component, IHelpTitleParams
{
    public const string WindowName = "PuzzleWindow";

    /// <summary>Seconds of the flight to the digging place, and for a look at it.</summary>
    private const float FlightTime = 0.8f, LookTime = 1;

    /// <summary>How near the camera comes, from its nearest to its farthest view.</summary>
    private const float DigZoom = 0.3f;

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
        GameScreen.Current.IsHeld = true;
        DialogsManager.GetWindowFSMLumoUI(WindowName).Hide();
        TouchLocker.Lock();
        MapPanZoom view = Map.Instance!.mapPanZoom;
        Vector2 place = Story.CurrentPuzzle!.DigPosition;
        view.ZoomTo(view.pinchMin + DigZoom * (view.pinchMax - view.pinchMin), Cell.PositionOf(place.X, place.Y), FlightTime);
        Tween.Delay(FlightTime + LookTime, () =>
        {
            TouchLocker.Unlock();
            TownReports.PictureDug(Story.CurrentPuzzle);
            ChestRewardWindow.Show(Story.CurrentPuzzle.Reward, ChestColor.Green, () =>
            {
                TownReports.Picture(Story.CurrentPuzzle.ID, "read");
                Story.CompleteDiggingAndRewarding();
            }, isDig: true);
        }).Start();
    }

    /// <summary>How many pieces are missing.</summary>
    public string[] GetTitleParams() => [$"{Story.GetMaxQuestPieces(withPuzzle: true) - Story.GetCompleteQuestPieces(withPuzzle: true)}"];

    protected override void OnEnabled()
    {
        TownReports.Picture(PuzzleContentController.PuzzleToShow.ID, "enter");
        _chestController.SetColor(ChestColor.Green);
        bool isWhole = Story.CurrentState == PuzzleState.NeedDigging;
        _progressPart.SetActive(!isWhole);
        _completePart.SetActive(isWhole);
        _progressText.Text = $"{Story.GetCompleteQuestPieces(withPuzzle: true)}/{Story.GetMaxQuestPieces(withPuzzle: true)}";
    }
}
