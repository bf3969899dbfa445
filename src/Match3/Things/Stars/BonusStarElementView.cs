namespace MatchGame;

/// <summary>A bonus star on the board.</summary>
public sealed class BonusStarElementView : GameElementBaseView
{
    /// <summary>The endless spin of a placed star; whoever takes the star off the board stops it.</summary>
    public RotateEffect? m_InfiniteRorateEffect { get; set; }

    public void StopSpin(EStopMode mode)
    {
        if (m_InfiniteRorateEffect != null)
            m_InfiniteRorateEffect.Stop(mode);
    }
}
