using Quarrowfall.Engine.Text.Fonts;

namespace Quarrowfall.Engine.Text.Lines;

/// <summary>One drawn sign of a text: a glyph of a font, or a picture in the line. Measures are those of the text's full size.</summary>
internal struct Glyph
{
    /// <summary>None for a picture, and for the end of a line.</summary>
    public FontFace? Face;

    public ushort Id;
    public Sprite? Picture;
    public bool IsLineEnd;

    /// <summary>The first character that it stands for.</summary>
    public int Character;

    /// <summary>Which of the text's marks it belongs to.</summary>
    public int Mark;

    public float Size, Advance;
    public Vector2 Offset;

    /// <summary>The left end of its base line in the label's plane.</summary>
    public Vector2 Place;

    public int Line;
}
