using Quarrowfall.Match3.Effects.Stars;

namespace MatchGame;

/// <summary>Two swapped bonus stars melt and burst; a ray flies to every cell with a recorded hit and releases it.</summary>
public sealed class CombineAndBlowUpTwoBonusStarsTask(BonusStarElementView fromStar, BonusStarElementView toStar) : BlowUpSuperCellTask
{
    private const int Columns = GameConfig.m_MaxFieldWidth, Rows = GameConfig.m_MaxFieldHeight;

    private Vector3 center;

    /// <summary>Cells that the wave hasn't reached yet, and rays on their way.</summary>
    private int cellsLeft = Rows * Columns, raysLeft;

    public override void Run()
    {
        fromStar.StopSpin(EStopMode.Immediate);
        toStar.StopSpin(EStopMode.Immediate);
        center = (fromStar.Node.WorldPosition + toStar.Node.WorldPosition) / 2;
        SuperStarEffect effect = GameControllerBase.EffectManager.GetEffect<SuperStarEffect>();
        m_currentEffect = effect;

        // The wave sweeps the whole board and reports each of its cells once.
        effect.WaveConfiguration(Columns, Rows).Configuration(fromStar.Node, toStar.Node, 0, 0, DestroyStars, null, OnDestroyWave).Play();
    }

    private void DestroyStars()
    {
        fromStar.Object.Destroy();
        toStar.Object.Destroy();
    }

    private void OnDestroyWave(int row, int column, float power, bool destroy)
    {
        CellView? cell = GameControllerBase.GameFieldController.GetCellView(row, column);
        if (cell == null)
            return;
        cellsLeft--;
        cell.TasksInVisual();
        if (cell.VisualStates.Count > 0)
        {
            raysLeft++;
            GameControllerBase.EffectManager.GetEffect<DustFlyEffect>("DustFlyEffect-StarRays")
                .Configuration(() => OnRayArrived(cell), cell.Node.WorldPosition, [center]).Play();
            DeviceAdapter.Vibrate();
            SoundsAdapter.PlaySound("ExplosionTwoBonusStars");
        }
        FinishWhenSwept();
    }

    private void OnRayArrived(CellView cell)
    {
        raysLeft--;
        if (cell != null)
            cell.PlayVisualStates(isOneByOne: true);
        FinishWhenSwept();
    }

    private void FinishWhenSwept()
    {
        if (cellsLeft == 0 && raysLeft == 0)
            Report();
    }
}
