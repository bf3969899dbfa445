using System.Reflection;

namespace Quarrowfall.Engine.Animation;

/// <summary>
/// How a change gathers and loses speed. Each function takes the progress from 0 to 1 and answers how far the change has come;
/// "back", "elastic" and "spring" go beyond the end on their way.
/// </summary>
public static class Easing
{
    private const float Overshoot = 1.70158f, OvershootBothWays = Overshoot * 1.525f;
    private const float Period = 0.3f, Shift = Period / 4;

    private static readonly Dictionary<string, Func<float, float>> ByName = typeof(Easing)
        .GetMethods(BindingFlags.Public | BindingFlags.Static)
        .Where(static method => method.ReturnType == typeof(float))
        .ToDictionary(static method => method.Name, static method => method.CreateDelegate<Func<float, float>>(), StringComparer.OrdinalIgnoreCase);

    /// <summary>Finds a function by its name in data, "easeOutBack"; null for an unknown one.</summary>
    public static Func<float, float>? Find(string name) => ByName.GetValueOrDefault(name);

    public static float Linear(float t) => t;

    /// <summary>Sets out and arrives at rest, more gently than the others.</summary>
    public static float SmoothStep(float t) => t * t * (3 - 2 * t);

    public static float Spring(float t)
    {
        t = Math.Clamp(t, 0, 1);
        return (MathF.Sin(MathF.PI * t * (0.2f + 2.5f * t * t * t)) * MathF.Pow(1 - t, 2.2f) + t) * (1 + 1.2f * (1 - t));
    }

    public static float EaseInQuad(float t) => t * t;
    public static float EaseOutQuad(float t) => -t * (t - 2);
    public static float EaseInOutQuad(float t) => (t *= 2) < 1 ? 0.5f * t * t : -0.5f * ((t - 1) * (t - 3) - 1);

    public static float EaseInCubic(float t) => t * t * t;
    public static float EaseOutCubic(float t) => (t -= 1) * t * t + 1;
    public static float EaseInOutCubic(float t) => (t *= 2) < 1 ? 0.5f * t * t * t : 0.5f * ((t -= 2) * t * t + 2);

    public static float EaseInQuart(float t) => t * t * t * t;
    public static float EaseOutQuart(float t) => -((t -= 1) * t * t * t - 1);
    public static float EaseInOutQuart(float t) => (t *= 2) < 1 ? 0.5f * t * t * t * t : -0.5f * ((t -= 2) * t * t * t - 2);

    public static float EaseInQuint(float t) => t * t * t * t * t;
    public static float EaseOutQuint(float t) => (t -= 1) * t * t * t * t + 1;
    public static float EaseInOutQuint(float t) => (t *= 2) < 1 ? 0.5f * t * t * t * t * t : 0.5f * ((t -= 2) * t * t * t * t + 2);

    public static float EaseInSine(float t) => 1 - MathF.Cos(t * MathF.PI / 2);
    public static float EaseOutSine(float t) => MathF.Sin(t * MathF.PI / 2);
    public static float EaseInOutSine(float t) => -0.5f * (MathF.Cos(MathF.PI * t) - 1);

    public static float EaseInExpo(float t) => MathF.Pow(2, 10 * (t - 1));
    public static float EaseOutExpo(float t) => 1 - MathF.Pow(2, -10 * t);
    public static float EaseInOutExpo(float t) => (t *= 2) < 1 ? 0.5f * MathF.Pow(2, 10 * (t - 1)) : 0.5f * (2 - MathF.Pow(2, -10 * (t - 1)));

    public static float EaseInCirc(float t) => -(MathF.Sqrt(1 - t * t) - 1);
    public static float EaseOutCirc(float t) => MathF.Sqrt(1 - (t - 1) * (t - 1));
    public static float EaseInOutCirc(float t) => (t *= 2) < 1 ? -0.5f * (MathF.Sqrt(1 - t * t) - 1) : 0.5f * (MathF.Sqrt(1 - (t -= 2) * t) + 1);

    public static float EaseInBounce(float t) => 1 - EaseOutBounce(1 - t);

    public static float EaseOutBounce(float t)
    {
        const float length = 2.75f, height = 7.5625f;
        return t switch
        {
            < 1 / length => height * t * t,
            < 2 / length => height * (t -= 1.5f / length) * t + 0.75f,
            _ when t < 2.5 / 2.75 => height * (t -= 2.25f / length) * t + 0.9375f,
            _ => height * (t -= 2.625f / length) * t + 0.984375f,
        };
    }

    public static float EaseInOutBounce(float t) => t < 0.5f ? 0.5f * EaseInBounce(2 * t) : 0.5f * EaseOutBounce(2 * t - 1) + 0.5f;

    public static float EaseInBack(float t) => t * t * ((Overshoot + 1) * t - Overshoot);
    public static float EaseOutBack(float t) => (t -= 1) * t * ((Overshoot + 1) * t + Overshoot) + 1;

    public static float EaseInOutBack(float t) => (t *= 2) < 1
        ? 0.5f * t * t * ((OvershootBothWays + 1) * t - OvershootBothWays)
        : 0.5f * ((t -= 2) * t * ((OvershootBothWays + 1) * t + OvershootBothWays) + 2);

    public static float EaseInElastic(float t) => t is 0 or 1 ? t : -(MathF.Pow(2, 10 * (t - 1)) * Wave(t - 1));
    public static float EaseOutElastic(float t) => t is 0 or 1 ? t : MathF.Pow(2, -10 * t) * Wave(t) + 1;

    public static float EaseInOutElastic(float t)
    {
        if (t is 0 or 1)
            return t;
        t = 2 * t - 1;
        return t < 0 ? -0.5f * MathF.Pow(2, 10 * t) * Wave(t) : 0.5f * MathF.Pow(2, -10 * t) * Wave(t) + 1;
    }

    private static float Wave(float t) => MathF.Sin((t - Shift) * 2 * MathF.PI / Period);
}
