/*
 * Covers what follows when a move has come to rest: conveyors carry lilies on, a board without a
 * move is shuffled, and one that no shuffle can help is lost. The tests draw a board as text, its
 * last row being row 0, and drive it with Turn and Settle or with Fall. Then they compare the
 * drawing, the turns left or the positions of pictures. MatchLogic.Instance and GameControllerBase
 * are reached statically and work on the current stage, so a stage is disposed before the next one
 * is built.
 */
using System.Numerics;
using MatchGame;
using Quarrowfall.Engine.Scenes;

namespace Quarrowfall.Match3.Tests;

public class EndOfTurnTests
{
    /// <summary>
    /// Far more than these small boards hold, so that a test isn't cut short by a level that is
    /// won.
    /// </summary>
    private static readonly TargetDescription ManyRed = new() { m_type = TargetBase.Type.Color6, m_color = GameElementColor.Color.Red, m_quantity = 500 };

    [Fact]
    public void LiliesCarryTheirElementsOnByOneCellInATurn()
    {
        (int Row, int Column)[] ring = [(0, 0), (0, 1), (1, 1), (1, 0)];
        using BoardStage stage = new(BoardStage.Describe(".kwgr / y.rrb") with
        {
            m_Conveyors = [.. ring.Select(static cell => new ConveyorCell { ConveyorId = 3, Row = cell.Row, Column = cell.Column })],
            m_WaterLilies = [new() { Row = 0, Column = 0 }, new() { Row = 1, Column = 1 }],
        });
        // Swaps b at (0, 4) with r at (1, 4), which makes row 0 end in three r. They burst, and w,
        // g and b drop into their places.
        MatchLogic.Instance.Turn(BoardStage.Cell(0, 4), BoardStage.Cell(1, 4));
        Assert.True(stage.Settle());
        // Both lilies have gone one cell along the ring: y from (0, 0) to (0, 1), and k from (1,
        // 1) to (1, 0). On its lily k didn't fall, though the cell below it was empty.
        Assert.Equal("k.... / .ywgb", BoardStage.Draw());
        Assert.Empty(stage.Faults);
    }

    /// <summary>A shell stands fast on its lily, a charm is seen in its new line before that goes off, and two others have just fallen when theirs leave.</summary>
    [Fact]
    public void NothingLeapsWhileItsLilyGlides()
    {
        (int Row, int Column)[] ring = [(0, 0), (0, 1), (1, 1), (1, 0)], pair = [(0, 2), (0, 3)];
        using BoardStage stage = new(BoardStage.Describe("k#### / k#### / .kwgr / y.rrb") with
        {
            m_Conveyors = [.. ring.Concat(pair).Select((cell, i) => new ConveyorCell { ConveyorId = i / ring.Length, Row = cell.Row, Column = cell.Column })],
            m_WaterLilies = [.. pair.Append((0, 0)).Append((1, 1)).Select(static cell => new WaterLilyCell { Row = cell.Item1, Column = cell.Item2 })],
        });
        // The index divided by the ring's length gives conveyor 0 to the four cells of the ring
        // and conveyor 1 to the pair. The shell replaces y on the lily at (0, 0); the charm is the
        // k on the lily at (1, 1).
        GameElementBaseView shell = BoardStage.Put(0, 0, new() { m_type = GameElementBase.ElementType.PearlBank, m_pearlCount = 5 }), charm = BoardStage.Cell(1, 1).ElementView!;
        // The last two are w and g, which drop onto the lilies of the pair when the three r below
        // them burst.
        Node[] pictures = [.. new[] { shell, charm, BoardStage.Cell(1, 2).ElementView!, BoardStage.Cell(1, 3).ElementView! }.Select(static element => element.m_Background!.Node)];
        Vector3[] places = [.. pictures.Select(static picture => picture.WorldPosition)];
        // Dividing by the distance between neighbouring cells makes the longest leap a number of
        // cells per frame.
        float pitch = Vector3.Distance(BoardStage.Cell(0, 0).Node.WorldPosition, BoardStage.Cell(0, 1).Node.WorldPosition), longest = 0;
        MatchLogic.Instance.Turn(BoardStage.Cell(0, 4), BoardStage.Cell(1, 4));
        // Ends in the frame in which the charm begins to burst, so that places then holds what was
        // seen at that moment.
        while (charm.PlayEffectCount == 0 && MatchLogic.Instance.IsActive)
        {
            stage.Step(1.0 / 60);
            Vector3[] next = [.. pictures.Select(static picture => picture.WorldPosition)];
            longest = Math.Max(longest, places.Zip(next, Vector3.Distance).Max() / pitch);
            places = next;
        }
        // The upper bound catches a leap within one frame; the lower one proves that something
        // moved at all.
        Assert.InRange(longest, 0.1f, 0.3f);
        // Shell and charm must have arrived exactly before the burst begins, not merely be on
        // their way.
        Assert.Equal([BoardStage.Cell(0, 1).Node.WorldPosition, BoardStage.Cell(1, 0).Node.WorldPosition], places[..2]);
        Assert.True(stage.Settle());
        // The charm stood below two other k in column 0, and this line of three has gone off.
        Assert.True(BoardStage.Cell(1, 0).IsCellEmpty);
        Assert.Empty(stage.Faults);
    }

