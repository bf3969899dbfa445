using Game.Debugging;

namespace MatchGame;

/// <summary>The panel over a level that a developer tries or plays back: to play it anew as its file is now, to keep what was played, and to go.</summary>
public sealed class GameStatusController : Component
{
    /// <summary>Seconds in which a developer sees what a recorded move has done.</summary>
    private const float PauseBetweenMoves = 0.5f;

    [Setting] private SceneObject testerMenu = null!;
    [Setting] private Button again = null!;
    [Setting] private Button levelHistoryButton = null!;
    [Setting] private Button back = null!;

    /// <summary>Starts a level from the town or in place of another one: one of the game's to test it, a file in the mode of who edits it.</summary>
    /// <param name="level">A name, a file, or nothing for the file that was tried last.</param>
    public static void StartLevel(string level)
    {
        bool isFile = File.Exists(level);
        RunMode.GameMode before = RunMode.Current;
        RunMode.Current = isFile || level == "" ? RunMode.GameMode.EditorMode : RunMode.GameMode.TesterMode;
        if (isFile)
            LevelSource.Remember(level);
        List<string> problems = [];
        if (LevelSource.FindPlayable(level, problems.Add) is null)
        {
            CustomDebug.Current!.Show(problems);
            RunMode.Current = before;
            return;
        }
        if (GameController.IsActiceMatchGame)
        {
            GameControllerBase.Instance.PlayOn(new(level));
            return;
        }
        GameController.InitFromTown(new(level));
        Main.Instance.synchronizer.SwitchToMatch3();
    }

    /// <summary>Plays the record on the clipboard, move by move, in place of the level that runs.</summary>
    public static void PlayLevelHistory()
    {
        if (!GameController.IsActiceMatchGame || Replay.Read(Clipboard.Text) is not { } replay || !ReplayManager.Play(replay, PauseBetweenMoves))
            CustomDebug.Current!.Show(["Start a level first, and have the record of a level as it is now on the clipboard"]);
    }

    protected override void OnCreated()
    {
        again.Click.Add(static () => StartLevel(GameController.MatchParams!.LevelPath));
        levelHistoryButton.Click.Add(static () => ReplayManager.CopyLevelHistory());
        back.Click.Add(static () => GameControllerBase.Instance.OnBackToTownClick());
        testerMenu.SetActive(false);
    }

    protected override void OnUpdate()
    {
        bool isTesting = GameController.IsActiceMatchGame && GameController.MatchParams is { IsTrial: true };
        testerMenu.SetActive(isTesting);
        levelHistoryButton.Object.SetActive(ReplayManager.Current is not null);
    }
}
