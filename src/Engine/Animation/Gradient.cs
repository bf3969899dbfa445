using System.Globalization;

namespace Quarrowfall.Engine.Animation;

/// <summary>A colour that changes with time or progress; in templates "0 #ffcc00, 0.8 #ff6600, 1 #ff000000".</summary>
public sealed class Gradient : ISharedAsset, IParsable<Gradient>
{
    private readonly (float Time, Color Color)[] keys;

    public Gradient(params (float Time, Color Color)[] keys)
    {
        if (keys.Length == 0)
            throw new ArgumentException("A gradient needs a colour.");
        this.keys = [.. keys.OrderBy(static key => key.Time)];
    }

    public Color Evaluate(float time)
    {
        int next = 0;
        while (next < keys.Length && keys[next].Time <= time)
            next++;
        if (next == 0 || next == keys.Length)
            return keys[next == 0 ? 0 : ^1].Color;
        (float start, Color from) = keys[next - 1];
        (float end, Color to) = keys[next];
        return Color.Lerp(from, to, (time - start) / (end - start));
    }

    public static Gradient Parse(string text, IFormatProvider? provider = null) =>
        TryParse(text, provider, out Gradient result) ? result : throw new FormatException($"\"{text}\" is no gradient like \"0 #ffcc00, 1 #ff000000\"");

    public static bool TryParse(string? text, IFormatProvider? provider, out Gradient result)
    {
        string[] parts = (text ?? "").Split(',', StringSplitOptions.TrimEntries);
        (float, Color)[] keys = new (float, Color)[parts.Length];
        result = new((0, Color.White));
        for (int i = 0; i < parts.Length; i++)
        {
            int blank = parts[i].IndexOf(' ');
            if (blank < 0 || !float.TryParse(parts[i].AsSpan(0, blank), NumberStyles.Float, CultureInfo.InvariantCulture, out float time)
                || !Color.TryParse(parts[i][blank..].Trim(), out Color color))
                return false;
            keys[i] = (time, color);
        }
        result = new(keys);
        return true;
    }
}
