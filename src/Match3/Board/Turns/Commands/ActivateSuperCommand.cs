namespace MatchGame;

/// <summary>Fires a super element, unless another blast has set it off meanwhile.</summary>
/// <param name="superCell">Where it stands.</param>
/// <param name="isNeedRunTasks">Whether the command waits until the blast has been seen.</param>
/// <param name="delay">Seconds until the blast is seen, for those that go off one after another.</param>
public sealed class ActivateSuperCommand(CellView superCell, bool isNeedRunTasks, float delay = 0) : BaseCommand(isNeedRunTasks)
{
    protected override void OnPlay()
    {
        if (superCell.Holds(ElementType.Super))
        {
            SuperElementBaseView? super = superCell.ElementView as SuperElementBaseView;
            superCell.EmptyCell(KillBy.None, true);
            if (delay > 0 && super != null && super.KillTask is { } end && super.BlowUpTask is { } blast)
                Hold(end, blast);
            GameControllerBase.StarBonusController.CalculateReward(superCell, null);
        }
        FinishCommand();
    }

    private void Hold(params TaskBase[] tasks)
    {
        foreach (TaskBase task in tasks)
            task.Suspend();
        GameControllerBase.EffectManager.Delay(delay, () =>
        {
            foreach (TaskBase task in tasks)
                task.Resume();
        });
    }
}
