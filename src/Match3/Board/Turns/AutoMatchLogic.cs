namespace MatchGame;

/// <summary>
/// What follows every move: elements fall, new matches go, until the board rests. Then the special elements have their turn,
/// and when they have changed something it begins again.
/// </summary>
public sealed class AutoMatchLogic : BasePartLogic
{
    /// <summary>So many shuffles in a row may bring no move; the last one arranges it, and where even that can't be done, the level is lost.</summary>
    private const int MaxVainShuffles = 3;

    private int vainShuffles, cascades;

    /// <summary>The player does something; what follows from it is heard one tone higher each time.</summary>
    public void BeginTurn() => SetCascade(0);

    protected override void OnPlay()
    {
        if (Matcher.FindMatch() is { } match)
        {
            // All matches that one fall has made go off together.
            Add(new FreeBearCommand(false), new DeleteElementsCommand(match.MatchedCells, isNeedTouch: true, isNeedRunTasks: false),
                new CreateSuperByElementsCommand(match, isNeedRunTasks: false, cellForReward: null));
            RunCommands(OnPlay);
        }
        else
        {
            ShowChanges(() =>
            {
                Add(new FreeBearCommand(true), new FallElementsCommand());
                RunCommands(CheckFinishAutomatch);
            });
        }
    }

    private void CheckFinishAutomatch()
    {
        if (Matcher.FindMatch() is not null)
        {
            SetCascade(cascades + 1);
            OnPlay();
            return;
        }
        Add(new GenerateSandCommand(), new LampUpgradeCommand(), new FreeBearCommand(true), new PlaceStarBonusCommand(), new GunRotateCommand(),
            new ConvertElementsCommand(), new MoveClockArrowCommand());
        RunCommands(FinishTurn);
    }

    private void SetCascade(int number)
    {
        cascades = number;
        SoundsAdapter.SetStep("DestroyMatchOrOneElement", number);
    }

    private void FinishTurn()
    {
        GameController level = GameControllerBase.Instance;

        // Also after the last turn: the player may buy more, and then needs a move.
        bool mustGoOn = !GameControllerBase.TargetController.IsLogicStatesTargetsCompleted();
        bool hasMove = GameControllerBase.PossibleMatchController.HasPossibleMatches();
        if (mustGoOn && !hasMove && vainShuffles < MaxVainShuffles)
        {
            // The shuffle begins a cascade of its own, which then ends the turn.
            vainShuffles++;
            GameControllerBase.GameFieldController.ShuffleField(arrangesMove: vainShuffles == MaxVainShuffles);
            return;
        }
        if (hasMove)
            vainShuffles = 0;

        foreach (IEndOfTurnMove mover in Movers)
            if (mover.CanMove)
            {
                mover.Move(() => Try(OnPlay));
                return;
            }
        // Given up only now: what moved by itself might have brought a match, and on a lost board nothing goes on.
        vainShuffles = 0;
        if (mustGoOn && !hasMove)
            level.LoseDeadBoard();
        else if (mustGoOn && level.TurnsLeftLogic > 0)
            GameControllerBase.TutorialController.TryUpdate();
        Complete();
    }

    private static IEndOfTurnMove[] Movers => [GameControllerBase.TransporterController, GameControllerBase.FoxesController, GameControllerBase.ClockController];
}
