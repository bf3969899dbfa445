using System.Text;
using HarfBuzzSharp;
using Quarrowfall.Engine.Text.Fonts;
using Buffer = HarfBuzzSharp.Buffer;

namespace Quarrowfall.Engine.Text.Lines;

/// <summary>Turns a marked text into glyphs at their nominal size, before it is known where its lines end.</summary>
internal static class TextShaper
{
    private const int BoldWeight = 700;

    /// <summary>A picture in the line is as high as this part of the letters' size.</summary>
    private const float PictureHeight = 1.2f;

    private static readonly Buffer Buffer = new();
    private static readonly Feature[] Features = [];

    public static void Shape(MarkedText text, float size, int weight, IReadOnlyList<Graphics.Sprite> pictures, List<Glyph> glyphs)
    {
        glyphs.Clear();
        ReadOnlySpan<TextMark> marks = text.Marks;
        for (int i = 0; i < marks.Length; i++)
        {
            int end = i + 1 < marks.Length ? marks[i + 1].Start : text.Characters.Length;
            float ownSize = marks[i].Size ?? size;
            if (marks[i].Picture >= 0)
                glyphs.Add(Picture(marks[i], i, ownSize, pictures));
            else
                ShapeMark(text.Characters, marks[i].Start, end, i, ownSize, marks[i].IsBold ? Math.Max(weight, BoldWeight) : weight, glyphs);
        }
    }

    private static Glyph Picture(in TextMark mark, int index, float size, IReadOnlyList<Graphics.Sprite> pictures)
    {
        Graphics.Sprite? sprite = mark.Picture < pictures.Count ? pictures[mark.Picture] : null;
        float width = sprite is { Size.Y: > 0 } ? sprite.Size.X / sprite.Size.Y * PictureHeight : PictureHeight;
        return new() { Picture = sprite, Character = mark.Start, Mark = index, Size = size, Advance = width * size };
    }

    /// <summary>Cuts the stretch where the font changes and at the ends of lines.</summary>
    private static void ShapeMark(ReadOnlySpan<char> text, int start, int end, int mark, float size, int weight, List<Glyph> glyphs)
    {
        FontFace? face = null;
        int runStart = start;
        for (int i = start; i < end;)
        {
            Rune.DecodeFromUtf16(text[i..end], out Rune character, out int length);
            if (character.Value == '\n')
            {
                ShapeRun(text, runStart, i, face, mark, size, glyphs);
                glyphs.Add(new() { Character = i, Mark = mark, Size = size, IsLineEnd = true });
                runStart = i + 1;
                face = null;
            }
            else if (FontChain.Choose(character, weight, face) is var chosen && chosen != face)
            {
                ShapeRun(text, runStart, i, face, mark, size, glyphs);
                runStart = i;
                face = chosen;
            }
            i += length;
        }
        ShapeRun(text, runStart, end, face, mark, size, glyphs);
    }

    private static void ShapeRun(ReadOnlySpan<char> text, int start, int end, FontFace? face, int mark, float size, List<Glyph> glyphs)
    {
        if (face is null || start == end)
            return;
        Buffer.ClearContents();
        Buffer.AddUtf16(text, start, end - start);
        Buffer.GuessSegmentProperties();
        Buffer.Direction = Direction.LeftToRight;
        face.Shaper.Shape(Buffer, Features);

        float scale = size / face.UnitsPerEm;
        ReadOnlySpan<GlyphInfo> infos = Buffer.GetGlyphInfoSpan();
        ReadOnlySpan<GlyphPosition> positions = Buffer.GetGlyphPositionSpan();
        for (int i = 0; i < infos.Length; i++)
            glyphs.Add(new()
            {
                Face = face,
                Id = (ushort)infos[i].Codepoint,
                Character = (int)infos[i].Cluster,
                Mark = mark,
                Size = size,
                Advance = positions[i].XAdvance * scale,
                Offset = new(positions[i].XOffset * scale, positions[i].YOffset * scale),
            });
    }
}
