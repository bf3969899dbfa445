namespace Quarrowfall.Match3.Effects.Actions;

public sealed class CurveScaleEffectActionSettings : BaseEffectActionSettings
{
    public Curve m_scaleCurve = Curve.Constant(1);
    public float m_scalePower = 1;

    /// <summary>The curve multiplies the scale that an item has, instead of replacing it.</summary>
    public bool m_fromCurrent;
}

public sealed class CurveScaleEffectAction(CurveScaleEffectActionSettings settings, Node[] items) : BaseEffectAction(settings)
{
    private Vector3[] starts = [];

    protected override void Begin() =>
        starts = [.. items.Select(item => settings.m_fromCurrent && item != null ? item.LocalScale : Vector3.One)];

    protected override void Apply(float t)
    {
        float scale = settings.m_scaleCurve.Evaluate(t) * settings.m_scalePower;
        for (int i = 0; i < items.Length; i++)
            if (items[i] != null)
                items[i].LocalScale = starts[i] * scale;
    }
}

public sealed class CurveRotateEffectActionSettings : BaseEffectActionSettings
{
    /// <summary>Turns over time, against the clock.</summary>
    public Curve m_rotateCurve = Curve.Constant(0);
    public float m_rotatePower = 1;
}

public sealed class CurveRotateEffectAction(CurveRotateEffectActionSettings settings, Node[] items) : BaseEffectAction(settings)
{
    protected override void Apply(float t)
    {
        Vector3 rotation = new(0, 0, settings.m_rotateCurve.Evaluate(t) * 360 * settings.m_rotatePower);
        foreach (Node item in items)
            if (item != null)
                item.LocalRotation = rotation;
    }
}

public sealed class CurveAlphaEffectActionSettings : BaseEffectActionSettings
{
    public Curve m_alphaCurve = Curve.Constant(1);
}

public sealed class CurveAlphaEffectAction(CurveAlphaEffectActionSettings settings, IReadOnlyList<Image> items) : BaseEffectAction(settings)
{
    protected override void Apply(float t)
    {
        float alpha = Math.Clamp(settings.m_alphaCurve.Evaluate(t), 0, 1);
        foreach (Image item in items)
            if (item != null)
                item.Alpha = alpha;
    }
}
