/*
 * Run shows the break effect, destroys the chain's object and ends within one call; ForceStop only
 * ends, with no effect and no destroying.
 */
namespace MatchGame;

/// <summary>A chain breaks. The board doesn't wait for its pieces.</summary>
public sealed class KillChainTask(ChainView chainView, CellView.KillEnemyParams killParams) : TaskBase
{
    public override void Run()
    {
        // While paused, nothing is shown, destroyed or reported.
        if (m_taskOnPause)
            return;
        GameControllerBase.EffectController.Show($"chain_break_{chainView.GetDirection()}", chainView.Node.WorldPosition);
        chainView.Object.Destroy();
        Complete();
    }

    public override void ForceStop() => Complete();

    private void Complete()
    {
        ReportAndComplete();
        GameControllerBase.RecycleController.TryRemoveView<ChainView>(killParams.Row, killParams.Column);
        SoundsAdapter.PlaySound("DestroyChain");
    }
}
