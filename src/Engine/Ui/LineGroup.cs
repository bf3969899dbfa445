namespace Quarrowfall.Engine.Ui;

/// <summary>Children one after the other.</summary>
/// <param name="axis">0 for a row, 1 for a column.</param>
public abstract class LineGroup(int axis) : LayoutGroup
{
    [Setting] public float Spacing { get; set; }

    protected override Vector2 Measure(List<Node> items, Vector2 size)
    {
        size[axis] = Length(items);
        return size;
    }

    protected override void AddState(ref HashCode state) => state.Add(Spacing);

    /// <summary>What the children take up along the line.</summary>
    protected float Length(List<Node> items)
    {
        float length = Spacing * Math.Max(items.Count - 1, 0);
        foreach (Node item in items)
            length += SizeOf(item)[axis];
        return length;
    }
}
