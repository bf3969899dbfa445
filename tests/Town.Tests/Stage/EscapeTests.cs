using Quarrowfall.Engine.Routines;
using Game;
using MatchGame;
using Quarrowfall.Engine.Inputs;
using Quarrowfall.Engine.Scenes;
using Quarrowfall.Engine.Ui;
using Quarrowfall.Kit.Messages;
using Quarrowfall.Kit.Windows;
using Quarrowfall.Town.Ui.Dialogues;
using Quarrowfall.Town.Ui.Hud;
using Quests;

namespace Quarrowfall.Town.Tests.Stages;

/// <summary>The key goes to whoever is on top.</summary>
public sealed class EscapeTests : PlayedTown
{
    private void Escape(double time = 1)
    {
        Input.Queue.KeyDown(Key.Escape);
        Host.Step();
        Input.Queue.KeyUp(Key.Escape);
        Host.Run(time);
    }

    private void Answer(string button)
    {
        Finger.Press(Host, Host.World.Find("MessageBoxWindow")!.FindDeep(button)!);
        Host.Run(1.5);
    }

    /// <summary>Presses a button of a level's window as soon as it is there.</summary>
    private void Press(string button, double time)
    {
        SceneObject? found = null;
        for (double left = 20; left > 0 && (found == null || !found.IsActiveInScene); left -= 0.5)
        {
            Host.Run(0.5);
            found = DialogsManager.WindowsLgui.FindDeep(button);
        }
        found!.Get<Button>()!.Press();
        Host.Run(time);
    }

    [Fact]
    public void InTheTownItAsksAboutLeavingAndSpeakersArentDisturbed()
    {
        Escape();
        Assert.True(MessageBox.Visible);
        Answer("right");

        Place.MapBuildingProcessController.Start("d_bench");
        Host.Run(1);
        Escape();
        Assert.Equal((null, false), (Place.MapObjectsController.MovingObject, MessageBox.Visible));

        Place.Run(Speaker.Speak());
        Host.Run(2);
        Escape();
        Assert.True(Stage.Current.IsSpeaking && !MessageBox.Visible);
    }

    [Fact]
    public void InALevelItOpensThePauseAndClosesItAgain()
    {
        LguiHud.Current!.PlayQuests();
        Main.Instance.synchronizer.SwitchToMatch3();
        Host.Run(6);
        Press("play", 4);
        GameControllerBase.TutorialController.Clear();

        // Before that it puts the hammer away.
        State.Player.BombBonusCount = 1;
        BonusBase hammer = GameControllerBase.BonusController.m_bonuses[0];
        hammer.Activate();
        Assert.True(hammer.IsArmed);
        Escape();
        Assert.Equal((false, 1, null), (hammer.IsArmed, State.Player.BombBonusCount, DialogsManager.GetActiveWindow()));
        Escape();
        WindowAnimationController? pause = DialogsManager.GetActiveWindow();
        Assert.Equal("ExitWindow", pause?.Object.Name);
        Escape();
        Assert.Equal((null, false), (DialogsManager.GetActiveWindow(), MessageBox.Visible));

        // Who stays loses nothing. Every way out of a lost level costs something, so there the player has to choose himself.
        DialogAdapter.ShowLeaveWarning();
        Host.Run(1);
        Escape();
        Assert.Equal((null, true), (DialogsManager.GetActiveWindow(), GameController.IsActiceMatchGame));
        GameControllerBase.Instance.MakeTurn();
        GameControllerBase.Instance.ClearTurns();
        Host.Run(2);
        Escape();
        Assert.True(DialogsManager.IsWindowActive("SarvikM3GameLostWindow"));

        // The life is lost already. Nobody leaves before he has seen that he may try again.
        Press("give_up", 0.35);
        Escape(1);
        Assert.True(DialogsManager.IsWindowActive("LostLiveWindow"));
        Escape(6);
        Assert.False(GameController.IsActiceMatchGame);
    }

    /// <summary>Nothing else can be done there but to go on, and that is offered as well.</summary>
    [Fact]
    public void FromTheRewardItLeadsToTheTownAsATapDoes()
    {
        LguiHud.Current!.PlayQuests();
        Main.Instance.synchronizer.SwitchToMatch3();
        Press("play", 3);
        GameControllerBase.Instance.ForceWinMatchGame();
        Press("continue", 1);
        Press("skip", 3);
        Assert.True(DialogsManager.IsWindowActive("SarvikM3RewardGameWindow"));
        Escape(10);
        Assert.False(GameController.IsActiceMatchGame);
    }

    /// <summary>A visit has failed, and its message was read: the way home goes on, whatever is asked meanwhile.</summary>
    [Theory]
    [InlineData(0.1)]
    [InlineData(0.4)]
    [InlineData(0.65)]
    public void AnAnswerCountsAlsoWhenTheKeyFollowsAtOnce(double later)
    {
        Visits.SwitchToAlien("nobody");
        for (double left = 20; !MessageBox.Visible && left > 0; left -= 0.1)
            Host.Run(0.1);
        Host.Run(1);
        Host.World.Find("MessageBoxWindow")!.FindDeep("middle")!.Get<Button>()!.Press();
        Host.Run(later);
        Escape(2);
        if (MessageBox.Visible)
            Answer("right");
        OpenTown.WaitFor(Host);
    }

    [Fact]
    public void TheConsoleClosesByItAndByItsOwnButton()
    {
        Choose();
        Escape();
        AssertClosed();
        Tools!.Console.ToggleConsole();
        Host.Step();
        Tools.Object.Find("background/close")!.Get<Button>()!.Press();
        AssertClosed();

        void AssertClosed()
        {
            Host.Run(1);
            Assert.False(Tools!.Object.Find("background")!.IsActiveInScene || MessageBox.Visible);
            Assert.Equal(Main.timeScale, Host.World.Clock.Scale);
        }
    }

    [Fact]
    public void ItTakesAQuestionOfTheConsoleBack()
    {
        Choose("StartLevel");
        SceneObject question = Tools!.Object.Find("name/panel")!;
        Assert.True(question.IsActiveInScene);
        Escape();
        Assert.False(question.IsActiveInScene || MessageBox.Visible);
    }
}
