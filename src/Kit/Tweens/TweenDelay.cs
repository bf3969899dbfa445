/*
 * Counts RunningTime up to Duration, then resets and stops itself before Completed runs, so that
 * this may start it again.
 */
namespace Quarrowfall.Kit.Tweens;

/// <summary>Waits, and then runs its OnComplete.</summary>
public sealed class TweenDelay : Tween
{
    internal override void Step(float seconds)
    {
        RunningTime += seconds;
        if (RunningTime < Duration)
            return;
        RunningTime = 0;
        Stop();
        Call(Completed);
    }
}
