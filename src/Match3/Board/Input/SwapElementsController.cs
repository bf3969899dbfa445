namespace MatchGame;

/// <summary>
/// Turns gestures into moves: an element dragged out of its cell, or two neighbours tapped one after the other, change places;
/// a super element tapped twice is fired.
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

    /// <summary>The cell whose element is being dragged; none while the board is busy.</summary>
    private CellView? m_CelectedCell;

    private CellView? m_selectedCellbyClick;
    private Direction _TurnDirection;

    /// <summary>
    /// The player can't move: something happens on the board, the level hasn't begun, or it is won or without a turn left, though the board
    /// may still wait for what flies to the panel.
    /// </summary>
    public static bool IsLocked => MatchLogic.Instance.IsActive || GameControllerBase.Instance.State != GameController.GameState.Playing || GameControllerBase.TutorialController.IsBeginning
        || GameControllerBase.TargetController.IsLogicStatesTargetsCompleted() || GameControllerBase.Instance.IsTurnFinish;

    /// <summary>No drag begins on a busy board. One that began before can be let go at any time, or a later touch would go on with it.</summary>
    public CellView? SelectedCell { get => m_CelectedCell; set => m_CelectedCell = IsLocked && value != null ? m_CelectedCell : value; }

    /// <summary>Where the last drag went.</summary>
    public Direction GetDirection() => _TurnDirection;

    public void CancelClick()
    {
        if (m_selectedCellbyClick != null)
            m_selectedCellbyClick.OnDeselect();
        m_selectedCellbyClick = null;
    }

    /// <summary>A tap on a cell that isn't a hole.</summary>
    public void DetectClick(CellView cell)
    {
        if (IsBoosterActive)
        {
            CancelClick();
            GameControllerBase.BonusController.SelectCell(cell);
            return;
        }
        if (IsLocked)
            return;
        CellView? first = m_selectedCellbyClick;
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
        else if (first.CellModel.IsBeside(cell.CellModel) && PossibleMatchController.MayMove(first, cell))
        {
            TryTurn(first, cell);
        }
    }

    protected override void OnUpdate()
    {
        foreach (Touch touch in Input.Touches)
            Drag(touch);
    }

    /// <summary>A finger has moved: the element goes where it points.</summary>
    /// <param name="isLifted">The swipe is over. A quick one may have gone past the neighbour since it was last looked at.</param>
    public void Drag(Touch touch, bool isLifted = false)
    {
        if (m_CelectedCell == null || m_CelectedCell.IsCellEmpty || IsLocked || IsBoosterActive)
            return;
        Vector3 centre = m_CelectedCell.Node.LocalPosition;
        Vector2 offset = touch.PointIn(m_CelectedCell.Node.Parent!) - new Vector2(centre.X, centre.Y);
        float distance = Math.Max(Math.Abs(offset.X), Math.Abs(offset.Y));
        if (isLifted && distance > GameConfig.m_CellSpaceX)
            offset *= GameConfig.m_CellSpaceX / distance;
        if (DetectedSwapController.CanSwapCellToPosition(offset))
            Swap(m_CelectedCell, DetectedSwapController.GetCellNearByPosition(m_CelectedCell, offset, out _TurnDirection));
    }

    private void Swap(CellView from, CellView? to)
    {
        CancelClick();
        m_CelectedCell = null;
        if (to != null && !to.CellModel.IsHole() && PossibleMatchController.MayMove(from, to))
            TryTurn(from, to);
        else if (GameControllerBase.BlockerController.IsCellUnderBlocker(from))
            GameControllerBase.BlockerController.ChainController.PlayShakeChainAnimation(from);
        else
            from.ElementView!.NoPossibilityOfSwap(_TurnDirection);
    }

    private static bool IsBoosterActive => GameControllerBase.BonusController.IsAnyBonusActive();

    private static void TryTurn(CellView from, CellView to)
    {
        TutorialController tutorial = GameControllerBase.TutorialController;
        TransporterController transporter = GameControllerBase.TransporterController;
        if (tutorial.IsClickAllowedForCell(from) && tutorial.IsClickAllowedForCell(to)
            && transporter.IsCellWithLilyOrWithoutTransporter(from) && transporter.IsCellWithLilyOrWithoutTransporter(to))
            MatchLogic.Instance.Turn(from, to);
    }
}
