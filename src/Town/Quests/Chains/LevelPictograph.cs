using MatchGame;

namespace Quests;

/// <summary>A small white picture of a level's board: a square for each cell, nothing where it has holes.</summary>
public static class LevelPictograph
{
    private const int Step = 12, Gap = 2;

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
            CellDescription[] cells = [.. (LevelReader.Read(LevelSource.Find(levelId).First().Read()).m_Cells ?? []).Where(static cell => !cell.m_isHole && cell.m_type != CellBase.CellType.Hole)];
            int row = cells.Min(static cell => cell.m_row), column = cells.Min(static cell => cell.m_column);
            Texture board = new((cells.Max(static cell => cell.m_column) - column + 1) * Step, (cells.Max(static cell => cell.m_row) - row + 1) * Step);
            byte[] square = new byte[(Step - Gap) * (Step - Gap) * 4];
            Array.Fill(square, byte.MaxValue);
            foreach (CellDescription cell in cells)
                board.Write((cell.m_column - column) * Step + Gap / 2, (cell.m_row - row) * Step + Gap / 2, Step - Gap, Step - Gap, square);
            return Sprite.From(board, levelId);
        }
        catch (Exception error)
        {
            Log.Exception(error, $"the picture of level {levelId}");
            return null;
        }
    }
}
