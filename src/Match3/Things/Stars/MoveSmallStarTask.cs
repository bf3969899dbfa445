using Quarrowfall.Match3.Effects.Stars;

namespace MatchGame;

/// <summary>The small star of an activated bonus star flies to its target cells; the task ends when it has reached all.</summary>
public sealed class MoveSmallStarTask(SceneObject bonusObject, int startPosX, int startPosY, List<CellView> targetCells) : TaskBase
{
    public override void Run()
    {
        int left = targetCells.Count;
        SoundsAdapter.PlaySound("FlyStarSound");
        StarEffect flight = GameControllerBase.EffectManager.GetEffect<StarEffect>();
        m_currentEffect = flight;
        flight.Configuration(bonusObject.Node, startPosX, startPosY, _ =>
        {
            if (--left == 0)
                Report();
        }, null, [.. targetCells.Select(static cell => cell.Node)]).Play();
    }
}
