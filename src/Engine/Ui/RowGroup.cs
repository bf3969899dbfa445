namespace Quarrowfall.Engine.Ui;

/// <summary>Children side by side, from the left.</summary>
public sealed class RowGroup() : LineGroup(axis: 0)
{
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
}
