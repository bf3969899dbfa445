/*
 * Describes sand to the rest of the game: one shared kind with its abilities, and a type and place
 * read from the element's description.
 */
using static MatchGame.ElementAbilities;

namespace MatchGame;

/// <summary>Covers a cell and what stands in it.</summary>
public sealed class GameElementSand(ElementDescription description) : GameElementBase(Kind)
{
    public static ElementKind Kind { get; } = new(ElementType.Sand, static element => new GameElementSand(element), HitsItsView | Touches | Hammered)
    {
        Layer = static layers => layers.m_sandFillView,
        Hammer = HammerBlow.HitsElement,
        FindProblem = ElementCheck.FindProblemInside,
    };

    public enum SandType
    {
        /// <summary>
        /// The view treats this like Simple: same picture, and a hit clears it.
        /// </summary>
        None,
        Simple,

        /// <summary>Can't be cleared and spreads without end.</summary>
        Generative,
    }

    public SandType Type => description.m_sandType;
    public int Row => description.m_Row;
    public int Column => description.m_Column;

    /// <summary>
    /// Agrees with the view's TryKill, which refuses each hit on generative sand.
    /// </summary>
    public override bool FeelsHammer => Type != SandType.Generative;

    public override ElementDescription GetDescription() => description;
}
