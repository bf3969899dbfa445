/*
 * Plays small boards through BoardStage and checks what hits, matches and turns leave of elements,
 * blockers and targets. A board text lists its rows from the top, parted by slashes, while row 0
 * in the code is the lowest, so the last group of letters is row 0. A test creates its stage
 * first, since BoardStage.Cell, BoardStage.Put and the GameControllerBase statics take no stage
 * and work on the current board. It then puts elements in, acts, lets the board come to rest,
 * reads models or views, and ends by checking that stage.Faults is empty.
 */
using System.Numerics;
using MatchGame;
using static MatchGame.GameElementBase;

namespace Quarrowfall.Game.Tests.Match3;

/// <summary>What hits and matches do to the elements that take several of them.</summary>
public class ElementFamiliesTests
{
    /// <summary>
    /// Shared by the tests. Variants are made using "with", which copies, so these stay as they
    /// are.
    /// </summary>
    private static readonly ElementDescription
        Granite = new() { m_type = ElementType.Granite },
        Stone = new() { m_type = ElementType.Stone },
        MultilevelStone = new() { m_type = ElementType.MultilevelStone, m_stoneLevel = GameElementMultilevelStone.StoneLevels.Level3 },
        Diamond = new() { m_type = ElementType.Diamond },
        Crowd = new() { m_type = ElementType.Crowd },
        Converter = new() { m_type = ElementType.Converter },
        BlueChip = new() { m_type = ElementType.Color6, m_colour = GameElementColor.Color.Blue };

    /// <summary>
    /// The content is stored first and m_type is set afterwards by "with", so the result is a box
    /// around the content and not the content itself. Without content an empty description is
    /// stored, and such a box leaves an empty cell when its last layer goes.
    /// </summary>
    private static ElementDescription Box(int level, GameElementColor.Color color = GameElementColor.Color.None, ElementDescription? content = null) =>
        new ElementDescription().SetElementToContainer(content ?? new()) with { m_type = ElementType.Box, m_BoxLevel = (BoxModel.BoxLevels)level, m_containerColour = color };

    private static ElementDescription SecretsBox(ElementDescription content) =>
        new ElementDescription().SetElementToContainer(content) with { m_type = ElementType.SecretsBox, m_containerColour = GameElementColor.Color.Red };

    private static ElementDescription Clock(GameElementClock.ClockType type, GameElementClock.ClockState state, GameElementClock.ClockLevel level = default) =>
        new() { m_type = ElementType.Clock, m_clockSetting = new() { Type = type, State = state, Level = level } };

    /// <summary>
    /// Reads only the model: the statistics key, such as "Box_Level1", or "" for an empty cell.
    /// What the player sees is checked by AssertSeen.
    /// </summary>
    private static string Held(CellView cell) => cell.IsCellEmpty ? "" : cell.ElementView.ElementModel.StatisticsKey;

    /// <summary>
    /// The casts make this throw when the cell holds anything but a clock, which fails the test as
    /// well.
    /// </summary>
    private static GameElementClock.ClockState ClockAt(int row, int column) => ((GameElementClock)BoardStage.Cell(row, column).ElementView.ElementModel).LogicState;

    /// <summary>
    /// Checks the view where Held checks the model. An element can be right in the logic and still
    /// be inactive, shrunk or left beside its cell, so the view must be active, at exactly full
    /// scale and within 0.001 of the cell's position.
    /// </summary>
    private static void AssertSeen(CellView cell)
    {
        GameElementBaseView view = cell.ElementView;
        Assert.True(view.Object.IsActiveInScene && view.Node.LocalScale == Vector3.One, $"{view} can't be seen");
        Assert.True(Vector3.Distance(view.Node.WorldPosition, cell.Node.WorldPosition) < 0.001f, $"{view} is seen beside {cell}");
    }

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
        foreach ((ElementDescription element, string[] after) in cases)
        {
            BoardStage.Put(0, 1, element);
            string last = Held(cell);
            foreach (string expected in after)
            {
                stage.Hit(cell);
                Assert.Equal(expected, Held(cell));
                // The board holds this one element, so the key it had before the hit must have
                // dropped to zero in the statistics. A layer counted on after it is gone would
                // show here.
                Assert.Equal(0, BoardStage.Board.Stats.GetCountFromStatistic(last));
                if (expected != "")
                    AssertSeen(cell);
                last = expected;
            }
        }
        Assert.Empty(stage.Faults);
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
        // The match changes the board, so a new stage is made for each element.
        foreach ((ElementDescription element, string after) in cases)
        {
            using BoardStage stage = new("gyr. / rrk.");
            BoardStage.Put(0, 3, element);
            // Swaps the r above with the k below, which makes r r r in row 0, columns 0 to 2,
            // right beside the element in column 3.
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
        // The swap completes r r r in the bottom row. The two frozen chips stay and lose one level
        // of ice each, while the third is cleared and the k falls back into its place.
        MatchLogic.Instance.Turn(BoardStage.Cell(1, 2), BoardStage.Cell(0, 2));
        Assert.True(stage.Settle());
        stage.Run(0.5);
        // One level of ice is gone after one match, so the chip itself is seen in column 0. Column
        // 1 had two levels and needs another hit.
        Assert.Equal("Color6_Red", Held(BoardStage.Cell(0, 0)));
        Assert.Equal("Ice_Level1", Held(BoardStage.Cell(0, 1)));
        AssertSeen(BoardStage.Cell(0, 0));
        stage.Hit(BoardStage.Cell(0, 1));
        // Index 1 is the lower of the two rows, since Draw also begins at the top.
        Assert.Equal("rrk", BoardStage.Draw().Split(" / ")[1]);
        AssertSeen(BoardStage.Cell(0, 1));
        Assert.Empty(stage.Faults);
    }

