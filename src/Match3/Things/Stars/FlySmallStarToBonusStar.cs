namespace MatchGame;

/// <summary>Star dust that flies from an exploded super element to the star of the bonus panel.</summary>
public sealed class FlySmallStarToBonusStar(SceneObject starOnPanel, Node startPosition) : TaskBase
{
    public override void Run()
    {
        GameControllerBase.EffectManager.GetEffect<DustFlyEffect>("DustFlyEffect-StarDust")
            .Configuration(OnArrived, starOnPanel.Node.WorldPosition, [startPosition.WorldPosition])
            .Play(() =>
            {
                OnTaskCompleted?.Invoke();
                Report();
            });
    }

    private void OnArrived() => GameControllerBase.EffectManager.GetEffect<ReceiveEffect>("ReceiveEffect-Star").Configuration([starOnPanel.Node]).Play();
}
