/*
 * Plays clocks and converters on small boards through BoardStage: a test puts the machine into a
 * cell, hits or touches it, and lets the board fall, which is when a full machine turns chips. The
 * tests then read the machine's state and count what the chips have become. ClockLevel is shared
 * by the tests of clocks alone, while those with converters describe their own level. Row 0 is the
 * last row of the text.
 */
using MatchGame;
using static MatchGame.GameElementBase;

namespace Quarrowfall.Match3.Tests;

/// <summary>Clocks and converters, which turn chips into something else.</summary>
public class ClockTests
{
    private static readonly ElementDescription Stone = new() { m_type = ElementType.Stone };

    private static ElementDescription Clock(GameElementClock.ClockType type, GameElementClock.ClockState state, GameElementClock.ClockLevel level = default) =>
        new() { m_type = ElementType.Clock, m_clockSetting = new() { Type = type, State = state, Level = level } };

    /// <summary>
    /// The cell must hold a clock: an empty one or another element makes this throw.
    /// </summary>
    private static GameElementClock.ClockState ClockAt(int row, int column) => ((GameElementClock)BoardStage.Cell(row, column).ElementView!.ElementModel).LogicState;

    /// <summary>
    /// A full white clock makes two stones and a black one makes one, so the number of stones tells
    /// which has gone off.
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
        stage.Hit(clock);
        // The first hit takes the clock from nine to twelve. This one finds it full and is kept:
        // after the turning the clock starts at one, and the kept hit moves it to three.
        stage.Hit(clock);
        Assert.Equal(GameElementClock.ClockState.Twelve, ClockAt(0, 0));
        stage.Fall();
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
        // Starts the tasks that the two hits have queued. No time passes before the next line, so
        // they are still open when the clock is destroyed.
        GameControllerBase.TaskManager.ProcessTask(null);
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
        BoardStage.Put(0, 5, Clock(GameElementClock.ClockType.Black, GameElementClock.ClockState.Nine, GameElementClock.ClockLevel.Strong));
        GameControllerBase.Instance.MakeTurn();
        // Both clocks get the same touch of a red match. It sets the weak one back from six to
        // three, but leaves the strong one at nine, ready to reach twelve.
        foreach (CellView cell in (CellView[])[weak, BoardStage.Cell(0, 5)])
            cell.ElementView!.Touch(new(1, 0, cell.CellModel.m_column, TouchController.TouchType.TouchByColor6, GameElementColor.Color.Red));
        Assert.Equal(GameElementClock.ClockState.Three, ClockAt(0, 0));
        stage.Fall();
        // Still three: a black clock that was hit in this turn doesn't advance at its end.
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
        BoardStage.Put(0, 0, new() { m_type = ElementType.Converter });
        string colors = BoardStage.Draw();
        // Three hits fill the converter and the last two are surplus. Unlike a clock it drops
        // them, so its level ends at 0 and not at 2.
        for (int i = 0; i < 5; i++)
            stage.Hit(BoardStage.Cell(0, 0));
        stage.Fall();
        Assert.Equal(3, BoardStage.Board.FindCells(static cell => cell.Holds(ElementType.Paw)).Count);
        // Draw shows a paw by the letter of its color, so an unchanged picture means that each
        // turned chip has kept its color.
        Assert.Equal(colors, BoardStage.Draw());
        Assert.Equal(0, ((GameElementConverter)BoardStage.Cell(0, 0).ElementView!.ElementModel).CurrentLevel);
        Assert.Empty(stage.Faults);
    }

    /// <summary>Whatever a lit chip turns into, its light is one of those that the level asks for.</summary>
    [Theory]
    [InlineData(ElementType.Clock)]
    [InlineData(ElementType.Converter)]
    public void TheLightOfATurnedChipFliesToItsTarget(ElementType machine)
    {
        GameFieldDescription level = BoardStage.Describe("gkyb / kgbk / .gyb", refills: false, new TargetDescription { m_type = TargetBase.Type.LightStar, m_quantity = 20 });
        using BoardStage stage = new(level with { m_WhiteClock = [new() { Quantity = 4, Description = Stone }], m_levelSettings = level.m_levelSettings! with { m_ConvertCount = 4 } });
        // All 11 chips are lit, but only the four that are turned give up their light, hence the
        // count of 4.
        foreach (CellView cell in BoardStage.Board.FindCells(static cell => cell.Holds(ElementType.Color6)))
        {
            cell.ElementView!.IsHighlighted = true;
            LightStarView.PutOn(cell.ElementView);
        }
        BoardStage.Put(0, 0, machine == ElementType.Clock ? Clock(GameElementClock.ClockType.White, GameElementClock.ClockState.Nine) : new() { m_type = machine });
        // A clock at nine needs one hit to be full, a converter that starts empty needs three.
        for (int i = 0; i < (machine == ElementType.Clock ? 1 : 3); i++)
            stage.Hit(BoardStage.Cell(0, 0));
        stage.Fall();
        // The light is counted in CountLogic first. CountView follows when it has arrived, so the
        // flight needs this extra time.
        stage.Run(2);
        Assert.Equal((4, 4), (GameControllerBase.TargetController.Targets[0].CountLogic, GameControllerBase.TargetController.Targets[0].CountView));
        Assert.Empty(stage.Faults);
    }
}
