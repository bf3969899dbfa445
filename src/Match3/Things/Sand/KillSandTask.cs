/*
 * Shows a clearing that the view's TryKill has already counted, so borders and target display only
 * catch up here.
 */
namespace MatchGame;

/// <summary>Sand is blown off its cell.</summary>
public sealed class KillSandTask(GameElementSandView sand) : HitTask(sand, "sand_clear", "sand down")
{
    private const float FadeTime = 0.15f;

    protected override void ShowResult()
    {
        sand.AddPlayEffect();
        // The fade's end takes back the play effect added above.
        sand.Object.Add<OpacityGroup>().Leave(FadeTime, sand.RemovePlayEffect);
        sand.Open();
        SandController.ShowBorders();
        GameControllerBase.TargetController.UpdateViewStateTargets(sand.SandModel.StatisticsKey);
    }
}
