using static MatchGame.ElementAbilities;

namespace MatchGame;

/// <summary>The reward of a large match: it destroys a part of the board when it is fired.</summary>
public class GameElementSuper : GameElementBase
{
    public static ElementKind Kind { get; } = new(ElementType.Super, static element => new GameElementSuper(element.m_SuperType),
        Dies | Falls | Movable | EntersFreeCells | Exchanged | Shuffled | AvoidsFoxes | EntersPortals | TouchesOthers | Hammered | Shakes)
    {
        Layer = static layers => layers.m_GameObjectsView,
        FindProblem = static (element, _) => element.m_SuperType is SuperElementType.None or SuperElementType.TwoStarBonus ? "has no kind" : null,
    };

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

    public GameElementSuper(SuperElementType type) : this(Kind, type)
    {
    }

    protected GameElementSuper(ElementKind kind, SuperElementType type) : base(kind) => m_SuperElementType = type;

    public SuperElementType m_SuperElementType { get; }

    /// <summary>Each power has a template of its own.</summary>
    public override string Template => $"{ElementType.Super}_{m_SuperElementType}";

    /// <summary>Its cell is free once it has gone off.</summary>
    public virtual bool EmptyCellAfterRemove() => true;

    public override string StatisticsKey => GameFieldControllerStatsKeyGenerator.GenerateKey(m_SuperElementType);

    public override ElementDescription GetDescription() => new() { m_type = ElementType.Super, m_SuperType = m_SuperElementType };
}
