using static MatchGame.ElementAbilities;

namespace MatchGame;

public sealed class GameElementPearlBank(int pearls) : GameElementBase(Kind)
{
    public static ElementKind Kind { get; } = new(ElementType.PearlBank, static element => new GameElementPearlBank(element.m_pearlCount),
        HitsItsView | Touches | Hammered | Shakes)
    {
        Hammer = HammerBlow.HitsElement,
        FindProblem = static (element, _) => element.m_pearlCount > 0 ? null : "holds no pearls",
    };

    /// <summary>Pearls not yet taken.</summary>
    public int LogicPearlCount { get; private set; } = pearls;

    /// <summary>Pearls still to be seen: one that was taken counts until its flight ends.</summary>
    public int ViewPearlCount { get; private set; } = pearls;

    public void DownGradeLogicCount() => LogicPearlCount--;

    public void DownGradeViewCount() => ViewPearlCount--;

    /// <summary>It keeps its pearls when no target asks for them.</summary>
    public override bool FeelsHammer => GameControllerBase.TargetController.TryFindOpenTarget(StatisticsKey, out _);

    public override ElementDescription GetDescription() => new() { m_type = ElementType.PearlBank, m_pearlCount = LogicPearlCount };
}
