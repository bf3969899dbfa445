namespace Quarrowfall.Engine.Text.Lines;

/// <summary>
/// Where a line may end: behind a blank or a hyphen, and around Chinese characters, except before closing
/// and behind opening punctuation.
/// </summary>
internal static class LineBreaks
{
    private const string NeverFirst = "，。、！？；：）】》」』”’…—·％,.!?;:)]}%»";
    private const string NeverLast = "（【《「『“‘([{«¥$";

    public static bool IsAllowed(char before, char after)
    {
        if (char.IsWhiteSpace(after))
            return false;
        if (before == ' ' || before == '\u200B' || before == '-' && char.IsLetter(after))
            return true;
        return (IsIdeograph(before) || IsIdeograph(after)) && !NeverFirst.Contains(after) && !NeverLast.Contains(before);
    }

    /// <summary>Chinese and Japanese characters, their punctuation and full-width forms, and emoji.</summary>
    private static bool IsIdeograph(char character) =>
        character is >= '\u2E80' and <= '\u9FFF' or >= '\uF900' and <= '\uFAFF' or >= '\uFF00' and <= '\uFFEF' || char.IsSurrogate(character);
}
