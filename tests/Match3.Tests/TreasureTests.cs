/*
 * Puts treasures on a small board, takes them out, and compares the target's count with what was
 * taken. Stage builds a board with one target and no refills; BoardStage.Put then lays the
 * treasure into a cell, and hits, a hammer or a task run by hand collect it. The count is read
 * from the static GameControllerBase.TargetController, so a stage has to be built before anything
 * is put or counted. The tests end by asking that the stage holds no faults.
 */
using MatchGame;
using Quarrowfall.Engine.Audio;
using static MatchGame.GameElementBase;

namespace Quarrowfall.Match3.Tests;

/// <summary>Flowers, pearls and crystal balls, which are collected.</summary>
public class TreasureTests
{
    private static BoardStage Stage(TargetBase.Type target, int quantity, string board = "...") =>
        new(board, refills: false, new TargetDescription { m_type = target, m_quantity = quantity });

    /// <summary>
    /// Logic and view keep separate counts. Comparing them as a pair also catches a treasure that
    /// has been counted in one and not in the other.
    /// </summary>
    private static void AssertCollected(int count)
    {
        TargetBase target = GameControllerBase.TargetController.Targets[0];
        Assert.Equal((count, count), (target.CountLogic, target.CountView));
    }

    [Fact]
    public void AFlowerIsPickedInFullBloom()
    {
        using BoardStage stage = Stage(TargetBase.Type.Flower, 1);
        CellView cell = BoardStage.Cell(0, 1);
        for (int flower = 0; flower < 2; flower++)
        {
            // The second one finds that there are enough.
            BoardStage.Put(0, 1, new() { m_type = ElementType.Flower, m_colour = GameElementColor.Color.Red, m_flowerLevel = GameElementFlower.FLowerGrade.SecondGrade });
            // From the second grade this hit opens the flower without picking it, so the count is
            // still 0 in the first round and still 1 in the second.
            stage.Hit(cell, 3);
            Assert.Equal(GameElementFlower.FLowerGrade.ThirdGrade, ((GameElementFlower)cell.ElementView!.ElementModel).CurrentGrade);
            AssertCollected(flower);
            GameElementBaseView view = cell.ElementView;
            stage.Hit(cell, 3);
            // The variable still refers to the view, so this comparison can hold only because the
            // view's type treats a destroyed view as equal to null.
            Assert.True(cell.IsCellEmpty && view == null);
            AssertCollected(1);
        }
        Assert.Empty(stage.Faults);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void AShellGivesAPearlForEachHitAsLongAsTheyAreWanted(bool byHammer)
    {
        using BoardStage stage = Stage(TargetBase.Type.PearlBank, 5);
        CellView cell = BoardStage.Cell(0, 1);
        // Both shells feed the same target of 5. Three hits empty the first shell and bring the
        // count to 3; the second gives the 2 that are still wanted, and its third hit gives
        // nothing.
        foreach (int pearls in (int[])[3, 12])
        {
            BoardStage.Put(0, 1, new() { m_type = ElementType.PearlBank, m_pearlCount = pearls });
            for (int i = 0; i < 3; i++)
                if (byHammer)
                {
                    // The hammer's way goes round stage.Hit: the cell is bombed directly, the task
                    // manager is started by hand, and then time runs before the count is read.
                    cell.BombEmptyCell(false);
                    GameControllerBase.TaskManager.ProcessTask(null);
                    stage.Run(3);
                }
                else
                {
                    stage.Hit(cell, 3);
                }
            AssertCollected(pearls == 3 ? 3 : 5);
            Assert.Equal(pearls == 3, cell.IsCellEmpty);
        }
        // 12 pearls less the 2 that were still wanted: a hit on a satisfied target must not use up
        // pearls.
        Assert.Equal(10, ((GameElementPearlBank)cell.ElementView!.ElementModel).LogicPearlCount);
        Assert.Empty(stage.Faults);
    }

    [Fact]
    public void ACrystalBallTakesTheFirstColorBesideItAndOnlyThenBreaks()
    {
        using BoardStage stage = Stage(TargetBase.Type.CrystalBall, 3, "gyr. / rrk.");
        CellView cell = BoardStage.Cell(0, 3);
        BoardStage.Put(0, 3, new() { m_type = ElementType.CrystalBall });
        // A ball without a colour survives the hit and gets no colour from it.
        stage.Hit(cell, 3);
        Assert.Equal(GameElementColor.Color.None, MatchColors.Of(cell));
        // Row 0 is the bottom one. The red from above changes places with the k, so that three
        // reds lie in row 0 and end right beside the ball.
        MatchLogic.Instance.Turn(BoardStage.Cell(1, 2), BoardStage.Cell(0, 2));
        Assert.True(stage.Settle());

        // The board was shuffled, because it offered no move any more.
        cell = Assert.Single(BoardStage.Board.FindCells(static cell => cell.Holds(ElementType.CrystalBall)));
        // Red has been taken by now, so a touch by blue must not replace it.
        cell.ElementView!.Touch(new(99, 0, 3, TouchController.TouchType.TouchByColor6, GameElementColor.Color.Blue));
        Assert.Equal(GameElementColor.Color.Red, MatchColors.Of(cell));
        stage.Hit(cell, 3);
        Assert.True(cell.IsCellEmpty);
        AssertCollected(1);
        Assert.Contains(Sound.Played, static sound => sound.StartsWith("fly jar", StringComparison.Ordinal));
        Assert.Empty(stage.Faults);
    }

    /// <summary>Two hits of one blast: the shell has gone with the second before the first pearl is shown.</summary>
    [Fact]
    public void APearlCountsAlsoWhenItsShellIsGone()
    {
        using BoardStage stage = Stage(TargetBase.Type.PearlBank, 1);
        BoardStage.Put(0, 1, new() { m_type = ElementType.PearlBank, m_pearlCount = 1 });
        GameElementPearlBankView shell = (GameElementPearlBankView)BoardStage.Cell(0, 1).ElementView!;
        // The task is made while the shell exists and run after its destruction, so counting must
        // not depend on a living shell.
        FlyPearlTask task = new(shell, GameControllerBase.TargetController.GetTargetTransform(TargetController.TargetType.Target1));
        shell.Object.Destroy();
        stage.Run(0.1);
        task.Run();
        AssertCollected(1);
        Assert.Empty(stage.Faults);
    }
}
