namespace MatchGame;

/// <summary>The suspended tasks that together show one hit on one cell; it has been shown when the list is empty.</summary>
public sealed class VisualState
{
    public List<TaskBase> Tasks { get; } = [];

    /// <summary>Adds a task, if the hit made one.</summary>
    public void Add(TaskBase? task)
    {
        if (task is not null)
            Tasks.Add(task);
    }
}
