namespace Quarrowfall.Kit.Tweens;

/// <summary>How tweens are made, and how running ones are found and stopped.</summary>
public abstract partial class Tween
{
    /// <summary>A number from 0 to 1, unless other ends are given, for whoever listens to it. Its easing is linear.</summary>
    public static TweenValue Value(float time = UsualTime, float delay = 0) => Make(new TweenValue(), null, time, delay);

    /// <summary>Calls an action later. It runs even if the target is destroyed meanwhile; only stopping prevents it.</summary>
    public static TweenDelay Delay(float time, Action? action = null) => Make(new TweenDelay { Completed = action }, null, time, 0);

    /// <param name="owner">Without it the rest of the way has no meaning.</param>
    public static TweenLeg Leg(Entity owner, float time) => Make(new TweenLeg(), owner, time, 0);

    /// <summary>The place of a node, of an object or a component's object; local unless set to <see cref="TweenVector3.Global"/>.</summary>
    public static TweenMove Move(Entity target, float time = UsualTime, float delay = 0) => Make(new TweenMove(), target, time, delay);

    /// <summary>Degrees about the three axes, the shorter way round.</summary>
    public static TweenRotate Rotate(Entity target, float time = UsualTime, float delay = 0) => Make(new TweenRotate(), target, time, delay);

    public static TweenScale Scale(Entity target, float time = UsualTime, float delay = 0) => Make(new TweenScale(), target, time, delay);

    /// <summary>The opacity of a sprite, an image or a label. It isn't found by that target, only by its tags or through the tween itself.</summary>
    public static TweenValue Opacity(Drawable widget, float time = UsualTime, float delay = 0) =>
        Number(() => widget.Alpha, alpha => widget.Alpha = alpha, time, delay);

    /// <summary>Any number that can be read and written; an end that isn't given is the number as the tween begins. Its easing is linear.</summary>
    public static TweenValue Number(Func<float> read, Action<float> write, float time = UsualTime, float delay = 0) =>
        Make(new TweenValue(read), null, time, delay).OnUpdate(write);

    /// <summary>
    /// Lets something swell by an amount and swing back to its size, to which it also returns when the tween is stopped.
    /// What still grows or shrinks has the size at the end of that.
    /// </summary>
    public static TweenVector3 PunchScale(Entity target, Vector3 amount, float time = UsualTime)
    {
        const string tag = "punch";
        const int swings = 5;
        Stop(target, tag);
        Node node = NodeOf(target)!;
        Vector3 size = TweenRunner.Current.Find(tween => tween is TweenScale { IsRunning: true, Loop: LoopType.None } && tween.TargetNode == node) is TweenScale growing ? growing.Destination : node.LocalScale;
        return Scale(target, time)
            .From(size).To(size + amount)
            .Ease(static progress => MathF.Sin(progress * swings * MathF.PI) * (1 - progress) * (1 - progress))
            .Tags(tag)
            .OnFinal(() =>
            {
                if (node != null)
                    node.LocalScale = size;
            });
    }

    /// <summary>Stops all tweens that belong to this very object: a component's tweens aren't those of its node.</summary>
    public static void Stop(object? target)
    {
        if (target != null)
            TweenRunner.Current.Stop(tween => ReferenceEquals(tween.Target, target));
    }

    /// <summary>Stops the object's running tweens that have the tag.</summary>
    public static void Stop(object? target, string tag)
    {
        if (target != null)
            TweenRunner.Current.Stop(tween => tween.IsRunning && ReferenceEquals(tween.Target, target) && tween.Tags.Contains(tag));
    }

    /// <summary>Stops, for each tag, the first running tween that has it, and only that one.</summary>
    public static void StopTagged(params ReadOnlySpan<string> tags)
    {
        foreach (string tag in tags)
            TweenRunner.Current.Find(tween => tween.IsRunning && tween.Tags.Contains(tag))?.Stop();
    }

    private static T Make<T>(T tween, object? target, float time, float delay) where T : Tween
    {
        tween.Target = target;
        tween.Duration = time;
        tween.RunningTime = -delay;
        return tween;
    }
}
