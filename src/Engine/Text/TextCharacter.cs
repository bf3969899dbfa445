namespace Quarrowfall.Engine.Text;

/// <summary>
/// Where a character of a label stands, in the label's own plane. There is one for each <see cref="char"/> of the text
/// that is left without its tags; an inline picture counts as one.
/// </summary>
public readonly record struct TextCharacter(char Value, bool IsVisible, int Line, Vector2 BottomLeft, Vector2 TopRight)
{
    public Vector2 TopLeft => new(BottomLeft.X, TopRight.Y);
    public Vector2 BottomRight => new(TopRight.X, BottomLeft.Y);

    /// <summary>The middle of its left edge.</summary>
    public Vector2 Left => new(BottomLeft.X, (BottomLeft.Y + TopRight.Y) / 2);

    /// <summary>The middle of its right edge.</summary>
    public Vector2 Right => new(TopRight.X, (BottomLeft.Y + TopRight.Y) / 2);
}
