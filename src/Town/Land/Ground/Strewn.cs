namespace Quarrowfall.Town.Land.Ground;

/// <summary>Pictures that lie about on the ground as if by chance, but at the same places each time.</summary>
internal sealed class Strewn
{
    /// <summary>From the lowest up.</summary>
    private readonly (Vector2 Place, Sprite Picture)[][] rows;
    private readonly float lowest, height;

    /// <param name="step">From one place to the next; each is moved by as much as that.</param>
    /// <param name="gaps">Every so many places stay empty.</param>
    /// <param name="choose">The picture for a place and a number that looks like chance.</param>
    public Strewn(Rect area, Vector2 step, int gaps, Func<Vector2, int, Sprite?> choose)
    {
        (lowest, height) = (area.Y, step.Y);
        rows = new (Vector2, Sprite)[(int)MathF.Ceiling(area.Height / step.Y)][];
        int left = (int)MathF.Floor(area.X / step.X), right = (int)MathF.Ceiling(area.Right / step.X), first = (int)MathF.Floor(area.Y / step.Y);
        for (int row = 0; row < rows.Length; row++)
        {
            List<(Vector2, Sprite)> found = [];
            for (int column = left; column < right; column++)
            {
                int chance = Hash(column, first + row);
                Vector2 place = (new Vector2(column, first + row) + new Vector2(chance % 97 / 97f, chance % 89 / 89f)) * step;
                if (chance % gaps != 0 && choose(place, chance) is { } picture)
                    found.Add((place, picture));
            }
            rows[row] = [.. found];
        }
    }

    /// <summary>Draws what reaches into the seen part, the farthest first.</summary>
    /// <param name="reach">Half of the largest picture.</param>
    public void Draw(Rect seen, Vector2 reach, Action<Sprite, Vector2> draw)
    {
        int top = Math.Min(rows.Length - 1, (int)((seen.Top + reach.Y - lowest) / height)), bottom = Math.Max(0, (int)((seen.Y - reach.Y - lowest) / height) - 1);
        for (int row = top; row >= bottom; row--)
            foreach ((Vector2 place, Sprite picture) in rows[row])
                if (place.X > seen.X - reach.X && place.X < seen.Right + reach.X)
                    draw(picture, place);
    }

    /// <summary>A number that looks like chance but is the same for a place each time.</summary>
    public static int Hash(int x, int y)
    {
        uint mixed = (uint)x * 0x9E3779B1 ^ (uint)y * 0x85EBCA77;
        mixed = (mixed ^ mixed >> 15) * 0xC2B2AE3D;
        return (int)((mixed ^ mixed >> 13) & 0x7FFFFFFF);
    }
}
