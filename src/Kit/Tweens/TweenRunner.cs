namespace Quarrowfall.Kit.Tweens;

/// <summary>Steps all running tweens of a world once a frame.</summary>
internal sealed class TweenRunner
{
    private readonly World world = World.Current;
    private readonly List<Tween> tweens = new(100);
    private int step;
    private bool isStepping;

    public TweenRunner() => world.Tweening += Step;

    public static TweenRunner Current => World.Current.Part<TweenRunner>();

    /// <summary>The time of this frame that the leg ending just now hasn't used.</summary>
    public float? Rest { get; set; }

    public void Add(Tween tween)
    {
        tween.StartedInStep = isStepping && !tween.BeginsAtOnce ? step : -1;
        if (tween.IsListed)
            return;
        tween.IsListed = true;
        tweens.Add(tween);
    }

    /// <summary>Ends the running tweens that a beginning one takes over from.</summary>
    public void Replace(Tween beginner)
    {
        for (int i = 0; i < tweens.Count; i++)
            if (tweens[i].IsRunning && tweens[i] != beginner && beginner.Replaces(tweens[i]))
                tweens[i].Stop();
    }

    public void Stop(Func<Tween, bool> which)
    {
        for (int i = 0; i < tweens.Count; i++)
            if (which(tweens[i]))
                tweens[i].Stop();
    }

    public Tween? Find(Predicate<Tween> which) => tweens.Find(which);

    public List<Tween> FindAll(Predicate<Tween> which) => tweens.FindAll(which);

    private void Step()
    {
        step++;
        isStepping = true;
        float seconds = world.Clock.Delta, realSeconds = Math.Min(world.Clock.RealDelta, Tween.LongestRealFrame);
        int kept = 0;

        // Callbacks start tweens while this goes on, so the list may grow.
        for (int i = 0; i < tweens.Count; i++)
        {
            Tween tween = tweens[i];
            if (!tween.IsRunning)
            {
                tween.IsListed = false;
                continue;
            }
            if (tween.StartedInStep != step)
                tween.Step(tween.InRealTime ? realSeconds : seconds);
            tweens[kept++] = tween;
        }
        tweens.RemoveRange(kept, tweens.Count - kept);
        isStepping = false;
    }
}
