using System.Runtime.InteropServices;
using Quarrowfall.Engine.Text.Lines;

namespace Quarrowfall.Engine.Text.Drawing;

/// <summary>
/// The rectangles that show a text, in the order in which they are drawn: outlines and letters each lie under all of the next,
/// so that no letter's outline covers its neighbour. They are made for one size on the screen and then only moved and tinted.
/// </summary>
internal sealed class TextMesh
{
    /// <summary>Letters beyond these sizes on the screen are drawn from pictures of the nearest one.</summary>
    private const float SmallestLetters = 4, LargestLetters = 256;

    /// <summary>Sizes and outlines on the screen are rounded to this part of a pixel, so that texts can share pictures.</summary>
    private const float PixelStep = 0.25f;

    /// <summary>A renderer takes about 60,000 corners at once, and a long text has more.</summary>
    private const int MostQuads = 15_000;

    private static readonly List<int> Indices = [];
    private static Vertex[] vertices = new Vertex[256];

    private readonly List<Quad> quads = [];

    private record struct Quad(Texture? Page, Sprite? Picture, Vector2 Min, Vector2 Max, Vector2 TextureMin, Vector2 TextureMax, Color Top, Color Foot, bool IsUnder);

    /// <summary>How one layer shows a letter, and how far below its place.</summary>
    private readonly record struct Ink(float Outline, float Depth, Color Color, Color FootTint, bool IsUnder);

    private enum Part
    {
        Depth,
        Outline,
        Letters,
    }

    /// <summary>Makes the rectangles for letters that are drawn with the given number of pixels a unit.</summary>
    public void Build(TextLayout layout, TextStyle style, float pixelsAUnit)
    {
        quads.Clear();
        bool isOutlined = style.Outline > 0, hasDepth = isOutlined && style.Depth > 0;
        foreach (TextMark mark in layout.Text.Marks)
        {
            isOutlined |= mark.Material is { Outline: > 0 };
            hasDepth |= mark.Material is { Outline: > 0, Depth: > 0 };
        }
        if (hasDepth)
            AddLayer(layout, style, pixelsAUnit, Part.Depth);
        if (isOutlined)
            AddLayer(layout, style, pixelsAUnit, Part.Outline);
        AddLayer(layout, style, pixelsAUnit, Part.Letters);
    }

    private void AddLayer(TextLayout layout, TextStyle style, float pixelsAUnit, Part part)
    {
        ReadOnlySpan<TextMark> marks = layout.Text.Marks;
        foreach (ref readonly Glyph glyph in layout.Glyphs)
        {
            ref readonly TextMark mark = ref marks[glyph.Mark];
            TextStyle edge = mark.Material ?? style;
            if (glyph.Picture is { } picture)
            {
                if (part == Part.Letters)
                    AddPicture(glyph, picture, layout.Scale);
                continue;
            }
            if (glyph.Face is null || part is Part.Outline && edge.Outline <= 0 || part is Part.Depth && edge is not { Outline: > 0, Depth: > 0 })
                continue;

            AddGlyph(glyph, layout.Scale, pixelsAUnit, part switch
            {
                Part.Depth => new(edge.Outline, edge.Depth, edge.OutlineColor, Color.White, IsUnder: true),
                Part.Outline => new(edge.Outline, 0, edge.OutlineColor, Color.White, IsUnder: true),
                _ => new(0, 0, mark.Color ?? style.Color, mark.Color is null ? style.FootTint : Color.White, IsUnder: false),
            });
        }
    }

    private void AddPicture(in Glyph glyph, Sprite picture, float scale)
    {
        Vector2 size = new Vector2(glyph.Advance, glyph.Advance * picture.Size.Y / Math.Max(1, picture.Size.X)) * scale;

        // Its middle lies at half the height of the capital letters.
        Vector2 min = glyph.Place + new Vector2(0, (TextLayout.Ascent - TextLayout.Descent) / 2 * glyph.Size * scale - size.Y / 2);
        quads.Add(new(null, picture, min, min + size, Vector2.Zero, Vector2.One, Color.White, Color.White, IsUnder: false));
    }

