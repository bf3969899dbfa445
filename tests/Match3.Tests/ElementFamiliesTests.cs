/*
 * Follows elements with several layers through hits, matches beside them and melting ice, and
 * compares what the cell holds after each step. Held gives that as a name with its level or color,
 * or an empty text for an empty cell, and AssertSeen checks the cell's view. The descriptions at
 * the top are shared by the tests, while each test builds its own stage, or one for every case.
 * Row 0 is the last row of the text.
 */
using MatchGame;
using static MatchGame.GameElementBase;
using static Quarrowfall.Match3.Tests.BoardStage;

namespace Quarrowfall.Match3.Tests;

/// <summary>What hits and matches do to the elements that take several of them.</summary>
public class ElementFamiliesTests
{
    /// <summary>
    /// Levels don't all run the same way: granite and stones count down to their end, while a
    /// diamond counts up from Level1 to Level3.
    /// </summary>
    private static readonly ElementDescription
        Granite = new() { m_type = ElementType.Granite },
        Stone = new() { m_type = ElementType.Stone },
        MultilevelStone = new() { m_type = ElementType.MultilevelStone, m_stoneLevel = GameElementMultilevelStone.StoneLevels.Level3 },
        Diamond = new() { m_type = ElementType.Diamond },
        Crowd = new() { m_type = ElementType.Crowd },
        BlueChip = new() { m_type = ElementType.Color6, m_colour = GameElementColor.Color.Blue };

    /// <summary>
    /// The content is stored first and the type set afterwards, so the result is a box that holds
    /// it. Without content it holds a default description, and its last hit leaves the cell empty.
    /// </summary>
    private static ElementDescription Box(int level, GameElementColor.Color color = GameElementColor.Color.None, ElementDescription? content = null) =>
        new ElementDescription().SetElementToContainer(content ?? new()) with { m_type = ElementType.Box, m_BoxLevel = (BoxModel.BoxLevels)level, m_containerColour = color };

    private static ElementDescription SecretsBox(ElementDescription content) =>
        new ElementDescription().SetElementToContainer(content) with { m_type = ElementType.SecretsBox, m_containerColour = GameElementColor.Color.Red };

