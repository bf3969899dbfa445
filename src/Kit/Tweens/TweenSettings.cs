namespace Quarrowfall.Kit.Tweens;

/// <summary>What can be set on every kind of tween, in a chain that ends with Start.</summary>
public static class TweenSettings
{
    public static T Ease<T>(this T tween, Func<float, float> easing) where T : Tween
    {
        tween.Easing = easing;
        return tween;
    }

    public static T Ease<T>(this T tween, Curve curve) where T : Tween => tween.Ease(curve.Evaluate);

    /// <summary>Begins again at each end, until it is stopped; OnComplete runs each time.</summary>
    public static T Loop<T>(this T tween) where T : Tween => tween.Loop(LoopType.Loop);

    /// <summary>Goes back and forth until it is stopped; OnComplete runs at each turn.</summary>
    public static T PingPong<T>(this T tween) where T : Tween => tween.Loop(LoopType.PingPong);

    public static T Loop<T>(this T tween, LoopType loop) where T : Tween
    {
        tween.Loop = loop;
        return tween;
    }

    /// <summary>Goes on while the game's time stands still.</summary>
    public static T RealTime<T>(this T tween) where T : Tween
    {
        tween.InRealTime = true;
        return tween;
    }

    public static T Time<T>(this T tween, float seconds) where T : Tween
    {
        tween.Duration = seconds;
        return tween;
    }

    public static T Tags<T>(this T tween, params string[] tags) where T : Tween
    {
        tween.Tags = tags;
        return tween;
    }

    /// <inheritdoc cref="Tween.Target"/>
    public static T Target<T>(this T tween, object? target) where T : Tween
    {
        tween.Target = target;
        return tween;
    }

    /// <summary>Runs when the delay is over.</summary>
    public static T OnStart<T>(this T tween, Action action) where T : Tween
    {
        tween.Started = action;
        return tween;
    }

    /// <summary>Runs after each step.</summary>
    public static T OnUpdate<T>(this T tween, Action action) where T : Tween
    {
        tween.Updated = action;
        return tween;
    }

    /// <summary>Runs at the end of every run, but not when the tween is stopped early.</summary>
    public static T OnComplete<T>(this T tween, Action? action) where T : Tween
    {
        tween.Completed = action;
        return tween;
    }

    /// <summary>Runs when the tween stops, by itself (then before OnComplete) or early.</summary>
    public static T OnFinal<T>(this T tween, Action? action) where T : Tween
    {
        tween.Finalized = action;
        return tween;
    }

    /// <summary>
    /// Starts the tween. It moves from the next frame on, so even a tween without any length never ends inside this call.
    /// One that has ended can be started again and then reads its beginning anew.
    /// </summary>
    public static T Start<T>(this T tween) where T : Tween
    {
        tween.Launch();
        return tween;
    }

    public static T Start<T>(this T tween, float delay) where T : Tween
    {
        tween.RunningTime = -delay;
        return tween.Start();
    }
}
