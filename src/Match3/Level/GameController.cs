using Quarrowfall.Player.Publishing;

namespace MatchGame;

/// <summary>
/// Runs one level from the town's request to its result. The level begins when the board is switched on and ends when it is switched off.
/// It is decided by what the board's rules have counted, at once; what the player is shown waits until the board rests.
/// </summary>
public sealed partial class GameController : GameControllerBase
{
    public enum GameState
    {
        /// <summary>The level is there, but not begun.</summary>
        Inited,
        Playing,

        /// <summary>Won, lost or left. Bought turns lead back into the play.</summary>
        FinishGame,
    }

    private const string LevelMusic = "Puzzle";

    private string m_levelSessinID = "";

    /// <summary>The win is stored.</summary>
    private bool isLevelWin;

    /// <summary>The player has given the level up.</summary>
    private bool m_DecrementedLifeForLostGame;

    /// <summary>The player has made a turn that counts; without one the level costs nothing.</summary>
    private bool hasMoved;

    /// <summary>The first turn has cost a life, and a win hasn't given it back.</summary>
    private bool hasTakenLife;

    /// <summary>The level that is played now, or was last; null before the first.</summary>
    public static LoadMatch3Game? MatchParams { get => Remembered<LoadMatch3Game>.Value; private set => Remembered<LoadMatch3Game>.Value = value; }

    /// <summary>The level that is played now, or was last; before the first one, a level without a name.</summary>
    public static LoadMatch3Game Level => MatchParams ?? new("");

    /// <summary>A level is running, and not the town.</summary>
    public static bool IsActiceMatchGame => Instance != null && Instance.Object.IsActiveInScene;

    /// <summary>What the level pays; until its end an estimate, because nobody knows what the turns left over will turn into.</summary>
    private static int MagicDust => GameCurrencyController.GetGameCurrencyCount(true, true, true);

    public GameState State { get; private set; }

    /// <summary>The level costs a life. Whose lives are full again, or unlimited by now, has lost none.</summary>
    public bool IsLifeAtStake => hasTakenLife && SaveDataAtapter.GetGameLife() < Game.GameConfig.MaxLifeCount;

    /// <summary>Names the level in reports: its file's name.</summary>
    public string m_levelID { get; set; } = "";

    /// <summary>The turn at which the chosen boosters come onto the board.</summary>
    public int StepsToCreateBonuses { get; set; }

    /// <summary>Says which level begins when the board is next switched on.</summary>
    public static void InitFromTown(LoadMatch3Game level) => MatchParams = level;

    protected override void OnCreated() => Game.Services.RunningLevel = static () => IsActiceMatchGame ? Instance.m_levelID : "";

    // The level begins

    protected override void OnEnabled()
    {
        EscapeKey.BelowWindows.Add(Pause);
        State = GameState.Inited;
        isLevelWin = m_DecrementedLifeForLostGame = hasMoved = hasTakenLife = false;
        if (MatchParams is null)
            return;
        m_levelSessinID = Guid.NewGuid().ToString();
        Sound.PlayMusic(LevelMusic);
        if (!GameFieldController.LoadLevel(MatchParams.LevelPath))
        {
            BoardScene.Current.SwitchToTown();
            return;
        }
        TutorialController.InitActiveBonuses();
        ScoreController.Init();
        UiController.Instance.SetLevelTitle(MatchParams);
        OnTurnAction?.Invoke(TurnsLeftLogic);
        ScreenShotController.Init(MatchParams);
        TestAdapter.OnLevelInit();
        course = Run(LeadThrough());
    }

    // The level's end

    private void GiveLifeBack()
    {
        if (hasTakenLife)
            SaveDataAtapter.ChangeGameLife(-1);
        hasTakenLife = false;
    }

    /// <summary>For developers: wins the level now.</summary>
    public void ForceWinMatchGame()
    {
        TargetController.ForceCompleteTargets();
        ClearTurns();
    }

