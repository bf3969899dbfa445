/*
 * Declares a weight that falls and enters portals but lacks LeavesPortals, and whose hammer blow
 * is HitsCarpet; CatchersController removes it once free in a bottom catcher's cell.
 */
using static MatchGame.ElementAbilities;

namespace MatchGame;

/// <summary>Sinks to a bottom catcher.</summary>
public sealed class GameElementWeight() : LockedElement(Kind)
{
    public static ElementKind Kind { get; } = new(ElementType.Weight, static _ => new GameElementWeight(),
        Falls | Movable | AvoidsFoxes | EntersPortals | LetsHitsThrough | TouchesOthers | Hammered | Shakes)
    {
        Layer = static layers => layers.m_GameObjectsView,
        NeverSwapsWith = [ElementType.CrystalBall, ElementType.SecretsBox],
        Hammer = HammerBlow.HitsCarpet,
    };
}
