using System.Runtime.InteropServices;
using Quarrowfall.Engine.Text.Fonts;

namespace Quarrowfall.Engine.Text.Lines;

/// <summary>What a text must keep to. Without width there is no limit to the sides, without height none below.</summary>
internal readonly record struct TextFrame(Rect Area, TextAlign Align, bool Wrap, bool Fit, float LineSpacing, int MaxLines);

/// <summary>Breaks a text's glyphs into lines, finds the size at which they fit, and gives each its place.</summary>
internal sealed class TextLayout
{
    // Parts of the letters' size, those of the built-in font, so that a line in another one doesn't jump.
    public const float Ascent = 0.96875f, Descent = 0.2412f, CapitalHeight = 0.7273f;

    private const float SmallestScale = 0.5f;

    /// <summary>The letters' sizes tried are this far apart: each needs its own glyph pictures.</summary>
    private const float SizeStep = 0.5f;

    /// <summary>Longer texts are read as paragraphs, which fill their lines.</summary>
    private const int MostBalanced = 4;

    /// <summary>Chinese signs whose right half is empty.</summary>
    private const string HalfEmpty = "！。？，、；：）】》」』";

    private readonly List<Glyph> glyphs = [];
    private readonly List<Line> lines = [];

    /// <summary>A word was too long for a line and had to be cut.</summary>
    private bool hasCutWord;

    private record struct Line(int Start, int End, float Width, float Size);

    public MarkedText Text { get; } = new();
    public ReadOnlySpan<Glyph> Glyphs => CollectionsMarshal.AsSpan(glyphs);
    public int LineCount => lines.Count;

    /// <summary>How many of the text's characters are laid out; fewer than it has when lines were left out.</summary>
    public int CharacterCount { get; private set; }

    /// <summary>What the glyphs' own measures are multiplied by to fit.</summary>
    public float Scale { get; private set; } = 1;

    /// <summary>The rectangle that the lines take.</summary>
    public Rect Bounds { get; private set; }

    public void Shape(float size, int weight, IReadOnlyList<Graphics.Sprite> pictures)
    {
        TextShaper.Shape(Text, size, weight, pictures, glyphs);
        CharacterCount = Text.Characters.Length;
    }

    /// <summary>The space that the shaped text takes at its full size.</summary>
    public Vector2 Measure(float width, float lineSpacing)
    {
        Break(width);
        return Extent(1, lineSpacing);
    }

    public void Place(in TextFrame frame, float size)
    {
        float width = frame.Wrap ? frame.Area.Width : 0;
        Scale = 1;
        Break(width);
        for (float smaller = size - SizeStep; frame.Fit && !Fits(frame) && smaller >= size * SmallestScale; smaller -= SizeStep)
        {
            Scale = smaller / size;
            Break(width / Scale);
        }
        if (frame.MaxLines > 0 && lines.Count > frame.MaxLines)
            CutLines(frame.MaxLines, frame.Area.Width / Scale);
        else if (width > 0 && (frame.Align & (TextAlign.Left | TextAlign.Right)) == 0 && lines.Count is > 1 and <= MostBalanced && !hasCutWord)
            Balance(width / Scale);
        PlaceLines(frame);
    }

    /// <summary>Makes centred lines about equally long, so that no word stands alone on the last one.</summary>
    private void Balance(float width)
    {
        int count = lines.Count;
        float tooNarrow = width / count / 2;
        for (int halvings = 0; halvings < 7; halvings++)
        {
            float middle = (tooNarrow + width) / 2;
            Break(middle);
            if (lines.Count > count || hasCutWord)
                tooNarrow = middle;
            else
                width = middle;
        }
        Break(width);
    }

    private bool Fits(in TextFrame frame)
    {
        if (frame.Area.Width <= 0)
            return true;
        if (hasCutWord || frame.MaxLines > 0 && lines.Count > frame.MaxLines)
            return false;
        Vector2 extent = Extent(Scale, frame.LineSpacing);

        // A single line may stand out of a low rectangle: its height is that of the font, not of the letters.
        return extent.X <= frame.Area.Width + 0.01f && (lines.Count == 1 || frame.Area.Height <= 0 || extent.Y <= frame.Area.Height + 0.01f);
    }

    private Vector2 Extent(float scale, float lineSpacing)
    {
        Vector2 extent = default;
        foreach (Line line in lines)
            extent = new(Math.Max(extent.X, line.Width), extent.Y + line.Size * (Ascent + Descent) * (extent.Y == 0 ? 1 : lineSpacing));
        return extent * scale;
    }

