namespace Quarrowfall.Engine.Animation;

/// <summary>Reads the keys of a track for the kind of member that it moves.</summary>
internal static class TrackKeys
{
    private const string Parts = "xyzw", ColorParts = "rgba";

    /// <summary>One curve for each number of the member's value; none where the track leaves a number alone.</summary>
    public static Curve?[] ParseCurves(string keys, Member member, string? part)
    {
        Curve?[] curves = new Curve?[member.Count];
        bool isColor = member.Type == typeof(Color);
        if (member.Count == 1 || part != null)
        {
            int index = part == null ? 0 : (isColor ? ColorParts : Parts).IndexOf(part, StringComparison.OrdinalIgnoreCase);
            if (index < 0 || index >= member.Count)
                throw new FormatException($"a {member.Type.Name} has no part \"{part}\"");
            curves[index] = Curve.Parse(keys);
            return curves;
        }

        string[] texts = keys.Split(',', StringSplitOptions.TrimEntries);
        CurveKey[][] channels = [.. Enumerable.Range(0, member.Count).Select(_ => new CurveKey[texts.Length])];
        int given = 0;
        for (int i = 0; i < texts.Length; i++)
        {
            string[] words = texts[i].Split(' ', StringSplitOptions.RemoveEmptyEntries);
            if (words.Length == 0)
                throw new FormatException("there is a comma too many");
            Func<float, float>? easing = Easing.Find(words[^1]);
            float[] values = Values(words[1..(easing == null ? words.Length : words.Length - 1)], isColor, texts[i]);
            if (i > 0 && values.Length != given || values.Length > member.Count)
                throw new FormatException($"\"{texts[i]}\" has {values.Length} numbers after its time");
            given = values.Length;
            for (int channel = 0; channel < given; channel++)
                channels[channel][i] = new(Curve.Number(words[0]), values[channel], Easing: easing ?? Easing.Linear);
        }

        // One number alone scales a thing evenly, or turns it in the picture's plane.
        bool isTurn = given == 1 && member == Member.OfObject("turn"), isScale = given == 1 && member == Member.OfObject("scale");
        for (int channel = 0; channel < given; channel++)
            curves[isTurn ? 2 : channel] = new(channels[channel]);
        if (isScale)
            curves[1] = curves[0];
        return curves;
    }

    /// <summary>Values that change at their moment: flags, names, pictures.</summary>
    public static (float, object?)[] ParseHeld(string keys, Type type) =>
    [
        .. keys.Split(',', StringSplitOptions.TrimEntries).Select(text =>
        {
            int blank = text.IndexOf(' ');
            return blank < 0
                ? throw new FormatException($"\"{text}\" is no time with a value")
                : (Curve.Number(text[..blank]), ValueReader.Read(text[blank..].Trim(), type, null, null));
        }).OrderBy(static key => key.Item1),
    ];

    private static float[] Values(string[] words, bool isColor, string text)
    {
        if (!isColor)
            return [.. words.Select(Curve.Number)];
        return words.Length == 1 && Color.TryParse(words[0], out Color color)
            ? [color.R, color.G, color.B, color.A]
            : throw new FormatException($"\"{text}\" is no time with a colour like #ffcc00");
    }
}
