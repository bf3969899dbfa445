namespace Quarrowfall.Match3.Effects.Actions;

/// <summary>Pictures turn from their own colour to another.</summary>
public sealed class CurveColorEffectActionSettings : BaseEffectActionSettings
{
    public Color m_targetColor = Color.White;

    /// <summary>How much of the other colour there is, over time.</summary>
    public Curve m_transitionCurve = Curve.Linear;
}

public sealed class CurveColorEffectAction(CurveColorEffectActionSettings settings, IReadOnlyList<Image> items) : ItemsEffectAction<Image, Color>(settings, items)
{
    protected override Color Remember(Image item) => item.Color;

    protected override void Apply(Image item, Color start, float t) =>
        item.Color = Color.Lerp(start, settings.m_targetColor, Math.Clamp(settings.m_transitionCurve.Evaluate(t), 0, 1));

    protected override void Reset(Image item, Color start) => item.Color = start;
}

/// <summary>Pictures run through the colours of a gradient.</summary>
public sealed class CurveGradientEffectActionSettings : BaseEffectActionSettings
{
    public Gradient m_colorGradient = new((0, Color.White));

    /// <summary>The place in the gradient, over time.</summary>
    public Curve m_transitionCurve = Curve.Linear;
}

public sealed class CurveGradientEffectAction(CurveGradientEffectActionSettings settings, IReadOnlyList<Image> items) : BaseEffectAction(settings)
{
    protected override void Apply(float t)
    {
        Color color = settings.m_colorGradient.Evaluate(settings.m_transitionCurve.Evaluate(t));
        foreach (Image item in items)
            if (item != null)
                item.Color = color;
    }
}
