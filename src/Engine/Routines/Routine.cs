using Quarrowfall.Engine.Timing;

namespace Quarrowfall.Engine.Routines;

/// <summary>Work that goes on over several frames. However it ends, its "finally" blocks run and give back what it held.</summary>
public sealed class Routine
{
    private readonly Stack<(IEnumerator<Wait> Steps, bool MayFail)> running = new();
    private readonly Component owner;
    private readonly Clock clock;
    private readonly Type steps;
    private Wait wait;
    private double goesOnAt;
    private bool isStepping;

    internal Routine(Component owner, IEnumerator<Wait> first, Clock clock)
    {
        (this.owner, this.clock, steps) = (owner, clock, first.GetType());
        running.Push((first, false));
    }

    public bool IsRunning { get; private set; } = true;

    internal bool WaitsForEndOfFrame => wait.What == Wait.Kind.EndOfFrame;

    public override string ToString() => $"{steps.Name} of {owner}";

    public void Stop()
    {
        if (!IsRunning)
            return;
        Finish();

        // Steps that stop their own routine are still running here; they are disposed when they return.
        if (!isStepping)
            DisposeAll();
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
        while (IsRunning && running.Count > 0 && GoesOn())
        {
        }
        isStepping = false;
        if (IsRunning && running.Count == 0)
            Finish();
        if (!IsRunning)
            DisposeAll();
    }

    /// <summary>Takes one step; false when the routine has to wait after it.</summary>
    private bool GoesOn()
    {
        try
        {
            if (!running.Peek().Steps.MoveNext())
            {
                DisposeLast();
                return true;
            }
            wait = running.Peek().Steps.Current;
            switch (wait.What)
            {
                case Wait.Kind.Steps:
                    running.Push(((IEnumerator<Wait>)wait.Subject!, wait.MayFail));
                    return true;
                case Wait.Kind.Call:
                    return HasCalledAtOnce((Action<Action>)wait.Subject!);
                default:
                    goesOnAt = clock.ScaledSeconds + wait.Time;
                    return false;
            }
        }
        catch (Exception error)
        {
            Fail(error);
            return true;
        }
    }

    /// <summary>Ends the steps that have failed, up to those that may; without any, all end.</summary>
    private void Fail(Exception error)
    {
        Log.Exception(error, $"routine {this}");
        while (running.Count > 0 && !DisposeLast())
        {
        }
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
            Fail(error);
            return true;
        }
    }

    private void Finish()
    {
        IsRunning = false;
        owner.Routines?.Remove(this);
    }

    private void DisposeAll()
    {
        while (running.Count > 0)
            DisposeLast();
    }

    /// <summary>Ends the steps that run at the moment; answers whether the routine may go on when they have failed.</summary>
    private bool DisposeLast()
    {
        (IEnumerator<Wait> steps, bool mayFail) = running.Pop();
        try
        {
            steps.Dispose();
        }
        catch (Exception error)
        {
            Log.Exception(error, $"end of the routine {this}");
        }
        return mayFail;
    }
}
