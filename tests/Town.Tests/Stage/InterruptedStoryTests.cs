using Game;
using MatchGame;
using Quarrowfall.Engine.Routines;
using Quarrowfall.Engine.Scenes;
using Quarrowfall.Engine.Ui;
using Quarrowfall.Kit.Windows;
using Quarrowfall.Town.Land.Objects;
using Quarrowfall.Town.Land.Popups;
using Quarrowfall.Town.Ui.Dialogues;
using Quarrowfall.Town.Ui.Hud;
using Quarrowfall.Town.Ui.Rewards;
using Quests;
using Tutorial = Tutorials.Tutorial;

namespace Quarrowfall.Town.Tests.Stages;

/// <summary>The player does something else than the story expects, in the middle of it.</summary>
public sealed class InterruptedStoryTests : PlayedTown
{
    private static GameQuestsManager Story => GameQuestsSingleton.Instance.QuestsManager;

    private void PlayUntil(Func<bool> isThere)
    {
        for (int half = 0; half < 400; half++)
        {
            Host.Run(StoryPlayer.Pause);
            if (isThere())
                return;
            StoryPlayer.GoOn();
        }
        Assert.Fail($"The story hangs at {Story.CurrentQuest?.ID}, {Story.Phase}.");
    }

    /// <summary>The find of a quest completes something for the town, and the album offers to put it together at once.</summary>
    [Theory]
    [InlineData("yes")]
    [InlineData("no")]
    public void WhatIsPutTogetherAfterAQuestFindsItsPlaceOrGoesBack(string answer)
    {
        Choose("StoryAfter", "loc01q02");
        Start();
        GameCollectionsManager album = new(State.Player);
        PlayUntil(static () => Story.Phase == StoryPhase.RewardWaits);
        string find = Story.CurrentQuest!.Reward.CollectionItemId;
        foreach (string part in album.CurrentCollectionCompositeItems.Single(wonder => wonder.Parts.Contains(find)).Parts.Where(part => part != find))
            album.RevealNewCollectionItem(part);
        PlayUntil(static () => DialogsManager.IsWindowActive(CollectionsWindow.WindowName));
        Host.Run(1);
        DialogsManager.GetActiveWindow()!.Object.FindDeep("assemble")!.Get<Button>()!.Press();
        Host.Run(2);
        MapObject inHand = Place.MapObjectsController.MovingObject!;
        inHand.Popups.GetOrCreatePopup<BuildPopup>().Object.FindDeep(answer)!.Get<Button>()!.Press();
        PlayUntil(static () => Story.CurrentQuest?.ID == "loc01q04");
        Assert.Equal(answer == "yes" ? 1 : 0, Place.GetBuildingCount(inHand.identifier));
    }

    /// <summary>From the first dig to the last word the town's screen stays away, and no lesson speaks.</summary>
    [Fact]
    public void TheEndOfAChapterIsOneGreatScene()
    {
        Choose("StoryAfter", "loc00q09");
        Start();
        PlayUntil(static () => Story.Phase == StoryPhase.ChestWaits && Stage.Current.IsFree);
        PlayUntil(static () => DialogsManager.IsWindowActive(ChestRewardWindow.WindowName));
        for (int frame = 1; Story.CurrentQuest?.ID != "loc01q01" || Stage.Current.IsTaken; frame++)
        {
            Host.Step();
            Assert.False(LguiHud.Current!.IsHudShown || Tutorial.Instance.message.Object.IsActiveInScene, $"It's interrupted after {frame / 60} s.");
            if (frame % 30 == 0)
                StoryPlayer.GoOn();
        }
    }

    /// <summary>The player has asked for it and was led away from the town. When he is back, it comes even before the town's screen.</summary>
    [Fact]
    public void ARewardThatComesAtOnceLeavesNoBubbleBehind()
    {
        Choose("StoryAfter", "loc01q03");
        Start();
        PlayUntil(static () => Story.Phase == StoryPhase.RewardWaits);
        Story.QuestObjectsManager.TakeReward();
        Main.Instance.synchronizer.Synchronize();
        PlayUntil(static () => Story is { CurrentQuest.ID: "loc01q05", Phase: StoryPhase.Played } && Stage.Current.IsFree);
        Host.Run(1);
        Assert.Single(Host.World.FindAll<PopupQuestTouch>());
    }

    [Fact]
    public void NobodySpeaksOverALevelThatADeveloperStarts()
    {
        Place.Run(Speaker.Speak());
        Host.Run(2);
        Assert.True(Stage.Current.IsSpeaking);
        Choose("StartLevel");
        Tools!.Object.GetInChildren<InputField>()!.Text = "loc03q02_1";
        Tools.Object.Find("name/panel/confirm")!.Get<Button>()!.Press();
        Host.Run(6);
        Assert.True(GameController.IsActiceMatchGame);
        Assert.False(Tutorial.Instance.message.Object.IsActiveInScene || Tutorial.Instance.arrow.Object.IsActiveInScene || Stage.Current.IsSpeaking);
    }
}
