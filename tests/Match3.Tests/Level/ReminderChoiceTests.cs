using Game;
using lGui.M3;
using Quarrowfall.Engine.Ui;
using Quarrowfall.Kit.Windows;

namespace Quarrowfall.Match3.Tests.Level;

public sealed class ReminderChoiceTests
{
    [Fact]
    public void AnAnswerIsKeptAndRewardedOnce()
    {
        using LevelStage stage = new();
        int coins = LevelStage.Player.PremiumCurrency, told = 0;
        GamePushState kept = LevelStage.Player.GamePush;
        for (int chosen = 0; chosen < 4; chosen++)
        {
            WindowAnimationController window = DialogsManager.GetWindowFSMLumoUI("M3LocalPushWindow", "Match3/");
            M3LocalPushWindow question = DialogsManager.GetWindowReference<M3LocalPushWindow>("M3LocalPushWindow", "Match3/")!;
            question.OnCompleteButtonClick += () => told++;
            question.OnExitButtonClick += () => told = -1;
            window.Show();
            stage.Run(1);
            Toggle[] switches = [.. ((string[])["life", "resource", "event", "gift"]).Select(name => window.Object.FindDeep(name)!.GetInChildren<Toggle>()!)];
            Array.ForEach(switches, static one => one.IsOn = false);
            Assert.False(window.Object.FindDeep("done")!.Get<Button>()!.Interactable);
            switches[chosen].IsOn = true;
            stage.Press("done");
            Assert.Equal(Enumerable.Range(0, 4).Select(kind => kind == chosen), [kept.IsLifePushOn, kept.IsResourcePushOn, kept.IsEventPushOn, kept.IsGiftPushOn]);

            // The settings lead to the same window, which then shows what was chosen.
            question.ShowChoice();
            Assert.Equal(chosen, Array.FindIndex(switches, static one => one.IsOn));
        }

        // Whoever asked has had the answer, so closing the window later is no other one.
        DialogsManager.GetWindowFSMLumoUI("M3LocalPushWindow", "Match3/").Show();
        stage.Run(1);
        stage.Press("close");
        stage.Kill();
        kept = LevelStage.Player.GamePush;
        Assert.Equal((false, false, false, true, true), (kept.IsLifePushOn, kept.IsResourcePushOn, kept.IsEventPushOn, kept.IsGiftPushOn, kept.IsSettingsOn));
        Assert.Equal((coins + 20, 4), (LevelStage.Player.PremiumCurrency, told));
        Assert.Empty(stage.Faults);
    }

    /// <summary>Whoever closes the question hasn't said yes, and whoever closes it later keeps what he had, as far as he hasn't switched it off.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void ClosingTheQuestionSwitchesNothingOn(bool hadThem)
    {
        using LevelStage stage = new();
        GamePushState wishes = LevelStage.Player.GamePush;
        wishes.IsLifePushOn = wishes.IsGiftPushOn = hadThem;
        WindowAnimationController window = DialogsManager.GetWindowFSMLumoUI("M3LocalPushWindow", "Match3/");
        window.Show();
        stage.Run(1);
        window.Object.FindDeep("life")!.GetInChildren<Toggle>()!.Press();
        stage.Press("close");
        Assert.Equal((false, false, false, hadThem), (wishes.IsLifePushOn, wishes.IsResourcePushOn, wishes.IsEventPushOn, wishes.IsGiftPushOn));
    }
}
