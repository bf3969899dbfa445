namespace MatchGame;

/// <summary>The board as the matcher sees it: the colour with which each cell lines up, None for holes, empty cells and what never matches.</summary>
public sealed class MatchColors(int rows, int columns)
{
    private readonly GameElementColor.Color[] colors = new GameElementColor.Color[rows * columns];

    /// <summary>Bees, which no match removes.</summary>
    private readonly HashSet<(int Row, int Column)> lasting = [];

    public int Rows => rows;
    public int Columns => columns;

    public GameElementColor.Color this[int row, int column]
    {
        get => row >= 0 && row < rows && column >= 0 && column < columns ? colors[row * columns + column] : GameElementColor.Color.None;
        set => colors[row * columns + column] = value;
    }

    /// <summary>A match of these cells would change nothing, and be there again at once.</summary>
    public bool IsVain(IEnumerable<(int Row, int Column)> match) => lasting.Count > 0 && match.All(lasting.Contains);

    public static MatchColors Of(GameFieldController board)
    {
        MatchColors colors = new(board.m_rows, board.m_columns);
        board.CreatePassageAcrossField((cell, row, column) =>
        {
            colors[row, column] = Of(cell);
            if (cell.Holds(ElementType.Bee))
                colors.lasting.Add((row, column));
        });
        return colors;
    }

    public static GameElementColor.Color Of(CellView cell) => cell == null || cell.IsCellEmpty || cell.CellModel.IsHole()
        ? GameElementColor.Color.None
        : cell.ElementView.ElementModel.GetColorForMatch();
}
