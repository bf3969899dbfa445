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

    private const int TwoStarPoints = GameConfig.MagicDustTwoStar;

    private readonly CellView _from = from, _to = to;
    private TurnInfo _turnInfo;
    private bool _isMakeTurn;

    /// <summary>What stands in the two cells right after the swap.</summary>
    private readonly record struct TurnInfo(ElementType FromType, ElementType ToType, GameElementColor.Color StoreColorFrom, GameElementColor.Color StoreColorTo);

    public State TurnState { get; private set; } = State.None;

    protected override void OnPlay()
    {
        BlockerController blockers = GameControllerBase.BlockerController;
        bool isToChained = blockers.IsCellUnderBlocker(_to);
        if (blockers.IsCellUnderBlocker(_from))
        {
            blockers.ChainController.PlayShakeChainAnimation(_from);
            Complete();
        }
        else if (isToChained || GameControllerBase.FenceController.CheckFence(_from, _to))
        {
            if (isToChained)
                blockers.ChainController.PlayShakeChainAnimation(_to);
            _from.ElementView!.NoPossibilityOfSwap(GameControllerBase.SwapElementsController.GetDirection());
            Complete();
        }
        else if (_from.Holds(ElementType.StarBonus) && _to.Holds(ElementType.StarBonus))
        {
            GameControllerBase.ScoreController.Add(TwoStarPoints);
            TurnState = State.ActivateSuperInSwap;
            MakeTurn();
            Add(new TwoStarSwapCommand(_from, _to, true), new FreeBearCommand(true), new FallElementsCommand(true));
            RunCommands(Complete);
        }
        else
        {
            _from.Swap(_to, SwapWithShakeType.ShakeFirst, ShakeType.Default, () => Try(() =>
            {
                _turnInfo = new(_from.HeldKind(), _to.HeldKind(), MatchColors.Of(_from), MatchColors.Of(_to));
                CheckMatch();
            }));
        }
    }

    /// <summary>Removes the matches at both ends of the swap, one after the other.</summary>
    private void CheckMatch()
    {
        if (Matcher.FindMatch(_from, _to) is not { } match)
        {
            FinishSwap();
            return;
        }
        TurnState = TurnState == State.None ? State.DeleteElements : TurnState;
        GameControllerBase.TouchController.CreateWaitTouchesAroundCells(match.MatchedCells, TouchController.TouchType.TouchByColor6);
        Add(new DeleteElementsCommand(match.MatchedCells, isNeedTouch: false, isNeedRunTasks: false));
        ActivateSuperCellInSwap(isNeedRunTasks: false);
        Add(new CreateSuperByElementsCommand(match, isNeedRunTasks: false, match.IsCellInMatch(_to) ? _to : _from));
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
            _to.Swap(_from, SwapWithShakeType.SwapFirst, ShakeType.Inert, Complete);
            return;
        }
        Add(new FreeBearCommand(true), new FallElementsCommand(true));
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
        Add(new ActivateSuperCommand(_turnInfo.FromType == ElementType.Super ? _from : _to, isNeedRunTasks));
    }

    /// <summary>A bonus star goes for the colour of the element with which it was swapped.</summary>
    private void ActivateStarCellInSwap()
    {
        if (TurnState == State.ActivateSuperInSwap || _from.IsCellEmpty || _to.IsCellEmpty)
            return;
        if (_turnInfo is { FromType: ElementType.StarBonus, StoreColorTo: not GameElementColor.Color.None })
            ActivateStar(_from, _turnInfo.StoreColorTo);
        else if (_turnInfo is { ToType: ElementType.StarBonus, StoreColorFrom: not GameElementColor.Color.None })
            ActivateStar(_to, _turnInfo.StoreColorFrom);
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
