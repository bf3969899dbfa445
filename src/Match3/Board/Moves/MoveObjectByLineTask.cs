namespace MatchGame;

/// <summary>Moves an element along a line of cells at a steady speed: the fall after a match, and the drop out of a generator.</summary>
/// <param name="line">In the coordinates of the object's parent; the first point is where it stands.</param>
public sealed class MoveObjectByLineTask(SceneObject moved, Vector2[] line, Action? onStarted = null, Action? onComplete = null) : TaskBase
{
    /// <summary>The segment being walked, from this point of the line to the next.</summary>
    private int pos;

    public override string DebuInfoParams() => moved.ToString();

    public override void Run()
    {
        onStarted?.Invoke();
        MoveBySegment();
        SoundsAdapter.PlaySound("CellFall");
    }

    private void MoveBySegment()
    {
        if (pos >= line.Length - 1)
        {
            onComplete?.Invoke();
            Report();
            return;
        }
        m_currentLeg = Tween.Leg(moved, GameConfig.m_moveElementsSpeed).OnUpdate(MoveTo).OnComplete(() =>
        {
            pos++;
            MoveBySegment();
        }).Start();
    }

    private void MoveTo(float progress) => moved.Node.LocalPosition = new(Vector2.Lerp(line[pos], line[pos + 1], progress), 0);
}
