/*
 * Runs the guns' turn as a command that ends immediately, even when RotateGuns skips it.
 */
namespace MatchGame;

public sealed class GunRotateCommand : BaseCommand
{
    protected override void OnPlay()
    {
        GameControllerBase.GunController.RotateGuns();
        FinishCommand();
    }
}
