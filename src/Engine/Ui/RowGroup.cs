namespace Quarrowfall.Engine.Ui;

/// <summary>Children side by side, from the left.</summary>
public sealed class RowGroup : LayoutGroup
{
    [Setting] public float Spacing { get; set; }

    protected override Vector2 Measure(List<Node> items, Vector2 size) => new(Length(items), size.Y);

    protected override void Place(List<Node> items, Rect inner)
    {
        float x = inner.X + (inner.Width - Length(items)) * Align.X;
        foreach (Node item in items)
        {
            Vector2 size = SizeOf(item);
            Place(item, new(x, inner.Y + (inner.Height - size.Y) * Align.Y));
            x += size.X + Spacing;
        }
    }

    protected override void AddState(ref HashCode state) => state.Add(Spacing);

    private float Length(List<Node> items)
    {
        float length = Spacing * Math.Max(items.Count - 1, 0);
        foreach (Node item in items)
            length += SizeOf(item).X;
        return length;
    }
}
