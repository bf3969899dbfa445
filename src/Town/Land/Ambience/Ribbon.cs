namespace Quarrowfall.Town.Land.Ambience;

/// <summary>Lays a long picture along a line that moves, as cloth in the wind does.</summary>
internal static class Ribbon
{
    /// <param name="line">The middle of the cloth at each end of its pieces, from 0 to their number.</param>
    /// <param name="width">Of the cloth across the line, as a part of the picture's height.</param>
    public static void Draw(DrawList list, Sprite picture, int pieces, Func<int, Vector2> line, Color color, float width = 1)
    {
        float height = picture.Size.Y * SpriteRenderer.UnitScale;
        Vector2 from = line(0);
        for (int i = 0; i < pieces; i++)
        {
            Vector2 to = line(i + 1);
            list.AddSprite(picture, new(0, -height / 2, 1, height), new((float)i / pieces, 0, 1f / pieces, 1), new(to.X - from.X, to.Y - from.Y, 0, width, from.X, from.Y), color);
            from = to;
        }
    }
}
