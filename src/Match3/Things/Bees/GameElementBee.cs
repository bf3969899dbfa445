/*
 * Models a bee, whose colour is set once at creation: the factory in Kind reads it from an element
 * description, matching asks for it, and GetDescription writes it back.
 */
using static MatchGame.ElementAbilities;

namespace MatchGame;

public sealed class GameElementBee(GameElementColor.Color color) : GameElementBase(Kind)
{
    public static ElementKind Kind { get; } = new(ElementType.Bee, static element => new GameElementBee(element.m_colour),
        HitsItsView | Falls | Selectable | Moves | EntersFreeCells | Shuffled | EntersPortals | LeavesPortals | TouchesOthers | Hammered | Shakes)
    {
        Layer = static layers => layers.m_GameObjectsView,
        NeverSwapsWith = [ElementType.Balloon, ElementType.Weight, ElementType.SandBank, ElementType.SecretsBox, ElementType.Paw],
        Hammer = HammerBlow.HitsElement,
        FindProblem = ElementCheck.NeedsColor,
    };

    public GameElementColor.Color BeeColor => color;

    public override GameElementColor.Color GetColorForMatch() => color;

    public override bool FeelsHammer => false;

    /// <summary>
    /// Carries the colour as well as the type, since the factory in Kind builds the bee from
    /// m_colour.
    /// </summary>
    public override ElementDescription GetDescription() => new() { m_type = ElementType.Bee, m_colour = color };
}