    /// <summary>
    /// With two r and two g no order of the row can ever give three alike, so shuffling can't help.
    /// </summary>
    [Fact]
    public void ABoardThatNeverOffersAMoveIsLostInsteadOfShuffledForEver()
    {
        using BoardStage stage = new("rgrg", refills: false, ManyRed);
        // Makes sure that the zero below comes from the fall and not from the start of the level.
        Assert.Equal(30, GameControllerBase.Instance.TurnsLeftLogic);
        stage.Fall();
        Assert.Equal(0, GameControllerBase.Instance.TurnsLeftLogic);
    }

    /// <summary>The end of the level passes for a new turn, in which lilies would go on and the search for a move begin anew.</summary>
    [Fact]
    public void NothingGoesOnOnABoardThatIsLost()
    {
        using BoardStage stage = new(BoardStage.Describe("k.rg", refills: false, ManyRed) with
        {
            m_Conveyors = [new() { Row = 0, Column = 0 }, new() { Row = 0, Column = 1 }],
            m_WaterLilies = [new() { Row = 0, Column = 0 }],
        });
        stage.Fall();
        Assert.Equal(0, GameControllerBase.Instance.TurnsLeftLogic);
        // Cell (0, 1) belongs to the conveyor and has no lily, which makes this false. Had the
        // lily gone on from (0, 0) by one cell, it would be true.
        Assert.False(GameControllerBase.TransporterController.IsCellWithLilyOrWithoutTransporter(BoardStage.Cell(0, 1)));
        Assert.Empty(stage.Faults);
    }

    /// <summary>
    /// The boards hold at least three r each, so a move can be arranged; the last one also has
    /// holes that leave few places for it.
    /// </summary>
    [Theory]
    [InlineData("rgk / rkg / gyr / ykr")]
    [InlineData("kbyw / ygbk / ryrg / bwgr")]
    [InlineData("rgkr / #y## / #r## / bwkg")]
    public void ABoardWithoutMovesIsShuffledUntilItHasOne(string board)
    {
        using BoardStage stage = new(board, refills: false, ManyRed);
        stage.Fall();
        // Shuffling costs no turn.
        Assert.Equal(30, GameControllerBase.Instance.TurnsLeftLogic);
        Assert.NotNull(MatchHelperController.FindMove());
    }

    /// <summary>What falls after a match could take the only move away, and then the level would be lost.</summary>
    [Fact]
    public void AnArrangedBoardHasAMoveAndNoMatch()
    {
        using BoardStage stage = new("rgrg / krgb / gkry", refills: false, ManyRed);
        List<CellView> cells = BoardStage.Board.FindCells(static cell => cell.HasFreeElement());
        for (int seed = 1; seed <= 50; seed++)
        {
            // A fixed seed for each round makes a failure repeatable, and the message names it.
            Kit.Numbers.Rand.Logic.Seed = seed;
            // Called directly, without a fall, so the check below sees the arrangement itself
            // before anything can drop or burst.
            BoardShuffle.Start(cells, arrangesMove: true);
            Assert.True(Matcher.FindMatch() is null && GameControllerBase.PossibleMatchController.HasPossibleMatches(), $"seed {seed}: {BoardStage.Draw()}");
        }
        // The stage isn't stepped in the loop, so what the shuffles may have left with the task
        // manager is dropped before the stage goes.
        GameControllerBase.TaskManager.ForceClean();
    }

    /// <summary>Replays rely on it.</summary>
    [Fact]
    public void TheSameSeedAndMovesGiveTheSameBoard()
    {
        // Both runs share one process, so anything that the first leaves behind and that sways the
        // second shows up as a difference.
        string first = Play(), second = Play();
        Assert.Equal(first, second);

        static string Play()
        {
            using BoardStage stage = new("bgrykwb / gbgrykw / rrbygbk / ykwkrgy / wygbkrb / kwrgbyg", refills: true, ManyRed);
            // The moves are taken from the board itself, so one deviation leads to others. Fewer
            // than eight are made if no move is left.
            for (int move = 0; move < 8 && MatchHelperController.FindMove() is { } next; move++)
            {
                MatchLogic.Instance.Turn(next.PossibleCell, next.MissingCell);
                // The next move is searched on a board at rest.
                Assert.True(stage.Settle());
            }
            return BoardStage.Draw();
        }
    }
}
