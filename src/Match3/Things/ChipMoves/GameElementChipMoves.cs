/*
 * Reads colour and level from its description and matches by that colour. GameElementChipMovesView
 * turns the level into a number of turns, writes it on the chip and, unless the game is finishing,
 * credits it on a kill.
 */
using static MatchGame.ElementAbilities;

namespace MatchGame;

/// <summary>A chip that gives extra turns when it is matched.</summary>
public sealed class GameElementChipMoves(ElementDescription description) : GameElementBase(Kind)
{
    public static ElementKind Kind { get; } = new(ElementType.ChipMoves, static element => new GameElementChipMoves(element),
        Dies | Falls | Movable | EntersFreeCells | ExchangedSecond | Shuffled | AvoidsFoxes | EntersPortals | TouchesOthers | Hammered | TakesSuns | Shakes)
    {
        FindProblem = ElementCheck.NeedsColor,
    };

    public enum ChipMovesLevels
    {
        Level1,
        Level2,
        Level3,
        Level4,
        Level5,
    }

    public GameElementColor.Color Color => description.m_colour;
    public ChipMovesLevels Level => description.m_levelChipMoves;

    /// <summary>
    /// Level1 has the value 0 and gives 1 turn, Level5 gives 5. An undefined value throws, so it
    /// can't become a wrong bonus.
    /// </summary>
    public static int GetTurnCountByLevel(ChipMovesLevels level) => Enum.IsDefined(level)
        ? (int)level + 1
        : throw new ArgumentOutOfRangeException(nameof(level), level, null);

    public override GameElementColor.Color GetColorForMatch() => Color;

    public override string StatisticsKey => GameFieldControllerStatsKeyGenerator.GenerateKey(ElementType.ChipMoves, Color);

    /// <summary>
    /// Builds a new description from type, colour and level alone; nothing else in the first one is
    /// carried over.
    /// </summary>
    public override ElementDescription GetDescription() => new() { m_type = ElementType.ChipMoves, m_colour = Color, m_levelChipMoves = Level };
}
