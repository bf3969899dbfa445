namespace MatchGame;

/// <summary>Fires a super element, unless another blast has set it off meanwhile.</summary>
public sealed class ActivateSuperCommand(CellView superCell, bool isNeedRunTasks) : BaseCommand(isNeedRunTasks)
{
    protected override void OnPlay()
    {
        if (superCell.Holds(ElementType.Super))
        {
            superCell.EmptyCell(KillBy.None, true);
            GameControllerBase.StarBonusController.CalculateReward(superCell, null);
        }
        FinishCommand();
    }
}
