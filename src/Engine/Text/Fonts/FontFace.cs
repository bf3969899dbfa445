using HarfBuzzSharp;
using SkiaSharp;

namespace Quarrowfall.Engine.Text.Fonts;

/// <summary>One font: Skia draws its glyphs, HarfBuzz chooses and places them.</summary>
internal sealed class FontFace
{
    private FontFace(SKTypeface typeface, SKData data, int index)
    {
        Typeface = typeface;
        Blob blob = new(data.Data, (int)data.Size, MemoryMode.ReadOnly, data.Dispose);
        Face face = new(blob, index);
        UnitsPerEm = face.UnitsPerEm;
        Shaper = new(face);
        Shaper.SetScale(UnitsPerEm, UnitsPerEm);
        Shaper.SetFunctionsOpenType();
    }

    public SKTypeface Typeface { get; }
    public Font Shaper { get; }
    public int UnitsPerEm { get; }

    /// <summary>Draws the glyphs heavier, where the machine has no bold font with these characters.</summary>
    public bool IsThickened { get; init; }

    public bool Has(int codepoint) => Shaper.TryGetNominalGlyph(codepoint, out _);

    /// <summary>Opens a font, or one of several in a file; null when there is none.</summary>
    public static FontFace? Open(SKData data, int index = 0, bool thicken = false) =>
        SKTypeface.FromData(data, index) is { } typeface ? new(typeface, data, index) { IsThickened = thicken } : null;
}
