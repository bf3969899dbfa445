namespace MatchGame;

/// <summary>
/// Lets elements fall into free cells and refills the board. Every element moves by one cell at most in a step; the step is shown,
/// then the next begins, until nothing moves any more.
/// </summary>
public sealed class FallElementsCommand : BaseCommand
{
    protected override void OnPlay()
    {
        GameControllerBase.GeneratorController.Regenerate();
        GameControllerBase.PortalsController.BeginFall();

        // A match may have set off a gift or a gun beside it; nothing falls before that blast has been seen.
        if (GameControllerBase.TaskManager.AccumulatedTasks.Exists(static task => task is BlowUpSuperCellTask))
            ShowChanges(StartFall);
        else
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