    /// <summary>Stores how the level stands: won, or not won so far.</summary>
    private void SendLevelResult()
    {
        LevelResult result = new(Level.LevelPath, isLevelWin ? 1 : 0, MagicDust, Level.Stars);
        Match3ResultAdapter.SendLevelResult(result, Level.QuestType, m_DecrementedLifeForLostGame ? 1 : 0, Level.EventId);
    }

    /// <summary>The player gives the level up, which the town hears once.</summary>
    public void DecrementPlayerEnergy() => m_DecrementedLifeForLostGame = true;

    /// <summary>The way out to the town, from wherever the player is in the level.</summary>
    public void OnBackToTownClick() => Leave(hasResult: true, static () =>
    {
        // Whatever a developer has tried or played back ends here, so that the next level is the player's.
        RunMode.Current = RunMode.GameMode.None;
        if (ReplayManager.Playing is not null)
            ReplayManager.StartRecord();
        BoardScene.Current.SwitchToTown();
        Match3ResultAdapter.ExitFromMatch();
        Match3ResultAdapter.ClearData();
    });

    /// <summary>Leaves the board for the next level, or for this one anew.</summary>
    public void PlayOn(LoadMatch3Game level) => Leave(hasResult: hasMoved, () =>
    {
        // A developer does this from wherever he is.
        DialogAdapter.HideAllWindows();
        InitFromTown(level);
        BoardScene.Current.RestartMatchGame();
    });

    /// <summary>Goes also when the result can't be stored.</summary>
    private void Leave(bool hasResult, Action way)
    {
        try
        {
            State = GameState.FinishGame;
            LockController.LockGameField();
            if (hasResult)
                SendLevelResult();
        }
        finally
        {
            course?.Stop();
            way();
        }
    }

    /// <summary>The button on the board's panel.</summary>
    public void OnSettingsButtonClick()
    {
        SoundsAdapter.PlaySound("ClickAllButton");
        Match3PlayerAdapter.OnSettingsButtonClick();
    }

    /// <summary>The Escape key puts down what the player has in his hand or selected. It never leaves a level by itself: the pause tells what that costs.</summary>
    private static bool Pause()
    {
        if (!BonusController.PutAway() && !SwapElementsController.CancelClick())
            Match3PlayerAdapter.OnSettingsButtonClick();
        return true;
    }

    /// <summary>Whoever closes the game in the middle of a level has lost his life, but not the chain of levels: that takes a level that is over.</summary>
    protected override void OnQuit()
    {
        RunMode.Current = RunMode.GameMode.None;
        if (!IsRunning || isLevelWin)
            return;
        if (hasMoved && State == GameState.FinishGame)
            DecrementPlayerEnergy();
        SendLevelResult();
    }

    protected override void OnDisabled()
    {
        State = GameState.Inited;
        if (World.Current.IsQuitting)
            return;
        EscapeKey.BelowWindows.Remove(Pause);
        MatchLogic.Instance.Clear();
        SwapElementsController.LetGo();
        SelectElementController.Deselect();
        TaskManager.ForceClean();
        MatchHelperController.Stop();
        if (GameFieldController.IsLevelLoaded)
            GameFieldController.ClearLevel();
        BonusController.Clear();
        CatchersController.Clear();
        BlockerController.Clear();
        TargetController.Clear();
        PortalsController.Clear();
        TutorialController.Clear();
        foreach (BordersController.CellType area in Enum.GetValues<BordersController.CellType>())
            BordersController.ClearBorders(area);
        StarBonusController.Clear();
        ScoreController.Clear();
        FenceController.ForceClear();
        ScreenShotController.Clear();
        DialogAdapter.ClearWindowData();
        ClearScene();
    }

    /// <summary>Whatever is still left in the board's layers belongs to the level that has ended.</summary>
    private static void ClearScene()
    {
        EffectsManager effects = EffectManager;
        Node[] layers = [.. UiController.Instance.m_GameFieldView.Node.Children, effects.m_effectsMoveRoot, effects.m_effectsTopRoot, effects.m_effectsFieldRoot];
        foreach (Node left in layers.SelectMany(static layer => layer.Children.ToArray()))
            left.Object.Destroy();
    }
}
