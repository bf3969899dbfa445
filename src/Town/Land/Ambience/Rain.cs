using Quarrowfall.Town.Ui.Dialogues;

namespace Quarrowfall.Town.Land.Ambience;

/// <summary>A shower over whatever the camera shows. It comes when somebody speaks of it, and is soon over.</summary>
public sealed class Rain : Drawable
{
    /// <summary>Seconds in which it begins, and in which it ends.</summary>
    private const float FadeTime = 0.8f;

    /// <summary>The drops fall so many units a second, and so far aside for each that they fall.</summary>
    private const float Speed = 11, Slant = 0.16f;
    private static readonly EndlessPane Pane = new(new(6, 5));

    [Setting] private Rect area;
    [Setting] private Sprite drop = null!;

    /// <summary>In a pane.</summary>
    [Setting] private int count;

    /// <summary>The colour of the light under the clouds.</summary>
    [Setting] private Color shade;

    private float strength;
    private Voice? patter;

    public override Rect LocalBounds => strength > 0 ? area : default;

    protected override void OnUpdate()
    {
        strength = Math.Clamp(strength + (CutSceneManager.Instance.IsRaining ? Time.Delta : -Time.Delta) / FadeTime, 0, 1);
        if (strength > 0)
        {
            patter ??= Sound.Play("rain", 0, loop: true, on: Object);
            patter.Volume = strength;
        }
        else
        {
            patter?.Stop();
            patter = null;
        }
    }

    protected override void OnDisabled()
    {
        patter?.FadeOut();
        patter = null;
    }

    protected override void Draw(DrawList list)
    {
        list.Fill(list.View, shade.WithAlpha(strength), Blend.Multiplied);
        Matrix3x2 turn = Matrix3x2.CreateRotation(-MathF.Atan(Slant));
        for (int i = 0; i < count * strength; i++)
        {
            // Numbers that look like chance, but stay a drop's own from frame to frame.
            float one = i * 0.618034f % 1, other = i * 0.754878f % 1, nearness = 0.5f + 0.5f * (i * 0.414214f % 1);
            Vector2 fallen = new(Time.Endless(Speed * nearness * Slant, Pane.Size.X), Time.Endless(Speed * nearness, Pane.Size.Y));
            Pane.Draw(list, drop, new Vector2(one, other) * Pane.Size - fallen, Matrix3x2.CreateScale(nearness) * turn, Color.White.WithAlpha(strength * nearness));
        }
    }
}
