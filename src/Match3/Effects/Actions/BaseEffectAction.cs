namespace Quarrowfall.Match3.Effects.Actions;

/// <summary>
/// One run of an animation: it changes a property of some objects while its time goes from 0 to 1. Made anew for every run,
/// from the template's settings and the objects of that run.
/// </summary>
public abstract class BaseEffectAction(BaseEffectActionSettings settings)
{
    private Routine? run;

    /// <summary>Nobody stops what still runs when the board goes off. Then what stays, like the panel's pictures, has to be as before for the next level.</summary>
    private EStopMode stopMode = EStopMode.ForceStart;

    /// <summary>Seconds in place of those of the settings, for a run as long as another.</summary>
    public float? Duration { get; set; }

    /// <summary>Seconds of waiting in place of those of the settings.</summary>
    public float? Delay { get; set; }

    /// <summary>Told the time, from 0 to 1, once a frame.</summary>
    public Action<float>? OnProgress { get; set; }

    /// <summary>Remembers the start state; the delay is over.</summary>
    protected virtual void Begin()
    {
    }

    /// <summary>Shows the state at a time from 0 to 1, worked out from the start state.</summary>
    protected abstract void Apply(float t);

    /// <summary>Back to the start state.</summary>
    protected virtual void Reset()
    {
    }

    /// <summary>The run is over, at its end or by a stop.</summary>
    protected virtual void End()
    {
    }

    internal void Play(Component host, Action? onCompleted) => run = host.Run(Steps(onCompleted));

    /// <summary>Ends the run at once; its end is told to nobody.</summary>
    public void Stop(EStopMode mode)
    {
        stopMode = mode;
        run?.Stop();
    }

    private IEnumerator<Wait> Steps(Action? onCompleted)
    {
        if (settings.m_Enabled)
        {
            float delay = Delay ?? settings.m_Delay, duration = Duration ?? settings.m_Duration;
            if (delay > 0)
                yield return Wait.Seconds(delay);
            Begin();
            bool isForward = settings.m_runDirection is ERunDirection.Positive or ERunDirection.PinPong, isOver = false;
            try
            {
                do
                {
                    for (float passed = 0; passed < duration; passed += Time.Delta)
                    {
                        Show(passed / duration, isForward);
                        yield return Wait.Frame;
                    }
                    Show(1, isForward);
                    if (settings.m_runDirection is ERunDirection.PinPong or ERunDirection.ReversePinPong)
                        isForward = !isForward;

                    // Endless passes of no length would never leave this frame.
                    if (settings.m_runMode == ERunMode.Loop && duration <= 0)
                        yield return Wait.Frame;
                }
                while (settings.m_runMode == ERunMode.Loop);
                isOver = true;
            }
            finally
            {
                if (!isOver && stopMode == EStopMode.ForceStart)
                    Reset();
                End();
            }
        }
        onCompleted?.Invoke();
    }

    private void Show(float share, bool isForward)
    {
        float t = isForward ? share : 1 - share;
        Apply(t);
        OnProgress?.Invoke(t);
    }
}
