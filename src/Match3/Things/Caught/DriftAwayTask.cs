namespace MatchGame;

/// <summary>An element leaves its cell, ever smaller and paler. The board doesn't wait until it is gone.</summary>
/// <param name="way">In cells.</param>
public sealed class DriftAwayTask(GameElementBaseView element, Vector2 way) : KillGameElementTask
{
    private const float Seconds = 1;

    public override void Run()
    {
        element.StopElasticMove(isForce: true);
        Vector3 start = element.Node.LocalPosition, end = start + new Vector3(way.X * GameConfig.m_CellSpaceX, way.Y * GameConfig.m_CellSpaceY, 0);
        m_currentLeg = Tween.Leg(element, Seconds).OnUpdate(progress =>
        {
            element.Node.LocalPosition = Vector3.Lerp(start, end, progress);
            element.Node.LocalScale = new(1 - progress);
            element.m_Background.Alpha = 1 - progress;
        }).OnComplete(element.DestroyGameObject).Start();
        SoundsAdapter.PlaySound(element.m_SoundIDDestroy);
        Complete();
    }
}
