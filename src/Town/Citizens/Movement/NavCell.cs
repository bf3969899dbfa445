namespace Citizens;

/// <summary>A quarter of a cell of the town: people walk on a finer grid than houses stand on. Rows run to the upper left, columns to the upper right.</summary>
public readonly record struct NavCell(int Row, int Column)
{
    /// <summary>The middle of the quarter, in the town's units.</summary>
    public Vector2 Position => Quarrowfall.Town.Land.Grid.Cell.PositionOf(Column / 2f - 0.25f, Row / 2f - 0.25f);

    public Cell Cell => new(Column / 2, Row / 2);

    public static NavCell Of(Cell cell) => new(cell.Y * 2, cell.X * 2);

    public NavCell Plus(int rows, int columns) => new(Row + rows, Column + columns);

    /// <summary>Itself and all that are at most so many rows and columns away, the nearest first.</summary>
    public IEnumerable<NavCell> Around(int farthest)
    {
        NavCell middle = this;
        return Enumerable.Range(-farthest, 2 * farthest + 1)
            .SelectMany(rows => Enumerable.Range(-farthest, 2 * farthest + 1).Select(columns => middle.Plus(rows, columns)))
            .OrderBy(cell => cell.SquaredDistance(middle));
    }

    public int SquaredDistance(NavCell other) => (Row - other.Row) * (Row - other.Row) + (Column - other.Column) * (Column - other.Column);
}
