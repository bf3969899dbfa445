namespace Quarrowfall.Engine.Ui;

/// <summary>Children in cells of one size, from left to right and from top to bottom.</summary>
public sealed class GridGroup : LayoutGroup
{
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
        return new(Columns + Rows > 0 ? Length(columns, CellSize.X, Spacing.X) : size.X, Length(RowsOf(items.Count, columns), CellSize.Y, Spacing.Y));
    }

    protected override void Place(List<Node> items, Rect inner)
    {
        int columns = ColumnsIn(inner.Width, items.Count);
        Vector2 free = inner.Size - new Vector2(Length(columns, CellSize.X, Spacing.X), Length(RowsOf(items.Count, columns), CellSize.Y, Spacing.Y));
        Vector2 corner = new(inner.X + free.X * Align.X, inner.Top - free.Y * (1 - Align.Y));
        Vector2 step = CellSize + Spacing;
        int lastRow = items.Count - items.Count % columns;
        float indent = CentersLastRow ? (columns - items.Count % columns) * step.X / 2 : 0;
        for (int i = 0; i < items.Count; i++)
        {
            items[i].UseRect().Size = CellSize;
            Place(items[i], new(corner.X + i % columns * step.X + (i >= lastRow ? indent : 0), corner.Y - i / columns * step.Y - CellSize.Y));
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

    private static int RowsOf(int count, int columns) => (count + columns - 1) / columns;

    private static float Length(int cells, float size, float spacing) => MathF.Max(0, cells * (size + spacing) - spacing);
}
