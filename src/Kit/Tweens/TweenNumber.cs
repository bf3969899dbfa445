/*
 * Leads a number between two ends through a pair of delegates: Begin settles the ends, then Apply
 * writes the blend of them for each eased progress.
 */
namespace Quarrowfall.Kit.Tweens;

/// <summary>Changes one number of something, such as an opacity.</summary>
public sealed class TweenNumber : Tween
{
    private readonly Func<float> read;
    private readonly Action<float> write;
    private float? givenFrom, givenTo;
    private float from, to;

    internal TweenNumber(Func<float> read, Action<float> write)
    {
        this.read = read;
        this.write = write;
        Easing = Engine.Animation.Easing.Linear;
    }

    public TweenNumber From(float value)
    {
        givenFrom = value;
        return this;
    }

    public TweenNumber To(float value)
    {
        givenTo = value;
        return this;
    }

    protected override void Begin()
    {
        // An end that wasn't given is read as the tween begins, so From(0) alone leads to the
        // number found then.
        from = givenFrom ?? read();
        to = givenTo ?? read();
    }

    /// <summary>
    /// From 2 to 6, an eased 0.25 writes 3.
    /// </summary>
    protected override void Apply(float eased) => Call(write, from + (to - from) * eased);
}
