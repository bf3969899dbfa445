namespace Quarrowfall.Kit.Tweens;

/// <summary>One step of a <see cref="TweenPath"/>.</summary>
public sealed class TweenPathStep
{
    public TweenPathAction Action;

    /// <summary>What it is done to; without one, the path's own object.</summary>
    public Node? Target;

    /// <summary>The next step waits until this one has ended; otherwise both begin together.</summary>
    public bool WaitForEnd = true;

    public float Delay;
    public float Time = 1;

    /// <summary>The place, turn or scale to reach, in the parent.</summary>
    public Vector3 Position;

    /// <summary>What an Activate step switches its target to.</summary>
    public bool Active;

    public Curve Ease = Curve.Ease(Easing.EaseInOutQuad);

    /// <summary>The path that a Run step starts.</summary>
    public string RunName = "";
}
