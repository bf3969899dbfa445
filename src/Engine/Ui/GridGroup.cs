namespace Quarrowfall.Engine.Ui;

/// <summary>Children in cells of one size, from left to right and from top to bottom.</summary>
public sealed class GridGroup : LayoutGroup
{
    /// <summary>Without a width children keep their own, and each of the <see cref="Columns"/> is as wide as its widest child.</summary>
    [Setting] public Vector2 CellSize { get; set; } = new(100);
    [Setting] public Vector2 Spacing { get; set; }

    /// <summary>Cells in a row; 0 for as many as fit.</summary>
    [Setting] public int Columns { get; set; }

    /// <summary>Makes so many rows and grows sideways, as pages do; 0 grows downwards.</summary>
    [Setting] public int Rows { get; set; }

    /// <summary>A last row that isn't full stands in the middle instead of on the left.</summary>
    [Setting] public bool CentersLastRow { get; set; }

    protected override Vector2 Measure(List<Node> items, Vector2 size)
    {
        int columns = ColumnsIn(size.X, items.Count);
        return new(Columns + Rows > 0 ? WidthOf(items, 0, columns) : size.X, HeightOf(items.Count, columns));
    }

    protected override void Place(List<Node> items, Rect inner)
    {
        int columns = ColumnsIn(inner.Width, items.Count), inLastRow = items.Count % columns, lastRow = items.Count - inLastRow;
        float width = WidthOf(items, 0, columns), left = inner.X + (inner.Width - width) * Align.X, x = left;
        float top = inner.Top - (inner.Height - HeightOf(items.Count, columns)) * (1 - Align.Y);
        for (int i = 0; i < items.Count; i++)
        {
            bool isCentered = CentersLastRow && i >= lastRow;
            if (i % columns == 0)
                x = isCentered ? left + (width - WidthOf(items, lastRow, inLastRow)) / 2 : left;
            items[i].UseRect().Size = new(WidthOf(items[i]), CellSize.Y);
            Place(items[i], new(x, top - i / columns * (CellSize.Y + Spacing.Y) - CellSize.Y));
            x += Spacing.X + (isCentered ? WidthOf(items[i]) : ColumnWidth(items, i % columns, columns));
        }
    }

    protected override void AddState(ref HashCode state)
    {
        state.Add(CellSize);
        state.Add(Spacing);
        state.Add(Columns);
        state.Add(Rows);
        state.Add(CentersLastRow);
    }

    private int ColumnsIn(float width, int count)
    {
        if (Rows > 0)
            return Math.Max((count + Rows - 1) / Rows, 1);
        int columns = Columns > 0 ? Columns : (int)((width + Spacing.X + 0.01f) / MathF.Max(CellSize.X + Spacing.X, 1));
        return Math.Clamp(columns, 1, Math.Max(count, 1));
    }

    private float HeightOf(int count, int columns) => MathF.Max(0, (count + columns - 1) / columns * (CellSize.Y + Spacing.Y) - Spacing.Y);

    private float WidthOf(Node item) => CellSize.X > 0 ? CellSize.X : item.UseRect().Width;

    /// <summary>What the items from one on take up side by side.</summary>
    private float WidthOf(List<Node> items, int first, int columns)
    {
        float width = Spacing.X * (columns - 1);
        for (int column = 0; column < columns; column++)
            width += ColumnWidth(items, first + column, columns);
        return width;
    }

    private float ColumnWidth(List<Node> items, int first, int columns)
    {
        float width = CellSize.X;
        for (int i = first; CellSize.X == 0 && i < items.Count; i += columns)
            width = MathF.Max(width, WidthOf(items[i]));
        return width;
    }
}
