namespace Quarrowfall.Engine.Text.Drawing;

/// <summary>
/// Chooses how many pixels a text's letters are drawn with. A text at rest has exactly the screen's, on whole pixels, and is crisp;
/// one that grows or shrinks keeps the letters that it has until it rests, unless they would be too coarse.
/// </summary>
internal sealed class TextResolution
{
    /// <summary>How much the letters may be enlarged while the text moves.</summary>
    private const float MostStretch = 1.4f;

    private float wanted;
    private Matrix3x2 lastPlace;
    private Vector2 lastOrigin;
    private int atlas = -1;
    private bool isResting;

    public float PixelsAUnit { get; private set; }

    /// <summary>Looks at the text's place on the screen; true when its letters must be chosen anew.</summary>
    public bool Update(DrawList list, in Matrix3x2 place, int atlasVersion)
    {
        float now = MathF.Sqrt(Math.Abs(place.GetDeterminant())) * list.PixelsAUnit;
        bool isSteady = Math.Abs(now - wanted) <= now * 0.001f;
        isResting = isSteady && place == lastPlace && list.Origin == lastOrigin;
        (wanted, lastPlace, lastOrigin) = (now, place, list.Origin);

        float chosen = PixelsAUnit;
        if (isSteady)
            chosen = now;
        else if (now > PixelsAUnit * MostStretch)
            chosen = Math.Max(now, list.PixelsAUnit * 0.01f);
        if (chosen == PixelsAUnit && atlas == atlasVersion)
            return false;
        PixelsAUnit = chosen;
        atlas = atlasVersion;
        return true;
    }

    /// <summary>Moves an upright text at rest by less than a pixel, so that its letters lie on whole ones.</summary>
    public Matrix3x2 Snap(DrawList list, Matrix3x2 place)
    {
        if (!isResting || place.M12 != 0 || place.M21 != 0)
            return place;
        Vector2 pixel = place.Translation * list.PixelsAUnit + list.Origin;
        place.Translation += (new Vector2(MathF.Round(pixel.X), MathF.Round(pixel.Y)) - pixel) / list.PixelsAUnit;
        return place;
    }
}
