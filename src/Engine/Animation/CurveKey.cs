namespace Quarrowfall.Engine.Animation;

/// <summary>
/// A point that a curve passes. The way there from the key before follows an easing, or, without one, the tangents at both ends.
/// </summary>
public readonly record struct CurveKey(float Time, float Value, float InTangent = 0, float OutTangent = 0, Func<float, float>? Easing = null);
