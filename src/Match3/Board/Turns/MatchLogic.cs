namespace MatchGame;

/// <summary>Starts everything that changes the board: the player's moves, the boosters and the end of the level.</summary>
public sealed class MatchLogic
{
    private readonly AutoMatchLogic m_autoMatchLogic = new();
    private readonly MagicTimeLogic m_magicTimeLogic = new();

    public static MatchLogic Instance => World.Current.Part<MatchLogic>();

    /// <summary>The level is won, and the player watches what is left going off.</summary>
    public bool IsMagicTime { get; private set; }

    /// <summary>Something is happening on the board, from the first change of a move until everything rests again.</summary>
    public bool IsActive { get; private set; }

    /// <summary>The player swaps two neighbouring cells.</summary>
    /// <param name="onVain">The move has made nothing and was taken back.</param>
    public void Turn(CellView from, CellView to, Action? onVain = null)
    {
        IsActive = true;
        m_autoMatchLogic.BeginTurn();
        TurnPlayerLogic turn = new(from, to);
        turn.Play(() =>
        {
            IsActive = false;
            if (turn.TurnState == TurnPlayerLogic.State.None)
            {
                GameControllerBase.TutorialController.EndImpossibleStep();
                onVain?.Invoke();
                return;
            }
            TestAdapter.OnTurnStartAction?.Invoke(from, to);
            StartFallElements();
        });
    }

    /// <summary>The player taps a super element twice.</summary>
    public void DoubleClickCell(CellView cell)
    {
        TestAdapter.OnTurnStartAction?.Invoke(cell, null);
        IsActive = true;
        m_autoMatchLogic.BeginTurn();
        new DoubleSelectLogic(cell).Play(StartFallElements);
    }

    /// <summary>The hammer booster strikes a cell.</summary>
    public void BombActivate(CellView selectCell)
    {
        IsActive = true;
        m_autoMatchLogic.BeginTurn();
        new BombBonusLogic(selectCell).Play(StartFallElements);
    }

    /// <summary>The exchange booster has two elements change places, wherever they stand.</summary>
    public void Exchange(CellView from, CellView to)
    {
        TestAdapter.OnExchangeAction?.Invoke(from, to);
        IsActive = true;
        GameControllerBase.SwapElementsController.Lock();
        GameControllerBase.MatchHelperController.Pause();
        (from.ElementView, to.ElementView) = (to.ElementView, from.ElementView);
        TaskManager tasks = GameControllerBase.TaskManager;
        foreach (CellView cell in (CellView[])[to, from])
            tasks.AddTask(new SwapBonusTask(cell, cell.Node.LocalPosition));

        // The exchange may have made a match, or left a hole.
        tasks.ProcessTask(StartFallElements);
    }

    /// <summary>Play begins: a board that offers no move is shuffled first.</summary>
    public void CheckFirstMove()
    {
        if (!GameControllerBase.TargetController.IsLogicStatesTargetsCompleted() && !GameControllerBase.PossibleMatchController.HasPossibleMatches())
            StartFallElements();
    }

    /// <summary>Lets the board come to rest after whatever has changed it.</summary>
    public void StartFallElements()
    {
        IsActive = true;
        m_autoMatchLogic.Play(() => ActivateStartBonus(() =>
        {
            IsActive = false;
            TestAdapter.OnTurnFinishAction?.Invoke();
        }));
    }

    /// <summary>Puts the boosters chosen for the level on the board, when their turn has come.</summary>
    public void ActivateStartBonus(Action? onComplete)
    {
        GameController level = GameControllerBase.Instance;
        if (level.StepsToCreateBonuses != level.CurrentTurn)
        {
            onComplete?.Invoke();
            return;
        }
        IsActive = true;
        IntroductoryBonusesController boosters = GameControllerBase.IntroductoryBonusesController;
        bool[] chosen = [boosters.IsFirstBonusActive, boosters.IsSecondBonusActive, boosters.IsThirdBonusActive];
        if (chosen.Contains(true))
            TestAdapter.OnActivateStartBonusAction?.Invoke(chosen);
        new ActivateStartBonusLogic(chosen[0], chosen[1], chosen[2]).Play(() =>
        {
            IsActive = false;
            boosters.ClearingSelectedBonuses();
            GameControllerBase.TutorialController.EndImpossibleStep();
            onComplete?.Invoke();
        });
    }

    /// <summary>Puts the boosters on the board that come with bought turns.</summary>
    public void ActivateAdditionalStepsBonus(bool firstBonusActive, bool secondBonusActive, Action? onComplete)
    {
        TestAdapter.OnActivateAdditionalStepsBonusAction?.Invoke(firstBonusActive, secondBonusActive);
        IsActive = true;
        new ActivateAdditionalStepsBonusLogic(firstBonusActive, secondBonusActive).Play(() =>
        {
            IsActive = false;
            onComplete?.Invoke();
        });
    }

    /// <summary>The level is won: everything special that is left goes off.</summary>
    public void FinishGame()
    {
        TestAdapter.OnLevelCompliteAction?.Invoke();
        IsActive = true;
        GameControllerBase.LockController.LockGameField();
        GameControllerBase.StarBonusController.OffStarBonus();
        IsMagicTime = true;
        m_magicTimeLogic.Play(() =>
        {
            IsActive = false;
            TestAdapter.OnLevelFinishAction?.Invoke();
            EndMagicTime();
        });
    }

    /// <summary>The player has seen enough: what is going off goes off behind the reward.</summary>
    public void ForceFinishMagicTime()
    {
        m_magicTimeLogic.ForceStop();
        EndMagicTime();
    }

    /// <summary>The board is switched off.</summary>
    public void Clear()
    {
        IsActive = false;
        IsMagicTime = false;
        m_magicTimeLogic.SlowDown();
        m_autoMatchLogic.ClearCommands();
        m_magicTimeLogic.ClearCommands();
    }

    private void EndMagicTime()
    {
        if (!IsMagicTime)
            return;
        IsMagicTime = false;
        m_magicTimeLogic.SlowDown();
        GameControllerBase.Instance.FinishGame();
    }
}
