namespace Quarrowfall.Town.Land.Grid;

/// <summary>A square of the town's ground; in templates "12 7". On the screen x runs to the upper right and y to the upper left.</summary>
public readonly record struct Cell([property: JsonPropertyName("x")] int X, [property: JsonPropertyName("y")] int Y) : IParsable<Cell>
{
    /// <summary>Half a cell's width and height on the screen, in world units.</summary>
    public const float HalfWidth = 0.36f, HalfHeight = 0.21f;

    /// <summary>The cells whose numbers add up to this lie on the horizontal through the town's middle.</summary>
    private const int Middle = 99;

    /// <summary>Twice x + y of a place so far back that it would lie on the ground's own depth.</summary>
    private const float Frontmost = 900;

    /// <summary>The cell's middle, seen from the town's root.</summary>
    public Vector2 Position => PositionOf(X, Y);

    public static Vector2 PositionOf(float x, float y) => new((x - y) * HalfWidth, (x + y - Middle) * HalfHeight);

    /// <summary>x + y of a place, also between the cells: the greater, the further back it lies.</summary>
    public static float DepthOf(Vector2 position) => position.Y / HalfHeight + Middle;

    /// <summary>The depth at which something stands there that is drawn among the town's things: whoever stands further down is in front.</summary>
    public static float LayerAt(Vector2 position) => (2 * DepthOf(position) - Frontmost) / 1000;

    public static Cell At(Vector2 position)
    {
        float difference = position.X / HalfWidth, sum = DepthOf(position);
        return new((int)MathF.Round((sum + difference) / 2), (int)MathF.Round((sum - difference) / 2));
    }

    public Cell Plus(int x, int y) => new(X + x, Y + y);

    /// <summary>All cells of the rectangle whose other corner is given. It may lie anywhere: other players' towns hold what they like.</summary>
    public IEnumerable<Cell> To(Cell last)
    {
        for (long x = X; x <= last.X; x++)
            for (long y = Y; y <= last.Y; y++)
                yield return new((int)x, (int)y);
    }

    public static Cell Parse(string text, IFormatProvider? provider = null) =>
        TryParse(text, provider, out Cell cell) ? cell : throw new FormatException($"\"{text}\" is no cell like \"12 7\"");

    public static bool TryParse(string? text, IFormatProvider? provider, out Cell result)
    {
        result = default;
        if (text?.Split(' ') is not [string first, string second] || !int.TryParse(first, provider, out int x) || !int.TryParse(second, provider, out int y))
            return false;
        result = new(x, y);
        return true;
    }
}
