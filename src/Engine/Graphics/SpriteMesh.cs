using System.Numerics;

namespace Quarrowfall.Engine.Graphics;

/// <summary>A sprite's own shape, for what bends: corners in its node's plane, their places in the picture, and triangles.</summary>
public sealed class SpriteMesh(Vector2[] corners, Vector2[] texture, int[] triangles)
{
    public Vector2[] Corners { get; } = corners;

    /// <summary>Fractions of the picture from its lower left corner.</summary>
    public Vector2[] Texture { get; } = texture;

    public int[] Triangles { get; } = triangles;
}
