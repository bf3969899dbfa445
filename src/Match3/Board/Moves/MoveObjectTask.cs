/*
 * Slides an object to a point within its parent in one tween leg, then reports through
 * ReportAndComplete.
 */
namespace MatchGame;

/// <summary>Something moves straight to another place in its layer.</summary>
public sealed class MoveObjectTask(SceneObject moved, Vector2 to) : TaskBase
{
    private const float Seconds = 0.1f;

    public override void Run()
    {
        Log.Info($"Task with id:{ID} started");
        // Start is read when the task runs, not when it is created; its Z is kept.
        Vector3 start = moved.Node.LocalPosition, end = new(to, start.Z);
        m_currentLeg = Tween.Leg(moved, Seconds).OnUpdate(progress => moved.Node.LocalPosition = Vector3.Lerp(start, end, progress)).OnComplete(ReportAndComplete).Start();
    }
}
