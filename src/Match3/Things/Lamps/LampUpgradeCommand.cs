namespace MatchGame;

/// <summary>At the end of a turn full lamps light up the board. The hits they were given meanwhile may fill them again, and so on until none is full.</summary>
public sealed class LampUpgradeCommand : BaseCommand
{
    protected override void OnPlay()
    {
        if (GameControllerBase.LampsController.FlySuns() || LampsController.UpgradeLampLevels())
            ShowChanges(OnPlay);
        else
            FinishCommand();
    }
}