    [Fact]
    public void ACrowdLeavesWhenItsLastOneHasOpened()
    {
        using BoardStage stage = new("...");
        for (int column = 0; column < 3; column++)
            BoardStage.Put(0, column, Crowd);
        stage.Hit(BoardStage.Cell(0, 0));
        // Column 0 is hit twice on purpose: the surplus hit must not count for the neighbour,
        // which is still at Crowd_Level1 below.
        stage.Hit(BoardStage.Cell(0, 0));
        stage.Hit(BoardStage.Cell(0, 2));
        Assert.Equal(["Crowd_Level_Destroy", "Crowd_Level1", "Crowd_Level_Destroy"], Enumerable.Range(0, 3).Select(static column => Held(BoardStage.Cell(0, column))));
        // The last closed one opens, and only then do all three leave the board together.
        stage.Hit(BoardStage.Cell(0, 1));
        Assert.Equal("...", BoardStage.Draw());
        Assert.Empty(stage.Faults);
    }

    /// <summary>
    /// Static fields are set in the order of the text, so this must stay below Stone, which it
    /// uses. The quantities differ so that the stones counted tell which clock made them: two for
    /// white, one for black.
    /// </summary>
    private static readonly GameFieldDescription ClockLevel = BoardStage.Describe("gkyb.. / kgbkgy / rgybkg") with
    {
        m_WhiteClock = [new() { Quantity = 2, Description = Stone }],
        m_BlackClock = [new() { Quantity = 1, Description = Stone }],
    };

    private static int CountStones() => BoardStage.Board.FindCells(static cell => cell.Holds(ElementType.Stone)).Count;

    [Fact]
    public void AFullWhiteClockTurnsChipsAndBeginsWithTheHitsThatWereLeftOver()
    {
        using BoardStage stage = new(ClockLevel);
        CellView clock = BoardStage.Cell(0, 0);
        BoardStage.Put(0, 0, Clock(GameElementClock.ClockType.White, GameElementClock.ClockState.Nine));
        // The first hit moves Nine to Twelve. The second finds the clock full and is kept until it
        // starts over.
        stage.Hit(clock);
        stage.Hit(clock);
        Assert.Equal(GameElementClock.ClockState.Twelve, ClockAt(0, 0));
        stage.Fall();
        // A clock begins anew at One, and the hit that was kept moves it one step on, to Three.
        Assert.Equal(GameElementClock.ClockState.Three, ClockAt(0, 0));
        Assert.Equal(2, CountStones());
        Assert.Empty(stage.Faults);
    }

    [Fact]
    public void TheBoardDoesntWaitForAClockThatIsGone()
    {
        using BoardStage stage = new(ClockLevel);
        GameElementBaseView clock = BoardStage.Put(0, 0, Clock(GameElementClock.ClockType.White, GameElementClock.ClockState.One));
        BoardStage.Cell(0, 0).EmptyCell(KillBy.Super, false);
        BoardStage.Cell(0, 0).EmptyCell(KillBy.Super, false);
        GameControllerBase.TaskManager.ProcessTask(null);
        // Shows that work is still pending before the object is destroyed. Without this check the
        // later one could hold for a board that had never waited at all.
        Assert.False(GameControllerBase.TaskManager.IsAllTaskExecuted());
        clock.Object.Destroy();
        stage.Run(0.1);
        Assert.True(GameControllerBase.TaskManager.IsAllTaskExecuted());
        Assert.Empty(stage.Faults);
    }

