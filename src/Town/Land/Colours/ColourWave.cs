namespace Quarrowfall.Town.Land.Colours;

/// <summary>Sparks and petals that run ahead of the colour while it comes back to the ground.</summary>
public sealed class ColourWave : Drawable
{
    /// <summary>Cells over which they trail behind the front, and how high they fly, in the town's units.</summary>
    private const float Trail = 2.6f, Height = 0.5f;

    /// <summary>Parts of the way over which they appear, and die away.</summary>
    private const float Appears = 0.12f, Leaves = 0.25f;

    private const float TwinklesASecond = 1.6f;

    private TownColours colours = null!;

    /// <summary>Taken in turn, each with the colour of the same place.</summary>
    [Setting] private Sprite[] pictures = [];
    [Setting] private Color[] colors = [];
    [Setting] private int count;
    [Setting] private Rect area;

    public override Rect LocalBounds => area;

    protected override void OnStarted() => colours = Object.GetInParents<Map>()!.Colours;

    protected override void Draw(DrawList list)
    {
        if (colours.Front is not { } front)
            return;
        float strength = Math.Min(Math.Min(front.Progress / Appears, (1 - front.Progress) / Leaves), 1);
        for (int i = 0; i < count; i++)
        {
            // Numbers that look like chance, but stay a spark's own from frame to frame.
            float one = i * 0.618034f % 1, other = i * 0.414214f % 1, third = i * 0.732051f % 1;
            float reach = Math.Max(front.Reach - Trail * other * other, 0) * MathF.Sqrt(2), angle = one * MathF.Tau;
            Vector2 place = front.Middle + new Vector2(MathF.Cos(angle) * Cell.HalfWidth, MathF.Sin(angle) * Cell.HalfHeight) * reach + new Vector2(0, Height * third);
            float twinkle = 0.5f + 0.5f * MathF.Sin(Time.Endless(TwinklesASecond * MathF.Tau) + third * MathF.Tau);
            Sprite picture = pictures[i % pictures.Length];
            Matrix3x2 toWorld = Matrix3x2.CreateRotation(angle + Time.Endless(1)) * Matrix3x2.CreateScale(0.35f + 0.65f * twinkle) * Matrix3x2.CreateTranslation(place);
            list.AddSprite(picture, Rect.Around(Vector2.Zero, picture.Size * SpriteRenderer.UnitScale), toWorld, colors[i % colors.Length].WithAlpha(strength * (0.4f + 0.6f * twinkle)));
        }
    }
}
