namespace MatchGame;

/// <summary>Sand is blown off its cell.</summary>
public sealed class KillSandTask(GameElementSandView sand) : HitTask(sand, "sand_clear", "sand down")
{
    protected override void ShowResult()
    {
        sand.Open();
        SandController.ShowBorders();
        GameControllerBase.TargetController.UpdateViewStateTargets(sand.SandModel.StatisticsKey);
    }
}