    [Fact]
    public void BlackClocksRunUnlessTheyWereHitAndStrongOnesFeelNoTouch()
    {
        using BoardStage stage = new(ClockLevel);
        CellView weak = BoardStage.Cell(0, 0);
        BoardStage.Put(0, 0, Clock(GameElementClock.ClockType.Black, GameElementClock.ClockState.Six));
        // Starts one step before Twelve, so that a single turn fills it.
        BoardStage.Put(0, 5, Clock(GameElementClock.ClockType.Black, GameElementClock.ClockState.Nine, GameElementClock.ClockLevel.Strong));
        GameControllerBase.Instance.MakeTurn();
        foreach (CellView cell in (CellView[])[weak, BoardStage.Cell(0, 5)])
            cell.ElementView.Touch(new(1, 0, cell.CellModel.m_column, TouchController.TouchType.TouchByColor6, GameElementColor.Color.Red));
        // The touch has set the weak clock back from Six to Three at once, before the board falls.
        Assert.Equal(GameElementClock.ClockState.Three, ClockAt(0, 0));
        stage.Fall();
        // A clock that was hit doesn't run in the same turn. Otherwise it would be back at Six.
        Assert.Equal(GameElementClock.ClockState.Three, ClockAt(0, 0));

        // The other has come to twelve, made its stone and begun anew.
        Assert.Equal(GameElementClock.ClockState.One, ClockAt(0, 5));
        Assert.Equal(1, CountStones());
        Assert.Empty(stage.Faults);
    }

    [Fact]
    public void AFullConverterTurnsChipsIntoPawsOfTheirColorAndLosesSurplusHits()
    {
        GameFieldDescription level = BoardStage.Describe("gkyb / kgbk / .gyb");
        using BoardStage stage = new(level with { m_levelSettings = level.m_levelSettings! with { m_ConvertCount = 3 } });
        BoardStage.Put(0, 0, Converter);
        // Taken before the hits. Draw shows colours, so the same text afterwards means that the
        // new paws have the colours of the chips they replaced.
        string colors = BoardStage.Draw();
        for (int i = 0; i < 5; i++)
            stage.Hit(BoardStage.Cell(0, 0));
        stage.Fall();
        Assert.Equal(3, BoardStage.Board.FindCells(static cell => cell.Holds(ElementType.Paw)).Count);
        Assert.Equal(colors, BoardStage.Draw());
        // Unlike the white clock, the converter starts over from nothing, however many hits came
        // after it was full.
        Assert.Equal(0, ((GameElementConverter)BoardStage.Cell(0, 0).ElementView.ElementModel).CurrentLevel);
        Assert.Empty(stage.Faults);
    }

    [Fact]
    public void AChainTakesOneHitOfABlastForBothItsCells()
    {
        using BoardStage stage = new(BoardStage.Describe("Hrbky") with
        {
            m_Chains = [new() { m_Level = ChainModel.ChainLevels.Level2, m_FirstElementColumn = 1, m_SecondElementColumn = 2 }],
        });
        ChainController chains = GameControllerBase.BlockerController.ChainController;
        foreach (bool stays in (bool[])[true, false])
        {
            BoardStage.Put(0, 0, new() { m_type = ElementType.Super, m_SuperType = GameElementSuper.SuperElementType.BigLightning_h });
            MatchLogic.Instance.DoubleClickCell(BoardStage.Cell(0, 0));
            Assert.True(stage.Settle());
            Assert.Equal(stays, chains.GetChain(BoardStage.Cell(0, 2)) != null);
            // Both chained chips outlive the second blast too, as the chain takes that hit for
            // them even while it breaks.
            Assert.Equal(".rb..", BoardStage.Draw());
        }
        Assert.Empty(stage.Faults);
    }

