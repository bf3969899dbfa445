/*
 * Breaks into a turn at awkward moments, by a failing step or by leaving the level, and checks
 * that the busy state ends and nothing leaks into what follows. The state is shared through
 * statics such as MatchLogic.Instance, Time.Scale and GameControllerBase, which is why one level
 * could disturb the next. The first test ends a turn directly on a BoardStage; the others leave a
 * LevelStage by deactivating the level's object and then enter it again.
 */
using MatchGame;
using Quarrowfall.Engine.Timing;
using Quarrowfall.Match3.Tests.Level;
using static MatchGame.GameElementBase;

namespace Quarrowfall.Match3.Tests;

/// <summary>The board is busy as long as a turn runs, however that ends.</summary>
public sealed class TurnOrderTests
{
    /// <summary>An error must not leave the player before a board that takes no moves.</summary>
    [Fact]
    public void AFaultyStepIsLoggedAndTheNextOnesGoOn()
    {
        using BoardStage stage = new(BoardStage.Describe("rgbb / gbrg", refills: false, new TargetDescription { m_type = TargetBase.Type.Color6, m_color = GameElementColor.Color.Red, m_quantity = 9 }) with { m_BlackClock = [new() { Quantity = 1, Description = new() { m_type = ElementType.Stone } }] });
        GameElementClock clock = (GameElementClock)BoardStage.Put(0, 0, new()
        {
            m_type = ElementType.Clock,
            m_clockSetting = new() { Type = GameElementClock.ClockType.Black, State = GameElementClock.ClockState.Three },
        }).ElementModel;
        // Without its controller the sand step fails, which is the fault expected below. The
        // clock's change from Three to Six shows that the rest of the turn still runs.
        GameControllerBase.SandController.Destroy();
        stage.Run(0.1);
        List<string> told = [];
        // The flags are read inside the handler: they must be cleared before the end of the turn
        // is announced, not merely soon after. The single entry in the list also proves that the
        // end is told once.
        TestAdapter.OnTurnFinishAction += () => told.Add($"end, busy: {MatchLogic.Instance.IsActive}, locked: {SwapElementsController.IsLocked}");
        stage.EndTurn();
        Assert.Equal(GameElementClock.ClockState.Six, clock.LogicState);
        Assert.Equal(["end, busy: False, locked: False"], told);
        Assert.Contains(stage.Faults, static fault => fault.Contains(nameof(GenerateSandCommand)));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void ALevelThatIsLeftInTheMiddleBeginsAnewAsIfNothingHadBeen(bool isMagicTime)
    {
        using LevelStage stage = new();
        stage.Begin();
        bool hasEnded = false;
        TestAdapter.OnTurnFinishAction += () => hasEnded = true;
        // Both ways leave something pending that could set hasEnded later: the callback of
        // FinishGame or the end of a running turn.
        if (isMagicTime)
            MatchLogic.Instance.FinishGame(() => hasEnded = true);
        else
            MatchLogic.Instance.Turn(MatchHelperController.FindMove()!.PossibleCell, MatchHelperController.FindMove()!.MissingCell);
        // Long enough to be in the thick of it and too short to finish; the next two checks make
        // sure of that.
        stage.Run(isMagicTime ? 5 : 0.3);
        Assert.True(MatchLogic.Instance.IsActive);
        Assert.Equal(isMagicTime, Time.Scale > 1);

        LevelStage.Level.Object.SetActive(false);
        // No time runs between leaving and this check, so the reset has to happen within the
        // deactivation itself.
        Assert.Equal((false, false, 1), (MatchLogic.Instance.IsActive, MatchLogic.Instance.IsMagicTime, Time.Scale));
        stage.Run(3);
        Assert.False(hasEnded);
        stage.Begin();
        stage.Move();
        Assert.True(hasEnded);
        // The turn that was broken off is not counted, or this would be 2 after a move.
        Assert.Equal(1, LevelStage.Level.CurrentTurn);
        Assert.Empty(stage.Faults);
    }

    /// <summary>A stone beside a match crumbles when the match has been shown, and by then the player may be in another level.</summary>
    [Fact]
    public void AMatchTouchesNothingInTheNextLevel()
    {
        using LevelStage stage = new("bgrykwb / gbgrykw / rrbygbk / ykwkrgy / wygbkrb / kwrggyg");
        stage.Begin();
        BoardStage.Put(3, 1, new() { m_type = ElementType.Stone });
        // The g of row 5 comes down between the two of row 4, and the match lies right above the
        // stone in row 3.
        MatchLogic.Instance.Turn(BoardStage.Cell(5, 1), BoardStage.Cell(4, 1));
        stage.Run(0.3);
        LevelStage.Level.Object.SetActive(false);
        stage.Begin();
        GameElementBaseView stone = BoardStage.Put(3, 1, new() { m_type = ElementType.Stone });
        // This match is in row 0, columns 3 to 5, and does not touch the stone. If the stone goes,
        // the match of the level before has struck it.
        MatchLogic.Instance.Turn(BoardStage.Cell(0, 5), BoardStage.Cell(0, 6));
        stage.Run(3);
        Assert.Equal(stone, BoardStage.Cell(3, 1).ElementView);
        Assert.Empty(stage.Faults);
    }

    [Fact]
    public void AShuffleThatWasAnnouncedDoesntComeToTheNextLevel()
    {
        using LevelStage stage = new("rgkr / #y## / #r## / bwkg", refills: false);
        stage.Open();
        string dealt = BoardStage.Draw();
        stage.Press("play");
        // The board offers no move, so pressing play makes it busy without any turn by the player.
        Assert.True(MatchLogic.Instance.IsActive);
        LevelStage.Level.Object.SetActive(false);
        // Play is not pressed this time, so a shuffle within the next two seconds could come only
        // from the first visit.
        stage.Open();
        stage.Run(2);
        Assert.Equal(dealt, BoardStage.Draw());
        Assert.Empty(stage.Faults);
    }
}
