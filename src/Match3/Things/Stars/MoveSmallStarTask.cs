using Quarrowfall.Match3.Effects.Stars;

namespace MatchGame;

/// <summary>The small star of an activated bonus star flies to its target cells; when it has reached all, each takes its hit.</summary>
public sealed class MoveSmallStarTask(SceneObject bonusObject, int startPosX, int startPosY, List<CellView> targetCells, Action<CellView> onTaskComplete) : TaskBase
{
    private StarEffect? starEffect;

    public override void Run()
    {
        int left = targetCells.Count;
        if (left == 0)
        {
            Report();
            return;
        }
        SoundsAdapter.PlaySound("FlyStarSound");
        starEffect = GameControllerBase.EffectManager.GetEffect<StarEffect>();
        starEffect.Configuration(bonusObject.Node, startPosX, startPosY, _ =>
        {
            if (--left > 0)
                return;
            HitTargets();
            Report();
        }, null, [.. targetCells.Select(static cell => cell.Node)]).Play();
    }

    public override void ForceStop()
    {
        if (starEffect != null)
            starEffect.Stop(EStopMode.ForceStart);
        Report();
    }

    public override void GiveUp()
    {
        HitTargets();
        ForceStop();
    }

    private void HitTargets()
    {
        targetCells.ForEach(onTaskComplete);
        targetCells.Clear();
    }
}
