using System.Numerics;
using Game;
using Quarrowfall.Engine.Hosting;
using Quarrowfall.Engine.Inputs;
using Quarrowfall.Engine.Routines;
using Quarrowfall.Engine.Scenes;
using Quarrowfall.Kit.Messages;
using Quarrowfall.Kit.Windows;
using Quarrowfall.Player.Rewards;
using Quarrowfall.Town.Land;
using Quarrowfall.Town.Land.Gardens;
using Quarrowfall.Town.Land.Objects;
using Quarrowfall.Town.Ui.Hud;
using Quests;
using Decoration = Tutorials.Decoration;
using Hint = Tutorials.Hint;
using Tutorial = Tutorials.Tutorial;

namespace Quarrowfall.Town.Tests.Tutorials;

public sealed class LessonTests : IDisposable
{
    private readonly HeadlessHost host = new();

    public LessonTests() => OpenTown.Start(host);

    public void Dispose()
    {
        host.Dispose();
    }

    private static GameQuestsManager Story => GameQuestsSingleton.Instance.QuestsManager;

    private static bool IsHintShown => Tutorial.Instance.message.Object.IsActiveInScene && Tutorial.Instance.arrow.Object.IsActiveInScene;

    /// <summary>The hint at the play button makes way for windows, and isn't needed after the first won level.</summary>
    [Fact]
    public void AHintStaysAsLongAsThePlayerNeedsIt()
    {
        host.Run(2);
        Assert.True(IsHintShown);

        // The picture has a lesson of its own, which brings its button.
        Assert.False(LguiHud.Current!.m_PuzzleButton.Object.IsActive);
        DialogsManager.GetWindowFSMLumoUI("SarvikSettingsWindow").Show();
        host.Run(2);
        Assert.False(IsHintShown);
        DialogsManager.GetWindowFSMLumoUI("SarvikSettingsWindow").Hide();
        host.Run(3);
        Assert.True(IsHintShown);
        StoryPlayer.PlayOn(host);
        host.Run(3);
        Assert.Equal((1, false, true), (Story.CurrentQuest!.DoneLevelsCount, IsHintShown, Tutorial.IsTutorialActive(Tutorial.Type.FirstQuestNew)));
    }

    /// <summary>The player closes a window by leaving for another town: the hint at the bubble must not lead the camera back.</summary>
    [Fact]
    public void AHintLeavesTheCameraToTheClouds()
    {
        Story.WinQuest();
        OpenTown.WaitFor(host);
        Assert.True(IsHintShown);
        DialogsManager.GetWindowFSMLumoUI("SarvikSettingsWindow").Show();
        host.Run(1);
        bool isCovered = false;
        DialogsManager.GetWindowFSMLumoUI("SarvikSettingsWindow").Hide();
        Main.Instance.synchronizer.CloudsTransition!.CloudsIn(() => isCovered = true, applyTouchLocker: false, applyWindowsLocker: false);
        host.Run(4);
        Assert.Equal((true, false), (isCovered, IsHintShown));
    }

    /// <summary>He may want to look at something else afterwards.</summary>
    [Fact]
    public void ThePlayerIsLedOnceToTheOvenThatWaitsForHisStars()
    {
        for (int half = 0; half < 200 && !(Story.Phase == StoryPhase.Played && Tutorial.IsTutorialActive(Tutorial.Type.SecondQuestNew)); half++)
        {
            StoryPlayer.GoOn();
            host.Run(StoryPlayer.Pause);
        }
        Tutorial.CancelTutorial();
        State.Player.Hints = [];
        MapObject oven = Map.Instance!.MapObjectsController.FindExistingObject("b_bakery")!;
        LookAway();
        Tutorial.StartTutorial(Tutorial.Type.SecondQuestNew);
        host.Run(2);
        Assert.Equal((true, true), (IsHintShown, IsOvenSeen()));

        LookAway();
        Map.Instance.MapObjectsController.Select(oven);
        host.Run(1);
        Assert.False(IsHintShown);
        Map.Instance.MapObjectsController.UnselectCurrent();
        host.Run(2);
        Assert.Equal((true, false), (IsHintShown, IsOvenSeen()));

        void LookAway()
        {
            Map.Instance!.mapPanZoom.ZoomTo(3, oven.Cell.Position + new Vector2(9, 0), 0.1f);
            host.Run(0.5);
        }

        bool IsOvenSeen() => Vector2.Distance(Map.Instance!.mapPanZoom.Position, oven.Cell.Position) < 2;
    }

