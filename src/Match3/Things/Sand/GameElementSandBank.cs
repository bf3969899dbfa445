/*
 * Declares the sand bank's shared kind; a bank keeps no state of its own, so the factory ignores
 * the description it gets.
 */
using static MatchGame.ElementAbilities;

namespace MatchGame;

public sealed class GameElementSandBank() : GameElementBase(Kind)
{
    public static ElementKind Kind { get; } = new(ElementType.SandBank, static _ => new GameElementSandBank(),
        Dies | Falls | Movable | AvoidsFoxes | EntersPortals | LeavesPortals | LetsHitsThrough | Touches | Hammered | Shakes)
    {
        NeverSwapsWith = [ElementType.SandBank],
        Hammer = HammerBlow.HitsElement,
    };
}
