using MatchGame;
using Quarrowfall.Engine.Logging;
using Quarrowfall.Engine.Scenes;

namespace Quarrowfall.Match3.Tests;

public class TaskManagerTests
{
    private readonly List<string> told = [];
    private readonly TaskManager tasks;

    public TaskManagerTests()
    {
        _ = new World();
        SceneObject level = new("level");
        level.Add<GameController>();
        tasks = level.Add<TaskManager>();
    }

    private sealed class Step(TaskManagerTests test, string name, bool endsAtOnce = false) : TaskBase
    {
        public override void Run()
        {
            test.told.Add(name);
            if (name == "faulty")
                throw new InvalidOperationException("on purpose");
            if (endsAtOnce)
                End();
        }

        public override void ForceStop()
        {
            test.told.Add($"{name} stopped");
            End();
        }

        public void End() => ReportAndComplete();
    }

    private Step Add(string name, bool endsAtOnce = false, bool first = false)
    {
        Step step = new(this, name, endsAtOnce);
        tasks.AddTask(step, first);
        return step;
    }

    private void Process(string name) => tasks.ProcessTask(() => told.Add(name));

    [Fact]
    public void ABatchEndsOnceWithItsLastTask()
    {
        Process("nothing");
        Add("b", endsAtOnce: true);
        Add("a", endsAtOnce: true, first: true);
        Process("first");
        Assert.Equal(["nothing", "a", "b", "first"], told);

        told.Clear();
        Step slow = Add("slow"), held = Add("held");
        held.Suspend();
        Process("second");
        Add("next", endsAtOnce: true);
        slow.End();
        slow.End();
        Assert.Equal(["slow"], told);
        held.Resume();
        held.End();
        Assert.Equal(["slow", "held", "second"], told);
        Assert.Single(tasks.AccumulatedTasks);
    }

    [Fact]
    public void TheCallbackMayStartTheNextBatch()
    {
        Add("a", endsAtOnce: true);
        tasks.ProcessTask(() =>
        {
            Add("b", endsAtOnce: true);
            Process("end");
        });
        Assert.Equal(["a", "b", "end"], told);
        Assert.True(tasks.IsAllTaskExecuted());
    }

    [Fact]
    public void AFaultyTaskDoesntHoldUpTheLevel()
    {
        int faults = 0;
        Action<string> count = _ => faults++;
        Log.Faults += count;
        try
        {
            Add("faulty");
            Add("fine", endsAtOnce: true);
            Process("end");
        }
        finally
        {
            Log.Faults -= count;
        }
        Assert.Equal(["faulty", "fine", "end"], told);
        Assert.Equal(1, faults);
    }

    /// <summary>Whoever waited for the first would be told too early, or never.</summary>
    [Fact]
    public void ASecondBatchAtATimeIsAnError()
    {
        List<string> faults = [];
        Log.Faults += faults.Add;
        try
        {
            Add("a");
            Process("first");
            Assert.Empty(faults);
            Add("b", endsAtOnce: true);
            Process("second");
        }
        finally
        {
            Log.Faults -= faults.Add;
        }
        Assert.Contains("Step", Assert.Single(faults));
        Assert.Equal(["a", "b", "second"], told);
    }

    [Fact]
    public void ALevelThatGoesStopsItsTasksAndTellsNobody()
    {
        Add("a");
        Add("b");
        Process("end");
        Add("never");
        tasks.ForceClean();
        Assert.Equal(["a", "b", "a stopped", "b stopped"], told);
        Assert.True(tasks.IsAllTaskExecuted() && tasks.IsAccumulatedTaskListEmpty());
    }

    /// <summary>What was to wake a task, or to end it, may be gone.</summary>
    [Fact]
    public void NothingWaitsForEver()
    {
        using Quarrowfall.Engine.Hosting.HeadlessHost host = new();
        SceneObject level = new("level");
        level.Add<GameController>();
        TaskManager waiting = level.Add<TaskManager>();
        Step held = new(this, "held", endsAtOnce: true), lost = new(this, "lost");
        held.Suspend();
        waiting.AddTask(held);
        waiting.AddTask(lost);
        waiting.ProcessTask(() => told.Add("end"));
        host.Run(7);
        Assert.Equal(["lost"], told);
        host.Run(10);
        Assert.Equal(["lost", "held", "lost stopped", "end"], told);
    }
}
