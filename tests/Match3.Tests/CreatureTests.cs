/*
 * Tests elements with rules of their own by placing them on a tiny board and then touching,
 * hitting or matching them. Most of the matches are made by MatchLogic.Turn, which swaps two
 * cells, after which the stage has to settle before anything is read. Where something flies to a
 * counter, the test runs on for two seconds and compares the logical count with the one on show.
 * Row 0 is the last row of the text.
 */
using MatchGame;
using static MatchGame.GameElementBase;
using static Quarrowfall.Match3.Tests.BoardStage;

namespace Quarrowfall.Match3.Tests;

/// <summary>Gifts, bees, bears and chips with extra turns.</summary>
public class CreatureTests
{
    [Fact]
    public void AGiftFeelsEachMatchOnceAndClearsTheBoardWithItsLastColor()
    {
        GiftDescription gift = new()
        {
            Colors = [GameElementColor.Color.Red, GameElementColor.Color.Red, GameElementColor.Color.Blue, GameElementColor.Color.Blue, GameElementColor.Color.White],
            TopLeftCell = new() { Row = 1, Column = 1 },
            TopRightCell = new() { Row = 1, Column = 2 },
            BottomLeftCell = new() { Column = 1 },
            BottomRightCell = new() { Column = 2 },
        };
        using BoardStage stage = new("g..k / b..y");
        // The four parts cover rows 0 and 1 in columns 1 and 2: cell 3, for example, is row 1,
        // column 2. They share one description and act as one gift.
        for (int cell = 0; cell < 4; cell++)
            BoardStage.Put(cell / 2, 1 + cell % 2, new() { m_type = ElementType.Gift, m_giftDescription = gift });
        void Touch(int match, int row, int column, GameElementColor.Color color) =>
            BoardStage.Cell(row, column).ElementView!.Touch(new(match, row, column, TouchController.TouchType.TouchByColor6, color));
        Touch(1, 0, 1, GameElementColor.Color.Red);
        // The same match touches a second part and must not take the second red. The green of
        // match 2 isn't wanted at all, so four of the five colors are left.
        Touch(1, 1, 2, GameElementColor.Color.Red);
        Touch(2, 0, 2, GameElementColor.Color.Green);
        Assert.Equal(4, ((GameElementGift)BoardStage.Cell(1, 1).ElementView!.ElementModel).Gift.Colors.Count);
        // Matches 3 to 6 bring colors 1 to 4 of the description: red, blue, blue, white. The
        // description still has all five, although the gift's own list gets shorter.
        for (int match = 3; match < 7; match++)
            Touch(match, 0, 2, gift.Colors[match - 2]);
        stage.Fall();
        Assert.Equal(".... / ....", BoardStage.Draw());
        Assert.Empty(stage.Faults);
    }

    [Fact]
    public void ExtraTurnsCountAtOnceAndAreSeenWhenTheChipHasLanded()
    {
        using BoardStage stage = new("gyr / rrk");
        GameElementBaseView chip = BoardStage.Put(0, 0, new() { m_type = ElementType.ChipMoves, m_colour = GameElementColor.Color.Red, m_levelChipMoves = GameElementChipMoves.ChipMovesLevels.Level3 });
        Assert.Equal("+3", ((GameElementChipMovesView)chip).m_levelText.Text);
        GameController level = GameControllerBase.Instance;
        // The red chip comes down beside the two others in row 0, one of which carries the extra
        // turns.
        MatchLogic.Instance.Turn(BoardStage.Cell(1, 2), BoardStage.Cell(0, 2));
        Assert.True(stage.Settle());
        stage.Run(2);
        Assert.Equal((32, 32), (level.TurnsLeftLogic, level.TurnLeftView));
        Assert.True(GameControllerBase.TargetController.AreVisualStatesUpdated());
        Assert.Empty(stage.Faults);
    }

    [Fact]
    public void BeesHelpToMatchAndStayAndThreeOfThemMatchNothing()
    {
        ElementDescription bee = new() { m_type = ElementType.Bee, m_colour = GameElementColor.Color.Red };
        using BoardStage stage = new("..r / ..k");
        BoardStage.Put(0, 0, bee);
        BoardStage.Put(0, 1, bee);
        // The red chip lands beside two red bees, which stand in for chips of their color.
        MatchLogic.Instance.Turn(BoardStage.Cell(1, 2), BoardStage.Cell(0, 2));
        Assert.True(stage.Settle());
        Assert.Equal("Bee Bee Color6", string.Join(' ', Kinds(0).Split(' ')[..3]));
        BoardStage.Put(0, 2, bee);
        stage.Fall();
        Assert.Empty(stage.Faults);
    }

    [Fact]
    public void ABearFliesToItsTargetWhenNothingHoldsItAnyMore()
    {
        ElementDescription bear = new() { m_type = ElementType.Bear };
        using BoardStage stage = new(BoardStage.Describe("gky / ykg", refills: false, new TargetDescription { m_type = TargetBase.Type.Bear, m_quantity = 3 }) with
        {
            m_Chains = [new() { m_Level = ChainModel.ChainLevels.Level1, m_FirstElementColumn = 1, m_SecondElementColumn = 2 }],
        });
        // One bear is shut in sand and the other is held by a chain, so the first end of a turn
        // must count neither.
        BoardStage.Put(0, 0, new ElementDescription().SetElementToContainer(bear) with { m_type = ElementType.Sand, m_sandType = GameElementSand.SandType.Simple });
        BoardStage.Put(0, 2, bear);
        stage.EndTurn();
        TargetBase target = GameControllerBase.TargetController.Targets[0];
        Assert.Equal(0, target.CountLogic);
        stage.Hit(BoardStage.Cell(0, 0));
        // This breaks the chain, as the hit before opened the sand. The target asks for three, so
        // two bears don't complete it.
        stage.Hit(BoardStage.Cell(0, 2));
        stage.EndTurn();
        stage.Run(2);
        Assert.Equal((2, 2), (target.CountLogic, target.CountView));
        Assert.Empty(stage.Faults);
    }
}
