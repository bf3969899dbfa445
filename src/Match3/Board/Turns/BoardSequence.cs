namespace MatchGame;

/// <summary>
/// A change of the board that takes time: it changes the model at once, has the change shown and goes on when all has been seen.
/// Whatever goes wrong in it, it comes to its end, so that nobody waits for it for ever.
/// </summary>
public abstract class BoardSequence
{
    private Action? onCompleted;

    public virtual void Play(Action? onCompleted)
    {
        this.onCompleted = onCompleted;
        Try(OnPlay);
    }

    /// <summary>The sequence's own work; it ends by calling <see cref="Complete"/>, now or later.</summary>
    protected abstract void OnPlay();

    protected void Complete()
    {
        Action? completed = onCompleted;
        onCompleted = null;
        completed?.Invoke();
    }

    /// <summary>Has everything shown that was changed so far, and then goes on.</summary>
    protected void ShowChanges(Action then) => GameControllerBase.TaskManager.ProcessTask(() => Try(then));

    /// <summary>Whatever runs later, after an animation or another sequence, has to run through here.</summary>
    protected void Try(Action step)
    {
        try
        {
            step();
        }
        catch (Exception error)
        {
            Log.Exception(error, GetType().Name);
            Complete();
        }
    }
}
