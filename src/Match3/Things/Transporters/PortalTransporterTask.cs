namespace MatchGame;

/// <summary>At the end of its way a lily goes under, and comes up again at the beginning, with what it carries.</summary>
public sealed class PortalTransporterTask(SceneObject lily, GameElementBaseView element, Vector3 position) : TaskBase
{
    /// <summary>Seconds to go under, and to come up.</summary>
    private const float Half = 0.15f;

    private readonly ElementMove lilyMove = lily.Get<ElementMove>()!;

    public override void Run()
    {
        if (m_taskOnPause)
            return;
        lilyMove.ForceStop();
        if (element != null)
            element.StopElasticMove(isForce: true);
        BoardTween.Start(lily, ID, Vector2.One, Vector2.Zero, Half, Scale, ComeUp);
    }

    private void ComeUp()
    {
        lily.Node.LocalPosition = position;
        lilyMove.StartMove();
        if (element != null)
        {
            element.Node.LocalPosition = position;
            element.StartElasticMove();
        }
        BoardTween.Start(lily, ID, Vector2.Zero, Vector2.One, Half, Scale, Report);
    }

    private void Scale(Vector2 scale)
    {
        lily.Node.LocalScale = new(scale, 1);
        if (element != null)
            element.Node.LocalScale = new(scale, 1);
    }

    public override void ForceStop()
    {
        BoardTween.Complete(ID);
        BoardTween.Complete(ID);
    }
}
