namespace MatchGame;

/// <summary>
/// Foxes walk over their carpet toward a chest, a cell for each paw that they were given. At the end of a turn all of them go step by step together.
/// </summary>
public sealed class FoxesController : Component, IEndOfTurnMove
{
    /// <summary>Where a fox may turn; it takes the first way that is open.</summary>
    private static readonly (int Row, int Column, string Name)[] Directions = [(0, 1, "Right"), (0, -1, "Left"), (1, 0, "Up"), (-1, 0, "Down")];

    private HashSet<CellView> _carpets = [];

    private static List<CellView> Foxes => GameControllerBase.GameFieldController.FindCells(static cell => cell.Holds(ElementType.Fox));

    public bool CanMove => Foxes.Exists(static cell => FoxIn(cell).CanWalk);

    public void Init(FoxCarpetCell[]? carpets)
    {
        _carpets = [.. (carpets ?? []).Select(static cell => GameControllerBase.GameFieldController[cell.Row, cell.Column])];
        GameControllerBase.GameFieldController.Stats.AddCommonStats("FoxCarpets", _carpets.Count);
        GameControllerBase.BordersController.CreateBorders(BordersController.CellType.FoxCarpet);
    }

    public bool IsCellContainCarpet(CellView cell) => _carpets.Contains(cell);

    /// <summary>The foxes that still look for a chest.</summary>
    public static List<GameElementFoxView> TraveledFoxes() => [.. Foxes.Select(FoxIn).Where(static fox => !fox.FoxFinished)];

    public void Move(Action onComplete) => StartMove(Foxes, onComplete);

    private void StartMove(List<CellView> foxes, Action onComplete)
    {
        List<CellView> reached = [];
        foreach (CellView cell in foxes)
            if (FoxIn(cell).CanWalk && TryStep(cell) is var next && next != null)
                reached.Add(next);
        if (reached.Count > 0)
            GameControllerBase.TaskManager.ProcessTask(() => StartMove(reached, onComplete));
        else
            onComplete();
    }

    /// <summary>Moves a fox on by one cell and answers that cell; a fox that can't go on loses its steps.</summary>
    private CellView? TryStep(CellView cell)
    {
        GameElementFoxView fox = FoxIn(cell);
        (CellView? next, string direction) = GetNextCell(cell);
        if (next == null || !GameElementFox.CanSwapElement(next.HeldKind()))
        {
            if (next != null)
                SoundsAdapter.PlaySound("snowman");
            fox.RemoveSteps();
            return null;
        }
        fox.LastCell = cell;
        fox.RemoveStep();
        MakeSwap(cell, next, () => fox.StartAnimation(direction));
        GameControllerBase.GameFieldController.Stats.AddCommonStats($"Move_{fox.FoxModel.GetFoxId()}", 1);
        return next;
    }

    /// <summary>The first way that is open; none when the fox is shut in.</summary>
    private (CellView? Cell, string Direction) GetNextCell(CellView foxCell) => Directions
        .Select(way => (Cell: foxCell.Beside(way.Row, way.Column), Direction: way.Name))
        .FirstOrDefault(way => CanMoveInCell(foxCell, way.Cell));

    private bool CanMoveInCell(CellView foxCell, CellView? nextCell) => nextCell != null && IsCellContainCarpet(nextCell) && nextCell != FoxIn(foxCell).LastCell
        && !GameControllerBase.BlockerController.IsCellUnderBlocker(nextCell) && !GameControllerBase.FenceController.CheckFence(foxCell, nextCell)
        && GameControllerBase.TransporterController.IsCellWithLilyOrWithoutTransporter(nextCell);

    /// <summary>The fox changes places with what is in its way; a chest opens and lets it in.</summary>
    private static void MakeSwap(CellView foxCell, CellView nextCell, Action onStart)
    {
        GameElementFoxView fox = FoxIn(foxCell);
        if (nextCell.Holds(ElementType.Chest))
        {
            nextCell.ElementView!.Kill(new(nextCell.CellModel.m_row, nextCell.CellModel.m_column));
            nextCell.ElementView = null;
            fox.FoxFinished = true;
        }
        GameControllerBase.TaskManager.AddTask(new MoveFoxElementsTask(fox, nextCell) { OnTaskStart = onStart });
        (foxCell.ElementView, nextCell.ElementView) = (nextCell.ElementView, fox);
    }

    private static GameElementFoxView FoxIn(CellView cell) => (GameElementFoxView)cell.ElementView!;
}
