namespace Quarrowfall.Engine.Graphics;

/// <summary>A corner of a mesh: its place in the world, the place in the picture as fractions from its lower left corner, and its colour.</summary>
public readonly record struct Vertex(Vector2 Position, Vector2 Texture, Color Color);
