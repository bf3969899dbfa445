namespace MatchGame;

/// <summary>Hits the cells of a match.</summary>
public sealed class DeleteElementsCommand(CellView[] matchedCells, bool isNeedTouch, bool isNeedRunTasks) : BaseCommand(isNeedRunTasks)
{
    protected override void OnPlay()
    {
        TouchController touches = GameControllerBase.TouchController;
        if (isNeedTouch)
            touches.CreateWaitTouchesAroundCells(matchedCells, TouchController.TouchType.TouchByColor6);

        // A chain that binds two of the cells is hit once, through the first of them.
        BlockerController blockers = GameControllerBase.BlockerController;
        HashSet<ChainView> chains = [];
        foreach (CellView cell in Array.FindAll(matchedCells, cell => !blockers.IsCellUnderBlocker(cell) || chains.Add(blockers.ChainController.GetChain(cell)!)))
            blockers.ChangeBlockersLevels(cell, KillBy.Match, false);
        if (isNeedTouch)
            touches.StartWaitTouches();
        FinishCommand();
    }
}
