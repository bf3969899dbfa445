namespace MatchGame;

// A blast records each hit on the cell as one visual state with suspended tasks. Each wave that reaches the cell plays one of them,
// and the batch that holds the tasks stays open until the last has been shown.
public partial class CellView
{
    /// <summary>Hits handed over for showing; the first is being shown.</summary>
    private readonly List<VisualState> m_playingVisualStates = [];

    private readonly List<TaskBase> _otherTasks = [];

    /// <summary>Hits that wait for their wave, oldest first.</summary>
    public List<VisualState> VisualStates { get; } = [];

    public bool IsPlaying { get; private set; }

    /// <summary>Keeps a task that joins the next hit shown in this cell.</summary>
    public void AddOtherTasks(TaskBase task)
    {
        task.Suspend();
        _otherTasks.Add(task);
    }

    /// <summary>Has a task join the first waiting hit; false when none waits.</summary>
    public bool CheckingTasksInVisualState(TaskBase task)
    {
        if (VisualStates.Count == 0)
            return false;
        task.Suspend();
        VisualStates[0].Tasks.Add(task);
        return true;
    }

    /// <summary>Moves the kept tasks into the first waiting hit.</summary>
    public void TasksInVisual()
    {
        if (_otherTasks.Count == 0)
            return;
        if (VisualStates.Count == 0)
            VisualStates.Add(new());
        VisualStates[0].Tasks.AddRange(_otherTasks);
        _otherTasks.Clear();
    }

    /// <summary>A wave has reached the cell: shows the oldest waiting hit, or all of them.</summary>
    public void PlayVisualStates(bool isOneByOne)
    {
        if (VisualStates.Count == 0)
            return;
        int count = isOneByOne ? 1 : VisualStates.Count;
        m_playingVisualStates.AddRange(VisualStates[..count]);
        VisualStates.RemoveRange(0, count);
        if (IsPlaying)
            return;
        IsPlaying = true;
        StartPlayingVisualState(m_playingVisualStates[0]);
    }

    /// <summary>Resumes the tasks of a hit. Some end inside their own resumption, and the next hit may begin inside this call.</summary>
    public void StartPlayingVisualState(VisualState state)
    {
        // Tasks that aren't suspended run with their batch, and nobody here hears of their end.
        state.Tasks.RemoveAll(static task => !task.IsTaskOnPause);
        foreach (TaskBase task in state.Tasks.ToArray())
        {
            task.OnTaskCompleted += () => OnTaskShown(state, task);
            task.Resume();
        }
        if (state.Tasks.Count == 0)
            FinishVisualState(state);
    }

    /// <summary>Begins the next hit that was handed over, or comes to rest.</summary>
    public void PlayNextVisualState()
    {
        if (m_playingVisualStates.Count > 0)
            StartPlayingVisualState(m_playingVisualStates[0]);
        else
            IsPlaying = false;
    }

    private void OnTaskShown(VisualState state, TaskBase task)
    {
        if (state.Tasks.Remove(task) && state.Tasks.Count == 0)
            FinishVisualState(state);
    }

    private void FinishVisualState(VisualState state)
    {
        if (m_playingVisualStates.Remove(state))
            PlayNextVisualState();
    }
}
