namespace MatchGame;

/// <summary>Star dust that flies from an exploded super element to the star of the bonus panel.</summary>
public sealed class FlySmallStarToBonusStar(Node starOnPanel, Node startPosition, Action onArrived) : TaskBase
{
    public override void Run()
    {
        GameControllerBase.EffectManager.GetEffect<DustFlyEffect>("DustFlyEffect-StarDust")
            .Configuration(onArrived, starOnPanel.WorldPosition, [startPosition.WorldPosition])
            .Play(() =>
            {
                OnTaskCompleted?.Invoke();
                Report();
            });
    }
}
