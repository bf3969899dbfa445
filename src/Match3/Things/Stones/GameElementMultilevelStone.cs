/*
 * Models a layered stone by a level that only goes down, while its view decides when a hit removes
 * a layer and when it ends the stone.
 */
using static MatchGame.ElementAbilities;

namespace MatchGame;

/// <summary>A stone that needs a hit for each of its levels; at Level1 the next one destroys it.</summary>
public sealed class GameElementMultilevelStone(GameElementMultilevelStone.StoneLevels level) : GameElementBase(Kind)
{
    public static ElementKind Kind { get; } = new(ElementType.MultilevelStone, static element => new GameElementMultilevelStone(element.m_stoneLevel),
        Dies | Falls | Movable | Exchanged | AvoidsFoxes | EntersPortals | Touches | Hammered | Shakes)
    {
        Hammer = HammerBlow.HitsLikeBlast,
    };

    /// <summary>
    /// The view passes the numeric value to ShowLevel, so the order and the start at 0 matter.
    /// </summary>
    public enum StoneLevels
    {
        Level1,
        Level2,
        Level3,
    }

    public StoneLevels Level { get; private set; } = level;

    public void DropDownStoneLevel()
    {
        // Stops at Level1: Level3 takes two calls to get there, and further calls change nothing.
        if (Level > StoneLevels.Level1)
            Level--;
    }

    public override bool CanStarFallOnThisElement() => Level == StoneLevels.Level1;

    public override string StatisticsKey => GameFieldControllerStatsKeyGenerator.GenerateKey(Level);

    public override ElementDescription GetDescription() => new() { m_type = ElementType.MultilevelStone, m_stoneLevel = Level };
}
