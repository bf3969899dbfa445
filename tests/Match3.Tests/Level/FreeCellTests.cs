using MatchGame;

namespace Quarrowfall.Match3.Tests.Level;

public class FreeCellTests
{
    /// <summary>A charm may be moved to where nothing stands, in the game and in its record.</summary>
    [Fact]
    public void AMoveIntoOneIsPlayedBack()
    {
        using LevelStage stage = new("rr.r / gkgg / kgkk", refills: false);
        ReplayManager.StartRecord();
        try
        {
            stage.Begin();
            MatchLogic.Instance.Turn(BoardStage.Cell(2, 3), BoardStage.Cell(2, 2));
            stage.Settle();
            string board = BoardStage.Draw();
            Assert.Equal(1, LevelStage.Level.CurrentTurn);
            Assert.True(ReplayManager.Play(Replay.Read(ReplayManager.GetLevelHash()!)!));
            for (int i = 0; i < 200 && ReplayManager.Playing is not null; i++)
                stage.Run(0.5);
            stage.Settle();
            Assert.Equal((null, board), (ReplayManager.Problem, BoardStage.Draw()));
        }
        finally
        {
            ReplayManager.StopReplay();
            ReplayManager.StopRecord();
        }
    }
}
