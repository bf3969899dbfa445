namespace MatchGame;

/// <summary>
/// The player's move. It counts as a turn when it makes a match or fires something; otherwise the elements go back to where they were.
/// </summary>
public sealed class TurnPlayerLogic(CellView from, CellView to) : BasePartLogic
{
    public enum State
    {
        /// <summary>The move has made a match.</summary>
        DeleteElements,

        /// <summary>The move has fired a super element or a bonus star.</summary>
        ActivateSuperInSwap,

        None,
    }


    private TurnInfo _turnInfo;
    private bool _isMakeTurn;

    /// <summary>What stands in the two cells right after the swap.</summary>
    private readonly record struct TurnInfo(ElementType FromType, ElementType ToType, GameElementColor.Color StoreColorFrom, GameElementColor.Color StoreColorTo);

    public State TurnState { get; private set; } = State.None;

    protected override void OnPlay()
    {
        BlockerController blockers = GameControllerBase.BlockerController;
        bool isToChained = blockers.IsCellUnderBlocker(to);
        if (blockers.IsCellUnderBlocker(from))
        {
            blockers.ChainController.PlayShakeChainAnimation(from);
            Complete();
        }
        else if (isToChained || GameControllerBase.FenceController.CheckFence(from, to))
        {
            if (isToChained)
                blockers.ChainController.PlayShakeChainAnimation(to);
            from.ElementView!.NoPossibilityOfSwap(GameControllerBase.SwapElementsController.GetDirection());
            Complete();
        }
        else if (from.Holds(ElementType.StarBonus) && to.Holds(ElementType.StarBonus))
        {
            GameControllerBase.ScoreController.Add(GameConfig.MagicDustTwoStar);
            TurnState = State.ActivateSuperInSwap;
            MakeTurn();
            Add(new TwoStarSwapCommand(from, to), new FreeBearCommand(true), new FallElementsCommand());
            RunCommands(Complete);
        }
        else
        {
            from.Swap(to, SwapWithShakeType.ShakeFirst, ShakeType.Default, () => Try(() =>
            {
                _turnInfo = new(from.HeldKind(), to.HeldKind(), MatchColors.Of(from), MatchColors.Of(to));
                CheckMatch();
            }));
        }
    }

    /// <summary>Removes the matches at both ends of the swap, one after the other.</summary>
    private void CheckMatch()
    {
        if (Matcher.FindMatch(from, to) is not { } match)
        {
            FinishSwap();
            return;
        }
        TurnState = TurnState == State.None ? State.DeleteElements : TurnState;
        GameControllerBase.TouchController.CreateWaitTouchesAroundCells(match.MatchedCells, TouchController.TouchType.TouchByColor6);
        Add(new DeleteElementsCommand(match.MatchedCells, isNeedTouch: false, isNeedRunTasks: false));
        ActivateSuperCellInSwap(isNeedRunTasks: false);
        Add(new CreateSuperByElementsCommand(match, isNeedRunTasks: false, match.IsCellInMatch(to) ? to : from));
        ActivateStarCellInSwap();
        MakeTurn();
        RunCommands(CheckMatch);
    }

    private void FinishSwap()
    {
        ActivateSuperCellInSwap(isNeedRunTasks: true);
        ActivateStarCellInSwap();
        if (TurnState == State.None)
        {
            to.Swap(from, SwapWithShakeType.SwapFirst, ShakeType.Inert, Complete);
            return;
        }
        Add(new FreeBearCommand(true), new FallElementsCommand());
        MakeTurn();
        ShowChanges(() =>
        {
            GameControllerBase.TouchController.StartWaitTouches();
            RunCommands(Complete);
        });
    }

    /// <summary>A swap fires one super element: of two the moved one.</summary>
    private void ActivateSuperCellInSwap(bool isNeedRunTasks)
    {
        if (TurnState == State.ActivateSuperInSwap)
            return;
        if (_turnInfo.FromType != ElementType.Super && _turnInfo.ToType != ElementType.Super)
            return;
        TurnState = State.ActivateSuperInSwap;
        Add(new ActivateSuperCommand(_turnInfo.FromType == ElementType.Super ? from : to, isNeedRunTasks));
    }

    /// <summary>A bonus star goes for the colour of the element with which it was swapped.</summary>
    private void ActivateStarCellInSwap()
    {
        if (TurnState == State.ActivateSuperInSwap || from.IsCellEmpty || to.IsCellEmpty)
            return;
        if (_turnInfo is { FromType: ElementType.StarBonus, StoreColorTo: not GameElementColor.Color.None })
            ActivateStar(from, _turnInfo.StoreColorTo);
        else if (_turnInfo is { ToType: ElementType.StarBonus, StoreColorFrom: not GameElementColor.Color.None })
            ActivateStar(to, _turnInfo.StoreColorFrom);
    }

    private void ActivateStar(CellView star, GameElementColor.Color color)
    {
        TurnState = State.ActivateSuperInSwap;
        Add(new SwapStarWithColorCommand(star, color, true));
    }

    private void MakeTurn()
    {
        if (_isMakeTurn)
            return;
        _isMakeTurn = true;
        GameControllerBase.TutorialController.FinishTutorialStep();
        GameControllerBase.Instance.MakeTurn();
    }
}
