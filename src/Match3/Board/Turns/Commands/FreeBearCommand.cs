namespace MatchGame;

/// <summary>Frees every bear that no chain holds; it leaves the board for its target.</summary>
public sealed class FreeBearCommand(bool isNeedRunTasks) : BaseCommand(isNeedRunTasks)
{
    protected override void OnPlay()
    {
        List<CellView> bears = GameControllerBase.GameFieldController.FindCells(static cell => cell.HasFreeElement() && cell.Holds(ElementType.Bear));
        bears.ForEach(static cell => cell.UnlockAndRemove());
        if (bears.Count > 0)
            FinishCommand();
        else
            Complete();
    }
}
