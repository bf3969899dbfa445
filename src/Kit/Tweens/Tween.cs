namespace Quarrowfall.Kit.Tweens;

/// <summary>
/// Changes something over a time, or only waits: <c>Tween.Move(icon, 0.5f).To(3, 4).OnComplete(Close).Start();</c>
/// A tween goes on when its object is switched off or destroyed; whoever owns it ends it with <see cref="Stop(object)"/>.
/// </summary>
public abstract partial class Tween
{
    internal const float UsualTime = 0.5f;

    /// <summary>A long frame must not swallow what is played in real time, such as the way out of a loading screen.</summary>
    internal const float LongestRealFrame = 0.1f;

    internal float Duration = UsualTime;
    internal Func<float, float> Easing = Engine.Animation.Easing.EaseInOutQuad;
    internal LoopType Loop;
    internal bool InRealTime;
    internal Action? Started, Updated, Completed, Finalized;

    /// <summary>The runner's step in which the tween was started; its first own step is in the next one.</summary>
    internal int StartedInStep = -1;
    internal bool IsListed;

    private bool goesBack;

    /// <summary>What the tween belongs to: stopped by it, not necessarily what it changes.</summary>
    public object? Target { get; internal set; }

    /// <summary>Names by which groups of tweens are stopped and asked for.</summary>
    public IReadOnlyList<string> Tags { get; internal set; } = [];

    public bool IsRunning { get; private set; }

    /// <summary>For a routine that goes on when the tween has ended or was stopped.</summary>
    public Wait End => Wait.Call(done =>
    {
        if (IsRunning)
            Finalized += done;
        else
            done();
    });

    /// <summary>Seconds of this run; below 0 while the tween waits for its delay to end.</summary>
    public float RunningTime { get; internal set; }

    /// <summary>How far this run is, from 0 to 1, before the easing.</summary>
    public float Progress { get; private set; }

    internal Node? TargetNode => NodeOf(Target);

    /// <summary>Its first step is in the frame in which it was started, even if the others have had theirs.</summary>
    internal virtual bool BeginsAtOnce => false;

    /// <summary>Reads what the tween starts from, when its delay is over.</summary>
    protected virtual void Begin()
    {
    }

    /// <summary>Shows the state at the eased progress, which may lie beyond 0 and 1.</summary>
    protected virtual void Apply(float eased)
    {
    }

    /// <summary>Whether the other tween changes the same thing, so that it has to give way to this one.</summary>
    internal virtual bool Replaces(Tween other) => false;

    /// <summary>Ends the tween early: what was given to OnFinal runs, what was given to OnComplete doesn't.</summary>
    public void Stop()
    {
        IsRunning = false;
        Call(Finalized);
    }

    internal void Launch()
    {
        if (RunningTime >= 0)
            BeginRun();
        IsRunning = true;
        TweenRunner.Current.Add(this);
    }

    /// <summary>Shows the progress reached by the last step, then moves on: the first step shows the start, the last one the exact end.</summary>
    internal virtual void Step(float seconds)
    {
        if (RunningTime < 0)
        {
            RunningTime += seconds;
            if (RunningTime >= 0)
            {
                RunningTime = 0;
                BeginRun();
            }
            return;
        }
        if (goesBack ? Progress > 0 : Progress < 1)
        {
            Show();
            RunningTime += seconds;
            float done = Duration > 0 ? RunningTime / Duration : 1;
            Progress = goesBack ? 1 - done : done;
            return;
        }

        Progress = Math.Clamp(Progress, 0, 1);
        Show();
        if (IsRunning)
            EndRun();
    }

    private void BeginRun()
    {
        Progress = 0;
        goesBack = false;
        Begin();
        TweenRunner.Current.Replace(this);
        Call(Started);
    }

    private void Show()
    {
        Apply(Easing(Progress));
        Call(Updated);
    }

    private void EndRun()
    {
        RunningTime = 0;
        if (Loop == LoopType.PingPong)
            goesBack = !goesBack;
        else if (Loop == LoopType.Loop)
            Progress = 0;
        else
            Stop();
        Call(Completed);
    }

    private protected void Call(Action? callback) => Call(static run => run?.Invoke(), callback);

    /// <summary>An error in a callback must not keep the tween from ending, since locks are given back at its end.</summary>
    private protected void Call<T>(Action<T>? callback, T value)
    {
        try
        {
            callback?.Invoke(value);
        }
        catch (Exception error)
        {
            Log.Exception(error, $"{GetType().Name} of {Target}");
        }
    }

    private static Node? NodeOf(object? target) => target switch
    {
        Node node => node,
        SceneObject sceneObject => sceneObject.Node,
        Component component => component.Node,
        _ => null,
    };
}
