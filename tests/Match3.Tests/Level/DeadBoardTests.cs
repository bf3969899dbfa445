using MatchGame;
using Quarrowfall.Kit.Windows;

namespace Quarrowfall.Match3.Tests.Level;

/// <summary>A level whose board offers no move when play begins.</summary>
public class DeadBoardTests
{
    [Fact]
    public void ItIsShuffledBeforeThePlayerIsLetIn()
    {
        using LevelStage stage = new("rgk / rkg / gyr / ykr", refills: false);
        stage.Begin();
        Assert.NotNull(MatchHelperController.FindMove());
        Assert.Equal((30, 0, false), (LevelStage.Level.TurnsLeftLogic, LevelStage.Level.CurrentTurn, SwapElementsController.IsLocked));
        Assert.Empty(stage.Faults);
    }

    /// <summary>No colour is there three times.</summary>
    [Fact]
    public void OneThatNothingCanHelpEndsWithoutAnOfferAndCostsNothing()
    {
        using LevelStage stage = new("bgr / ryk / wbg", refills: false);
        stage.Begin();
        stage.Run(3);
        Assert.False(GameController.IsActiceMatchGame);
        Assert.False(DialogsManager.IsWindowFSMInstantiated("SarvikM3GameLostWindow"));
        Assert.Equal(5, LevelStage.Player.Energy.GetCurrentEnergy());
        Assert.Empty(stage.Faults);
    }

    /// <summary>After the one move no colour is there three times.</summary>
    [Theory]
    [InlineData(QuestType.PlayLine, "the board dies")]
    [InlineData(QuestType.GameEvent, "the board dies")]
    [InlineData(QuestType.GameEvent, "and the player closes the game at once")]
    public void ABoardThatDiesAfterAMoveCostsNeitherALifeNorTheChain(QuestType type, string moment)
    {
        using LevelStage stage = new("rrgr / bykw / gbyk", refills: false);
        stage.Begin(new(LevelStage.Name) { QuestType = type, LevelIndex = 2, EventId = "fair" });
        MatchLogic.Instance.Turn(GameControllerBase.GameFieldController[2, 2], GameControllerBase.GameFieldController[2, 3]);
        stage.Settle();
        if (moment == "the board dies")
            stage.Run(3);
        else
            stage.Close();
        Assert.Equal(5, LevelStage.Player.Energy.GetCurrentEnergy());
        Assert.Equal((0, 1), (Match3Result.Load()!.UsedLives, Match3Result.Load()!.FailedGames.Length));
        Assert.Empty(stage.Faults);
    }
}
