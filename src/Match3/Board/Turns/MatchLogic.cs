using static MatchGame.BoardSteps;

namespace MatchGame;

/// <summary>
/// Everything that changes the board begins here: the player's moves, the boosters and the end of the level. From its first change until the board
/// rests again the board is busy, and nothing else can begin.
/// </summary>
public sealed class MatchLogic
{
    /// <summary>So many shuffles in a row may bring no move; the last one arranges it, and where even that can't be done, the level is lost.</summary>
    private const int MaxVainShuffles = 3;

    private Routine? running;

    /// <summary>Ends magic time for the player; null while there is none.</summary>
    private Action? endMagicTime;

    public static MatchLogic Instance => World.Current.Part<MatchLogic>();

    /// <summary>Something is happening on the board.</summary>
    public bool IsActive { get; private set; }

    /// <summary>The level is won, and the player watches what is left going off.</summary>
    public bool IsMagicTime => endMagicTime is not null;

    /// <summary>The player swaps two neighbouring cells.</summary>
    /// <param name="onVain">The move has made nothing and was taken back.</param>
    public void Turn(CellView from, CellView to, Action? onVain = null) => BeginTurn(new TurnPlayerLogic(from, to), () =>
    {
        GameControllerBase.TutorialController.EndImpossibleStep();
        onVain?.Invoke();
    });

    /// <summary>The player taps a super element twice.</summary>
    public void DoubleClickCell(CellView cell)
    {
        TestAdapter.OnTurnStartAction?.Invoke(cell, null);
        BeginTurn(new DoubleSelectLogic(cell));
    }

    /// <summary>The hammer booster strikes a cell.</summary>
    /// <param name="strike">Shows the blow, before anything breaks.</param>
    public void BombActivate(CellView selectCell, Action<Action>? strike = null) => BeginTurn(new BombBonusLogic(selectCell, strike));

    /// <summary>The exchange booster has two elements change places, wherever they stand.</summary>
    public void Exchange(CellView from, CellView to)
    {
        TestAdapter.OnExchangeAction?.Invoke(from, to);
        BeginTurn(new ExchangeLogic(from, to));
    }

    /// <summary>Play begins: a board that offers no move is shuffled first.</summary>
    public void CheckFirstMove()
    {
        if (!GameControllerBase.TargetController.IsLogicStatesTargetsCompleted() && !GameControllerBase.PossibleMatchController.HasPossibleMatches())
            StartFallElements();
    }

    /// <summary>Lets the board come to rest after whatever has changed it.</summary>
    public void StartFallElements() => BeginTurn(null);

    /// <summary>Puts the boosters chosen for the level on the board, when their turn has come.</summary>
    public void ActivateStartBonus(Action onComplete)
    {
        if (ActivateStartBonusLogic.IsDue)
            Begin(new ActivateStartBonusLogic().Play(), onComplete);
        else
            onComplete();
    }

    /// <summary>Puts the boosters on the board that come with bought turns.</summary>
    public void ActivateAdditionalStepsBonus(bool firstBonusActive, bool secondBonusActive, Action? onComplete = null)
    {
        TestAdapter.OnActivateAdditionalStepsBonusAction?.Invoke(firstBonusActive, secondBonusActive);
        Begin(new ActivateAdditionalStepsBonusLogic(firstBonusActive, secondBonusActive).Play(), onComplete);
    }

    /// <summary>The level is won: everything special that is left goes off.</summary>
    /// <param name="then">Called at the end, or when the player has seen enough.</param>
    public void FinishGame(Action then)
    {
        TestAdapter.OnLevelCompliteAction?.Invoke();
        GameControllerBase.StarBonusController.OffStarBonus();
        MagicTimeLogic magicTime = new();
        endMagicTime = () =>
        {
            magicTime.ForceStop();
            then();
        };
        Begin(magicTime.Play(), () =>
        {
            TestAdapter.OnLevelFinishAction?.Invoke();
            ForceFinishMagicTime();
        });
    }

    /// <summary>Magic time is over, or the player has seen enough: then what is going off goes off behind the reward.</summary>
    public void ForceFinishMagicTime()
    {
        (Action? end, endMagicTime) = (endMagicTime, null);
        end?.Invoke();
    }

    /// <summary>The board is switched off, whatever is happening on it.</summary>
    public void Clear()
    {
        running?.Stop();
        endMagicTime = null;
    }

