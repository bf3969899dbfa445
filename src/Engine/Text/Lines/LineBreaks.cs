namespace Quarrowfall.Engine.Text.Lines;

/// <summary>
/// Where a line may end: behind a blank or a hyphen, and around Chinese characters, except before closing
/// and behind opening punctuation.
/// </summary>
internal static class LineBreaks
{
    private const string NeverFirst = "，。、！？；：）】》」』”’…—·％,.!?;:)]}%»";
    private const string NeverLast = "（【《「『“‘([{«¥$";

    /// <summary>Shorter endings stay with their word, like those of "кого-то".</summary>
    private const int ShortestPart = 4;

    /// <summary>A dash between words closes a line, and doesn't begin one.</summary>
    private const char Dash = '—';

    /// <param name="at">The character with which the next line would begin.</param>
    public static bool IsAllowed(ReadOnlySpan<char> text, int at)
    {
        char before = at > 0 ? text[at - 1] : ' ', after = text[at];
        if (char.IsWhiteSpace(after) || before == ' ' && after == Dash)
            return false;
        if (before is ' ' or '\u200B' || before == '-' && StartsWithLetters(text[at..], ShortestPart))
            return true;
        return (IsIdeograph(before) || IsIdeograph(after)) && !NeverFirst.Contains(after) && !NeverLast.Contains(before);
    }

    private static bool StartsWithLetters(ReadOnlySpan<char> text, int count)
    {
        if (text.Length < count)
            return false;
        foreach (char character in text[..count])
            if (!char.IsLetter(character))
                return false;
        return true;
    }

    /// <summary>Chinese and Japanese characters, their punctuation and full-width forms, and emoji.</summary>
    private static bool IsIdeograph(char character) =>
        character is >= '\u2E80' and <= '\u9FFF' or >= '\uF900' and <= '\uFAFF' or >= '\uFF00' and <= '\uFFEF' || char.IsSurrogate(character);
}
