/*
 * Gives a closed box the colour of its description's container, which serves for matching and for
 * its statistics key. A hit goes to GameElementSecretsBoxView, which counts the box as destroyed,
 * releases the content and queues the opening.
 */
using static MatchGame.ElementAbilities;

namespace MatchGame;

/// <summary>A coloured box that is matched like a chip and then shows what it holds.</summary>
public sealed class GameElementSecretsBox(ElementDescription description) : GameElementBase(Kind)
{
    /// <summary>
    /// The factory makes nothing from a description whose container colour is None, since matching
    /// and statistics both rest on that colour.
    /// </summary>
    public static ElementKind Kind { get; } = new(ElementType.SecretsBox,
        static element => element.m_containerColour == GameElementColor.Color.None ? null : new GameElementSecretsBox(element),
        Falls | Movable | EntersFreeCells | Shuffled | AvoidsFoxes | EntersPortals | LeavesPortals | LetsHitsThrough | TouchesOthers | Hammered | TakesSuns | Shakes)
    {
        Layer = static layers => layers.m_GameObjectsView,
        Hammer = HammerBlow.HitsElement,
        FindProblem = ElementCheck.FindProblemInside,
    };

    public GameElementColor.Color BoxColor => description.m_containerColour;

    public override GameElementColor.Color GetColorForMatch() => BoxColor;

    public override string StatisticsKey => GameFieldControllerStatsKeyGenerator.GenerateKey(ElementType.SecretsBox, BoxColor);

    public override ElementDescription GetDescription() => description;
}