    [Fact]
    public void LessonsFollowOneAnotherAndAreHadOnce()
    {
        PlayToThirdQuest();
        Assert.Equal([20, 21, 22, 8, 23], State.Player.Tutorials);
        Assert.True(Tutorial.IsTutorialActive(Tutorial.Type.Decoration));
        Assert.False(Tutorial.StartTutorial(Tutorial.Type.Puzzle));

        // Cut short, it comes again; the alert about stars comes whenever it is needed and gives way to any lesson.
        Tutorial.CancelTutorial();
        Assert.False(Tutorial.IsTutorialPlayed(Tutorial.Type.Decoration));
        Assert.True(Tutorial.StartInfinityTutorial(Tutorial.Type.StarAlert));
        Assert.True(Tutorial.StartTutorial(Tutorial.Type.ThirdQuestNew));
        Assert.True(Tutorial.IsTutorialActive(Tutorial.Type.ThirdQuestNew));
    }

    /// <summary>The second quest brings a bakery, and its first bread is soon done.</summary>
    [Fact]
    public void TheShopIsIntroducedBeforeAnybodySpeaksOfTheBread()
    {
        PlayToThirdQuest();
        OpenTown.WaitFor(host);
        host.Run(2);
        Assert.Contains(Map.Instance!.MapObjectsController.Objects, static thing => thing.Popups.IsPopupVisible<InformerGarden>());
        Assert.True(IsHintShown && Tutorial.IsTutorialActive(Tutorial.Type.Decoration));

        // Whoever taps the next quest's bubble before he has read it is told of the missing stars, and then of the shop.
        new Hint(Decoration.Invitation).Follow();
        TapQuest();
        Assert.True(Tutorial.IsTutorialActive(Tutorial.Type.StarAlert));
        host.Run(6);
        Assert.True(IsHintShown && Tutorial.IsTutorialActive(Tutorial.Type.Decoration));
    }

    [Fact]
    public void HowManyStarsAreMissingIsSaidOnceAtATime()
    {
        Tutorial.CancelTutorial();
        for (int tap = 0; tap < 2; tap++)
        {
            TapQuest();
            host.Run(1);
        }
        Assert.Equal((true, null), (IsHintShown, host.World.Find<AlertMessage>()));
    }

    /// <summary>Somebody waits until it has landed, and then comes first.</summary>
    [Fact]
    public void HowManyStarsAreMissingIsSaidWhileAGiftStillFlies()
    {
        new Reward(RewardName.coin, 20).Fly();
        Map.Instance!.Run(Stage.Current.Show(Act.Offer, static () => DialogsManager.GetWindowFSMLumoUI("SarvikSettingsWindow").Show()));
        host.Run(0.3);
        Tutorial.CancelTutorial();
        TapQuest();
        host.Run(1);
        Assert.Equal((true, false), (IsHintShown, Stage.Current.IsWindowOpen));
        host.Run(3);
        Assert.Equal((false, true), (IsHintShown, Stage.Current.IsWindowOpen));
    }

    /// <summary>The hint was just about to go by itself.</summary>
    [Fact]
    public void WhoMakesWayForALessonDoesntEndIt()
    {
        Tutorial.CancelTutorial();
        Map.Instance!.Run(Interrupt());
        Tutorial.StartInfinityTutorial(Tutorial.Type.StarAlert);
        host.Run(3);
        Assert.True(IsHintShown && Tutorial.IsTutorialActive(Tutorial.Type.Decoration));

        static IEnumerator<Wait> Interrupt()
        {
            yield return Wait.Seconds(1);
            Map.Instance!.MapBuildingProcessController.Start("d_bench");
            yield return Wait.Frame;
            Tutorial.StartTutorial(Tutorial.Type.Decoration);
            Map.Instance.MapObjectsController.UnmoveCurrent();
        }
    }

    private static void TapQuest() => ((IPointerClick)Story.QuestObjectsManager.GetCurrentQuestObject()!.PopupQuestTouchInstance).OnPointerClick(null!);

    private void PlayToThirdQuest()
    {
        for (int half = 0; half < 400 && Story.CurrentQuest?.ID != "loc00q03"; half++)
            StoryPlayer.PlayOn(host);
        host.Run(1);
    }
}
