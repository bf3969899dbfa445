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
            BoardTween.Delay(m_go, ID, m_delay, MoveBySegment);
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
        BoardTween.Start(m_go, ID, m_line[pos], m_line[pos + 1], GameConfig.m_moveElementsSpeed, MoveTo, () =>
        {
            pos++;
            MoveBySegment();
        });
    }

    private void MoveTo(Vector2 point) => m_go.Node.LocalPosition = new(point, 0);

    /// <summary>Jumps to the end of the line: each completed stretch begins the next.</summary>
    public override void ForceStop()
    {
        for (int stretches = m_line.Length; stretches > 0; stretches--)
            BoardTween.Complete(ID);
    }
}