    private void AddGlyph(in Glyph glyph, float scale, float pixelsAUnit, in Ink ink)
    {
        float shown = glyph.Size * scale * pixelsAUnit, size = Math.Clamp(Round(shown), SmallestLetters, LargestLetters);
        float stretch = Math.Abs(shown - size) < PixelStep ? 1 : shown / size;

        // The glyph's own point lies on whole pixels; small letters also know places between them, else their distances would be uneven.
        Vector2 pen = (glyph.Place + glyph.Offset * scale) * pixelsAUnit;
        int parts = size < 24 ? 4 : size < 48 ? 2 : 1;
        float x = MathF.Floor(pen.X * parts + 0.5f) / parts;
        Vector2 point = new(MathF.Floor(x), MathF.Round(pen.Y));
        GlyphPicture picture = GlyphAtlas.Get(new(glyph.Face!, glyph.Id, size, x - point.X, ink.Outline > 0 ? Math.Max(PixelStep, Round(ink.Outline * pixelsAUnit / stretch)) : 0));
        if (picture.Page is null)
            return;

        point.Y -= MathF.Round(ink.Depth * pixelsAUnit);
        float foot = glyph.Place.Y, height = TextLayout.CapitalHeight * glyph.Size * scale;
        Vector2 min = (point + picture.Min * stretch) / pixelsAUnit, max = (point + picture.Max * stretch) / pixelsAUnit;
        Color color = picture.IsColored ? Color.White.WithAlpha(ink.Color.A) : ink.Color;
        quads.Add(new(picture.Page, null, min, max, picture.TextureMin, picture.TextureMax,
            Tint(color, ink.FootTint, (max.Y - foot) / height), Tint(color, ink.FootTint, (min.Y - foot) / height), ink.IsUnder));
    }

    private static float Round(float pixels) => MathF.Round(pixels / PixelStep) * PixelStep;

    /// <summary>The colour at a height, 0 at the foot of the letters and 1 at the top of the capitals; it goes on evenly beyond both.</summary>
    private static Color Tint(Color color, Color foot, float height)
    {
        if (foot == Color.White)
            return color;
        Vector3 tint = Vector3.Clamp(Vector3.Lerp(new(foot.R, foot.G, foot.B), Vector3.One, height), Vector3.Zero, Vector3.One);
        return new(color.R * tint.X, color.G * tint.Y, color.B * tint.Z, color.A);
    }

    /// <summary>Queues the text, placed by a matrix and with its opacity changed.</summary>
    public void Draw(DrawList list, in Matrix3x2 place, float opacity)
    {
        ReadOnlySpan<Quad> all = CollectionsMarshal.AsSpan(quads);
        Rect? clip = list.Clip;
        int count = 0;
        for (int i = 0; i < all.Length; i++)
        {
            ref readonly Quad quad = ref all[i];
            if (count == MostQuads || count > 0 && (!ReferenceEquals(quad.Page, all[i - 1].Page) || !ReferenceEquals(quad.Picture, all[i - 1].Picture)))
                count = Queue(list, all[i - 1], count);
            Vector2 lowerLeft = Vector2.Transform(quad.Min, place), upperRight = Vector2.Transform(quad.Max, place);
            if (clip is { } area && !area.Overlaps(Rect.FromCorners(Vector2.Min(lowerLeft, upperRight), Vector2.Max(lowerLeft, upperRight))) && place is { M12: 0, M21: 0 })
                continue;
            if (vertices.Length < (count + 1) * 4)
                Array.Resize(ref vertices, vertices.Length * 2);
            Span<Vertex> corners = vertices.AsSpan(count++ * 4, 4);

            // In a fading text the outlines go first, else they would darken the letters that they shine through.
            float shown = quad.IsUnder ? opacity * opacity : opacity;
            Color top = quad.Top with { A = quad.Top.A * shown }, foot = quad.Foot with { A = quad.Foot.A * shown };
            corners[0] = new(lowerLeft, quad.TextureMin, foot);
            corners[1] = new(Vector2.Transform(new(quad.Min.X, quad.Max.Y), place), new(quad.TextureMin.X, quad.TextureMax.Y), top);
            corners[2] = new(upperRight, quad.TextureMax, top);
            corners[3] = new(Vector2.Transform(new(quad.Max.X, quad.Min.Y), place), new(quad.TextureMax.X, quad.TextureMin.Y), foot);
        }
        if (count > 0)
            Queue(list, all[^1], count);
    }

    private static int Queue(DrawList list, in Quad quad, int count)
    {
        for (int i = Indices.Count / 6 * 4; Indices.Count < count * 6; i += 4)
            Indices.AddRange([i, i + 1, i + 2, i, i + 2, i + 3]);
        ReadOnlySpan<int> indices = CollectionsMarshal.AsSpan(Indices)[..(count * 6)];
        if (quad.Page is { } page)
            list.AddTexturedMesh(page, vertices.AsSpan(0, count * 4), indices);
        else
            list.AddMesh(quad.Picture, vertices.AsSpan(0, count * 4), indices);
        return 0;
    }
}
