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
}
