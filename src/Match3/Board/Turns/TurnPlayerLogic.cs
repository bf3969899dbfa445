using static MatchGame.BoardSteps;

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

    public override bool IsVain => TurnState == State.None;

    public override IEnumerator<Wait> Play()
    {
        if (IsRefused())
            yield break;
        if (from.Holds(ElementType.StarBonus) && to.Holds(ElementType.StarBonus))
        {
            GameControllerBase.ScoreController.Add(GameConfig.MagicDustTwoStar);
            TurnState = State.ActivateSuperInSwap;
            MakeTurn();
            yield return Commands(new TwoStarSwapCommand(from, to), new FreeBearCommand(true), new FallElementsCommand());
            yield break;
        }

        yield return Do(swapped => from.Swap(to, SwapWithShakeType.ShakeFirst, ShakeType.Default, swapped));
        _turnInfo = new(from.HeldKind(), to.HeldKind(), MatchColors.Of(from), MatchColors.Of(to));

        // The matches at both ends of the swap, one after the other.
        while (Matcher.FindMatch(from, to) is { } match)
        {
            TurnState = TurnState == State.None ? State.DeleteElements : TurnState;
            GameControllerBase.TouchController.CreateWaitTouchesAroundCells(match.MatchedCells, TouchController.TouchType.TouchByColor6);
            BaseCommand?[] commands =
            [
                new DeleteElementsCommand(match.MatchedCells, isNeedTouch: false, isNeedRunTasks: false), FireSuper(isNeedRunTasks: false),
                new CreateSuperByElementsCommand(match, isNeedRunTasks: false, match.IsCellInMatch(to) ? to : from), FireStar(),
            ];
            MakeTurn();
            yield return Commands(commands);
        }

        BaseCommand?[] fired = [FireSuper(isNeedRunTasks: true), FireStar()];
        if (TurnState == State.None)
        {
            yield return Do(swapped => to.Swap(from, SwapWithShakeType.SwapFirst, ShakeType.Inert, swapped));
            yield break;
        }
        MakeTurn();
        yield return ChangesShown();
        GameControllerBase.TouchController.StartWaitTouches();
        yield return Commands([.. fired, new FreeBearCommand(true), new FallElementsCommand()]);
    }

    /// <summary>A chain or a fence keeps the elements where they are, and the player sees it.</summary>
    private bool IsRefused()
    {
        BlockerController blockers = GameControllerBase.BlockerController;
        if (blockers.IsCellUnderBlocker(from))
        {
            blockers.ChainController.PlayShakeChainAnimation(from);
            return true;
        }
        bool isToChained = blockers.IsCellUnderBlocker(to);
        if (isToChained)
            blockers.ChainController.PlayShakeChainAnimation(to);
        else if (!GameControllerBase.FenceController.CheckFence(from, to))
            return false;
        from.ElementView!.NoPossibilityOfSwap(GameControllerBase.SwapElementsController.GetDirection());
        return true;
    }

    /// <summary>A swap fires one super element: of two the one that has come to where the move began.</summary>
    private ActivateSuperCommand? FireSuper(bool isNeedRunTasks)
    {
        if (TurnState == State.ActivateSuperInSwap || _turnInfo.FromType != ElementType.Super && _turnInfo.ToType != ElementType.Super)
            return null;
        TurnState = State.ActivateSuperInSwap;
        return new(_turnInfo.FromType == ElementType.Super ? from : to, isNeedRunTasks);
    }

    /// <summary>A bonus star goes for the colour of the element with which it was swapped.</summary>
    private SwapStarWithColorCommand? FireStar()
    {
        if (TurnState == State.ActivateSuperInSwap || from.IsCellEmpty || to.IsCellEmpty)
            return null;
        (CellView star, GameElementColor.Color color) = _turnInfo switch
        {
            { FromType: ElementType.StarBonus, StoreColorTo: not GameElementColor.Color.None } => (from, _turnInfo.StoreColorTo),
            { ToType: ElementType.StarBonus, StoreColorFrom: not GameElementColor.Color.None } => (to, _turnInfo.StoreColorFrom),
            _ => default,
        };
        if (star == null)
            return null;
        TurnState = State.ActivateSuperInSwap;
        return new(star, color, true);
    }

    private void MakeTurn()
    {
        if (_isMakeTurn)
            return;
        _isMakeTurn = true;
        TestAdapter.OnTurnStartAction?.Invoke(from, to);
        GameControllerBase.TutorialController.FinishTutorialStep();
        GameControllerBase.Instance.MakeTurn();
    }
}
