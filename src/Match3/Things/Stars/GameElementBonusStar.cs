using static MatchGame.ElementAbilities;

namespace MatchGame;

/// <summary>Fires at all elements of the colour with which the player swaps it.</summary>
public sealed class GameElementBonusStar() : LockedElement(Kind)
{
    public static ElementKind Kind { get; } = new(ElementType.StarBonus, static _ => new GameElementBonusStar(),
        Falls | Movable | Exchanged | AvoidsFoxes | EntersPortals | LetsHitsThrough | TouchesOthers | Hammered)
    {
        Layer = static layers => layers.m_GameObjectsView,
        Hammer = HammerBlow.HitsCarpet,
    };
}
