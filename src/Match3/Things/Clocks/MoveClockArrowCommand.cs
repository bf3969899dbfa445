namespace MatchGame;

/// <summary>At the end of a turn the black clocks go on.</summary>
public sealed class MoveClockArrowCommand : BaseCommand
{
    protected override void OnPlay()
    {
        ClockController.MoveArrows();
        FinishCommand();
    }
}
