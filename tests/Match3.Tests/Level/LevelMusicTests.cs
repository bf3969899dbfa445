using MatchGame;
using Quarrowfall.Engine.Audio;

namespace Quarrowfall.Match3.Tests.Level;

public sealed class LevelMusicTests
{
    /// <param name="isLastMove">No move is left that could turn into something on the board.</param>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void AWonLevelEndsWithMusicOfItsOwn(bool isLastMove)
    {
        using LevelStage stage = new();
        stage.Begin();
        Assert.Equal("Puzzle", Sound.Music);
        if (isLastMove)
            LevelStage.Level.ClearTurns();
        GameControllerBase.TargetController.ForceCompleteTargets();
        stage.WaitFor("SarvikM3GameCompleteWindow");
        stage.Press("continue");
        stage.Run(1);
        Assert.Equal("VictoryCreateSuperCell", Sound.Music);
    }
}
