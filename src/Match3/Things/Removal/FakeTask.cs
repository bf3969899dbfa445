namespace MatchGame;

/// <summary>Stands in for a kill task of a view that shows the hit by itself and ends the task when it has.</summary>
public sealed class FakeTask(bool isNeedFinishTask) : KillGameElementTask
{
    /// <summary>Ends as soon as it runs.</summary>
    public bool IsNeedFinishTask => isNeedFinishTask;

    public override void Run()
    {
        OnTaskStart?.Invoke();
        if (IsNeedFinishTask)
            TaskEnd();
    }

    public void TaskEnd() => ReportAndComplete();
}
