using Game;
using Quarrowfall.Engine.Graphics;
using Quarrowfall.Engine.Scenes;
using Quarrowfall.Engine.Text;
using Quarrowfall.Engine.Ui;
using Quarrowfall.Kit.Windows;
using Quarrowfall.Town.Land.Objects;
using Quarrowfall.Town.Ui.Hud;
using Quests;

namespace Quarrowfall.Town.Tests.Quests;

/// <summary>The windows in which the player reads a quest, and takes what it gives.</summary>
public sealed class QuestWindowTests : PlayedTown
{
    private static GameQuestsManager Story => GameQuestsSingleton.Instance.QuestsManager;

    private void OpenQuest()
    {
        DialogsManager.GetWindowFSMLumoUI(QuestWindowLGUI.WindowName).Show();
        Host.Run(1);
    }

    /// <param name="isDragged">The player takes it in his hand, instead of pressing the button.</param>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void AWonQuestIsReadAndItsRewardDropsIntoTheTown(bool isDragged)
    {
        MapObject ruin = Place.MapObjectsController.FindExistingObject("b_playerHouse")!;
        OpenQuest();
        QuestWindowLGUI window = DialogsManager.GetWindowReference<QuestWindowLGUI>(QuestWindowLGUI.WindowName)!;
        Assert.Contains(Localization.Translate(Story.CurrentQuest!.TitleID), window.Object.GetAllInChildren<Label>().Select(static label => label.Text));
        Assert.NotNull(window.GetQuestLevelItem(Story.CurrentQuest.Levels.Count - 1));
        Assert.Null(window.GetQuestLevelItem(Story.CurrentQuest.Levels.Count));
        Assert.False(window.Object.FindDeep("take")!.IsActive);
        DialogsManager.GetWindowFSMLumoUI(QuestWindowLGUI.WindowName).Hide();
        Story.WinQuest();
        Host.Run(1);

        OpenQuest();
        window.Object.FindDeep("take")!.Get<Button>()!.Press();
        Host.Run(1);
        SceneObject reward = DialogsManager.GetWindowReference<QuestRewardWindow>(QuestRewardWindow.WindowName)!.Object, take = reward.FindDeep("take")!;
        Assert.False(take.IsActive, "The camera is still on its way.");
        Host.Run(2);
        Assert.Equal(0, ruin.CurrentLevel.level);
        if (isDragged)
            Drag(Main.Instance.cameraLGUI.ToScreen(reward.FindDeep("picture")!.Node.WorldPosition), new(90, -40));
        else
            take.Get<Button>()!.Press();
        Host.Run(0.07);
        Assert.All((SceneObject[])[take, reward.FindDeep("ribbon")!], static leaving => Assert.InRange(leaving.Get<OpacityGroup>()!.Alpha, 0.1f, 0.9f));
        Host.Run(3);
        Assert.Equal((1, true), (ruin.CurrentLevel.level, State.Player.WasCurrentQuestRewarded));
    }

    /// <summary>The small moon would stand right behind the greater one that it will become.</summary>
    [Fact]
    public void WhatIsHeldUpHidesWhatStandsInItsPlace()
    {
        Choose("StoryAfter", "loc07q05");
        OpenTown.WaitFor(Host);
        SpriteRenderer moon = Place.MapObjectsController.FindExistingObject("b_magicSphere_hill")!.CurrentLevel.Picture;
        Story.WinQuest();
        Story.QuestObjectsManager.TakeReward();
        while (!DialogsManager.IsWindowActive(QuestRewardWindow.WindowName))
            Host.Step();
        Host.Run(2.5);
        Assert.Equal(0, moon.Alpha);
        DialogsManager.GetWindowReference<QuestRewardWindow>(QuestRewardWindow.WindowName)!.OnGetRewardClick();
        Host.Run(8);
        Assert.Equal(1, Place.MapObjectsController.FindExistingObject("b_magicSphere")!.CurrentLevel.Picture.Alpha);
    }

    /// <summary>Whatever has closed the window before the old house was gone, the new one can be seen.</summary>
    [Fact]
    public void ARewardThatIsCutShortCanBeSeen()
    {
        MapObject house = Place.MapObjectsController.FindExistingObject("b_playerHouse")!;
        Story.WinQuest();
        Story.QuestObjectsManager.TakeReward();
        while (!DialogsManager.IsWindowActive(QuestRewardWindow.WindowName))
            Host.Step();
        Host.Run(0.3);
        DialogsManager.GetWindowFSMLumoUI(QuestRewardWindow.WindowName).Hide();
        Host.Run(3);
        Assert.Equal((1, 1), (house.CurrentLevel.level, house.CurrentLevel.Picture.Alpha));
    }

    [Fact]
    public void ThePicturesNumberGrowsWhenItsNewPieceLands()
    {
        Label number = LguiHud.Current!.m_PuzzleButton.Object.FindDeep("pieces")!.Get<Label>()!;
        Story.WinQuest();
        Story.QuestObjectsManager.TakeReward();
        while (!DialogsManager.IsWindowActive(QuestRewardWindow.WindowName))
            Host.Step();
        Host.Run(2.5);
        DialogsManager.GetWindowReference<QuestRewardWindow>(QuestRewardWindow.WindowName)!.OnGetRewardClick();
        List<string> seen = [];
        for (int frame = 0; frame < 600; frame++)
        {
            Host.Step();
            if (number.IsVisible && !seen.Contains(number.Text))
                seen.Add(number.Text);
        }
        int all = Story.GetMaxQuestPieces(withPuzzle: true);
        Assert.Equal([$"0/{all}", $"1/{all}"], seen);
    }

    /// <summary>It is painted over several frames.</summary>
    [Fact]
    public void TheChaptersPictureIsPaintedBeforeItsWindowCanBeSeen()
    {
        WindowAnimationController controller = DialogsManager.GetWindowFSMLumoUI(PuzzleWindowLGUI.WindowName);
        controller.Show();
        SceneObject window = controller.GetWindowTransform().Object;
        Image picture = window.GetInChildren<PuzzleContentController>()!.Get<Image>()!;
        int hidden = 0;
        for (; window.Get<OpacityGroup>()!.Alpha == 0 || hidden == 0; hidden++)
            Host.Step();
        Assert.NotNull(picture.Sprite);
        Assert.InRange(hidden, 2, 20);
    }

    [Fact]
    public void WithoutLivesALevelLeadsToTheWindowOfLives()
    {
        State.Player.Energy.ChangeEnergy(0);
        OpenQuest();
        DialogsManager.GetWindowReference<QuestWindowLGUI>(QuestWindowLGUI.WindowName)!.GetQuestLevelItem(0)!.OnClick();
        Host.Run(1);
        Assert.True(DialogsManager.IsWindowActive("SarvikHealthInProgressWindow"));
    }
}
