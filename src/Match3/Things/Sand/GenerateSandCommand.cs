namespace MatchGame;

/// <summary>The sand spreads, unless the turn has held it back. It is shown together with what follows.</summary>
public sealed class GenerateSandCommand() : BaseCommand(isNeedRunTasks: false)
{
    protected override void OnPlay()
    {
        SandController sand = GameControllerBase.SandController;
        if (sand.IsHaveSandOnField && !sand.IsRemoveSandInCurrentTurn)
            sand.GenerateSand();
        FinishCommand();
    }
}