    [Fact]
    public void FencesBreakBetweenTwoHitCellsAndUnderTheHammer()
    {
        // The second cell is given as an offset from the first, so Fence(0, 1, 1, 0) stands
        // between (0, 1) and (1, 1).
        static FenceDescription Fence(int row, int column, int up, int right, FenceModel.FenceType type = FenceModel.FenceType.Destructible) =>
            new() { m_Type = type, m_FirstElementRow = row, m_FirstElementColumn = column, m_SecondElementRow = row + up, m_SecondElementColumn = column + right };

        using BoardStage stage = new(BoardStage.Describe("gkyrgk / rbkbyr / gybwr.") with
        {
            // The second one stands where the first does.
            m_Fences = [Fence(0, 0, 0, 1), Fence(0, 1, 0, -1), Fence(0, 1, 1, 0), Fence(1, 1, 0, 1), Fence(1, 0, 0, 1, FenceModel.FenceType.Indestructible)],
        });
        // True while a fence stands between the two cells.
        bool Parts(int row, int column, int otherRow, int otherColumn) =>
            GameControllerBase.FenceController.CheckFence(BoardStage.Cell(row, column), BoardStage.Cell(otherRow, otherColumn));
        BoardStage.Put(0, 5, new() { m_type = ElementType.Super, m_SuperType = GameElementSuper.SuperElementType.BigLightning_h });
        MatchLogic.Instance.DoubleClickCell(BoardStage.Cell(0, 5));
        Assert.True(stage.Settle());
        // The blast ran along row 0 and hit both sides of this fence. Its duplicate, given from
        // the other side, must be gone as well.
        Assert.False(Parts(0, 0, 0, 1));
        // The first of these had only its lower cell hit and the second neither, so both still
        // stand.
        Assert.True(Parts(0, 1, 1, 1) && Parts(1, 1, 1, 2));
        // The hammer hits one cell only, yet breaks the destructible fences on its sides. The
        // indestructible one to the left stays.
        MatchLogic.Instance.BombActivate(BoardStage.Cell(1, 1));
        Assert.True(stage.Settle());
        Assert.False(Parts(0, 1, 1, 1) || Parts(1, 1, 1, 2));
        Assert.True(Parts(1, 0, 1, 1));
        Assert.Empty(stage.Faults);
    }

    private static ElementDescription Sand(ElementDescription? content = null, GameElementSand.SandType type = GameElementSand.SandType.Simple) =>
        new ElementDescription().SetElementToContainer(content ?? new()) with { m_type = ElementType.Sand, m_sandType = type };

    /// <summary>
    /// Looks at the first six columns whatever the width of the board, so a test on a narrower one
    /// has to cut the result.
    /// </summary>
    private static string Kinds(int row) => string.Join(' ', Enumerable.Range(0, 6).Select(column => BoardStage.Cell(row, column).HeldKind()));

    /// <summary>
    /// MakeTurn counts the turn, and the fall lets what belongs to its end happen. Calling Fall
    /// alone is no new turn, which the sand test relies on.
    /// </summary>
    private static void EndTurn(BoardStage stage)
    {
        GameControllerBase.Instance.MakeTurn();
        stage.Fall();
    }

    [Fact]
    public void SandTakesACellInEachTurnInWhichNothingClearsAny()
    {
        using BoardStage stage = new(BoardStage.Describe("gkybgkyrrk / rg.kybgkkr", refills: false, new TargetDescription { m_type = TargetBase.Type.Sand, m_quantity = 1 }) with
        {
            m_Fences = [new() { m_Type = FenceModel.FenceType.Destructible, m_SecondElementRow = 1 }],
        });
        TargetBase target = GameControllerBase.TargetController.Targets[0];
        BoardStage.Put(0, 0, Sand(BlueChip));
        BoardStage.Put(0, 2, Stone);

        // Up is the fence, so it goes to the right, once, however often the board comes to rest.
        EndTurn(stage);
        stage.Fall();
        Assert.Equal("Sand Sand Stone Color6 Color6 Color6", Kinds(0));
        // The penalty grows by one for each cell the sand has taken.
        Assert.Equal(1, target.Penalty);

        // The stone stops it there, but above is a chip.
        EndTurn(stage);
        Assert.Equal("Color6 Sand Color6 Color6 Color6 Color6", Kinds(1));

        // What was covered comes back, and the sand rests for this turn.
        GameControllerBase.Instance.MakeTurn();
        // Both hits fall between MakeTurn and Fall, so they count as clearing sand in this turn.
        // They leave only the sand at (1, 1).
        stage.Hit(BoardStage.Cell(0, 1));
        stage.Hit(BoardStage.Cell(0, 0));
        stage.Fall();
        Assert.Equal("Color6 Color6 Stone Color6 Color6 Color6", Kinds(0));
        Assert.Equal("Color6_Blue", Held(BoardStage.Cell(0, 0)));
        AssertSeen(BoardStage.Cell(0, 1));
        // Two were cleared and two had grown. Had the sand spread in the last turn as well, the
        // penalty would be 3.
        Assert.Equal((2, 2), (target.CountLogic, target.Penalty));
        Assert.Empty(stage.Faults);
    }

