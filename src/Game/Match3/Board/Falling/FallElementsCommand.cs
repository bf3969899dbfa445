namespace MatchGame;

/// <summary>
/// Lets elements fall into free cells and refills the board. Every element moves by one cell at most in a step; the step is shown,
/// then the next begins, until nothing moves any more.
/// </summary>
public sealed class FallElementsCommand(bool isNeedRunTasks) : BaseCommand(isNeedRunTasks)
{
    protected override void OnPlay()
    {
        GameControllerBase.GeneratorController.Regenerate();
        GameControllerBase.PortalsController.BeginFall();
        StartFall();
    }

    private void StartFall()
    {
        new GameElementMove().MoveAll();
        if (!GameControllerBase.TaskManager.IsAccumulatedTaskListEmpty() || GameControllerBase.CatchersController.CheckCatchers())
            ShowChanges(StartFall);
        else
            FinishCommand();
    }
}
