namespace Quarrowfall.Engine.Ui;

/// <summary>Children below each other, from the top.</summary>
public sealed class ColumnGroup : LayoutGroup
{
    [Setting] public float Spacing { get; set; }

    protected override Vector2 Measure(List<Node> items, Vector2 size) => new(size.X, Length(items));

    protected override void Place(List<Node> items, Rect inner)
    {
        float top = inner.Top - (inner.Height - Length(items)) * (1 - Align.Y);
        foreach (Node item in items)
        {
            Vector2 size = SizeOf(item);
            Place(item, new(inner.X + (inner.Width - size.X) * Align.X, top - size.Y));
            top -= size.Y + Spacing;
        }
    }

    protected override void AddState(ref HashCode state) => state.Add(Spacing);

    private float Length(List<Node> items)
    {
        float length = Spacing * Math.Max(items.Count - 1, 0);
        foreach (Node item in items)
            length += SizeOf(item).Y;
        return length;
    }
}
