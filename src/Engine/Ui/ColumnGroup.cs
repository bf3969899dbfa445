namespace Quarrowfall.Engine.Ui;

/// <summary>Children below each other, from the top.</summary>
public sealed class ColumnGroup() : LineGroup(axis: 1)
{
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
}
