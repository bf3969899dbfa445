namespace Kinematics;

/// <summary>What the damped values have in common.</summary>
internal static class Damping
{
    /// <summary>A motion below it is at rest.</summary>
    public const float Still = 0.0005f;

    /// <summary>The part of a speed that acts in this frame.</summary>
    public static float Share(float factor) => Math.Clamp(Time.Delta * factor, 0, 1);

    public static float Lerp(float from, float to, float part) => from + (to - from) * part;

    /// <summary>Ends in the wrong order meet in their middle.</summary>
    public static (float Min, float Max) Order(float min, float max) => min > max ? ((min + max) / 2, (min + max) / 2) : (min, max);
}
