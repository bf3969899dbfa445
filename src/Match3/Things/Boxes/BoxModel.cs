/*
 * Keeps the state of a box while GameElementBoxView drives it: each accepted hit calls
 * DowngradeBoxLevel, then State tells the view whether to release the content, which it creates
 * from GetDescription if need be.
 */
using static MatchGame.ElementAbilities;

namespace MatchGame;

/// <summary>A box around an element, opened level by level.</summary>
public sealed class BoxModel(ElementDescription description) : GameElementBase(Kind)
{
    public static ElementKind Kind { get; } = new(ElementType.Box, static element => element.m_BoxLevel == BoxLevels.None ? null : new BoxModel(element),
        HitsItsView | Exchanged | Touches | Hammered | Shakes)
    {
        NeverSwapsWith = [ElementType.ChipMoves, ElementType.Flower],
        Hammer = HammerBlow.HitsElement,
        FindProblem = ElementCheck.FindProblemInside,
    };

    /// <summary>
    /// The order counts: DowngradeBoxLevel steps down by one, and the view picks the picture by the
    /// number.
    /// </summary>
    public enum BoxLevels
    {
        None,
        Level1,
        Level2,
        Level3,
    }

    public enum BoxStates
    {
        Active,
        Kill,
    }

    /// <summary>Boxes hang in their cells unless something sets them free.</summary>
    public bool AllowMovement { get; set; }

    public BoxLevels Level { get; private set; } = description.m_BoxLevel;
    public BoxStates State { get; private set; }
    public GameElementColor.Color BoxColor => description.m_containerColour;

    /// <summary>
    /// A Level2 box drops to Level1, then the next call sets Kill. Level stays at Level1, so
    /// StatisticsKey, read after the last hit, still names a real level.
    /// </summary>
    public void DowngradeBoxLevel()
    {
        if (Level > BoxLevels.Level1)
            Level--;
        else
            State = BoxStates.Kill;
    }

    public override bool CanDropDown() => AllowMovement;

    public override bool FeelsMatch(GameElementColor.Color color) => BoxColor == GameElementColor.Color.None || BoxColor == color;

    public override string StatisticsKey => GameFieldControllerStatsKeyGenerator.GenerateKey(Level);

    public override ElementDescription GetDescription() => description;
}
