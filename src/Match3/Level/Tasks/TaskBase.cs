namespace MatchGame;

/// <summary>
/// One animated change of the board. The board's logic collects tasks, runs them as a batch and goes on when all have reported their end.
/// </summary>
public abstract class TaskBase
{
    /// <summary>Suspended: the task doesn't begin until <see cref="Resume"/>, and the batch waits.</summary>
    protected bool m_taskOnPause;

    protected bool m_taskCompleted;

    /// <summary>What shows the change at the moment: an effect, or a leg of a way on which the task moves something itself.</summary>
    protected BaseEffect? m_currentEffect;
    protected TweenLeg? m_currentLeg;

    /// <summary>What the task works on, for developers.</summary>
    protected string DebugParams = "";

    public int ID { get; } = TaskManager.GetUniqueTaskID;
    public bool IsTaskOnPause => m_taskOnPause;

    /// <summary>Called by the task after it has reported its end; others append their own steps.</summary>
    public Action? OnTaskCompleted { get; set; }

    /// <summary>Called by the task when its work really begins.</summary>
    public Action? OnTaskStart { get; set; }

    /// <summary>Begins the work.</summary>
    public abstract void Run();

    /// <summary>Ends the work at once, because the level goes. What moves jumps to its end, and so does what begins there.</summary>
    public virtual void ForceStop()
    {
        while (m_currentLeg is { IsRunning: true })
            m_currentLeg.Finish();
        if (m_currentEffect != null)
            m_currentEffect.Stop(EStopMode.Immediate);
        Report();
    }

    /// <summary>Ends the work because it takes too long. The level goes on, and needs whatever others wait for.</summary>
    public virtual void GiveUp() => ForceStop();

    public virtual string DebuInfoParams() => DebugParams;

    public void Suspend() => m_taskOnPause = true;

    public void Resume()
    {
        m_taskOnPause = false;
        TryRun();
    }

    /// <summary>A task that fails must not hold up the level: its error is logged and it counts as ended.</summary>
    internal void TryRun()
    {
        if (m_taskOnPause)
            return;
        try
        {
            Run();
        }
        catch (Exception error)
        {
            Log.Exception(error, $"{GetType().Name} {DebuInfoParams()}");
            ReportAndComplete();
        }
    }

    /// <summary>Tells the task manager that the work is done.</summary>
    protected void Report() => GameControllerBase.TaskManager.NotifyForCompletedTask(this);

    /// <summary>Tells the task manager first, then everyone who waits for this task alone.</summary>
    protected void ReportAndComplete()
    {
        Report();
        OnTaskCompleted?.Invoke();
    }
}
