/*
 * Breaks one fence within a single Run and reports completion at once, without waiting for the
 * effect.
 */
namespace MatchGame;

/// <summary>A fence breaks. The board doesn't wait for its pieces.</summary>
public sealed class KillFenceTask(FenceView fenceView) : TaskBase
{
    public override string DebuInfoParams() => fenceView.ToString();

    public override void Run()
    {
        GameControllerBase.GameFieldController.Stats.AddDestroyElementStats("DestroyFence");
        Node picture = fenceView.BackgroundImage.Node;
        GameControllerBase.EffectController.Show("fence_break", picture.WorldPosition, picture.WorldRotation.Z);
        // Comes after the effect, which takes its place and angle from this object's picture.
        fenceView.Object.Destroy();
        SoundsAdapter.PlaySound("DestroyChain");
        ReportAndComplete();
    }

    /// <summary>
    /// Completes without the count, effect or destruction of Run.
    /// </summary>
    public override void ForceStop() => ReportAndComplete();
}
