using static MatchGame.ElementAbilities;

namespace MatchGame;

/// <summary>Held by ice, a box or a chain until somebody sets it free.</summary>
public sealed class GameElementBear() : LockedElement(Kind)
{
    public static ElementKind Kind { get; } = new(ElementType.Bear, static _ => new GameElementBear(),
        Falls | Selectable | EntersPortals | LetsHitsThrough | TouchesOthers | Hammered | Shakes)
    {
        Hammer = HammerBlow.HitsCarpet,
    };
}
