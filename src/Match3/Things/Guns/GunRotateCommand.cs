namespace MatchGame;

public sealed class GunRotateCommand(bool isNeedRunTasks) : BaseCommand(isNeedRunTasks)
{
    protected override void OnPlay()
    {
        GameControllerBase.GunController.RotateGuns();
        FinishCommand();
    }
}
