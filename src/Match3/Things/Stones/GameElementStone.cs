/*
 * Registers the single-layer stone; it has no state, so the factory ignores the description it is
 * given.
 */
using static MatchGame.ElementAbilities;

namespace MatchGame;

public sealed class GameElementStone() : GameElementBase(Kind)
{
    public static ElementKind Kind { get; } = new(ElementType.Stone, static _ => new GameElementStone(),
        Dies | Falls | Movable | Exchanged | AvoidsFoxes | EntersPortals | Touches | Hammered | TakesStars | Shakes);
}
