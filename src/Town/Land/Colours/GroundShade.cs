namespace Quarrowfall.Town.Land.Colours;

/// <summary>How much colour a piece of the ground has at its corners, from 0 to 1, so that it runs on smoothly into the next piece.</summary>
public readonly record struct GroundShade(float LowerLeft, float LowerRight, float UpperLeft, float UpperRight)
{
    private static readonly int[] Rectangle = [0, 1, 2, 2, 1, 3];

    public bool IsGrey => this == default;

    public bool IsWhole => this == new GroundShade(1, 1, 1, 1);

    /// <summary>Draws a piece of the ground: the grey picture, and over it as much of the coloured one as there is.</summary>
    internal void Draw(DrawList list, Sprite picture, Rect area, Vector2 place, Color tint)
    {
        Sprite? grey = IsWhole ? null : OtherPictures.UnderTheCurse.Of(picture);
        list.AddSprite(grey ?? picture, area, Matrix3x2.CreateTranslation(place), tint);
        if (grey is not null && !IsGrey)
            DrawCorners(list, picture, area, place, tint.WithAlpha(0), tint);
    }

    /// <summary>Draws a piece of the snow, which is duller where the curse lies.</summary>
    internal void DrawSnow(DrawList list, Sprite picture, Rect area, Vector2 place, Color tint)
    {
        if (IsWhole || IsGrey)
            list.AddSprite(picture, area, Matrix3x2.CreateTranslation(place), tint * TownColours.OfSnow(LowerLeft));
        else
            DrawCorners(list, picture, area, place, tint * TownColours.OfSnow(0), tint);
    }

    /// <param name="without">For a corner without colour; the corners between it and <paramref name="whole"/> are mixed.</param>
    private void DrawCorners(DrawList list, Sprite picture, Rect area, Vector2 place, Color without, Color whole) => list.AddMesh(picture,
    [
        new(place + area.Min, Vector2.Zero, Color.Lerp(without, whole, LowerLeft)), new(place + new Vector2(area.Right, area.Y), Vector2.UnitX, Color.Lerp(without, whole, LowerRight)),
        new(place + new Vector2(area.X, area.Top), Vector2.UnitY, Color.Lerp(without, whole, UpperLeft)), new(place + area.Max, Vector2.One, Color.Lerp(without, whole, UpperRight)),
    ], Rectangle);
}
