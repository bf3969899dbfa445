namespace MatchGame;

/// <summary>At the end of its way a lily goes under, and comes up again at the beginning, with what it carries.</summary>
public sealed class PortalTransporterTask(SceneObject lily, GameElementBaseView element, Vector3 position) : LilyTask(lily, element)
{
    /// <summary>Seconds to go under, and to come up.</summary>
    private const float Half = 0.15f;

    public override void Run()
    {
        Hold();
        m_currentLeg = Tween.Leg(Lily, Half).OnUpdate(progress => Scale(1 - progress)).OnComplete(ComeUp).Start();
    }

    private void ComeUp()
    {
        PutAt(position);
        LetGo();
        m_currentLeg = Tween.Leg(Lily, Half).OnUpdate(Scale).OnComplete(Report).Start();
    }
}
