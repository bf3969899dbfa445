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

    /// <summary>The hammer is tapped in the very frame in which the board comes to rest: it is neither taken in hand nor sold, behind a window that says that all is over.</summary>
    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    public void NobodyIsQuickEnoughForTheHammer(int hammers)
    {
        using LevelStage stage = new("bgrykwb / gbrgykw / rrbygbk / ykwkrgy / wygbkrb / kwrgbyg", turns: 1);
        LevelStage.Player.BombBonusCount = hammers;
        stage.Begin();
        MatchLogic.Instance.Turn(BoardStage.Cell(4, 2), BoardStage.Cell(3, 2));
        while (MatchLogic.Instance.IsActive)
            stage.Run(Clock.FixedStep);
        GameControllerBase.BonusController.m_bonuses[0].Activate();
        stage.WaitFor("SarvikM3GameLostWindow");
        Assert.False(DialogsManager.IsWindowActive("M3BuyBonusesWindow") || GameControllerBase.BonusController.IsAnyBonusActive());
    }

    /// <summary>Who hasn't counted his turns goes on tapping. The window comes between two taps, with a button where the second one goes.</summary>
    [Theory]
    [InlineData("add")]
    [InlineData("give_up")]
    public void ATapForAnotherTurnNeitherBuysOneNorGivesUp(string button)
    {
        using LevelStage stage = new();
        LevelStage.Player.PremiumCurrency = 500;
        stage.Begin();
        LevelStage.Level.ClearTurns();
        while (!DialogsManager.IsWindowActive("SarvikM3GameLostWindow"))
            stage.Run(Clock.FixedStep);
        stage.Run(0.35);
        stage.Tap(LevelStage.InWindows(button)!.Node);
        Assert.Equal((500, true), (LevelStage.Player.PremiumCurrency, DialogsManager.IsWindowActive("SarvikM3GameLostWindow")));
    }
}
