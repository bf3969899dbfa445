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
        Sprite? grey = IsWhole ? null : GreyPictures.Of(picture);
        if (grey != null)
            list.AddSprite(grey, area, Matrix3x2.CreateTranslation(place), tint);
        if (grey == null)
            list.AddSprite(picture, area, Matrix3x2.CreateTranslation(place), tint);
        else if (!IsGrey)
            list.AddMesh(picture,
            [
                new(place + area.Min, Vector2.Zero, tint.WithAlpha(tint.A * LowerLeft)), new(place + new Vector2(area.Right, area.Y), Vector2.UnitX, tint.WithAlpha(tint.A * LowerRight)),
                new(place + new Vector2(area.X, area.Top), Vector2.UnitY, tint.WithAlpha(tint.A * UpperLeft)), new(place + area.Max, Vector2.One, tint.WithAlpha(tint.A * UpperRight)),
            ], Rectangle);
    }
}
