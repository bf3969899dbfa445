namespace MatchGame;

// A blast records each hit on the cell as one visual state with suspended tasks. Each wave that reaches the cell plays one of them,
// and the batch that holds the tasks stays open until the last has been shown.
public partial class CellView
{
    private readonly List<VisualState> m_visualStates = [];

    /// <summary>Hits handed over for showing; the first is being shown.</summary>
    private readonly List<VisualState> m_playingVisualStates = [];

    private readonly List<TaskBase> _otherTasks = [];
    private bool m_isPlaying;

    /// <summary>Hits that wait for their wave, oldest first.</summary>
    public List<VisualState> VisualStates => m_visualStates;

    public bool IsPlaying => m_isPlaying;

    /// <summary>Keeps a task that joins the next hit shown in this cell.</summary>
    public void AddOtherTasks(TaskBase task)
    {
        task.Suspend();
        _otherTasks.Add(task);
    }

    /// <summary>Has a task join the first waiting hit; false when none waits.</summary>
    public bool CheckingTasksInVisualState(TaskBase task)
    {
        if (m_visualStates.Count == 0)
            return false;
        task.Suspend();
        m_visualStates[0].Tasks.Add(task);
        return true;
    }

    /// <summary>Moves the kept tasks into the first waiting hit.</summary>
    public void TasksInVisual()
    {
        if (_otherTasks.Count == 0)
            return;
        if (m_visualStates.Count == 0)
            m_visualStates.Add(new());
        m_visualStates[0].Tasks.AddRange(_otherTasks);
        _otherTasks.Clear();
    }

    /// <summary>A wave has reached the cell: shows the oldest waiting hit, or all of them.</summary>
    public void PlayVisualStates(bool isOneByOne)
    {
        if (m_visualStates.Count == 0)
            return;
        int count = isOneByOne ? 1 : m_visualStates.Count;
        m_playingVisualStates.AddRange(m_visualStates[..count]);
        m_visualStates.RemoveRange(0, count);
        if (m_isPlaying)
            return;
        m_isPlaying = true;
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
            m_isPlaying = false;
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
