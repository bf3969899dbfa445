namespace Quarrowfall.Kit.Tweens;

/// <summary>
/// A leg of a way in several pieces, as a number from 0 to 1. One that begins at the end of another takes over the time that this had left
/// of the frame, so that a fall over many cells is steady. When its object goes away it ends at once: nobody waits for it for ever.
/// </summary>
public sealed class TweenLeg : Tween
{
    private Action<float>? changed;

    /// <summary>What the first step has of the running frame; none for a whole frame.</summary>
    private float? head;

    internal override bool BeginsAtOnce => head != null;

    /// <summary>Gets the number at each step, the last one with 1.</summary>
    public TweenLeg OnUpdate(Action<float> action)
    {
        changed = action;
        return this;
    }

    /// <summary>Jumps to the end inside this call; what begins there goes on.</summary>
    public void Finish()
    {
        if (!IsRunning)
            return;
        Show(1);
        Stop();
        Call(Completed);
    }

    protected override void Begin() => head = TweenRunner.Current.Rest;

    internal override void Step(float seconds)
    {
        RunningTime += head ?? seconds;
        head = null;
        if (RunningTime < Duration && TargetNode != null)
        {
            Show(RunningTime / Duration);
            return;
        }
        TweenRunner.Current.Rest = MathF.Max(0, RunningTime - Duration);
        Finish();
        TweenRunner.Current.Rest = null;
    }

    private void Show(float progress)
    {
        if (TargetNode != null)
            Call(changed, progress);
    }
}
