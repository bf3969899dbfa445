namespace MatchGame;

/// <summary>Decides where a drag goes, from how far the finger is from the centre of the cell that it has pressed.</summary>
public static class DetectedSwapController
{
    private const float HalfCell = GameConfig.m_CellSpaceX / 2f;

    public static bool IsPositionOutCell(Vector2 offset) => Distance(offset) > HalfCell;

    /// <summary>The finger has left the cell, but not its neighbours.</summary>
    public static bool CanSwapCellToPosition(Vector2 offset) => IsPositionOutCell(offset) && Distance(offset) < HalfCell + GameConfig.m_CellSpaceX;

    /// <summary>How far along the longer of its sides the finger is from the centre.</summary>
    public static float Distance(Vector2 offset) => Math.Max(Math.Abs(offset.X), Math.Abs(offset.Y));

    /// <summary>The neighbour below the finger; none across a corner or outside the board.</summary>
    public static CellView? GetCellNearByPosition(CellView cell, Vector2 offset, out SwapElementsController.Direction direction)
    {
        bool isUpright = Math.Abs(offset.X) < HalfCell, isLevel = Math.Abs(offset.Y) < HalfCell;
        direction = isUpright
            ? offset.Y > 0 ? SwapElementsController.Direction.up : SwapElementsController.Direction.donw
            : isLevel && offset.X > 0 ? SwapElementsController.Direction.right : SwapElementsController.Direction.left;
        if (!isUpright && !isLevel)
            return null;
        return direction switch
        {
            SwapElementsController.Direction.up => cell.Beside(1, 0),
            SwapElementsController.Direction.donw => cell.Beside(-1, 0),
            SwapElementsController.Direction.left => cell.Beside(0, -1),
            _ => cell.Beside(0, 1),
        };
    }
}
