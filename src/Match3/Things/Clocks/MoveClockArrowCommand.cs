namespace MatchGame;

/// <summary>At the end of a turn the black clocks go on.</summary>
public sealed class MoveClockArrowCommand(bool isNeedRunTasks) : BaseCommand(isNeedRunTasks)
{
    protected override void OnPlay()
    {
        ClockController.MoveArrows();
        FinishCommand();
    }
}
