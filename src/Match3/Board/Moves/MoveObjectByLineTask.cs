namespace MatchGame;

/// <summary>Moves an element along a line of cells at a steady speed: the fall after a match, and the drop out of a generator.</summary>
public sealed class MoveObjectByLineTask : TaskBase
{
    private readonly SceneObject m_go;
    private readonly Vector2[] m_line;
    private readonly Action? m_onTaskStarted, m_onTaskComplete;
    private readonly float m_delay;

    /// <summary>The segment being walked, from this point of the line to the next.</summary>
    private int pos;

    /// <param name="line">In the coordinates of the object's parent; the first point is where it stands.</param>
    public MoveObjectByLineTask(SceneObject go, Vector2[] line, Action? onStarted, Action? onComplete, float delay)
    {
        m_go = go;
        m_line = line;
        m_onTaskStarted = onStarted;
        m_onTaskComplete = onComplete;
        m_delay = delay;
        DebugParams = go.ToString();
    }

    public override void Run()
    {
        m_onTaskStarted?.Invoke();
        if (m_delay > 0)
            m_currentLeg = Tween.Leg(m_go, m_delay).OnComplete(MoveBySegment).Start();
        else
            MoveBySegment();
        SoundsAdapter.PlaySound("CellFall");
    }

    private void MoveBySegment()
    {
        if (pos >= m_line.Length - 1)
        {
            m_onTaskComplete?.Invoke();
            Report();
            return;
        }
        m_currentLeg = Tween.Leg(m_go, GameConfig.m_moveElementsSpeed).OnUpdate(MoveTo).OnComplete(() =>
        {
            pos++;
            MoveBySegment();
        }).Start();
    }

    private void MoveTo(float progress) => m_go.Node.LocalPosition = new(Vector2.Lerp(m_line[pos], m_line[pos + 1], progress), 0);
}
