using Quarrowfall.Town.Ui.Dialogues;

namespace Quarrowfall.Town.Land.Ambience;

/// <summary>A shower over whatever the camera shows. It comes when somebody speaks of it, and is soon over.</summary>
public sealed class Rain : Drawable
{
    /// <summary>Seconds in which it begins, and in which it ends.</summary>
    private const float FadeTime = 0.8f;

    /// <summary>The drops fall in a pane that is laid over the town again and again: so many units a second, and so far aside for each that they fall.</summary>
    private const float Speed = 11, Slant = 0.16f;
    private static readonly Vector2 Pane = new(6, 5);

    [Setting] private Rect area;
    [Setting] private Sprite drop = null!;

    /// <summary>In a pane.</summary>
    [Setting] private int count;

    /// <summary>The colour of the light under the clouds.</summary>
    [Setting] private Color shade;

    private float strength;

    public override Rect LocalBounds => strength > 0 ? area : default;

    protected override void OnUpdate()
    {
        bool isRaining = CutSceneManager.Instance.IsRaining;
        if (isRaining && strength == 0)
            Sound.Play("rain");
        strength = Math.Clamp(strength + (isRaining ? Time.Delta : -Time.Delta) / FadeTime, 0, 1);
    }

    protected override void Draw(DrawList list)
    {
        Rect view = list.View;
        list.Fill(view, shade.WithAlpha(strength), Blend.Multiplied);
        Matrix3x2 turn = Matrix3x2.CreateRotation(-MathF.Atan(Slant));
        for (int i = 0; i < count * strength; i++)
        {
            // Numbers that look like chance, but stay a drop's own from frame to frame.
            float one = i * 0.618034f % 1, other = i * 0.754878f % 1, nearness = 0.5f + 0.5f * (i * 0.414214f % 1);
            float fallen = Time.Now * Speed * nearness + other * Pane.Y;
            Vector2 place = new(one * Pane.X - fallen * Slant, -fallen);
            Rect bounds = drop.Bounds;
            Matrix3x2 shape = Matrix3x2.CreateScale(nearness) * turn;
            for (float x = place.X + MathF.Floor((view.X - place.X) / Pane.X) * Pane.X; x < view.Right + 1; x += Pane.X)
                for (float y = place.Y + MathF.Floor((view.Y - place.Y) / Pane.Y) * Pane.Y; y < view.Top + 1; y += Pane.Y)
                    list.AddSprite(drop, bounds, shape * Matrix3x2.CreateTranslation(x, y), Color.White.WithAlpha(strength * nearness));
        }
    }
}
