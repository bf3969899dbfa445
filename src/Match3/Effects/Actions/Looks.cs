namespace Quarrowfall.Match3.Effects.Actions;

public sealed class CurveScaleEffectActionSettings : BaseEffectActionSettings
{
    public Curve m_scaleCurve = Curve.Constant(1);
    public float m_scalePower = 1;

    /// <summary>The curve multiplies the scale that an item has, instead of replacing it.</summary>
    public bool m_fromCurrent;
}

public sealed class CurveScaleEffectAction(CurveScaleEffectActionSettings settings, Node[] items) : ItemsEffectAction<Node, Vector3>(settings, items)
{
    protected override Vector3 Remember(Node item) => settings.m_fromCurrent ? item.LocalScale : Vector3.One;

    protected override void Apply(Node item, Vector3 start, float t) => item.LocalScale = start * (settings.m_scaleCurve.Evaluate(t) * settings.m_scalePower);

    protected override void Reset(Node item, Vector3 start) => item.LocalScale = start;
}

/// <summary>A rectangle grows or shrinks to another size, so that a picture with a border keeps its ends.</summary>
public sealed class CurveSizeEffectActionSettings : BaseEffectActionSettings
{
    /// <summary>The share of the way from the old size to the new one, over time.</summary>
    public Curve m_sizeCurve = Curve.Linear;

    /// <summary>The new size; 0 keeps that of the rectangle.</summary>
    public float Width, Height;
}

public sealed class CurveSizeEffectAction(CurveSizeEffectActionSettings settings, Node[] items) : ItemsEffectAction<Node, Vector2>(settings, items)
{
    protected override Vector2 Remember(Node item) => item.UseRect().Size;

    protected override void Apply(Node item, Vector2 start, float t)
    {
        Vector2 end = new(settings.Width > 0 ? settings.Width : start.X, settings.Height > 0 ? settings.Height : start.Y);
        item.UseRect().Size = Vector2.Lerp(start, end, Math.Clamp(settings.m_sizeCurve.Evaluate(t), 0, 1));
    }

    protected override void Reset(Node item, Vector2 start) => item.UseRect().Size = start;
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
