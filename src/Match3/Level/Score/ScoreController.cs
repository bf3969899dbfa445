namespace MatchGame;

/// <summary>The magic dust that the level has paid so far. Some levels of the tutorial pay none.</summary>
public sealed class ScoreController : Component
{
    private SecureInt m_points = 0;
    private bool m_isNeedCalculatePoint;

    public int Points => m_points;

    /// <summary>Nothing is added any more: the points are all that the level pays.</summary>
    public bool IsSettled => !m_isNeedCalculatePoint;

    public void Add(int points)
    {
        if (!m_isNeedCalculatePoint)
            return;
        int old = m_points;
        m_points = old + points;
        UiController.Instance.UpdatePoints(old, m_points);
    }

    /// <summary>A level begins.</summary>
    public void Init()
    {
        m_isNeedCalculatePoint = GameControllerBase.TutorialController.IsCalculatePoints;
        m_points = 0;
        Add(0);
    }

    /// <summary>The level is over: this is what it has paid, whatever still goes off on the board.</summary>
    public void Settle(int total)
    {
        Add(total - Points);
        m_isNeedCalculatePoint = false;
    }

    public void Clear()
    {
        m_points = 0;
        m_isNeedCalculatePoint = false;
    }
}
