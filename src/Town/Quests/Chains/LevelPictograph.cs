using MatchGame;

namespace Quests;

/// <summary>A small picture of a level's board: its cells in a rim of wood, nothing where it has holes.</summary>
public static class LevelPictograph
{
    /// <summary>Pixels of a cell, and around the board.</summary>
    private const int Step = 20, Margin = 9;

    /// <summary>The rim's parts, by how far from the cells they end: a line of gold, wood, and its outline.</summary>
    private static readonly (float End, Color Color)[] Rim = [(2, Color.FromBytes(0xff, 0xe2, 0x8a)), (6.5f, Color.FromBytes(0xc9, 0x80, 0x3c)), (8, Color.FromBytes(0x4a, 0x24, 0x14))];

    /// <summary>Cells are light and dark by turns, as on the board.</summary>
    private static readonly Color[] Cells = [Color.FromBytes(0x98, 0xa5, 0xd9), Color.FromBytes(0x76, 0x84, 0xc4)];

    private static readonly Color Seam = Color.FromBytes(0x5f, 0x6c, 0xae);

    private static readonly Dictionary<string, Sprite?> Known = [];

    /// <summary>Null for a level that can't be read.</summary>
    public static Sprite? Of(string levelId)
    {
        if (!Known.TryGetValue(levelId, out Sprite? picture))
            Known[levelId] = picture = Draw(levelId);
        return picture;
    }

    private static Sprite? Draw(string levelId)
    {
        try
        {
            CellDescription[] cells = [.. (LevelReader.Read(LevelSource.Find(levelId).First().Read()).m_Cells ?? []).Where(static cell => !BoardBuilder.IsHole(cell))];
            int row = cells.Min(static cell => cell.m_row), column = cells.Min(static cell => cell.m_column);
            HashSet<(int X, int Y)> board = [.. cells.Select(cell => (cell.m_column - column, cell.m_row - row))];
            int width = (board.Max(static cell => cell.X) + 1) * Step + 2 * Margin, height = (board.Max(static cell => cell.Y) + 1) * Step + 2 * Margin;
            Texture picture = new(width, height);
            for (int x = 0; x < width; x++)
                for (int y = 0; y < height; y++)
                    picture[x, y] = ColorAt(new(x - Margin + 0.5f, y - Margin + 0.5f), board);
            return Sprite.From(picture, levelId);
        }
        catch (Exception error)
        {
            Log.Exception(error, $"the picture of level {levelId}");
            return null;
        }
    }

    private static Color ColorAt(Vector2 point, HashSet<(int X, int Y)> board)
    {
        (int X, int Y) cell = ((int)MathF.Floor(point.X / Step), (int)MathF.Floor(point.Y / Step));
        if (board.Contains(cell))
            return point.X - cell.X * Step < 1 || point.Y - cell.Y * Step < 1 ? Seam : Cells[(cell.X + cell.Y) & 1];
        float away = float.PositiveInfinity;
        for (int x = cell.X - 1; x <= cell.X + 1; x++)
            for (int y = cell.Y - 1; y <= cell.Y + 1; y++)
                if (board.Contains((x, y)))
                    away = Math.Min(away, Vector2.Distance(point, Vector2.Clamp(point, new Vector2(x, y) * Step, new Vector2(x + 1, y + 1) * Step)));
        foreach ((float end, Color color) in Rim)
            if (away < end)
                return color;
        return Rim[^1].Color.WithAlpha(Math.Clamp(Rim[^1].End + 1 - away, 0, 1));
    }
}
