namespace Quarrowfall.Match3.Effects.Actions;

/// <summary>Pictures shine from within: each gets a copy of itself over it that only adds light.</summary>
public sealed class CurveGlowEffectActionSettings : BaseEffectActionSettings
{
    public Curve m_glowCurve = Curve.Constant(0);
    public Color m_color = Color.White;
}

public sealed class CurveGlowEffectAction(CurveGlowEffectActionSettings settings, IReadOnlyList<Image> items) : BaseEffectAction(settings)
{
    private Image[] lights = [];

    protected override void Begin() =>
        lights = [.. items.Where(static item => item != null && item.Sprite is not null && item.Alpha > 0 && item.Get<GlowLight>() == null).Select(static item => AddLight(item))];

    protected override void Apply(float t)
    {
        Color color = settings.m_color.WithAlpha(Math.Clamp(settings.m_glowCurve.Evaluate(t), 0, 1));
        foreach (Image light in lights)
            if (light != null)
                light.Color = color;
    }

    protected override void End()
    {
        foreach (Image light in lights)
            if (light != null)
                light.Object.Destroy();
    }

    private static Image AddLight(Image item)
    {
        SceneObject light = new("light", item.Node);
        light.Add<GlowLight>();
        light.Node.UseRect().Size = item.Node.Rect!.Size;
        Image image = light.Add<Image>();
        image.Sprite = item.Sprite;
        image.Blend = Blend.Additive;
        image.CatchesTouches = false;
        return image;
    }

    /// <summary>Tells a light from the pictures. If glows lit up each other's lights, those would double with each glow that begins on the same picture.</summary>
    private sealed class GlowLight : Component;
}
