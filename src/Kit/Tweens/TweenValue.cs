namespace Quarrowfall.Kit.Tweens;

/// <summary>A number on its way, given to whoever listens.</summary>
public sealed class TweenValue : Tween
{
    private readonly Func<float>? read;
    private float? givenFrom, givenTo;
    private float from, to;
    private Action<float>? changed;

    /// <param name="read">Says, as the tween begins, what an end is that isn't given; without it they are 0 and 1.</param>
    internal TweenValue(Func<float>? read = null)
    {
        this.read = read;
        Easing = Engine.Animation.Easing.Linear;
    }

    public TweenValue From(float value)
    {
        givenFrom = value;
        return this;
    }

    public TweenValue To(float value)
    {
        givenTo = value;
        return this;
    }

    /// <summary>Gets the value at each step.</summary>
    public TweenValue OnUpdate(Action<float> action)
    {
        changed = action;
        return this;
    }

    protected override void Begin()
    {
        from = givenFrom ?? read?.Invoke() ?? 0;
        to = givenTo ?? read?.Invoke() ?? 1;
    }

    protected override void Apply(float eased) => Call(changed, from + (to - from) * eased);
}
