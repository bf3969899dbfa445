using MatchGame;
using Quarrowfall.Engine.Audio;

namespace Quarrowfall.Match3.Tests.Level;

public sealed class LevelMusicTests
{
    [Fact]
    public void AWonLevelEndsWithMusicOfItsOwn()
    {
        using LevelStage stage = new();
        stage.Begin();
        Assert.Equal("Puzzle", Sound.Music);
        GameControllerBase.TargetController.ForceCompleteTargets();
        stage.WaitFor("SarvikM3GameCompleteWindow");
        stage.Press("continue");
        stage.Run(1);
        Assert.Equal("VictoryCreateSuperCell", Sound.Music);
    }
}
