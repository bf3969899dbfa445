/*
 * Glides a lily and its element to the next cell, with the element's spring stopped from Run until
 * Arrive.
 */
namespace MatchGame;

/// <summary>A lily floats on to the next cell, with what it carries.</summary>
public sealed class MoveTransporterTask(SceneObject lily, GameElementBaseView element, Vector3 position) : LilyTask(lily, element)
{
    private const float Seconds = 0.15f;

    public override void Run()
    {
        // Read at the start of the run, so the glide begins where the lily then is.
        Vector3 start = Lily.Node.LocalPosition;
        Hold();
        m_currentLeg = Tween.Leg(Lily, Seconds).OnUpdate(Glide).OnComplete(Arrive).Start();

        void Glide(float progress)
        {
            PutAt(Vector3.Lerp(start, position, Easing.EaseInOutQuad(progress)));
            Settle(progress);
        }
    }

    private void Arrive()
    {
        LetGo();
        Report();
    }
}
