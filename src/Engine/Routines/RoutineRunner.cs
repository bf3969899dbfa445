using Quarrowfall.Engine.Timing;

namespace Quarrowfall.Engine.Routines;

/// <summary>Steps all routines of a world once a frame, in the order in which they were started.</summary>
internal sealed class RoutineRunner(Clock clock)
{
    private readonly List<Routine> running = [];

    public Routine Start(Component owner, IEnumerator<Wait> steps)
    {
        if (!owner.Object.IsActiveInScene)
            throw new InvalidOperationException($"{owner} is switched off and can't run a routine.");
        Routine routine = new(owner, steps, clock);
        (owner.Routines ??= []).Add(routine);
        running.Add(routine);
        routine.Advance();
        return routine;
    }

    public void Step() => Step(atEndOfFrame: false);

    public void StepEndOfFrame() => Step(atEndOfFrame: true);

    private void Step(bool atEndOfFrame)
    {
        int count = running.Count;
        for (int i = 0; i < count; i++)
            if (running[i].WaitsForEndOfFrame == atEndOfFrame)
                running[i].Step();
        running.RemoveAll(static routine => !routine.IsRunning);
    }
}
