namespace MatchGame;

/// <summary>The reward of a large match: it destroys a part of the board when it is fired.</summary>
public class GameElementSuper : GameElementBase
{
    public enum SuperElementType
    {
        None,
        SmallLightning_h,
        SmallLightning_v,
        FireSpark,
        FireRing,
        BigLightning_h,
        BigLightning_v,
        SphereOfFire,
        TwoStarBonus,
    }

    public GameElementSuper(SuperElementType type) : this(ElementType.Super, type)
    {
    }

    protected GameElementSuper(ElementType kind, SuperElementType type) : base(kind) => m_SuperElementType = type;

    public SuperElementType m_SuperElementType { get; }

    /// <summary>Its cell is free once it has gone off.</summary>
    public virtual bool EmptyCellAfterRemove() => true;

    public override string StatisticsKey => GameFieldControllerStatsKeyGenerator.GenerateKey(m_SuperElementType);

    public override ElementDescription GetDescription() => new() { m_type = ElementType.Super, m_SuperType = m_SuperElementType };
}
