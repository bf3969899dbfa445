namespace Quests;

/// <summary>
/// Cuts a picture into a chapter's interlocking pieces. Where two pieces meet, one has a tab and the other the notch for it:
/// a circle that lies beside their edge and belongs to the piece with the tab.
/// </summary>
internal sealed class Jigsaw
{
    /// <summary>In parts of a piece's shorter side.</summary>
    private const float TabRadius = 0.17f, TabShift = 0.11f;

    private const int LineWidth = 2, BevelWidth = 4;

    private static readonly Ink LineBetweenFound = new(42, 20, 48, 130), LineBetweenMissing = new(169, 100, 47, 120);
    private static readonly Ink LightEdge = new(255, 255, 255, 150), ShadedEdge = new(27, 17, 54, 140);

    private readonly int columns, rows, width, height;
    private readonly float radius, shift;
    private readonly PuzzleQuest?[,] quests;

    /// <summary>The piece of each pixel; -1 where the chapter has none.</summary>
    private readonly int[] owners;

    private readonly record struct Ink(byte Red, byte Green, byte Blue, byte Opacity);

    public Jigsaw(Puzzle puzzle, int width, int height)
    {
        (columns, rows, this.width, this.height) = (puzzle.Columns, puzzle.Rows, width, height);
        float side = Math.Min((float)width / columns, (float)height / rows);
        (radius, shift) = (side * TabRadius, side * TabShift);
        quests = new PuzzleQuest?[columns, rows];
        for (int column = 0; column < columns; column++)
            for (int row = 0; row < rows; row++)
                quests[column, row] = puzzle.GetQuest(columns - 1 - column, row);
        owners = new int[width * height];
        for (int i = 0; i < owners.Length; i++)
            owners[i] = PieceAt(i % width + 0.5f, i / width + 0.5f);
    }

    /// <summary>A mask for the picture that leaves the found pieces, and the lines around all of them.</summary>
    public (Texture Found, Texture Lines) Cut(Func<PuzzleQuest, bool> isFound)
    {
        bool[] found = [.. Enumerable.Range(0, columns * rows).Select(piece => quests[piece % columns, piece / columns] is { } quest && isFound(quest))];
        byte[] mask = new byte[owners.Length * 4], edges = new byte[owners.Length * 4];
        for (int y = 0; y < height; y++)
            for (int x = 0; x < width; x++)
            {
                int at = y * width + x;
                bool isThere = IsFound(x, y);
                mask[at * 4 + 3] = isThere ? byte.MaxValue : byte.MinValue;
                Ink? edge = IsOnLine(x, y) ? isThere ? LineBetweenFound : LineBetweenMissing
                    : !isThere ? null
                    : !IsFound(x - BevelWidth, y + BevelWidth) ? LightEdge
                    : !IsFound(x + BevelWidth, y - BevelWidth) ? ShadedEdge : null;
                if (edge is { } ink)
                    (edges[at * 4], edges[at * 4 + 1], edges[at * 4 + 2], edges[at * 4 + 3]) = (ink.Red, ink.Green, ink.Blue, ink.Opacity);
            }
        return (Of(mask), Of(edges));

        bool IsFound(int x, int y) => x >= 0 && x < width && y >= 0 && y < height && owners[y * width + x] is >= 0 and int piece && found[piece];
    }

    /// <summary>The piece that a point belongs to, counted from the lower left one.</summary>
    internal int PieceAt(float x, float y)
    {
        float pieceWidth = (float)width / columns, pieceHeight = (float)height / rows;
        int column = Math.Min((int)(x / pieceWidth), columns - 1), row = Math.Min((int)(y / pieceHeight), rows - 1);
        if (quests[column, row] is null)
            return -1;

        // A neighbour's tab may reach into this piece. Tabs stand in the middle of the edges.
        Vector2 point = new(x, y), middle = new((column + 0.5f) * pieceWidth, (row + 0.5f) * pieceHeight);
        if (column > 0 && quests[column - 1, row] is { Piece.Right: true } && IsInTab(new(column * pieceWidth + shift, middle.Y)))
            return Number(column - 1, row);
        if (column + 1 < columns && quests[column + 1, row] is not null && !quests[column, row]!.Piece.Right && IsInTab(new((column + 1) * pieceWidth - shift, middle.Y)))
            return Number(column + 1, row);
        if (row > 0 && quests[column, row - 1] is { Piece.Top: true } && IsInTab(new(middle.X, row * pieceHeight + shift)))
            return Number(column, row - 1);
        if (row + 1 < rows && quests[column, row + 1] is not null && !quests[column, row]!.Piece.Top && IsInTab(new(middle.X, (row + 1) * pieceHeight - shift)))
            return Number(column, row + 1);
        return Number(column, row);

        bool IsInTab(Vector2 tab) => Vector2.DistanceSquared(point, tab) < radius * radius;
    }

    private int Number(int column, int row) => row * columns + column;

    private bool IsOnLine(int x, int y)
    {
        int own = owners[y * width + x];
        return x + LineWidth < width && owners[y * width + x + LineWidth] != own || y + LineWidth < height && owners[(y + LineWidth) * width + x] != own;
    }

    private Texture Of(byte[] pixels)
    {
        Texture made = new(width, height);
        made.Write(0, 0, width, height, pixels);
        return made;
    }
}
