namespace Quarrowfall.Town.Land.Ground;

/// <summary>
/// Which of a ground's 47 pictures a cell takes, so that roads and shores run on from cell to cell. Their names end with the joined
/// sides, and with the joined corners where both sides beside a corner are joined.
/// </summary>
public static class TileJoins
{
    private static readonly (int X, int Y, int Bit)[] Sides = [(1, 0, 8), (0, -1, 4), (-1, 0, 2), (0, 1, 1)];

    private static readonly (int X, int Y, int Bit, int Beside)[] Corners = [(1, 1, 8, 8 | 1), (1, -1, 4, 8 | 4), (-1, -1, 2, 4 | 2), (-1, 1, 1, 2 | 1)];

    /// <param name="prefix">What the names of this ground's pictures begin with.</param>
    /// <param name="joins">Whether the ground goes on in a cell.</param>
    public static string NameOf(string prefix, Cell cell, Func<Cell, bool> joins)
    {
        int sides = 0, corners = 0;
        foreach ((int dx, int dy, int bit) in Sides)
            if (joins(cell.Plus(dx, dy)))
                sides |= bit;
        foreach ((int dx, int dy, int bit, int beside) in Corners)
            if ((sides & beside) == beside && joins(cell.Plus(dx, dy)))
                corners |= bit;
        return corners == 0 ? $"{prefix}{sides:b4}" : $"{prefix}{sides:b4}_{corners:b4}";
    }
}
