namespace MatchGame;

/// <summary>The magic dust that the level has paid so far.</summary>
public sealed class ScoreController : Component
{
    private SecureInt m_points = 0;

    /// <summary>Setting it adds to the points.</summary>
    public int Points
    {
        get => m_points;
        set => m_points = m_points + value;
    }

    public void Clear() => m_points = 0;
}
