namespace MatchGame;

/// <summary>At the end of its way a lily goes under, and comes up again at the beginning, with what it carries.</summary>
public sealed class PortalTransporterTask(SceneObject lily, GameElementBaseView element, Vector3 position) : TaskBase
{
    /// <summary>Seconds to go under, and to come up.</summary>
    private const float Half = 0.15f;

    private readonly ElementMove lilyMove = lily.Get<ElementMove>()!;

    public override void Run()
    {
        lilyMove.ForceStop();
        if (element != null)
            element.StopElasticMove(isForce: true);
        m_currentLeg = Tween.Leg(lily, Half).OnUpdate(progress => Scale(1 - progress)).OnComplete(ComeUp).Start();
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
        m_currentLeg = Tween.Leg(lily, Half).OnUpdate(Scale).OnComplete(Report).Start();
    }

    private void Scale(float scale)
    {
        lily.Node.LocalScale = new(scale, scale, 1);
        if (element != null)
            element.Node.LocalScale = new(scale, scale, 1);
    }
}
