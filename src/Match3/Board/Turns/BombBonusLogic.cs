namespace MatchGame;

/// <summary>The hammer booster's blow; it costs no turn.</summary>
public sealed class BombBonusLogic(CellView cell) : BasePartLogic
{
    protected override void OnPlay()
    {
        GameControllerBase.TutorialController.FinishTutorialStep();
        Add(new HummerBonusCommand(cell), new FreeBearCommand(true));
        RunCommands(Complete);
    }
}
