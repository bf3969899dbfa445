namespace Quarrowfall.Kit.Tweens;

/// <summary>A number on its way, given to whoever listens.</summary>
public sealed class TweenValue : Tween
{
    private float from, to = 1;
    private Action<float>? changed;

    internal TweenValue() => Easing = Engine.Animation.Easing.Linear;

    public TweenValue From(float value)
    {
        from = value;
        return this;
    }

    public TweenValue To(float value)
    {
        to = value;
        return this;
    }

    /// <summary>Gets the value at each step.</summary>
    public TweenValue OnUpdate(Action<float> action)
    {
        changed = action;
        return this;
    }

    protected override void Apply(float eased) => Call(changed, from + (to - from) * eased);
}
