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

        /// <summary>Won or lost. Bought turns lead back into the play.</summary>
        FinishGame,
    }

    private const string LevelMusic = "Puzzle";

    private string m_levelSessinID = "";
    private bool isLevelWin, isSendResult, m_DecrementedLifeForLostGame, isBoardDead;

    /// <summary>What the player was told in the end that the level pays.</summary>
    private int? finalDust;

    /// <summary>The level that is played now, or was last; null before the first.</summary>
    public static LoadMatch3Game? MatchParams { get => Remembered<LoadMatch3Game>.Value; private set => Remembered<LoadMatch3Game>.Value = value; }

    /// <summary>That level; before the first one, a level without a name.</summary>
    public static LoadMatch3Game Level => MatchParams ?? new("");

    /// <summary>A level is running, and not the town.</summary>
    public static bool IsActiceMatchGame => Instance != null && Instance.Object.IsActiveInScene;

    /// <summary>What the level pays; until its end an estimate, because nobody knows what the turns left over will turn into.</summary>
    private int MagicDust => finalDust ?? GameCurrencyController.GetGameCurrencyCount(true, true, true);

    public GameState State { get; set; }

    /// <summary>The board stands as the level wants it. Without that there is nothing to play.</summary>
    public bool IsReady { get; private set; }

    /// <summary>The player has made a turn that counts; without one the level costs nothing.</summary>
    public bool HasMoved { get; private set; }

    /// <summary>The level has cost a life, and a win hasn't given it back.</summary>
    public bool HasTakenLife { get; private set; }

    /// <summary>What the won level has counted for; null while no wins are counted.</summary>
    internal WinCounterEvent.Win? CountedWin { get; private set; }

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
        isLevelWin = isSendResult = m_DecrementedLifeForLostGame = isBoardDead = HasMoved = HasTakenLife = IsReady = false;
        finalDust = null;
        CountedWin = null;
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
        LockController.UnLockGameField();
        ScreenShotController.Init(MatchParams);
        TestAdapter.OnLevelInit();
        IsReady = true;
    }

    /// <summary>The player has confirmed the start, and the chosen boosters are on the board.</summary>
    public void StartGame()
    {
        State = GameState.Playing;
        AnalyticsAdapter.SendStartEvent(m_levelID, TargetController.Targets, m_turns, m_levelSessinID, IntroductoryBonusesController.GetActivateBonusesForAnalytic());
    }

    // The level's end

    protected override void OnUpdate()
    {
        if (State == GameState.Inited || MatchParams is null)
            return;
        if (!isSendResult && TargetController.IsLogicStatesTargetsCompleted())
            StoreWin();
        if (MatchLogic.Instance.IsActive)
            return;
        if (State == GameState.Playing && ReplayManager.Playing is null && TargetController.AreVisualStatesUpdated() && EndLevel())
        {
            State = GameState.FinishGame;
            SwapElementsController.LetGo();
        }
        else if (IsTurnFinish && State != GameState.FinishGame)
        {
            // The last things are still on their way to the panel.
            LockController.LockGameField();
            Match3PlayerAdapter.OffSettingWindow();
        }
    }

    /// <summary>The result is safe before the player sees it: whatever happens now, the level stays won.</summary>
    private void StoreWin()
    {
        DialogAdapter.HideAllWindows();
        LockController.LockGameField();
        Match3PlayerAdapter.OffSettingWindow();
        isLevelWin = true;
        SaveDataAtapter.Player.SaveTogether(() =>
        {
            IntroductoryBonusesController.SaveBonusSettings();
            SendLevelResult();
            GiveLifeBack();

            // Counted wins bring boosters; who still learns them isn't bothered with that.
            CountedWin = TutorialController.AreStartingBoostersKnown ? SaveDataAtapter.Player.CountWin() : null;
        });
        isSendResult = true;
    }

    private void GiveLifeBack()
    {
        if (HasTakenLife)
            SaveDataAtapter.ChangeGameLife(-1);
        HasTakenLife = false;
    }

    /// <summary>Shows the end of a level that is won or lost; answers false while it goes on.</summary>
    private bool EndLevel()
    {
        bool isWon = TargetController.IsLogicStatesTargetsCompleted();
        if (!isWon && !IsTurnFinish)
            return false;
        isLevelWin = isWon;
        Match3PlayerAdapter.OffSettingWindow();
        LockController.UnLockGameField();
        if (isWon)
        {
            DialogAdapter.ShowWinGameDialog();
            SoundsAdapter.PlaySound("VictoryInM3");
            AnalyticsAdapter.SendCompleteEvent(m_levelID, TargetController.Targets, CurrentTurn, m_levelSessinID, GameCurrencyController.GetGameCurrencyCount(false, false, false), Level.Stars);
        }
        else
        {
            if (isBoardDead)
                DialogAdapter.ShowNoCombinationsDialog(LevelExit.GiveUp);
            else
                DialogAdapter.ShowLoseGameDialog();
            SoundsAdapter.PlaySound("DefeatInM3");
            AnalyticsAdapter.SendFailEvent(m_levelID, TargetController.Targets, CurrentTurn, m_levelSessinID);
        }
        return true;
    }

    /// <summary>Magic time is over, or was skipped.</summary>
    public void FinishGame()
    {
        DialogAdapter.HideSkipMagicTime();
        LockController.UnLockGameField();
        StarBonusController.StopEffectOnStarts();

        // Turns that a player who skips hasn't seen leaving are on the board already.
        ClearTurns();

        // What magic time has paid counts too, also for a player who goes on to the next level without a look at the town.
        finalDust = MagicDust;
        ScoreController.Settle(MagicDust);
        SendLevelResult();
        DialogAdapter.ShowFinalDialog(MagicDust, Level.Stars);
        AnalyticsAdapter.SendFinishLevelEvent(m_levelID, TargetController.Targets, CurrentTurn, m_levelSessinID, MagicDust, Level.EventId);
        m_levelSessinID = "";
    }

    /// <summary>For developers: wins the level now.</summary>
    public void ForceWinMatchGame()
    {
        TargetController.ForceCompleteTargets();
        ClearTurns();
    }

    /// <summary>Stores how the level stands: won, or not won so far.</summary>
    public void SendLevelResult()
    {
        LevelResult result = new(Level.LevelPath, isLevelWin ? 1 : 0, MagicDust, Level.Stars);
        Match3ResultAdapter.SendLevelResult(result, Level.QuestType, m_DecrementedLifeForLostGame ? 1 : 0, Level.EventId);
    }

    /// <summary>The player gives the level up, which the town hears once.</summary>
    public void DecrementPlayerEnergy() => m_DecrementedLifeForLostGame = true;

    public void OnBackToTownClick()
    {
        LockController.LockGameField();
        SendLevelResult();
        isSendResult = true;

        // Whatever a developer has tried or played back ends here, so that the next level is the player's.
        RunMode.Current = RunMode.GameMode.None;
        if (ReplayManager.Playing is not null)
            ReplayManager.StartRecord();
        BoardScene.Current.SwitchToTown();
        Match3ResultAdapter.ExitFromMatch();
        Match3ResultAdapter.ClearData();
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

    protected override void OnQuit()
    {
        RunMode.Current = RunMode.GameMode.None;
        if (!Object.IsActiveInScene || MatchParams is null)
            return;
        if (HasMoved)
            DecrementPlayerEnergy();
        if (!isSendResult)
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
        BordersController.ClearBorders(BordersController.CellType.GameCell);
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
