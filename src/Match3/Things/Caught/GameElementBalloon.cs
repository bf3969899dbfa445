/*
 * Declares a balloon that is movable and leaves portals but has neither Falls nor EntersPortals;
 * CatchersController removes it once it is free in a top catcher's cell.
 */
using static MatchGame.ElementAbilities;

namespace MatchGame;

/// <summary>Rises where a top catcher takes it.</summary>
public sealed class GameElementBalloon() : LockedElement(Kind)
{
    public static ElementKind Kind { get; } = new(ElementType.Balloon, static _ => new GameElementBalloon(),
        Movable | LeavesPortals | LetsHitsThrough | TouchesOthers | Shakes)
    {
        Layer = static layers => layers.m_GameObjectsView,
        NeverSwapsWith = [ElementType.CrystalBall, ElementType.SandBank, ElementType.SecretsBox, ElementType.Paw],
    };
}
