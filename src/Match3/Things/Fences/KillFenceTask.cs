namespace MatchGame;

/// <summary>A fence breaks. The board doesn't wait for its pieces.</summary>
public sealed class KillFenceTask : TaskBase
{
    private readonly FenceView m_FenceView;

    public KillFenceTask(FenceView fenceView)
    {
        m_FenceView = fenceView;
        DebugParams = fenceView.ToString();
    }

    public override void Run()
    {
        GameControllerBase.GameFieldController.Stats.AddDestroyElementStats("DestroyFence");
        Node picture = m_FenceView.BackgroundImage.Node;
        GameControllerBase.EffectController.Show("fence_break", picture.WorldPosition, picture.WorldRotation.Z);
        m_FenceView.Object.Destroy();
        SoundsAdapter.PlaySound("DestroyChain");
        ReportAndComplete();
    }

    public override void ForceStop() => ReportAndComplete();
}
