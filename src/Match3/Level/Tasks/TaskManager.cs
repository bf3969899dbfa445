namespace MatchGame;

/// <summary>
/// Runs the board's animated tasks in batches: tasks collect until <see cref="ProcessTask"/>, run side by side,
/// and the batch's callback comes when the last one has reported its end.
/// </summary>
public sealed class TaskManager : Component
{
    /// <summary>
    /// So many seconds may pass without any task reporting its end; nothing on the board takes as long. Then something that others wait for
    /// has failed or was taken away, and they go on without it.
    /// </summary>
    private const float LongestSilence = 8;

    /// <summary>Of a frame no more than this counts: when the whole game has stood still, its tasks are as well as before.</summary>
    private const float LongestFrame = 1;

    private static int m_currentTaskID;

    private List<TaskBase> m_accumulatedTasks = [];
    private Dictionary<int, TaskDesciption>? m_executedTasks;
    private Action? m_OnTasksProcessCompleted;
    private bool isAllTasksNotRunned = true;
    private float silence;

    private sealed class TaskDesciption(TaskBase task)
    {
        public readonly TaskBase m_task = task;

        /// <summary>Ended while the batch was still being started, when nothing may leave it yet.</summary>
        public bool m_markDeleted;
    }

    /// <summary>The next id; unique while the program runs.</summary>
    public static int GetUniqueTaskID => Interlocked.Increment(ref m_currentTaskID);

    /// <summary>The tasks that wait for the next batch.</summary>
    public List<TaskBase> AccumulatedTasks => m_accumulatedTasks;

    public void AddTask(TaskBase task, bool firstTask = false) => m_accumulatedTasks.Insert(firstTask ? 0 : m_accumulatedTasks.Count, task);

    /// <summary>Takes a task out of the next batch, as views do that replace it by another.</summary>
    public void RemoveTask(int taskID) => m_accumulatedTasks.RemoveAll(task => task.ID == taskID);

    public bool IsAccumulatedTaskListEmpty() => m_accumulatedTasks.Count == 0;

    /// <summary>No batch runs.</summary>
    public bool IsAllTaskExecuted() => m_executedTasks is null;

    /// <summary>Starts everything collected so far; the callback comes at once when there is nothing. One batch runs at a time.</summary>
    public void ProcessTask(Action? onTasksProcessCompleted)
    {
        if (m_executedTasks is { } running)
            Log.Error($"A batch of tasks begins while another still runs: {string.Join(", ", running.Values.Select(static task => task.m_task.GetType().Name))}");
        m_OnTasksProcessCompleted = onTasksProcessCompleted;
        if (IsAccumulatedTaskListEmpty())
        {
            onTasksProcessCompleted?.Invoke();
            return;
        }

        List<TaskBase> tasks = m_accumulatedTasks;
        Dictionary<int, TaskDesciption> batch = tasks.ToDictionary(task => task.ID, task => new TaskDesciption(task));
        m_executedTasks = batch;
        m_accumulatedTasks = [];
        silence = 0;
        isAllTasksNotRunned = true;
        foreach (TaskBase task in tasks)
            task.TryRun();
        isAllTasksNotRunned = false;

        // A task may have ended the level, and with it this batch.
        if (m_executedTasks != batch)
            return;
        foreach ((int id, TaskDesciption description) in batch)
            if (description.m_markDeleted)
                batch.Remove(id);
        FinishWhenEmpty();
    }

    /// <summary>A task has ended. Reports of tasks outside the running batch, and second reports, change nothing.</summary>
    public void NotifyForCompletedTask(TaskBase task)
    {
        if (m_executedTasks is not { } batch || !batch.TryGetValue(task.ID, out TaskDesciption? description))
            return;
        silence = 0;
        if (isAllTasksNotRunned)
            description.m_markDeleted = true;
        else
            batch.Remove(task.ID);
        FinishWhenEmpty();
    }

    /// <summary>Abandons everything: the running tasks are stopped and nobody hears of their end.</summary>
    public void ForceClean()
    {
        m_OnTasksProcessCompleted = null;
        m_accumulatedTasks = [];
        if (m_executedTasks is { } batch)
            foreach (TaskDesciption description in batch.Values.ToArray())
                Stop(description.m_task, description.m_task.ForceStop);
        m_executedTasks = null;
    }

    /// <summary>The running tasks, for developers; null while no batch runs.</summary>
    public List<TaskDebugInfo>? GetRunTaskNames() =>
        m_executedTasks?.Values.Select(running => new TaskDebugInfo(running.m_task.GetType().Name, running.m_task.IsTaskOnPause, running.m_task.DebuInfoParams())).ToList();

    protected override void OnUpdate()
    {
        if (m_executedTasks is not { } batch || (silence += Math.Min(Time.Delta, LongestFrame)) < LongestSilence)
            return;
        silence = 0;
        TaskBase[] left = [.. batch.Values.Select(static running => running.m_task)];
        Log.Error($"The board waits in vain for {string.Join(", ", left.Select(static task => $"{task.GetType().Name} {task.DebuInfoParams()}"))}");
        TaskBase[] suspended = Array.FindAll(left, static task => task.IsTaskOnPause);
        if (suspended.Length > 0)
        {
            Array.ForEach(suspended, static task => task.Resume());
            return;
        }
        foreach (TaskBase task in left)
        {
            Stop(task, task.GiveUp);
            NotifyForCompletedTask(task);
        }
    }

    private static void Stop(TaskBase task, Action stop)
    {
        try
        {
            stop();
        }
        catch (Exception error)
        {
            Log.Exception(error, $"end of {task.GetType().Name} {task.DebuInfoParams()}");
        }
    }

    private void FinishWhenEmpty()
    {
        if (m_executedTasks is not { Count: 0 })
            return;
        m_executedTasks = null;
        m_OnTasksProcessCompleted?.Invoke();
    }
}
