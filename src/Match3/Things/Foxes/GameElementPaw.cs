/*
 * Models a paw that lines up by the colour in its description; the step for a fox comes from the
 * view's kill task.
 */
using static MatchGame.ElementAbilities;

namespace MatchGame;

/// <summary>A chip that gives a fox one step when it is matched.</summary>
public sealed class GameElementPaw(ElementDescription description) : GameElementBase(Kind)
{
    public static ElementKind Kind { get; } = new(ElementType.Paw, static element => new GameElementPaw(element),
        Dies | Falls | Movable | EntersFreeCells | Shuffled | AvoidsFoxes | EntersPortals | LeavesPortals | LetsHitsThrough | TouchesOthers | Hammered | TakesSuns | Shakes)
    {
        Layer = static layers => layers.m_GameObjectsView,
    };

    public GameElementColor.Color PawColor => description.m_colour;

    public override GameElementColor.Color GetColorForMatch() => PawColor;

    /// <summary>
    /// The paw has no changing state, so it returns the very description it was made from.
    /// </summary>
    public override ElementDescription GetDescription() => description;
}
