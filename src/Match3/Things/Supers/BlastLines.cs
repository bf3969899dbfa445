namespace MatchGame;

/// <summary>
/// The cells that a blast reaches, in the order in which it hits them: a line's first cell, then pairs by growing distance.
/// Cells beyond the board's edges are left out; a line that would begin there reaches nothing.
/// </summary>
public static class BlastLines
{
    private const int Rows = GameConfig.m_MaxFieldHeight, Columns = GameConfig.m_MaxFieldWidth;

    /// <summary>Long enough for every line of the board.</summary>
    public const int ToTheEdges = Columns;

    public static IEnumerable<(int Row, int Column)> Row(int row, int column, int radius) => Line(row, column, radius, 0, 1);

    public static IEnumerable<(int Row, int Column)> Column(int row, int column, int radius) => Line(row, column, radius, 1, 0);

    /// <summary>Rows and columns through the middle and through its neighbours; a thickness of 2 or 3 gives three of each.</summary>
    public static IEnumerable<(int Row, int Column)> Cross(int row, int column, int radius, int thickness)
    {
        int half = thickness / 2;
        for (int offset = -half; offset <= half; offset++)
        {
            foreach ((int, int) cell in Row(row + offset, column, radius))
                yield return cell;
            foreach ((int, int) cell in Column(row, column + offset, radius))
                yield return cell;
        }
    }

    /// <summary>How many cells away the last one is that the level has in a direction; holes on the way count.</summary>
    public static int CellsToTheEdge(int row, int column, int up, int right)
    {
        int last = 0;
        for (int i = 1; IsOnBoard(row + i * up, column + i * right) && i <= ToTheEdges; i++)
            if (!GameControllerBase.GameFieldController[row + i * up, column + i * right].CellModel.IsHole())
                last = i;
        return last;
    }

    private static IEnumerable<(int Row, int Column)> Line(int row, int column, int radius, int up, int right)
    {
        if (!IsOnBoard(row, column))
            yield break;
        yield return (row, column);
        for (int i = 1; i <= radius; i++)
        {
            if (IsOnBoard(row - i * up, column - i * right))
                yield return (row - i * up, column - i * right);
            if (IsOnBoard(row + i * up, column + i * right))
                yield return (row + i * up, column + i * right);
        }
    }

    private static bool IsOnBoard(int row, int column) => row is >= 0 and < Rows && column is >= 0 and < Columns;
}
