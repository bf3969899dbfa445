/*
 * Run starts the flight, whose wave calls OnWave to shake the elements it reaches. The flight's
 * end and each shake's end go through FinishWhenCalm, and the last of them completes the task.
 * ForceStop stops whatever still plays and reports at once.
 */
using Quarrowfall.Match3.Effects.Stars;

namespace MatchGame;

/// <summary>A new bonus star flies from the panel into its cell, shakes what lies around its landing point and begins to spin.</summary>
public sealed class PlaceStarBonusTask(BonusStarElementView star, CellView cell, Action? onTaskHalfCompleted, Action? onStartFlyAction) : TaskBase
{
    /// <summary>
    /// Shakes still playing; each entry leaves when its effect ends.
    /// </summary>
    private readonly Dictionary<GameElementBaseView, MoveLocalEffect> shakes = [];
    private FlyBonusEffect? flight;
    private bool isFlying;

    public override void Run()
    {
        SoundsAdapter.PlaySound("DestroyElementStar");
        onStartFlyAction?.Invoke();
        isFlying = true;
        flight = GameControllerBase.EffectManager.GetEffect<FlyBonusEffect>("FlyBonusEffect-Star");
        flight.Configuration(star.Node, cell.Node.WorldPosition, cell.CellModel.m_column, cell.CellModel.m_row, onTaskHalfCompleted, OnWave).Play(OnFlown);
    }

    private void OnWave(int x, int y, float power, bool destroy)
    {
        // The wave gives the column first, the lookup takes the row first.
        CellView? reached = GameControllerBase.GameFieldController.GetCellView(y, x);
        if (reached == null || reached.CellModel.IsHole() || reached.IsCellEmpty)
            return;
        GameElementBaseView element = reached.ElementView;
        // An element already shaking is passed over, so its entry in the map isn't overwritten.
        if (element.IsShake || !element.ElementModel.CanBeShaken())
            return;
        element.IsShake = true;
        MoveLocalEffect shake = GameControllerBase.EffectManager.GetEffect<MoveLocalEffect>("MoveLocalEffect-WaveDeform");
        // Entered before Play, so that the end callback finds it however soon it comes.
        shakes[element] = shake;
        shake.Configuration(cell.Node.WorldPosition, power, [element.Node]).Play(() =>
        {
            element.IsShake = false;
            shakes.Remove(element);
            FinishWhenCalm();
        });
    }

    private void OnFlown()
    {
        isFlying = false;
        // The star may be gone by now; then nothing spins, but the task must still end.
        if (star != null)
        {
            star.m_InfiniteRorateEffect = GameControllerBase.EffectManager.GetEffect<RotateEffect>("RotateEffect-Star").Configuration([star.Node]);
            star.m_InfiniteRorateEffect.Play();
        }
        FinishWhenCalm();
    }

    private void FinishWhenCalm()
    {
        // If the star lands while two shakes play, the second to end completes the task; a shake
        // that ends during the flight doesn't.
        if (!isFlying && shakes.Count == 0)
            ReportAndComplete();
    }

    public override void ForceStop()
    {
        if (flight != null)
            flight.Stop(EStopMode.ForceStart);
        foreach (MoveLocalEffect shake in shakes.Values)
            if (shake != null)
                shake.Stop(EStopMode.ForceStart);
        Report();
    }
}
