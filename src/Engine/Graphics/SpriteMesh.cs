namespace Quarrowfall.Engine.Graphics;

/// <summary>A sprite's own shape, for what bends: corners in its node's plane, their places in the picture, and triangles.</summary>
public sealed class SpriteMesh(Vector2[] corners, Vector2[] texture, int[] triangles)
{
    public Vector2[] Corners { get; } = corners;

    /// <summary>Fractions of the picture from its lower left corner.</summary>
    public Vector2[] Texture { get; } = texture;

    public int[] Triangles { get; } = triangles;

    /// <summary>A rectangle cut into pieces that can be bent one by one; its corners come row by row from below.</summary>
    public static SpriteMesh Grid(Rect bounds, int columns, int rows, bool isMirrored = false)
    {
        List<Vector2> corners = [], texture = [];
        List<int> triangles = [];
        for (int row = 0; row <= rows; row++)
            for (int column = 0; column <= columns; column++)
            {
                Vector2 part = new(column / (float)columns, row / (float)rows);
                int corner = corners.Count, above = corner + columns + 1;
                corners.Add(bounds.Min + bounds.Size * part);
                texture.Add(isMirrored ? part with { X = 1 - part.X } : part);
                if (row < rows && column < columns)
                    triangles.AddRange([corner, above, corner + 1, corner + 1, above, above + 1]);
            }
        return new([.. corners], [.. texture], [.. triangles]);
    }
}
