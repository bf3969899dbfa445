using System.Globalization;

namespace Quarrowfall.Kit.Numbers;

/// <summary>
/// A number that stands in memory as offset + mult × number, so that a memory search doesn't find the player's coins.
/// It counts as an int in all arithmetic. The largest numbers, beyond ±2,147,482,647, stop there.
/// </summary>
public struct SafeInt : IEquatable<SafeInt>
{
    private int value, offset, mult;

    public SafeInt(int number) => Val = number;

    public int Val
    {
        // In 64 bits, because -2^31 divided by -1 has no place in 32; a number that was never set has no factor yet.
        readonly get => (int)((long)(value - offset) / (mult == 0 ? 1 : mult));
        set
        {
            const int widestOffset = 1000, largestFactor = 99, largest = int.MaxValue - widestOffset;
            value = Math.Clamp(value, -largest, largest);
            offset = Chance.Range(-widestOffset, widestOffset);

            // A large number gets a small factor, so that the product keeps its place in 32 bits.
            mult = Chance.Range(1, Math.Min(largestFactor, largest / Math.Max(Math.Abs(value), 1)) + 1) * (Chance.Value > 0.5f ? 1 : -1);
            this.value = offset + mult * value;
        }
    }

    public static implicit operator SafeInt(int number) => new(number);
    public static implicit operator int(SafeInt number) => number.Val;

    // A division by nothing gives nothing: prices and shares are divided by amounts that may be 0.
    public static SafeInt operator /(SafeInt a, SafeInt b) => Divide(a, b);
    public static SafeInt operator /(SafeInt a, int b) => Divide(a, b);
    public static SafeInt operator /(int a, SafeInt b) => Divide(a, b);

    private static int Divide(int a, int b) => b == 0 ? 0 : (int)((long)a / b);

    public readonly bool Equals(SafeInt other) => Val == other.Val;
    public readonly override bool Equals(object? other) => other is SafeInt safe ? Equals(safe) : other is int number && Val == number;
    public readonly override int GetHashCode() => Val;

    /// <summary>The form that save files hold: "value:offset:mult".</summary>
    public readonly override string ToString() => string.Create(CultureInfo.InvariantCulture, $"{value}:{offset}:{mult}");

    /// <summary>Reads the saved form, or a plain number as older saves hold it.</summary>
    public static bool TryParse(string text, out SafeInt number)
    {
        number = 0;
        string[] parts = text.Split(':');
        Span<int> fields = stackalloc int[3];
        if (parts.Length is not (1 or 3))
            return false;
        for (int i = 0; i < parts.Length; i++)
            if (!int.TryParse(parts[i], NumberStyles.Integer, CultureInfo.InvariantCulture, out fields[i]))
                return false;
        if (parts.Length == 1)
            number = fields[0];
        else if (fields[2] != 0)
            number = new SafeInt { value = fields[0], offset = fields[1], mult = fields[2] }.Val;
        return true;
    }
}
