using System.Globalization;

namespace Quarrowfall.Engine.Maths;

/// <summary>A number that is drawn anew each time between two ends; in templates "0.5 1.2", or "2" for always the same.</summary>
public readonly record struct FloatRange(float Min, float Max) : IParsable<FloatRange>
{
    public static implicit operator FloatRange(float both) => new(both, both);

    public float Pick() => Min == Max ? Min : Chance.Range(Min, Max);

    public static FloatRange Parse(string text, IFormatProvider? provider = null) =>
        TryParse(text, provider, out FloatRange range) ? range : throw new FormatException($"\"{text}\" is neither a number nor two");

    public static bool TryParse(string? text, IFormatProvider? provider, out FloatRange result)
    {
        string[] parts = (text ?? "").Split(' ', StringSplitOptions.RemoveEmptyEntries);
        result = default;
        if (parts.Length is not (1 or 2)
            || !float.TryParse(parts[0], NumberStyles.Float, CultureInfo.InvariantCulture, out float min)
            || !float.TryParse(parts[^1], NumberStyles.Float, CultureInfo.InvariantCulture, out float max))
            return false;
        result = new(min, max);
        return true;
    }
}
