namespace MatchGame;

/// <summary>
/// Turns gestures into moves: an element dragged out of its cell, or two neighbours tapped one after the other, change places;
/// a super element tapped twice is fired. Each finger has a press of its own, and the move that one of them begins ends those of the others.
/// </summary>
public sealed class SwapElementsController : Component
{
    public enum Direction
    {
        up,
        donw,
        left,
        right,
    }

    private readonly List<CellPress> presses = [];

    /// <summary>How long the last two taps took at which there was nothing to look at.</summary>
    private (float Last, float Before) taps;

    /// <summary>
    /// How long the player's taps take: the quicker one of those with which he has made a move. Others may have been a moment's thought.
    /// Whoever pulls elements quickly has no slow hands either.
    /// </summary>
    private float usualTap;

    private CellView? m_selectedCellbyClick;
    private Direction _TurnDirection;

    /// <summary>
    /// The player can't move: something happens on the board, the level hasn't begun, or it is won or without a turn left, though the board
    /// may still wait for what flies to the panel.
    /// </summary>
    public static bool IsLocked => MatchLogic.Instance.IsActive || GameControllerBase.Instance.State != GameController.GameState.Playing || GameControllerBase.TutorialController.IsBeginning
        || GameControllerBase.TargetController.IsLogicStatesTargetsCompleted() || GameControllerBase.Instance.IsTurnFinish;

    /// <summary>Where the last move went, or was to go.</summary>
    public Direction GetDirection() => _TurnDirection;

    /// <summary>Forgets the cell that was tapped first. Answers whether there was one.</summary>
    public bool CancelClick()
    {
        bool wasSelected = m_selectedCellbyClick != null;
        if (m_selectedCellbyClick != null)
            m_selectedCellbyClick.OnDeselect();
        m_selectedCellbyClick = null;
        return wasSelected;
    }

    /// <summary>A tap on a cell that isn't a hole.</summary>
    /// <param name="touch">The player's own. The second of a double click only fires a super element: it neither lets go of another one nor takes what has just fallen into the cell.</param>
    public void DetectClick(CellView cell, Touch? touch = null)
    {
        if (GameControllerBase.BonusController.IsAnyBonusActive())
        {
            CancelClick();
            GameControllerBase.BonusController.SelectCell(cell);
            return;
        }
        if (IsLocked)
        {
            touch?.ForgoClick();
            return;
        }
        CellView? first = m_selectedCellbyClick;
        if (touch is { IsSecondClick: true } && !(first == cell && cell.Holds(ElementType.Super)))
            return;
        if (first == null)
        {
            if (!cell.HasFreeElement() || !cell.ElementView!.ElementModel.CanSelectable())
                return;
            m_selectedCellbyClick = cell;
            cell.OnSelect();
            return;
        }
        CancelClick();
        if (first == cell)
        {
            if (cell.Holds(ElementType.Super))
                MatchLogic.Instance.DoubleClickCell(cell);
        }
        else
        {
            if (first.CellModel.IsBeside(cell.CellModel) && PossibleMatchController.MayMove(first, cell))
            {
                usualTap = Math.Min(taps.Last, taps.Before);
                TryTurn(first, cell);
            }

            // Far away, or behind a fence, the first has only been forgotten: a double click takes this one.
            if (!MatchLogic.Instance.IsActive)
                touch?.ForgoClick();
        }
    }

    /// <summary>A finger goes down on a cell. On a busy board it can only tap.</summary>
    /// <param name="isHeld">The cell has something that the finger can pull out of it.</param>
    internal void Press(CellView cell, Touch touch, bool isHeld) =>
        presses.Add(new(touch, cell, GameControllerBase.BonusController.Armed, isHeld && !IsLocked));

    /// <summary>The finger is up. A quick swipe may have gone past the neighbour since it was last looked at.</summary>
    internal void Lift(Touch touch)
    {
        if (presses.Find(press => press.Touch == touch) is not { } lifted)
            return;
        Follow(lifted, isLifted: true);
        if (!lifted.IsTap(usualTap))
            touch.ForgoClick();
        else if (lifted is { MayDrag: true, IsLooking: false })
            taps = (lifted.Duration, taps.Last);
        Forget(touch);
    }

    /// <summary>The finger does nothing more on the board.</summary>
    internal void Forget(Touch touch)
    {
        presses.Find(press => press.Touch == touch)?.EndLook();
        presses.RemoveAll(press => press.Touch == touch);
    }

    /// <summary>Something happens on the board: nothing is selected any more, and whatever fingers were about to do is over.</summary>
    public void LetGo()
    {
        CancelClick();
        foreach (CellPress press in presses.ToArray())
        {
            press.Touch.ForgoClick();
            Forget(press.Touch);
        }
    }

    protected override void OnUpdate()
    {
        foreach (CellPress press in presses.ToArray())
            if (presses.Contains(press))
                Follow(press, isLifted: false);
    }

    protected override void OnFixedUpdate()
    {
        if (!MatchLogic.Instance.IsActive)
            presses.ForEach(static press => press.Hold(Clock.FixedStep));
    }

    protected override void OnDisabled() => presses.Clear();

    /// <summary>What a finger has pulled out of its cell goes where it points.</summary>
    private void Follow(CellPress press, bool isLifted)
    {
        Vector2 offset = press.Offset;
        if (!DetectedSwapController.IsPositionOutCell(offset))
        {
            press.LastInside = offset;
            return;
        }
        press.Leave();
        if (!press.MayDrag || IsLocked || !isLifted && !DetectedSwapController.CanSwapCellToPosition(offset))
            return;
        press.Touch.ForgoClick();
        Forget(press.Touch);
        Swap(press, DetectedSwapController.GetCellNearByPosition(press.Cell, press.LastInside, offset, out _TurnDirection));
    }

    private void Swap(CellPress press, CellView? to)
    {
        CellView from = press.Cell;
        CancelClick();
        if (to != null && !to.CellModel.IsHole() && PossibleMatchController.MayMove(from, to))
        {
            // Slow taps may be from his first moves, before he has found out how to pull.
            usualTap = Math.Min(usualTap, press.Duration);
            TryTurn(from, to);
        }
        else if (GameControllerBase.BlockerController.IsCellUnderBlocker(from))
            GameControllerBase.BlockerController.ChainController.PlayShakeChainAnimation(from);
        else
            from.ElementView!.NoPossibilityOfSwap(_TurnDirection);
    }

    private void TryTurn(CellView from, CellView to)
    {
        _TurnDirection = (to.CellModel.m_row - from.CellModel.m_row, to.CellModel.m_column - from.CellModel.m_column) switch
        {
            (1, _) => Direction.up,
            (-1, _) => Direction.donw,
            (_, -1) => Direction.left,
            _ => Direction.right,
        };
        TutorialController tutorial = GameControllerBase.TutorialController;
        TransporterController transporter = GameControllerBase.TransporterController;
        if (tutorial.IsClickAllowedForCell(from) && tutorial.IsClickAllowedForCell(to)
            && transporter.IsCellWithLilyOrWithoutTransporter(from) && transporter.IsCellWithLilyOrWithoutTransporter(to))
            MatchLogic.Instance.Turn(from, to);
    }
}
