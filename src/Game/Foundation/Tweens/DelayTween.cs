namespace Quarrowfall.Game.Foundation.Tweens;

/// <summary>Waits, and then runs its OnComplete.</summary>
public sealed class DelayTween : Tween
{
    internal override void Step(float seconds)
    {
        RunningTime += seconds;
        if (RunningTime >= Duration)
            End();
    }
}
