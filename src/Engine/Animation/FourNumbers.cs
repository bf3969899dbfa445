namespace Quarrowfall.Engine.Animation;

/// <summary>Packs every kind of value that can change bit by bit into four numbers, and back. Compiled members call these by name.</summary>
internal static class FourNumbers
{
    public static int CountOf(Type type) =>
        type == typeof(float) || type == typeof(double) || type == typeof(int) ? 1
        : type == typeof(Vector2) ? 2
        : type == typeof(Vector3) ? 3
        : type == typeof(Vector4) || type == typeof(Color) ? 4
        : 0;

    public static Vector4 From(float value) => new(value, 0, 0, 0);
    public static Vector4 From(double value) => new((float)value, 0, 0, 0);
    public static Vector4 From(int value) => new(value, 0, 0, 0);
    public static Vector4 From(Vector2 value) => new(value, 0, 0);
    public static Vector4 From(Vector3 value) => new(value, 0);
    public static Vector4 From(Vector4 value) => value;
    public static Vector4 From(Color value) => value.ToVector();

    public static float ToSingle(Vector4 value) => value.X;
    public static double ToDouble(Vector4 value) => value.X;
    public static int ToInt32(Vector4 value) => (int)MathF.Round(value.X);
    public static Vector2 ToVector2(Vector4 value) => new(value.X, value.Y);
    public static Vector3 ToVector3(Vector4 value) => new(value.X, value.Y, value.Z);
    public static Vector4 ToVector4(Vector4 value) => value;
    public static Color ToColor(Vector4 value) => new(value.X, value.Y, value.Z, value.W);
}
