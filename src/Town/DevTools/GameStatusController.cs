namespace MatchGame;

/// <summary>The panel over a level that its author tries: to play it anew as its file is now, to keep what was played, and to go.</summary>
public sealed class GameStatusController : Component
{
    [Setting] private SceneObject testerMenu = null!;
    [Setting] private Button again = null!;
    [Setting] private Button levelHistoryButton = null!;
    [Setting] private Button back = null!;

    /// <summary>Starts a level in the tester mode, from the town or in place of another one.</summary>
    /// <param name="level">A name, a file, or nothing for the file that was tried last.</param>
    public static void StartLevel(string level)
    {
        RunMode.Current = RunMode.GameMode.TesterMode;
        if (File.Exists(level))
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
        bool isTesting = RunMode.Current == RunMode.GameMode.TesterMode && GameControllerBase.Instance != null && GameControllerBase.Instance.Object.IsActiveInScene;
        if (testerMenu.IsActive != isTesting)
            testerMenu.SetActive(isTesting);
    }

    private static void LoadStartScene()
    {
        ReplayManager.StopReplay();
        RunMode.Current = RunMode.GameMode.None;
        GameControllerBase.Instance.OnBackToTownClick();
    }
}
