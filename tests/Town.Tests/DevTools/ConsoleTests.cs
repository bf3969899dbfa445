using Game;
using Quarrowfall.Engine.Scenes;
using Quarrowfall.Engine.Ui;
using Quarrowfall.Kit.Windows;
using Quarrowfall.Town.DevTools.Console;
using Quarrowfall.Town.Ui.Dialogues;
using Quests;

namespace Quarrowfall.Town.Tests.DevTools;

public sealed class ConsoleTests : PlayedTown
{
    private static bool IsOpen => DialogsManager.IsWindowActive(ConsoleWindow.WindowName);

    private void Tap(SceneObject settings, string corners)
    {
        foreach (char corner in corners)
            settings.Find($"window/corner{corner}")!.Get<Button>()!.Press();
        Host.Run(1);
    }

    private void Choose(string command)
    {
        WindowAnimationController window = DialogsManager.GetWindowFSMLumoUI(ConsoleWindow.WindowName);
        window.Show();
        Host.Run(1);
        window.Object.Find($"window/box/list/commands/{command}")!.Get<Button>()!.Press();
        Host.Run(1);
    }

    [Fact]
    public void OnlyTheRightCornersOpenIt()
    {
        WindowAnimationController settings = DialogsManager.GetWindowFSMLumoUI("SarvikSettingsWindow");
        settings.Show();
        Host.Run(1);
        Tap(settings.Object, "0103320");
        Assert.False(IsOpen);
        settings.Hide();
        Host.Run(1);
        settings.Show();
        Host.Run(1);
        Tap(settings.Object, "013320");
        Assert.True(IsOpen);
    }

    [Fact]
    public void ATrialDialogueHasWords()
    {
        Choose("ShowCutscene");
        Assert.StartsWith("Hello", Host.World.FindAll<DialogBox>()[0].Object.GetInChildren<Engine.Text.Label>()!.Text, StringComparison.Ordinal);
    }

    [Fact]
    public void ANewPlayerIsNotInTheOldOnesTest()
    {
        ABTestingData.AddUserData(ABTestingData.FilterType.AbTestId, "77");
        ABTestingData.AddUserData(ABTestingData.FilterType.BuyPremiumCoinCount, 5);
        string level = ABTestingData.PathOfConfig("prices");
        Engine.Hosting.SafeFile.Write(level, "{}"u8);
        Choose("ResetGame");
        Assert.Equal((false, false, 0), (ABTestingData.IsAbTester, File.Exists(level), ABTestingData.GetTestingData().Int("BuyPremiumCoinCount")));
    }

    [Fact]
    public void ASnapshotBringsTheWholeStateBack()
    {
        Choose("Save");
        Choose("AddStars");
        Choose("+1000Coins");
        int coins = State.Player.PremiumCurrency;
        Assert.Equal(GameQuestsSingleton.Instance.QuestsManager.CurrentQuest!.Levels.Count, (int)State.Player.QuestStars);

        DialogsManager.GetWindowFSMLumoUI(ConsoleWindow.WindowName).Show();
        Host.Run(1);
        SceneObject commands = DialogsManager.GetWindowFSMLumoUI(ConsoleWindow.WindowName).Object.Find("window/box/list/commands")!;
        commands.Find("Load")!.Get<Button>()!.Press();
        Host.Step();
        commands.Node.Child(0).Object.Get<Button>()!.Press();
        OpenTown.WaitFor(Host);
        Assert.Equal((0, coins - 1000), ((int)State.Player.QuestStars, (int)State.Player.PremiumCurrency));
        Assert.Equal(0, GameQuestsSingleton.Instance.QuestsManager.CurrentQuest!.DoneLevelsCount);
    }
}
