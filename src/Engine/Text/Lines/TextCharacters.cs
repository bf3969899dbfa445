namespace Quarrowfall.Engine.Text.Lines;

/// <summary>Says where each character of a laid-out text stands.</summary>
internal static class TextCharacters
{
    public static void List(TextLayout layout, float unit, List<TextCharacter> into)
    {
        into.Clear();
        ReadOnlySpan<char> text = layout.Text.Characters[..layout.CharacterCount];
        ReadOnlySpan<Glyph> glyphs = layout.Glyphs;
        for (int i = 0; i < glyphs.Length;)
        {
            // Several glyphs may stand for one character, and one for several.
            int first = glyphs[i].Character, end = i + 1;
            float advance = glyphs[i].Advance;
            for (; end < glyphs.Length && glyphs[end].Character == first; end++)
                advance += glyphs[end].Advance;
            int last = end < glyphs.Length ? glyphs[end].Character : text.Length;
            Add(text[first..last], glyphs[i], advance, layout.Scale, unit, into);
            i = end;
        }
    }

    private static void Add(ReadOnlySpan<char> characters, in Glyph glyph, float advance, float scale, float unit, List<TextCharacter> into)
    {
        // The second half of a surrogate pair has no width of its own.
        int shares = 0;
        foreach (char character in characters)
            shares += char.IsLowSurrogate(character) ? 0 : 1;

        float size = glyph.Size * scale, share = advance * scale / Math.Max(1, shares), x = glyph.Place.X;
        foreach (char character in characters)
        {
            float width = char.IsLowSurrogate(character) ? 0 : share;
            bool isVisible = width > 0 && !char.IsWhiteSpace(character);
            into.Add(new(character, isVisible, glyph.Line,
                new Vector2(x, glyph.Place.Y - TextLayout.Descent * size) * unit, new Vector2(x + width, glyph.Place.Y + TextLayout.Ascent * size) * unit));
            x += width;
        }
    }
}
