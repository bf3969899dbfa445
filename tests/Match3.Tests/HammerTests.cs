/*
 * Checks that FeelsHammer, asked before the blow, agrees with what the blow does. Struck describes
 * the elements to strike, and the test takes each of them once on bare ground and once on a
 * carpet. Strike builds a new board for every blow and compares the text that State gives before
 * and after. ElementKindTests reads Struck too, and fails if a kind that can be hammered has no
 * entry.
 */
using MatchGame;
using static MatchGame.GameElementBase;

namespace Quarrowfall.Match3.Tests;

/// <summary>The hammer costs coins, so it may only fall where it changes something.</summary>
public class HammerTests
{
    /// <summary>
    /// The key names the case and is passed to Strike. One kind may have several entries where its
    /// state could change the outcome, such as a plain and a painted box or clocks at different
    /// hours. The entry for stone also serves as the content of both clocks, so its key can't be
    /// changed alone.
    /// </summary>
    internal static readonly Dictionary<string, ElementDescription> Struck = new()
    {
        ["chip"] = new() { m_type = ElementType.Color6, m_colour = GameElementColor.Color.White },
        ["stone"] = new() { m_type = ElementType.Stone },
        ["super element"] = new() { m_type = ElementType.Super, m_SuperType = GameElementSuper.SuperElementType.FireRing },
        ["balloon"] = new() { m_type = ElementType.Balloon },
        ["weight"] = new() { m_type = ElementType.Weight },
        ["lamp"] = new() { m_type = ElementType.Lamp },
        ["star"] = new() { m_type = ElementType.StarBonus },
        ["box"] = new() { m_type = ElementType.Box, m_BoxLevel = BoxModel.BoxLevels.Level2 },
        ["painted box"] = new() { m_type = ElementType.Box, m_BoxLevel = BoxModel.BoxLevels.Level1, m_containerColour = GameElementColor.Color.Red },
        ["granite"] = new() { m_type = ElementType.Granite },
        ["diamond"] = new() { m_type = ElementType.Diamond, m_diamondLevel = GameElementDiamond.DiamondLevels.Level1 },
        ["sand"] = new() { m_type = ElementType.Sand, m_sandType = GameElementSand.SandType.Simple },
        ["endless sand"] = new() { m_type = ElementType.Sand, m_sandType = GameElementSand.SandType.Generative },
        ["glass ball"] = new() { m_type = ElementType.CrystalBall },
        ["gun"] = new()
        {
            m_type = ElementType.Gun,
            m_gunDescription = new() { ChargeCount = 3, Type = GameElementGun.GunType.Static, Rotate = GameElementGun.GunRotate.North, TouchColor = GameElementColor.Color.Red },
        },
        ["shell"] = new() { m_type = ElementType.PearlBank, m_pearlCount = 3 },
        ["bee"] = new() { m_type = ElementType.Bee, m_colour = GameElementColor.Color.White },
        ["moves"] = new() { m_type = ElementType.ChipMoves, m_colour = GameElementColor.Color.White },
        ["layered stone"] = new() { m_type = ElementType.MultilevelStone, m_stoneLevel = GameElementMultilevelStone.StoneLevels.Level3 },
        ["flower"] = new() { m_type = ElementType.Flower, m_colour = GameElementColor.Color.White },
        ["jar of sand"] = new() { m_type = ElementType.SandBank },
        ["tin"] = new() { m_type = ElementType.SecretsBox, m_containerColour = GameElementColor.Color.White, m_storedType = ElementType.Stone },
        ["sleeping mushroom"] = new() { m_type = ElementType.Crowd, m_CrowdLevels = GameElementCrowd.CrowdLevels.Level1 },
        ["waking mushroom"] = new() { m_type = ElementType.Crowd, m_CrowdLevels = GameElementCrowd.CrowdLevels.Level_Destroy },
        ["converter"] = new() { m_type = ElementType.Converter },
        ["paw"] = new() { m_type = ElementType.Paw, m_colour = GameElementColor.Color.White },
        ["white clock"] = new() { m_type = ElementType.Clock, m_clockSetting = new() },
        ["black clock"] = new() { m_type = ElementType.Clock, m_clockSetting = new() { Type = GameElementClock.ClockType.Black, State = GameElementClock.ClockState.Six } },
        ["black clock at its beginning"] = new() { m_type = ElementType.Clock, m_clockSetting = new() { Type = GameElementClock.ClockType.Black } },
    };

    /// <summary>Says before the blow what the blow then shows, with and without a carpet below.</summary>
    [Fact]
    public void ItFallsWhereItChangesSomethingAndNowhereElse() =>
        Assert.All(Struck.Keys.SelectMany(static what => (IEnumerable<(string, bool)>)[(what, false), (what, true)]), static blow => Strike(blow.Item1, blow.Item2));

    private static void Strike(string what, bool hasCarpet)
    {
        // Cell (1, 2) is left empty for the element. The neighbours differ in colour, so that no
        // line is there before the blow.
        GameFieldDescription level = BoardStage.Describe("gkygb / kg.bk / bygyb");
        using BoardStage stage = new(level with
        {
            m_Cells = [.. level.m_Cells!.Select(cell => hasCarpet && (cell.m_row, cell.m_column) == (1, 2)
                ? cell with { m_CarpetDescription = new() { m_Level = CarpetModel.CarpetLevels.Level2 } } : cell)],
            m_WhiteClock = [new() { Quantity = 1, Description = Struck["stone"] }],
            m_BlackClock = [new() { Quantity = 1, Description = Struck["stone"] }],
        });
        CellView cell = BoardStage.Cell(1, 2);
        BoardStage.Put(1, 2, Struck[what]);
        // The forecast and the state are taken first, since the blow may remove the element.
        bool feels = cell.FeelsHammer();
        string before = State(cell);
        // What the hammer can't destroy must also refuse it when a carpet lies below; the blow
        // itself is then left out.
        if (!cell.ElementView!.ElementModel.IsHammerDestroy())
        {
            Assert.False(feels);
            return;
        }
        MatchLogic.Instance.BombActivate(cell);
        // Works both ways: a promised change that doesn't come fails, and so does a change that
        // wasn't promised. No frame is stepped in between, so falling neighbours don't blur the
        // comparison.
        Assert.Equal(before != State(cell), feels);
    }

    /// <summary>All that the rules know of what stands and lies in a cell.</summary>
    private static string State(CellView cell)
    {
        // The level of the carpet is part of the state, so a blow that only wears the carpet
        // counts as a change.
        string carpet = cell.IsCellHasCarpet ? $"{cell.CarpetView.m_CarpetModel.Level}" : "";
        // Without an element only the carpet remains to be told, which differs from the text of a
        // cell that holds one.
        if (cell.IsCellEmpty)
            return carpet;
        GameElementBase element = cell.ElementView.ElementModel;
        // Reads the public properties by reflection, so a new one in a model takes part without a
        // change here. Values are compared as text: a property must read the same as long as
        // nothing has happened, and an object that doesn't override ToString shows only its type.
        return $"{carpet} {string.Join(' ', element.GetType().GetProperties().Select(property => $"{property.Name}={property.GetValue(element)}"))}";
    }
}
