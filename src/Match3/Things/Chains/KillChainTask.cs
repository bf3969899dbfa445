namespace MatchGame;

/// <summary>A chain loses a level, or breaks. The board doesn't wait for its pieces.</summary>
public sealed class KillChainTask(ChainView chainView) : TaskBase
{
    private readonly ChainModel.ChainLevels level = chainView.ChainModel.Level;
    private readonly bool isBroken = chainView.ChainModel.State == ChainModel.ChainStates.Kill;

    public override void Run()
    {
        if (chainView == null)
        {
            // The wave that broke the chain came first.
            ReportAndComplete();
            return;
        }
        Node picture = chainView.m_LevelImage.Node;
        if (isBroken)
        {
            GameControllerBase.EffectController.Show("chain_break", picture.WorldPosition, picture.WorldRotation.Z);
            chainView.Object.Destroy();
            SoundsAdapter.PlaySound("DestroyChain");
        }
        else
        {
            GameControllerBase.EffectController.Show("chain_hit", picture.WorldPosition, picture.WorldRotation.Z);
            chainView.SetImage(level);
            chainView.PlayShakeAnimation();
        }
        ReportAndComplete();
    }
}
