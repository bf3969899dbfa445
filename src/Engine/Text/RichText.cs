using System.Globalization;

namespace Quarrowfall.Engine.Text;

/// <summary>
/// Tags in a label's text: &lt;color=red&gt; or &lt;color=#ffcc00&gt;, &lt;size=30&gt;, &lt;b&gt;, &lt;material=heading&gt; (the outline of a text style),
/// each ended by its closing tag in any order, &lt;sprite=0&gt; for a picture in the line, and [ffcc00] to [-] for a colour.
/// What isn't a whole and known tag is shown as it stands.
/// </summary>
public static class RichText
{
    /// <summary>What a picture in the line counts as.</summary>
    internal const char PictureMark = '\uFFFC';

    /// <summary>Stands behind a bracket that opens no tag; it is never shown.</summary>
    private const char Guard = '\u2060';

    private const int LongestTag = 64;

    private static readonly Dictionary<string, Color> ColorNames = new(StringComparer.OrdinalIgnoreCase)
    {
        ["white"] = Color.White,
        ["black"] = Color.Black,
        ["grey"] = Color.FromBytes(140, 134, 152),
        ["red"] = Color.FromBytes(230, 60, 50),
        ["orange"] = Color.FromBytes(242, 140, 30),
        ["yellow"] = Color.FromBytes(255, 208, 60),
        ["green"] = Color.FromBytes(66, 178, 60),
        ["blue"] = Color.FromBytes(52, 132, 230),
        ["magenta"] = Color.FromBytes(216, 66, 196),
    };

    /// <summary>Makes a player's text safe to stand inside a text with tags: it shows letter for letter.</summary>
    public static string Escape(string text) => text.Replace("<", "<" + Guard).Replace("[", "[" + Guard);

    /// <summary>Takes the tags out of a text and notes where the look changes.</summary>
    internal static void Parse(string text, MarkedText into)
    {
        into.Clear();
        for (int i = 0; i < text.Length; i++)
        {
            char at = text[i];
            if (at is '<' or '[' && TagLength(text.AsSpan(i), into) is > 0 and var length)
                i += length - 1;
            else if (at != Guard)
                into.Add(at);
        }
    }

    /// <summary>Carries out the tag that a text begins with, and says how long it is; 0 when there is none.</summary>
    private static int TagLength(ReadOnlySpan<char> text, MarkedText into)
    {
        int end = text[..Math.Min(text.Length, LongestTag)].IndexOf(text[0] == '<' ? '>' : ']');
        if (end < 2)
            return 0;
        ReadOnlySpan<char> tag = text[1..end];
        bool isKnown = text[0] == '[' ? ReadBracket(tag, into) : tag[0] == '/' ? into.Close(KindOf(tag[1..])) : ReadTag(tag, into);
        return isKnown ? end + 1 : 0;
    }

    private static bool ReadBracket(ReadOnlySpan<char> tag, MarkedText into)
    {
        if (tag is "-")
            return into.Close(TagKind.Color);
        if (tag.Length != 6 || !uint.TryParse(tag, NumberStyles.AllowHexSpecifier, CultureInfo.InvariantCulture, out uint bits))
            return false;
        into.Open(Color.FromBytes((byte)(bits >> 16), (byte)(bits >> 8), (byte)bits));
        return true;
    }

    private static bool ReadTag(ReadOnlySpan<char> tag, MarkedText into)
    {
        int equals = tag.IndexOf('=');
        ReadOnlySpan<char> value = equals < 0 ? "" : tag[(equals + 1)..].Trim('"');
        switch (KindOf(equals < 0 ? tag : tag[..equals]))
        {
            case TagKind.Color when ReadColor(value.ToString()) is { } color:
                into.Open(color);
                return true;
            case TagKind.Size when float.TryParse(value, NumberStyles.Float, CultureInfo.InvariantCulture, out float size) && size is > 0 and < 1000:
                into.Open(size);
                return true;
            case TagKind.Bold when equals < 0:
                into.OpenBold();
                return true;
            case TagKind.Material when value.Length > 0:
                into.Open(TextStyles.Find(value.ToString()));
                return true;
            case TagKind.Picture when int.TryParse(value, NumberStyles.None, CultureInfo.InvariantCulture, out int picture):
                into.AddPicture(picture);
                return true;
            default:
                return false;
        }
    }

    private static TagKind KindOf(ReadOnlySpan<char> name) => name switch
    {
        "color" => TagKind.Color,
        "size" => TagKind.Size,
        "b" => TagKind.Bold,
        "material" => TagKind.Material,
        "sprite" => TagKind.Picture,
        _ => TagKind.None,
    };

    private static Color? ReadColor(string value) =>
        Color.TryParse(value, out Color color) || ColorNames.TryGetValue(value, out color) ? color : null;
}
