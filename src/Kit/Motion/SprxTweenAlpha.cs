namespace Quarrowfall.Kit.Motion;

/// <summary>Lets a sprite appear a number of times, each time for another while and after another pause: a glint, a star.</summary>
public sealed class SprxTweenAlpha : Component
{
    [Setting] private SpriteRenderer sprite = null!;

    /// <summary>Seconds of a pulse, and before it. The first comes at once and takes a second.</summary>
    [Setting] private FloatRange RandomTime = new(1, 1);
    [Setting] private FloatRange RandomDelay;

    [Setting] private float LowAlpha;
    [Setting] private float HightAlpha = 1;

    /// <summary>Less than 0 for ever.</summary>
    [Setting] private int MaxCount = -1;

    private float time = 1, delay;
    private int currentCount;

    protected override void OnCreated() => sprite.Alpha = 0;

    protected override void OnEnabled() => Pulse();

    protected override void OnDisabled()
    {
        (currentCount, time, delay) = (0, 1, 0);
        Tween.Stop(this);
    }

    private void Pulse()
    {
        if (currentCount == MaxCount)
            return;
        Tween.Value(time, delay).Target(this).OnUpdate(progress => sprite.Alpha = float.Lerp(LowAlpha, HightAlpha, progress)).OnComplete(() =>
        {
            currentCount++;
            (time, delay) = (RandomTime.Pick(), RandomDelay.Pick());
            sprite.Alpha = LowAlpha;
            Pulse();
        }).Start();
    }
}
