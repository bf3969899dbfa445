namespace MatchGame;

/// <summary>Runs one level from the town's request to its result.</summary>
public sealed class GameController : GameControllerBase
{
    public enum GameState
    {
        Inited,
        Playing,
        FinishGame,
    }

    private static LoadMatch3Game? matchParams;

    private SecureInt m_turns = 0, m_currentTurn = 0, m_bonusTurn = 0;

    public GameState State { get; set; }

    /// <summary>Names the level in reports: its file's name.</summary>
    public string m_levelID { get; set; } = "";

    /// <summary>The turn at which the chosen boosters come onto the board.</summary>
    public int StepsToCreateBonuses { get; set; }

    /// <summary>Turns made; 0 before the first.</summary>
    public int CurrentTurn => m_currentTurn;

    public int TurnsLeftLogic => Math.Max(0, m_turns + m_bonusTurn - m_currentTurn);

    /// <summary>The town's level of each colour, which decides its chips' picture.</summary>
    public GameElementColor.Level GetElementLevel(GameElementColor.Color color) => GameElementColor.Level.First;

    /// <summary>Says which level begins when the board is next switched on.</summary>
    public static void InitFromTown(LoadMatch3Game level) => matchParams = level;

    protected override void OnEnabled()
    {
        State = GameState.Inited;
        if (matchParams is null || !GameFieldController.LoadLevel(matchParams.LevelPath))
            return;
        State = GameState.Playing;
        MatchLogic.Instance.ActivateStartBonus(() => MatchHelperController.Run(timerRestart: true, isNeedUpdatePossibleMatch: true));
    }

    protected override void OnDisabled()
    {
        TaskManager.ForceClean();
        MatchHelperController.Clear();
        MatchLogic.Instance.Clear();
        if (GameFieldController.IsLevelLoaded)
            GameFieldController.ClearLevel();
        BlockerController.Clear();
        CatchersController.Clear();
        PortalsController.Clear();
        FenceController.ForceClear();
        BordersController.ClearBorders(BordersController.CellType.GameCell);
    }

    public void SetupLevelTurns(int turns)
    {
        m_turns = turns;
        m_currentTurn = m_bonusTurn = 0;
    }

    /// <summary>The player has made a turn.</summary>
    public void MakeTurn()
    {
        State = GameState.Playing;
        m_currentTurn = m_currentTurn + 1;
    }

    /// <summary>A turn left over has become a super element.</summary>
    public void TransformTurn() => m_currentTurn = m_currentTurn + 1;

    public void ClearTurns() => m_currentTurn = m_turns + m_bonusTurn;

    public void FinishGame() => State = GameState.FinishGame;
}
