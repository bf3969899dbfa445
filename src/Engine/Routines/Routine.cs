using Quarrowfall.Engine.Timing;

namespace Quarrowfall.Engine.Routines;

/// <summary>Work that goes on over several frames. However it ends, its "finally" blocks run and give back what it held.</summary>
public sealed class Routine
{
    private readonly Stack<IEnumerator<Wait>> steps = new();
    private readonly Component owner;
    private readonly Clock clock;
    private Wait wait;
    private double goesOnAt;
    private bool isStepping;

    internal Routine(Component owner, IEnumerator<Wait> first, Clock clock)
    {
        (this.owner, this.clock) = (owner, clock);
        steps.Push(first);
    }

    public bool IsRunning { get; private set; } = true;

    internal bool WaitsForEndOfFrame => wait.What == Wait.Kind.EndOfFrame;

    public void Stop()
    {
        if (!IsRunning)
            return;
        IsRunning = false;
        owner.Routines?.Remove(this);

        // Steps that stop their own routine are still running here; they are disposed when they return.
        if (!isStepping)
            Dispose();
    }

    /// <summary>Goes on if what it waits for has come.</summary>
    internal void Step()
    {
        if (!IsRunning || isStepping || !HasCome())
            return;
        Advance();
    }

    internal void Advance()
    {
        isStepping = true;
        try
        {
            while (IsRunning && steps.TryPeek(out IEnumerator<Wait>? current))
            {
                if (!current.MoveNext())
                {
                    steps.Pop().Dispose();
                    continue;
                }
                wait = current.Current;
                if (wait.What == Wait.Kind.Steps)
                {
                    steps.Push((IEnumerator<Wait>)wait.Subject!);
                    continue;
                }
                if (wait.What == Wait.Kind.Call && HasCalledAtOnce((Action<Action>)wait.Subject!))
                    continue;
                goesOnAt = clock.ScaledSeconds + wait.Time;
                break;
            }
        }
        catch (Exception error)
        {
            Log.Exception(error, $"routine of {owner}");
            Finish();
        }
        finally
        {
            isStepping = false;
        }
        if (IsRunning && steps.Count == 0)
            Finish();
        if (!IsRunning)
            Dispose();
    }

    /// <summary>Begins what the routine waits for; a call that comes later goes on with the routine itself.</summary>
    private bool HasCalledAtOnce(Action<Action> begin)
    {
        bool hasCalled = false, hasBegun = false;
        begin(() =>
        {
            if (hasCalled)
                return;
            hasCalled = true;
            if (hasBegun && IsRunning)
                Advance();
        });
        hasBegun = true;
        return hasCalled;
    }

    private bool HasCome() => wait.What switch
    {
        // A clock that adds up sixtieths never meets a time exactly.
        Wait.Kind.Seconds => clock.ScaledSeconds + 0.001 >= goesOnAt,
        Wait.Kind.Routine => !((Routine)wait.Subject!).IsRunning,
        Wait.Kind.Condition => Ask((Func<bool>)wait.Subject!),
        Wait.Kind.Call => false,
        _ => true,
    };

    private bool Ask(Func<bool> condition)
    {
        try
        {
            return condition();
        }
        catch (Exception error)
        {
            Log.Exception(error, $"routine of {owner}");
            Stop();
            return false;
        }
    }

    private void Finish()
    {
        IsRunning = false;
        owner.Routines?.Remove(this);
    }

    private void Dispose()
    {
        while (steps.TryPop(out IEnumerator<Wait>? current))
        {
            try
            {
                current.Dispose();
            }
            catch (Exception error)
            {
                Log.Exception(error, $"end of a routine of {owner}");
            }
        }
    }
}
