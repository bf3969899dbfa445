using MatchGame;
using Quarrowfall.Engine.Timing;
using Quarrowfall.Kit.Windows;

namespace Quarrowfall.Match3.Tests.Level;

public class LastTurnTests
{
    /// <summary>Between the last turn's end and the window there are frames in which the board rests: many, while what it has brought still flies to the panel.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void NothingIsQuickEnoughForAnother(bool isQuick)
    {
        using LevelStage stage = new("bgrykwb / gbrgykw / rrbygbk / ykwkrgy / wygbkrb / kwrgbyg", turns: 1);
        stage.Begin();
        MatchLogic.Instance.Turn(BoardStage.Cell(4, 2), BoardStage.Cell(3, 2));
        while (MatchLogic.Instance.IsActive)
            stage.Run(Clock.FixedStep);
        PossibleMatch further = MatchHelperController.FindMove()!;
        stage.Swipe(further.PossibleCell, further.MissingCell, isQuick);
        LevelStage.Level.OnSettingsButtonClick();
        stage.WaitFor("SarvikM3GameLostWindow");
        Assert.Equal((1, false), (LevelStage.Level.CurrentTurn, DialogsManager.IsWindowActive("ExitWindow")));
    }
}
