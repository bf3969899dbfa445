namespace Quarrowfall.Engine.Maths;

/// <summary>An upright rectangle; y points up, so (X, Y) is its lower left corner.</summary>
public readonly record struct Rect(float X, float Y, float Width, float Height)
{
    public float Right => X + Width;
    public float Top => Y + Height;
    public Vector2 Min => new(X, Y);
    public Vector2 Max => new(Right, Top);
    public Vector2 Size => new(Width, Height);
    public Vector2 Center => new(X + Width / 2, Y + Height / 2);

    public static Rect Around(Vector2 center, Vector2 size) => new(center.X - size.X / 2, center.Y - size.Y / 2, size.X, size.Y);

    public static Rect FromCorners(Vector2 min, Vector2 max) => new(min.X, min.Y, max.X - min.X, max.Y - min.Y);

    public bool Contains(Vector2 point) => point.X >= X && point.X < Right && point.Y >= Y && point.Y < Top;

    public bool Overlaps(Rect other) => other.X < Right && X < other.Right && other.Y < Top && Y < other.Top;

    public Rect Intersect(Rect other)
    {
        Vector2 min = Vector2.Max(Min, other.Min), max = Vector2.Min(Max, other.Max);
        return FromCorners(min, Vector2.Max(min, max));
    }

    public Rect MovedTo(Vector2 min) => new(min.X, min.Y, Width, Height);

    public Rect Union(Rect other) => FromCorners(Vector2.Min(Min, other.Min), Vector2.Max(Max, other.Max));

    /// <summary>The upright rectangle around this one after it was moved, turned or scaled.</summary>
    public Rect Transform(in Matrix3x2 matrix)
    {
        Vector2 center = Vector2.Transform(Center, matrix);
        Vector2 half = new(
            (MathF.Abs(Width * matrix.M11) + MathF.Abs(Height * matrix.M21)) / 2,
            (MathF.Abs(Width * matrix.M12) + MathF.Abs(Height * matrix.M22)) / 2);
        return FromCorners(center - half, center + half);
    }
}