    /// <param name="beginning">What the player does; null when the board has changed already.</param>
    /// <param name="onVain">Called in place of the turn's end when he has changed nothing.</param>
    private void BeginTurn(BasePartLogic? beginning, Action? onVain = null) => Begin(PlayTurn(beginning), () =>
    {
        if (beginning is { IsVain: true })
            onVain?.Invoke();
        else
            TestAdapter.OnTurnFinishAction?.Invoke();
    });

    /// <summary>Runs what changes the board. While it runs, the player can't move and is shown no hint.</summary>
    /// <param name="then">Called when the board is free again, but not when the level is left meanwhile.</param>
    private void Begin(IEnumerator<Wait> steps, Action? then)
    {
        if (IsActive)
        {
            Log.Error("The board is busy, and something else begins on it.");
            return;
        }
        Routine begun = GameControllerBase.Instance.Run(KeepBusy());

        // It may have ended already, and what follows it have begun.
        if (begun.IsRunning)
            running = begun;

        IEnumerator<Wait> KeepBusy()
        {
            IsActive = true;
            GameControllerBase.SwapElementsController.LetGo();
            GameControllerBase.MatchHelperController.Stop();
            try
            {
                yield return Wait.Try(steps);
            }
            finally
            {
                IsActive = false;
            }
            then?.Invoke();
        }
    }

    /// <summary>
    /// The order of a turn. Its end comes whenever the board has come to rest, also after a booster, and once more when a fox has walked:
    /// whoever acts once a turn remembers <see cref="GameController.CurrentTurn"/>.
    /// </summary>
    private static IEnumerator<Wait> PlayTurn(BasePartLogic? beginning)
    {
        int cascade = 0, vainShuffles = 0;
        SetCascade(cascade);
        if (beginning is not null)
            yield return Wait.Try(beginning.Play());
        if (beginning is { IsVain: true })
            yield break;

        while (true)
        {
            // All matches that one fall has made go off together.
            while (Matcher.FindMatch() is { } match)
                yield return Commands(new FreeBearCommand(false), new DeleteElementsCommand(match.MatchedCells, isNeedTouch: true, isNeedRunTasks: false),
                    new CreateSuperByElementsCommand(match, isNeedRunTasks: false, cellForReward: null));
            yield return ChangesShown();
            yield return Commands(new FreeBearCommand(true), new FallElementsCommand());
            if (Matcher.FindMatch() is not null)
            {
                SetCascade(++cascade);
                continue;
            }

            yield return Commands(new GenerateSandCommand(), new LampUpgradeCommand(), new FreeBearCommand(true), new PlaceStarBonusCommand(), new GunRotateCommand(),
                new ConvertElementsCommand(), new MoveClockArrowCommand());

            // Also after the last turn: the player may buy more, and then needs a move.
            bool mustGoOn = !GameControllerBase.TargetController.IsLogicStatesTargetsCompleted();
            bool hasMove = GameControllerBase.PossibleMatchController.HasPossibleMatches();
            if (hasMove)
                vainShuffles = 0;
            if (mustGoOn && !hasMove && vainShuffles < MaxVainShuffles)
            {
                bool arrangesMove = ++vainShuffles == MaxVainShuffles;
                yield return Do(DialogAdapter.ShowNoCombinationsDialog);
                yield return Do(done => GameControllerBase.GameFieldController.StartShuffleField(arrangesMove, done));
            }
            else if (Array.FindAll(Movers, static mover => mover.CanMove) is [var mover, ..])
            {
                yield return Do(mover.Move);
            }
            else
            {
                // Given up only now: what moved by itself might have brought a match, and on a lost board nothing goes on.
                if (mustGoOn && !hasMove)
                    GameControllerBase.Instance.LoseDeadBoard();
                else if (mustGoOn && GameControllerBase.Instance.TurnsLeftLogic > 0)
                    GameControllerBase.TutorialController.TryUpdate();
                break;
            }
        }
        if (ActivateStartBonusLogic.IsDue)
            yield return Wait.Try(new ActivateStartBonusLogic().Play());
    }

    private static IEndOfTurnMove[] Movers => [GameControllerBase.TransporterController, GameControllerBase.FoxesController, GameControllerBase.ClockController];

    /// <summary>What follows from one move is heard one tone higher each time.</summary>
    private static void SetCascade(int number) => SoundsAdapter.SetStep("DestroyMatchOrOneElement", number);
}
