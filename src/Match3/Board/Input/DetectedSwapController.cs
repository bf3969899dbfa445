namespace MatchGame;

/// <summary>Decides where a drag goes, from how far the finger is from the centre of the cell that it has pressed.</summary>
public static class DetectedSwapController
{
    private const float HalfCell = GameConfig.m_CellSpaceX / 2f;

    /// <summary>Whoever passes a corner so closely points at neither neighbour.</summary>
    private const float Corner = 1;

    public static bool IsPositionOutCell(Vector2 offset) => Distance(offset) > HalfCell;

    /// <summary>The finger has left the cell, but not its neighbours.</summary>
    public static bool CanSwapCellToPosition(Vector2 offset) => IsPositionOutCell(offset) && Distance(offset) < HalfCell + GameConfig.m_CellSpaceX;

    /// <summary>
    /// The neighbour into which the finger has left the cell; none across a corner or outside the board. Between two frames it may have gone far,
    /// so what counts is the side that its way has crossed, and not the place where it is by now.
    /// </summary>
    /// <param name="inside">Where the finger was last seen in the cell.</param>
    public static CellView? GetCellNearByPosition(CellView cell, Vector2 inside, Vector2 offset, out SwapElementsController.Direction direction)
    {
        Vector2 way = offset - inside;
        float toSide = WayTo(inside.X, way.X), toTop = WayTo(inside.Y, way.Y);
        direction = SwapElementsController.Direction.left;
        if (way == default || MathF.Abs(toSide - toTop) * way.Length() < Corner)
            return null;
        if (toTop < toSide)
            direction = way.Y > 0 ? SwapElementsController.Direction.up : SwapElementsController.Direction.donw;
        else if (way.X > 0)
            direction = SwapElementsController.Direction.right;
        return direction switch
        {
            SwapElementsController.Direction.up => cell.Beside(1, 0),
            SwapElementsController.Direction.donw => cell.Beside(-1, 0),
            SwapElementsController.Direction.left => cell.Beside(0, -1),
            _ => cell.Beside(0, 1),
        };
    }

    /// <summary>How far along the longer of its sides the finger is from the centre.</summary>
    private static float Distance(Vector2 offset) => Math.Max(Math.Abs(offset.X), Math.Abs(offset.Y));

    /// <summary>The part of a way after which it crosses the cell's edge.</summary>
    private static float WayTo(float from, float way) => way == 0 ? float.PositiveInfinity : (HalfCell - from * MathF.Sign(way)) / MathF.Abs(way);
}
