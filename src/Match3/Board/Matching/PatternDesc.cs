namespace MatchGame;

/// <summary>The cells around a match's centre that can belong to it: two steps to each side.</summary>
[Flags]
public enum PlusCells : byte
{
    None = 0,
    DownFar = 1,
    DownNear = 2,
    UpNear = 4,
    UpFar = 8,
    RightFar = 16,
    RightNear = 32,
    LeftNear = 64,
    LeftFar = 128,

    Down = DownNear | DownFar,
    Up = UpNear | UpFar,
    Right = RightNear | RightFar,
    Left = LeftNear | LeftFar,
    All = Left | Right | Up | Down,
}

/// <summary>A shape of equal colours that makes a match, and the super element it earns.</summary>
public sealed class PatternDesc(PlusCells cells, SuperElementType reward)
{
    /// <summary>The cells besides the centre.</summary>
    public PlusCells Cells => cells;

    /// <summary>The reward in this level: none while the player hasn't got to know it.</summary>
    public SuperElementType m_SuperSellReward { get; set; } = reward;

    public SuperElementType m_defaultReward { get; } = reward;

    /// <summary>The place in the table; of two moves the hint shows the one with the higher.</summary>
    public int m_priority { get; internal set; }
}
