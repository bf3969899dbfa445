using System.Diagnostics.CodeAnalysis;

namespace MatchGame;

/// <summary>
/// One step of a fall. Straight falls, new elements and portals go first; then a single element slides sideways, and it begins again,
/// so that nothing slides where something could still fall.
/// </summary>
public sealed class GameElementMove
{
    private const int Down = 0, DownLeft = -1, DownRight = 1;

    private readonly GameFieldController board = GameControllerBase.GameFieldController;
    private readonly FenceController fences = GameControllerBase.FenceController;
    private readonly BlockerController blockers = GameControllerBase.BlockerController;
    private readonly PortalsController portals = GameControllerBase.PortalsController;
    private readonly GeneratorController generators = GameControllerBase.GeneratorController;
    private readonly TransporterController transporter = GameControllerBase.TransporterController;

    /// <summary>Cells that take no further part in this step: they have received an element, or one is on its way through them.</summary>
    private readonly HashSet<CellView> excluded = [];

    /// <summary>Portals may lead in a circle; each exit is kept free once.</summary>
    private readonly HashSet<CellView> reservedExits = [];

    public void MoveAll()
    {
        do
            FallAndFill();
        while (AllDropLeftRightDown(DownLeft) || AllDropLeftRightDown(DownRight));
    }

    private void FallAndFill()
    {
        HashSet<CellView> added = [];
        AllDropDown(added);
        generators.GenerateForOneStep(excluded, added);

        // Elements above the entries can fall on at once.
        if (portals.CheckPortals(PortalsController.TeleportDirection.FromInToOut, excluded, added))
        {
            AllDropDown(added);
            generators.GenerateForOneStep(excluded, added);
        }
        foreach (CellView cell in added)
            BlockColumn(cell);
    }

    /// <summary>From the bottom up, so that a whole column moves down in one step.</summary>
    private void AllDropDown(HashSet<CellView> added)
    {
        for (int row = 0; row < board.m_rows; row++)
            for (int column = 0; column < board.m_columns; column++)
                if (TryMove(row, column, Down))
                {
                    CellView to = board[row - 1, column];
                    added.Add(to);
                    BlockColumn(to);
                }
    }

    /// <summary>Moves the first element, from the bottom and the left, that can slide to this side.</summary>
    private bool AllDropLeftRightDown(int side)
    {
        for (int row = 0; row < board.m_rows; row++)
            for (int column = 0; column < board.m_columns; column++)
                if (TryMove(row, column, side))
                    return true;
        return false;
    }

    /// <summary>Moves the element of a cell one row down, straight or to a side. Answers whether it could.</summary>
    private bool TryMove(int row, int column, int side)
    {
        CellView from = board[row, column];
        CellView? to = board.GetCellView(row - 1, column + side);
        if (!MayLeave(from) || !MayEnter(to) || fences.CheckFence(from, to) || side != Down && !MaySlide(from, to))
            return false;
        Vector3 start = from.Node.LocalPosition, end = to.Node.LocalPosition;
        GameControllerBase.TaskManager.AddTask(new MoveObjectByLineTask(from.ElementView!.Object, [new(start.X, start.Y), new(end.X, end.Y)]));
        to.ElementView = from.ElementView;
        from.ElementView = null;
        excluded.Add(to);
        return true;
    }

    private bool MayLeave(CellView from) => !excluded.Contains(from) && !from.CellModel.IsHole() && !from.IsCellEmpty
        && from.ElementView.ElementModel.CanDropDown() && !blockers.IsCellUnderBlocker(from) && transporter.IsCellWithLilyOrWithoutTransporter(from);

    private bool MayEnter([NotNullWhen(true)] CellView? to) => to != null && to.IsCellEmpty && !to.CellModel.IsHole() && !excluded.Contains(to)
        && transporter.IsCellWithLilyOrWithoutTransporter(to);

    /// <summary>Not into a generator's cell, and only where the way round the corner is open on one side.</summary>
    private bool MaySlide(CellView from, CellView to)
    {
        CellView beside = board[from.CellModel.m_row, to.CellModel.m_column];
        CellView below = board[to.CellModel.m_row, from.CellModel.m_column];
        return !generators.IsCellIsGeneratorCell(to) && (IsOpen(beside) || IsOpen(below));

        bool IsOpen(CellView corner) => !fences.CheckFence(from, corner) && !fences.CheckFence(corner, to);
    }

    /// <summary>Keeps the free cells below an element for it, also those behind a portal on its way.</summary>
    private void BlockColumn(CellView cell)
    {
        BlockTeleport(cell);
        for (CellView? below = cell.Beside(-1, 0); AddCellToBlocked(below); below = below.Beside(-1, 0))
            BlockTeleport(below);
    }

    private void BlockTeleport(CellView cell)
    {
        PortalView? portal = portals.GetPortal(cell.CellModel.m_row, cell.CellModel.m_column);
        if (portal == null || !portal.m_PortalModel.m_IsEntry)
            return;
        CellView exit = board[portal.m_PortalModel.ExitRow, portal.m_PortalModel.ExitColumn];
        if (reservedExits.Add(exit) && AddCellToBlocked(exit))
            BlockColumn(exit);
    }

    private bool AddCellToBlocked([NotNullWhen(true)] CellView? cell)
    {
        if (cell == null || cell.CellModel.IsHole() || !cell.IsCellEmpty)
            return false;
        excluded.Add(cell);
        return true;
    }
}