    [Fact]
    public void EveryHitTakesOffALayer()
    {
        (ElementDescription Element, string[] After)[] cases =
        [
            (Granite, ["Granite_Level1", ""]),
            (Stone, [""]),
            (MultilevelStone, ["MultilevelStone_Level2", "MultilevelStone_Level1", ""]),
            (Diamond, ["Diamond_Level2", "Diamond_Level3", ""]),
            (Box(3, content: BlueChip), ["Box_Level2", "Box_Level1", "Color6_Blue", ""]),
            (Box(1), [""]),
            (SecretsBox(Granite), ["Granite_Level2", "Granite_Level1"]),
        ];
        using BoardStage stage = new("...");
        CellView cell = BoardStage.Cell(0, 1);
        // The cases share one cell, so each but the last has to go on until the cell is empty.
        foreach ((ElementDescription element, string[] after) in cases)
        {
            BoardStage.Put(0, 1, element);
            string last = Held(cell);
            foreach (string expected in after)
            {
                stage.Hit(cell);
                Assert.Equal(expected, Held(cell));
                // The statistic must have let go of the state before the hit. The cell is the only
                // one filled, so any count left would be stale.
                Assert.Equal(0, BoardStage.Board.Stats.GetCountFromStatistic(last));
                if (expected != "")
                    AssertSeen(cell);
                last = expected;
            }
        }
        Assert.Empty(stage.Faults);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void EveryBlowTakesOffOneLayerOfACarpet(bool isHammer)
    {
        GameFieldDescription level = BoardStage.Describe("...");
        // Index 1 is column 1 of the single row. The carpet has to be in the description before
        // the stage is built from it.
        level.m_Cells![1] = level.m_Cells[1] with { m_CarpetDescription = new() { m_Level = CarpetModel.CarpetLevels.Level3 } };
        using BoardStage stage = new(level);
        CellView cell = BoardStage.Cell(0, 1);
        // The cell holds no element, so each blow goes straight to the carpet: from three layers
        // to two, to one, to none.
        foreach (string picture in (string[])["board/carpet_2", "board/carpet_1", ""])
        {
            if (isHammer)
                MatchLogic.Instance.BombActivate(cell);
            else
                stage.Hit(cell);
            Assert.True(stage.Settle());
            Assert.Equal(picture, cell.IsCellHasCarpet ? cell.CarpetView.m_LevelImage.Sprite!.Path : "");
        }
        Assert.Empty(stage.Faults);
    }

    /// <summary>Developers read it when the board waits in vain.</summary>
    [Fact]
    public void AHitTellsWhatIsLeft()
    {
        using BoardStage stage = new("...");
        foreach ((ElementDescription element, string told) in new[] { (Box(2), "Level1 | Active"), (Box(1), "Level1 | Kill"), (MultilevelStone, "Level2 | Level2") })
        {
            BoardStage.Put(0, 1, element);
            // With no time to run, the task of the hit is still in the list when its text is read.
            // Settle lets it finish before the next element is put there.
            stage.Hit(BoardStage.Cell(0, 1), seconds: 0);
            Assert.Equal(told, Assert.Single(GameControllerBase.TaskManager.GetRunTaskNames()!).m_elementParams);
            Assert.True(stage.Settle());
        }
    }

    [Fact]
    public void AMatchBesideReachesOnlySome()
    {
        (ElementDescription Element, string After)[] cases =
        [
            (Box(2), "Box_Level1"),
            (Box(2, GameElementColor.Color.Red), "Box_Level1"),
            (Box(2, GameElementColor.Color.Blue), "Box_Level2"),
            (Stone, ""),
            (MultilevelStone, "MultilevelStone_Level2"),
            (Granite, "Granite_Level2"),
            (Diamond, "Diamond_Level1"),
        ];
        // Each case needs a fresh board, because the turn uses up the red chips. It brings a red
        // one down to column 2, which completes three in row 0 right beside the element in column
        // 3. A box without a color or with red loses a level, a blue one doesn't.
        foreach ((ElementDescription element, string after) in cases)
        {
            using BoardStage stage = new("gyr. / rrk.");
            BoardStage.Put(0, 3, element);
            MatchLogic.Instance.Turn(BoardStage.Cell(1, 2), BoardStage.Cell(0, 2));
            Assert.True(stage.Settle());
            Assert.Equal(after, Held(BoardStage.Cell(0, 3)));
            Assert.Empty(stage.Faults);
        }
    }

    [Fact]
    public void FrozenElementsMatchByTheirColorAndAreFreeWhenTheIceHasMelted()
    {
        using BoardStage stage = new(BoardStage.Describe("gyr / rrk") with
        {
            m_Ice = [new() { m_column = 2 }, new() { m_Level = IceModel.IceLevels.Level1 }, new() { m_Level = IceModel.IceLevels.Level2, m_column = 1 }],
        });
        MatchLogic.Instance.Turn(BoardStage.Cell(1, 2), BoardStage.Cell(0, 2));
        Assert.True(stage.Settle());
        stage.Run(0.5);
        // The ice takes the blow of the match in place of the chip: one level melts to nothing and
        // leaves the red chip, two levels become one.
        Assert.Equal("Color6_Red", Held(BoardStage.Cell(0, 0)));
        Assert.Equal("Ice_Level1", Held(BoardStage.Cell(0, 1)));
        AssertSeen(BoardStage.Cell(0, 0));
        stage.Hit(BoardStage.Cell(0, 1));
        // The two chips that were frozen are still there. The free one in column 2 was cleared,
        // and the k that had been swapped up fell back into its place.
        Assert.Equal("rrk", BoardStage.Draw().Split(" / ")[1]);
        AssertSeen(BoardStage.Cell(0, 1));
        Assert.Empty(stage.Faults);
    }

    [Fact]
    public void ACrowdLeavesWhenItsLastOneHasOpened()
    {
        using BoardStage stage = new("...");
        // The views are kept here, because the cells no longer lead to them once the crowd has
        // left.
        GameElementBaseView[] crowd = [.. Enumerable.Range(0, 3).Select(static column => BoardStage.Put(0, column, Crowd))];
        stage.Hit(BoardStage.Cell(0, 0));
        // A second hit on one that is already open changes nothing and must not count for another.
        // Open ones stay in their cells until the one in column 1 has opened too.
        stage.Hit(BoardStage.Cell(0, 0));
        stage.Hit(BoardStage.Cell(0, 2));
        Assert.Equal(["Crowd_Level_Destroy", "Crowd_Level1", "Crowd_Level_Destroy"], Enumerable.Range(0, 3).Select(static column => Held(BoardStage.Cell(0, column))));
        stage.Hit(BoardStage.Cell(0, 1));
        Assert.Equal("...", BoardStage.Draw());
        Assert.All(crowd, static one => Assert.True(one == null));
        Assert.Empty(stage.Faults);
    }
}
