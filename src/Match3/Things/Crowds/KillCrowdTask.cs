namespace MatchGame;

/// <summary>One of a crowd leaves the board, together with all others.</summary>
public sealed class KillCrowdTask(GameElementCrowdView crowd) : HitTask(crowd, "crowd_kill", "GraniteLevelDown")
{
    protected override void ShowResult() => crowd.DestroyGameObject();
}
