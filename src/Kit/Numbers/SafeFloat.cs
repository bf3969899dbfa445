/*
 * Holds a float as mult × number + offset and decodes it on each read. Every assignment through
 * Val draws a new offset and factor, so equal numbers usually have different fields; equality and
 * hashing therefore go through Val. Other arithmetic runs on plain floats through the implicit
 * conversions.
 */
using System.Globalization;

namespace Quarrowfall.Kit.Numbers;

/// <summary>A <see cref="SafeInt"/> for fractions. The last digits may change on the way through it.</summary>
public struct SafeFloat : IEquatable<SafeFloat>
{
    private float value, offset, mult;

    public SafeFloat(float number) => Val = number;

    public float Val
    {
        // A default struct has mult 0; reading that as 1 makes it 0 instead of NaN.
        readonly get => (value - offset) / (mult == 0 ? 1 : mult);
        set
        {
            offset = Chance.Range(-1000f, 1000f);
            mult = Chance.Range(0.01f, 100f) * (Chance.Value > 0.5f ? 1 : -1);
            // With offset 5 and mult 2, 10 is stored as 25 and read back as (25 - 5) / 2.
            this.value = mult * value + offset;
        }
    }

    public static implicit operator SafeFloat(float number) => new(number);
    public static implicit operator float(SafeFloat number) => number.Val;

    /// <summary>
    /// Without these operators, the conversion to float would let a zero divisor give infinity or
    /// NaN.
    /// </summary>
    public static SafeFloat operator /(SafeFloat a, SafeFloat b) => Divide(a, b);
    public static SafeFloat operator /(SafeFloat a, float b) => Divide(a, b);
    public static SafeFloat operator /(float a, SafeFloat b) => Divide(a, b);

    private static float Divide(float a, float b) => b == 0 ? 0 : a / b;

    public readonly bool Equals(SafeFloat other) => Val == other.Val;
    public readonly override bool Equals(object? other) => other is SafeFloat safe ? Equals(safe) : other is float number && Val == number;
    public readonly override int GetHashCode() => Val.GetHashCode();

    public readonly override string ToString() => string.Create(CultureInfo.InvariantCulture, $"{value}:{offset}:{mult}");

    public static bool TryParse(string text, out SafeFloat number)
    {
        number = 0;
        string[] parts = text.Split(':');
        Span<float> fields = stackalloc float[3];
        if (parts.Length is not (1 or 3))
            return false;
        for (int i = 0; i < parts.Length; i++)
            if (!float.TryParse(parts[i], NumberStyles.Float, CultureInfo.InvariantCulture, out fields[i]))
                return false;
        // Taking Val encodes the number afresh: "25:5:2" gives 10 under a new offset and factor.
        number = parts.Length == 1 ? fields[0] : new SafeFloat { value = fields[0], offset = fields[1], mult = fields[2] }.Val;
        return true;
    }
}