    [Fact]
    public void ASandBankLeavesSandUnlessItIsHitAgain()
    {
        using BoardStage stage = new("...");
        foreach (int column in (int[])[0, 2])
            BoardStage.Put(0, column, new() { m_type = ElementType.SandBank });
        // Together with the Hit below, this gives column 2 two blows and column 0 only one. The
        // bank hit once leaves sand, the other an empty cell.
        GameControllerBase.BlockerController.ChangeBlockersLevels(BoardStage.Cell(0, 2), KillBy.Super, false);
        stage.Hit(BoardStage.Cell(0, 2));
        stage.Hit(BoardStage.Cell(0, 0));
        Assert.Equal(["Sand", "", ""], Enumerable.Range(0, 3).Select(static column => Held(BoardStage.Cell(0, column))));
        AssertSeen(BoardStage.Cell(0, 0));
        BoardStage.Put(0, 1, Sand(type: GameElementSand.SandType.Generative));
        stage.Hit(BoardStage.Cell(0, 1));
        // Generative sand is still there after a hit, where simple sand would be gone.
        Assert.Equal("Sand", Held(BoardStage.Cell(0, 1)));
        Assert.Empty(stage.Faults);
    }

    [Fact]
    public void AGiftFeelsEachMatchOnceAndClearsTheBoardWithItsLastColor()
    {
        // Five colours, to be taken off one at a time. The rows left unset are 0, so the gift
        // covers columns 1 and 2 of both rows.
        GiftDescription gift = new()
        {
            Colors = [GameElementColor.Color.Red, GameElementColor.Color.Red, GameElementColor.Color.Blue, GameElementColor.Color.Blue, GameElementColor.Color.White],
            TopLeftCell = new() { Row = 1, Column = 1 },
            TopRightCell = new() { Row = 1, Column = 2 },
            BottomLeftCell = new() { Column = 1 },
            BottomRightCell = new() { Column = 2 },
        };
        using BoardStage stage = new("g..k / b..y");
        // Counts 0 to 3 over the two rows: cell 3 gives row 1, column 2. All four cells get the
        // same description.
        for (int cell = 0; cell < 4; cell++)
            BoardStage.Put(cell / 2, 1 + cell % 2, new() { m_type = ElementType.Gift, m_giftDescription = gift });
        void Touch(int match, int row, int column, GameElementColor.Color color) =>
            BoardStage.Cell(row, column).ElementView.Touch(new(match, row, column, TouchController.TouchType.TouchByColor6, color));
        // Match 1 touches two of the gift's cells but takes off one red. Green isn't among its
        // colours, so match 2 takes nothing and four of the five are left.
        Touch(1, 0, 1, GameElementColor.Color.Red);
        Touch(1, 1, 2, GameElementColor.Color.Red);
        Touch(2, 0, 2, GameElementColor.Color.Green);
        Assert.Equal(4, ((GameElementGift)BoardStage.Cell(1, 1).ElementView.ElementModel).Gift.Colors.Count);
        // Matches 3 to 6 bring colours 1 to 4 of the description: red, blue, blue, white. Each has
        // a number of its own, as a repeated one would not count.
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
        BoardStage.Put(0, 0, new() { m_type = ElementType.ChipMoves, m_colour = GameElementColor.Color.Red, m_levelChipMoves = GameElementChipMoves.ChipMovesLevels.Level3 });
        GameController level = GameControllerBase.Instance;
        MatchLogic.Instance.Turn(BoardStage.Cell(1, 2), BoardStage.Cell(0, 2));
        Assert.True(stage.Settle());
        stage.Run(2);
        // The logic and the view keep separate counts of the turns. Running on for two seconds
        // lets the view catch up, so the two must agree.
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
        // Brings the red chip down beside the two red bees. The chip is cleared and the k falls
        // into its place, while the bees remain.
        MatchLogic.Instance.Turn(BoardStage.Cell(1, 2), BoardStage.Cell(0, 2));
        Assert.True(stage.Settle());
        Assert.Equal("Bee Bee Color6", string.Join(' ', Kinds(0).Split(' ')[..3]));
        // Bees outlive a match, so three that matched one another could do so without end. The
        // fall has to finish without a fault.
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
        BoardStage.Put(0, 0, Sand(bear));
        BoardStage.Put(0, 2, bear);
        EndTurn(stage);
        TargetBase target = GameControllerBase.TargetController.Targets[0];
        // One bear is under sand and the other chained, so neither may leave at the end of this
        // turn.
        Assert.Equal(0, target.CountLogic);
        stage.Hit(BoardStage.Cell(0, 0));
        stage.Hit(BoardStage.Cell(0, 2));
        EndTurn(stage);
        // Gives the bears time to arrive, as CountView is compared along with CountLogic.
        stage.Run(2);
        Assert.Equal((2, 2), (target.CountLogic, target.CountView));
        Assert.Empty(stage.Faults);
    }
}
