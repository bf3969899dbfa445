namespace MatchGame;

/// <summary>
/// One step of a turn: it changes the model at once, has the change shown and tells when all has been seen.
/// Whatever goes wrong in it, it comes to its end, so that nobody waits for it for ever.
/// </summary>
/// <param name="isNeedRunTasks">Whether the command waits until its changes have been shown; otherwise they are shown with the next command's.</param>
public abstract class BaseCommand(bool isNeedRunTasks = true)
{
    private Action? onCompleted;

    public void Play(Action? onCompleted)
    {
        this.onCompleted = onCompleted;
        Try(OnPlay);
    }

    /// <summary>The command's own work; it ends by calling <see cref="FinishCommand"/> or <see cref="Complete"/>, now or later.</summary>
    protected abstract void OnPlay();

    protected void FinishCommand()
    {
        if (isNeedRunTasks)
            ShowChanges(Complete);
        else
            Complete();
    }

    protected void Complete()
    {
        Action? completed = onCompleted;
        onCompleted = null;
        completed?.Invoke();
    }

    /// <summary>Has everything shown that was changed so far, and then goes on.</summary>
    protected void ShowChanges(Action then) => GameControllerBase.TaskManager.ProcessTask(() => Try(then));

    /// <summary>Whatever runs later, after an animation, has to run through here.</summary>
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
