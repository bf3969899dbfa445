using System.Globalization;
using System.Text;

namespace Quarrowfall.Engine.Text.Fonts;

/// <summary>Chooses the font for each character: a built-in one, else one of the machine's.</summary>
internal static class FontChain
{
    private const int BoldFrom = 600;

    /// <summary>The font for the character at a place; what joins or changes the character before it stays in that one's font.</summary>
    public static FontFace Choose(Rune character, int weight, FontFace? before)
    {
        FontFace main = BuiltInFont.Get(weight);
        if (character.Value < 0x250)
            return main;
        if (before is not null && JoinsPrevious(character))
            return before;
        if (main.Has(character.Value))
            return main;
        FontFace chinese = BuiltInFont.GetChinese(weight >= BoldFrom ? 700 : 400);
        return chinese.Has(character.Value) ? chinese : SystemFonts.Find(character.Value, weight >= BoldFrom) ?? main;
    }

    private static bool JoinsPrevious(Rune character) =>
        Rune.GetUnicodeCategory(character) is UnicodeCategory.NonSpacingMark or UnicodeCategory.EnclosingMark or UnicodeCategory.Format
        || character.Value is >= 0x1F3FB and <= 0x1F3FF;
}
