namespace MatchGame;

/// <summary>One step of a turn.</summary>
/// <param name="isNeedRunTasks">Whether the command waits until its changes have been shown; otherwise they are shown with the next command's.</param>
public abstract class BaseCommand(bool isNeedRunTasks = true) : BoardSequence
{
    protected void FinishCommand()
    {
        if (isNeedRunTasks)
            ShowChanges(Complete);
        else
            Complete();
    }
}