    private void Break(float width)
    {
        lines.Clear();
        hasCutWord = false;
        int start = 0, lastBreak = -1;
        float x = 0;
        ReadOnlySpan<Glyph> all = Glyphs;
        for (int i = 0; i < all.Length; i++)
        {
            if (all[i].IsLineEnd)
            {
                AddLine(start, i);
                (start, lastBreak, x) = (i + 1, -1, 0);
                continue;
            }
            if (i > start && LineBreaks.IsAllowed(Text.Characters, all[i].Character))
                lastBreak = i;
            x += all[i].Advance;
            if (width <= 0 || x - EmptyEnd(all[i]) <= width + 0.01f || i == start || char.IsWhiteSpace(Text.Characters[all[i].Character]))
                continue;
            int end = lastBreak > start ? lastBreak : i;
            hasCutWord |= lastBreak <= start;
            AddLine(start, end);
            (start, lastBreak, x) = (end, -1, 0);
            i = end - 1;
        }
        AddLine(start, all.Length);
    }

    /// <summary>Blanks at a line's end take no space, nor does the empty half of a Chinese sign: the line would stand beside its middle.</summary>
    private void AddLine(int start, int end)
    {
        ReadOnlySpan<Glyph> all = Glyphs;
        float width = 0, inked = 0, size = 0;
        for (int i = start; i < end; i++)
        {
            width += all[i].Advance;
            size = Math.Max(size, all[i].Size);
            if (!char.IsWhiteSpace(Text.Characters[all[i].Character]))
                inked = width - EmptyEnd(all[i]);
        }
        if (size == 0 && all.Length > 0)
            size = all[Math.Min(start, all.Length - 1)].Size;
        lines.Add(new(start, end, inked, size));
    }

    /// <summary>What a line doesn't need that ends with the sign.</summary>
    private float EmptyEnd(in Glyph last) => HalfEmpty.Contains(Text.Characters[last.Character]) ? last.Advance / 2 : 0;

    /// <summary>Leaves out what stands behind the last line that may be shown, and ends it with "…".</summary>
    private void CutLines(int count, float width)
    {
        lines.RemoveRange(count, lines.Count - count);
        Line last = lines[^1];
        Glyph at = glyphs[Math.Max(last.Start, last.End - 1)];
        FontFace face = at.Face ?? BuiltInFont.Get(500);
        if (!face.Shaper.TryGetNominalGlyph('…', out uint id))
            return;
        float advance = face.Shaper.GetHorizontalGlyphAdvance(id) * at.Size / face.UnitsPerEm;
        int end = last.End;
        float lineWidth = 0;
        foreach (ref readonly Glyph glyph in Glyphs[last.Start..end])
            lineWidth += glyph.Advance;
        while (end > last.Start + 1 && (lineWidth + advance > width || char.IsWhiteSpace(Text.Characters[glyphs[end - 1].Character])))
            lineWidth -= glyphs[--end].Advance;
        CharacterCount = end < glyphs.Count ? glyphs[end].Character : Text.Characters.Length;
        glyphs.RemoveRange(end, glyphs.Count - end);
        glyphs.Add(at with { Face = face, Id = (ushort)id, Advance = advance, Picture = null, Offset = default, Character = end > 0 ? glyphs[end - 1].Character : 0 });
        lines[^1] = last with { End = end + 1, Width = lineWidth + advance };
    }

    private void PlaceLines(in TextFrame frame)
    {
        Vector2 extent = Extent(Scale, frame.LineSpacing);
        Rect area = frame.Area;
        float top = (frame.Align & TextAlign.Top) != 0 ? area.Top
            : (frame.Align & TextAlign.Bottom) != 0 ? area.Y + extent.Y
            : area.Center.Y + extent.Y / 2;
        float left = Aligned(frame.Align, area, extent.X);
        Bounds = new(left, top - extent.Y, extent.X, extent.Y);

        Span<Glyph> all = CollectionsMarshal.AsSpan(glyphs);
        for (int i = 0; i < lines.Count; i++)
        {
            Line line = lines[i];
            float height = line.Size * Scale, x = Aligned(frame.Align, area, line.Width * Scale);
            float lineTop = i == 0 ? top : top + height * (Ascent + Descent) * (1 - frame.LineSpacing);
            for (int j = line.Start; j < line.End; j++)
            {
                all[j].Place = new(x, lineTop - height * Ascent);
                all[j].Line = i;
                x += all[j].Advance * Scale;
            }
            if (line.End < all.Length && all[line.End].IsLineEnd)
            {
                all[line.End].Place = new(x, lineTop - height * Ascent);
                all[line.End].Line = i;
            }
            top = lineTop - height * (Ascent + Descent);
        }
    }

    private static float Aligned(TextAlign align, Rect area, float width) =>
        (align & TextAlign.Left) != 0 ? area.X : (align & TextAlign.Right) != 0 ? area.Right - width : area.Center.X - width / 2;
}
