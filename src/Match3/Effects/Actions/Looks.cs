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

/// <summary>A rectangle grows or shrinks to another size, so that a picture with a border keeps its ends.</summary>
public sealed class CurveSizeEffectActionSettings : BaseEffectActionSettings
{
    /// <summary>The share of the way from the old size to the new one, over time.</summary>
    public Curve m_sizeCurve = Curve.Linear;

    /// <summary>The new size; 0 keeps that of the rectangle.</summary>
    public float Width, Height;
}

public sealed class CurveSizeEffectAction(CurveSizeEffectActionSettings settings, Node[] items) : BaseEffectAction(settings)
{
    private Vector2[] starts = [];

    protected override void Begin() => starts = [.. items.Select(static item => item != null ? item.UseRect().Size : default)];

    protected override void Apply(float t)
    {
        float share = Math.Clamp(settings.m_sizeCurve.Evaluate(t), 0, 1);
        for (int i = 0; i < items.Length; i++)
            if (items[i] != null)
                items[i].UseRect().Size = Vector2.Lerp(starts[i], new(settings.Width > 0 ? settings.Width : starts[i].X, settings.Height > 0 ? settings.Height : starts[i].Y), share);
    }

    protected override void Reset()
    {
        for (int i = 0; i < items.Length; i++)
            if (items[i] != null)
                items[i].UseRect().Size = starts[i];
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
    /// <summary>What fades along with the pictures without being one.</summary>
    public AlphaChildEffect? Children { get; init; }

    protected override void Apply(float t)
    {
        float alpha = Math.Clamp(settings.m_alphaCurve.Evaluate(t), 0, 1);
        if (Children != null)
            Children.SetAlpha(alpha);
        foreach (Image item in items)
            if (item != null)
                item.Alpha = alpha;
    }
}
