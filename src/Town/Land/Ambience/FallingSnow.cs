namespace Quarrowfall.Town.Land.Ambience;

/// <summary>Flakes that sink and sway over whatever the camera shows.</summary>
public sealed class FallingSnow : Drawable
{
    private const float FadeTime = 2;

    private static readonly EndlessPane Pane = new(new(9, 7));

    [Setting] private Rect area;
    [Setting] private Sprite[] flakes = [];

    /// <summary>In a pane.</summary>
    [Setting] private int count;

    /// <summary>Units a second for the largest; smaller ones are further away and slower.</summary>
    [Setting] private float speed = 0.6f;

    private float strength;

    public override Rect LocalBounds => area;

    protected override void OnEnabled() => Tween.Value(FadeTime).Target(this).OnUpdate(progress => strength = progress).Start();

    protected override void OnDisabled() => Tween.Stop(this);

    protected override void Draw(DrawList list)
    {
        for (int i = 0; i < count; i++)
        {
            // Numbers that look like chance, but stay a flake's own from frame to frame.
            float one = i * 0.618034f % 1, other = i * 0.754878f % 1, nearness = i * 0.414214f % 1;
            Sprite picture = flakes[i % flakes.Length];
            float size = 0.35f + 0.65f * nearness * nearness, sway = 0.25f * MathF.Sin(Time.Endless(0.5f + one) + other * MathF.Tau);
            Vector2 place = new(one * Pane.Size.X + sway, other * Pane.Size.Y - Time.Endless(speed * (0.4f + 0.6f * nearness), Pane.Size.Y));
            Pane.Draw(list, picture, place, Matrix3x2.CreateScale(size) * Matrix3x2.CreateRotation(Time.Endless(one - 0.5f)), Color.WithAlpha(strength * (0.55f + 0.45f * nearness)));
        }
    }
}
