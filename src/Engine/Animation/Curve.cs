using System.Globalization;

namespace Quarrowfall.Engine.Animation;

/// <summary>
/// A value that changes with time or progress. In templates "0 0, 0.5 1, 1 0" are points joined by straight lines;
/// "0.5 1 easeOutBack" eases the way to its point, "0.5 1 0 2" gives it tangents (before and behind it);
/// a single number is a constant, a single name the easing from 0 to 1.
/// </summary>
public sealed class Curve : ISharedAsset, IParsable<Curve>
{
    public static readonly Curve Linear = Ease(Easing.Linear);

    private readonly CurveKey[] keys;

    public Curve(params CurveKey[] keys)
    {
        if (keys.Length == 0)
            throw new ArgumentException("A curve needs a key.");
        this.keys = [.. keys.OrderBy(static key => key.Time)];
    }

    public static Curve Constant(float value) => new(new CurveKey(0, value));

    /// <summary>From 0 to 1 by an easing.</summary>
    public static Curve Ease(Func<float, float> easing) => new(new(0, 0), new(1, 1, Easing: easing));

    /// <summary>The value at any time; before the first and behind the last key the curve goes on level.</summary>
    public float Evaluate(float time)
    {
        int next = 0;
        while (next < keys.Length && keys[next].Time <= time)
            next++;
        if (next == 0)
            return keys[0].Value;
        if (next == keys.Length)
            return keys[^1].Value;

        ref readonly CurveKey from = ref keys[next - 1], to = ref keys[next];
        float span = to.Time - from.Time, t = (time - from.Time) / span;
        if (to.Easing is { } easing)
            return from.Value + (to.Value - from.Value) * easing(t);
        float t2 = t * t, t3 = t2 * t;
        return (2 * t3 - 3 * t2 + 1) * from.Value + (t3 - 2 * t2 + t) * span * from.OutTangent
            + (3 * t2 - 2 * t3) * to.Value + (t3 - t2) * span * to.InTangent;
    }

    public static Curve Parse(string text, IFormatProvider? provider = null)
    {
        if (Easing.Find(text) is { } easing)
            return Ease(easing);
        string[] parts = text.Split(',', StringSplitOptions.TrimEntries);
        if (parts.Length == 1 && float.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out float constant))
            return Constant(constant);
        return new([.. parts.Select(ParseKey)]);
    }

    public static bool TryParse(string? text, IFormatProvider? provider, out Curve result)
    {
        try
        {
            result = Parse(text ?? "");
            return true;
        }
        catch (FormatException)
        {
            result = Linear;
            return false;
        }
    }

    private static CurveKey ParseKey(string text)
    {
        string[] words = text.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        if (words.Length == 3 && Easing.Find(words[2]) is { } easing)
            return new(Number(words[0]), Number(words[1]), Easing: easing);
        return words.Length switch
        {
            2 => new(Number(words[0]), Number(words[1]), Easing: Easing.Linear),
            4 => new(Number(words[0]), Number(words[1]), Number(words[2]), Number(words[3])),
            _ => throw new FormatException($"\"{text}\" is no key of a curve: time, value, and perhaps an easing or two tangents"),
        };
    }

    internal static float Number(string text) =>
        float.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out float number) ? number : throw new FormatException($"\"{text}\" is no number");
}
