namespace MatchGame;

/// <summary>The panel over a level that its author tries: to play it anew as its file is now, to keep what was played, and to go.</summary>
public sealed class GameStatusController : Component
{
    [Setting] private SceneObject testerMenu = null!;
    [Setting] private Button again = null!;
    [Setting] private Button levelHistoryButton = null!;
    [Setting] private Button back = null!;

    /// <summary>Starts a level from the town or in place of another one: one of the game's to test it, a file in the mode of who edits it.</summary>
    /// <param name="level">A name, a file, or nothing for the file that was tried last.</param>
    public static void StartLevel(string level)
    {
        bool isFile = File.Exists(level);
        RunMode.Current = isFile || level == "" ? RunMode.GameMode.EditorMode : RunMode.GameMode.TesterMode;
        if (isFile)
            LevelSource.Remember(level);
        GameController.InitFromTown(new(level));
        if (GameControllerBase.Instance != null && GameControllerBase.Instance.Object.IsActiveInScene)
            BoardScene.Current.RestartMatchGame();
        else
            Main.Instance.synchronizer.SwitchToMatch3();
    }

    protected override void OnCreated()
    {
        again.Click.Add(static () => StartLevel(GameController.MatchParams!.LevelPath));
        levelHistoryButton.Click.Add(static () => ReplayManager.CopyLevelHistory());
        back.Click.Add(LoadStartScene);
        testerMenu.SetActive(false);
    }

    protected override void OnUpdate()
    {
        bool isTesting = RunMode.IsDeveloper && GameControllerBase.Instance != null && GameControllerBase.Instance.Object.IsActiveInScene;
        if (testerMenu.IsActive == isTesting)
            return;
        testerMenu.SetActive(isTesting);
        levelHistoryButton.Object.SetActive(ReplayManager.IsRecording);
    }

    private static void LoadStartScene()
    {
        ReplayManager.StopReplay();
        RunMode.Current = RunMode.GameMode.None;
        GameControllerBase.Instance.OnBackToTownClick();
    }
}
