/*
 * Brings the picture up to the level that TryKill has already set in the model.
 */
namespace MatchGame;

/// <summary>One of a crowd opens.</summary>
public sealed class OpenCrowdTask(GameElementCrowdView crowd) : HitTask(crowd, "crowd_open", "GraniteLevelDown")
{
    protected override void ShowResult() => crowd.ShowLevel(GameElementCrowd.CrowdLevels.Level_Destroy);
}
