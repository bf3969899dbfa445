/*
 * Counts how far a diamond is laid bare, from Level1 up to Level4, where it is free.
 * GameElementDiamondView moves it on by one with each hit and empties the cell at Level4.
 */
using static MatchGame.ElementAbilities;

namespace MatchGame;

/// <summary>Laid bare level by level; at the last one it leaves the board.</summary>
public sealed class GameElementDiamond(GameElementDiamond.DiamondLevels level) : GameElementBase(Kind)
{
    /// <summary>
    /// A level of 0 (None) is lifted to Level1, so a diamond made here starts with a level that can
    /// rise.
    /// </summary>
    public static ElementKind Kind { get; } = new(ElementType.Diamond, static element => new GameElementDiamond((DiamondLevels)Math.Max(1, (int)element.m_diamondLevel)),
        HitsItsView | TouchesOthers | Hammered | Shakes)
    {
        Hammer = HammerBlow.HitsLikeBlast,
    };

    public enum DiamondLevels
    {
        None,
        Level1,
        Level2,
        Level3,
        Level4,
    }

    public DiamondLevels Level { get; private set; } = level;

    public void DropDownDiamondLevel()
    {
        // Level4 is the end; TryKill returns before calling this on a free diamond.
        if (Level is DiamondLevels.None or DiamondLevels.Level4)
            throw new InvalidOperationException($"A diamond of {Level} has no next level.");
        Level++;
    }

    public override string StatisticsKey => GameFieldControllerStatsKeyGenerator.GenerateKey(Level);

    public override ElementDescription GetDescription() => new() { m_type = ElementType.Diamond, m_diamondLevel = Level };
}
