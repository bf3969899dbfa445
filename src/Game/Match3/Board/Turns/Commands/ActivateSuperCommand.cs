/*
 * Empties the super element's cell, then has the reward calculated for it, and finishes in the
 * same call.
 */
namespace MatchGame;

/// <summary>Fires a super element.</summary>
public sealed class ActivateSuperCommand(CellView superCell, bool isNeedRunTasks) : BaseCommand(isNeedRunTasks)
{
    protected override void OnPlay()
    {
        superCell.EmptyCell(KillBy.None, true);
        GameControllerBase.StarBonusController.CalculateReward(superCell, null);
        FinishCommand();
    }
}
