using static MatchGame.PlusCells;

namespace MatchGame;

/// <summary>
/// Finds what matches. It looks at one cell at a time: the equal colours in the plus around it, two steps to each side, must make up one of the patterns.
/// </summary>
public static class Matcher
{
    /// <summary>The plus in the order in which a match lists its cells.</summary>
    private static readonly (PlusCells Cell, int Row, int Column)[] Plus =
    [
        (LeftFar, 0, -2), (LeftNear, 0, -1), (RightNear, 0, 1), (RightFar, 0, 2),
        (UpFar, 2, 0), (UpNear, 1, 0), (DownNear, -1, 0), (DownFar, -2, 0),
    ];

    private static readonly (PlusCells Near, PlusCells Far, PlusCells Opposite)[] Arms =
    [
        (LeftNear, LeftFar, RightNear), (RightNear, RightFar, LeftNear), (UpNear, UpFar, DownNear), (DownNear, DownFar, UpNear),
    ];

    /// <param name="MatchedCells">The centre first.</param>
    public sealed record MatchResult(PatternDesc PatternDescription, CellView[] MatchedCells)
    {
        public bool IsCellInMatch(CellView cell) => Array.Exists(MatchedCells, matched => matched.IsEqual(cell));
    }

    /// <summary>The largest match on the board; of equal ones the lowest, then the leftmost.</summary>
    public static MatchResult? FindMatch()
    {
        GameFieldController board = GameControllerBase.GameFieldController;
        return FindLargest(MatchColors.Of(board)) is { } match ? Result(board, match.Pattern, match.Row, match.Column) : null;
    }

    /// <summary>The match around the first of the given cells that has one.</summary>
    public static MatchResult? FindMatch(params ReadOnlySpan<CellView> cells)
    {
        GameFieldController board = GameControllerBase.GameFieldController;
        MatchColors colors = MatchColors.Of(board);
        foreach (CellView cell in cells)
            if (FindPattern(colors, cell.CellModel.m_row, cell.CellModel.m_column) is { } pattern)
                return Result(board, pattern, cell.CellModel.m_row, cell.CellModel.m_column);
        return null;
    }

    public static (PatternDesc Pattern, int Row, int Column)? FindLargest(MatchColors colors)
    {
        (PatternDesc Pattern, int Row, int Column)? largest = null;
        int size = 0;
        for (int row = 0; row < colors.Rows; row++)
            for (int column = 0; column < colors.Columns; column++)
                if (FindPattern(colors, row, column) is { } pattern && Count(pattern.Cells) > size)
                {
                    largest = (pattern, row, column);
                    size = Count(pattern.Cells);
                }
        return largest;
    }

    /// <summary>What matches around a cell as the board stands.</summary>
    public static PatternDesc? FindPattern(MatchColors colors, int row, int column)
    {
        PlusCells same = SameColor(colors, row, column, colors[row, column]);
        PatternDesc? pattern = PatternsDescription.Find(Thin(same, InLine(same)));
        return pattern is not null && colors.IsVain([(row, column), .. PlacesOf(pattern, row, column)]) ? null : pattern;
    }

    /// <summary>What would match if a colour moved into a cell from one of its sides.</summary>
    public static PatternDesc? FindPattern(MatchColors colors, int row, int column, GameElementColor.Color moved, PlusCells from) =>
        PatternsDescription.Find(InLine(SameColor(colors, row, column, moved) & ~from));

    private static PlusCells SameColor(MatchColors colors, int row, int column, GameElementColor.Color color)
    {
        PlusCells same = PlusCells.None;
        if (color != GameElementColor.Color.None)
            foreach ((PlusCells cell, int rowStep, int columnStep) in Plus)
                if (colors[row + rowStep, column + columnStep] == color)
                    same |= cell;
        return same;
    }

    /// <summary>Leaves out single cells that have nothing behind them nor across the centre.</summary>
    private static PlusCells InLine(PlusCells same)
    {
        PlusCells line = PlusCells.None;
        foreach ((PlusCells near, PlusCells far, PlusCells opposite) in Arms)
            if ((same & near) != 0 && (same & (far | opposite)) != 0)
                line |= same & (near | far);
        return line;
    }

    /// <summary>
    /// So many equal colours around one centre are often no pattern: then single cells beside it stay on the board.
    /// </summary>
    private static PlusCells Thin(PlusCells same, PlusCells line)
    {
        switch (Count(same))
        {
            case 8:
                return All & ~Up;
            case 5 when PatternsDescription.Find(line) is null:
                return Arms.Where(arm => IsSingle(line, arm)).Select(arm => line & ~arm.Near).DefaultIfEmpty()
                    .MaxBy(static cells => PatternsDescription.Find(cells)?.m_priority ?? 0);
            case 6 or 7:
                // The cell on the left goes even where it fits.
                foreach (var arm in Arms)
                    if (IsSingle(line, arm) && (arm.Near == LeftNear || PatternsDescription.Find(line) is null))
                        line &= ~arm.Near;
                return line;
            default:
                return line;
        }
    }

    private static bool IsSingle(PlusCells line, (PlusCells Near, PlusCells Far, PlusCells Opposite) arm) =>
        (line & arm.Near) != 0 && (line & arm.Far) == 0;

    /// <summary>The places of a pattern around a centre, without it.</summary>
    public static IEnumerable<(int Row, int Column)> PlacesOf(PatternDesc pattern, int row, int column) =>
        Plus.Where(slot => (pattern.Cells & slot.Cell) != 0).Select(slot => (row + slot.Row, column + slot.Column));

    private static MatchResult Result(GameFieldController board, PatternDesc pattern, int row, int column) =>
        new(pattern, [board[row, column], .. PlacesOf(pattern, row, column).Select(place => board[place.Row, place.Column])]);

    private static int Count(PlusCells cells) => BitOperations.PopCount((uint)cells);
}
