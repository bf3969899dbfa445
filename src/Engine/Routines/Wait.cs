namespace Quarrowfall.Engine.Routines;

/// <summary>What a routine yields to say when it goes on. "yield return default" waits for the next frame.</summary>
public readonly struct Wait
{
    internal enum Kind
    {
        Frame,
        Seconds,
        EndOfFrame,
        Routine,
        Steps,
        Condition,
        Call,
    }

    internal Kind What { get; private init; }
    internal float Time { get; private init; }
    internal object? Subject { get; private init; }

    /// <summary>An error in the steps ends only them.</summary>
    internal bool MayFail { get; private init; }

    public static Wait Frame => default;

    /// <summary>After the frame is drawn.</summary>
    public static Wait EndOfFrame => new() { What = Kind.EndOfFrame };

    /// <summary>Scaled seconds; zero or less ends with the next frame.</summary>
    public static Wait Seconds(float seconds) => new() { What = Kind.Seconds, Time = seconds };

    /// <summary>Until another routine has ended or was stopped.</summary>
    public static Wait For(Routine routine) => new() { What = Kind.Routine, Subject = routine };

    /// <summary>Runs other steps to their end as a part of this routine.</summary>
    public static Wait For(IEnumerator<Wait> steps) => new() { What = Kind.Steps, Subject = steps };

    /// <summary>Runs other steps as a part of this routine. An error ends only them: it is logged, and the routine goes on.</summary>
    public static Wait Try(IEnumerator<Wait> steps) => new() { What = Kind.Steps, Subject = steps, MayFail = true };

    /// <summary>Until a condition holds; it is asked once a frame, first in the next one.</summary>
    public static Wait Until(Func<bool> condition) => new() { What = Kind.Condition, Subject = condition };

    /// <summary>Until a condition holds, but so many scaled seconds at most: for what may have been stopped or taken away.</summary>
    public static Wait Until(Func<bool> condition, float longest)
    {
        float end = Timing.Time.Now + longest;
        return Until(() => condition() || Timing.Time.Now >= end);
    }

    /// <summary>
    /// Begins something that calls back when it has ended. The routine goes on inside that call, or at once if it has come already;
    /// no frame passes between the two. Only the first call counts.
    /// </summary>
    public static Wait Call(Action<Action> begin) => new() { What = Kind.Call, Subject = begin };

    public static implicit operator Wait(Routine routine) => For(routine);
}
