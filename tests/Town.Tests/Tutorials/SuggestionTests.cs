using System.Numerics;
using Game;
using Quarrowfall.Engine.Graphics;
using Quarrowfall.Engine.Hosting;
using Quarrowfall.Engine.Inputs;
using Quarrowfall.Engine.Maths;
using Quarrowfall.Engine.Scenes;
using Quarrowfall.Engine.Ui;
using Quarrowfall.Kit.Windows;
using Quarrowfall.Town.Land;
using Quarrowfall.Town.Land.Objects;
using Quarrowfall.Town.Land.Popups;
using Quarrowfall.Town.Land.Shop;
using Quarrowfall.Town.Land.View;
using Quarrowfall.Town.Ui.Hud;
using Quests;
using Tutorial = Tutorials.Tutorial;

namespace Quarrowfall.Town.Tests.Tutorials;

/// <summary>Lessons about what there is besides levels. The player may follow them or not.</summary>
public sealed class SuggestionTests : PlayedGame
{
    private const string Settings = "SarvikSettingsWindow";

    public SuggestionTests()
    {
        Tutorial.CompleteSomeTutorials(Tutorial.Type.FirstQuestNew, Tutorial.Type.Puzzle, Tutorial.Type.SecondQuestNew, Tutorial.Type.ThirdQuestNew);
        OpenTown.WaitFor(Host);
    }

    private static LguiHud Hud => LguiHud.Current!;

    private static bool IsHintShown => Tutorial.Instance.message.Object.IsActiveInScene;

    /// <summary>What the player could tap or has to drag is neither behind the speaker and his words nor behind the arrow.</summary>
    private static void AssertHintCoversNothing()
    {
        Assert.True(IsHintShown);
        Node lesson = Tutorial.Instance.Node;
        (Graphic Graphic, Rect Place)[] seen = [.. OnScreen.Find(static _ => true)];
        Rect[] hint = [.. seen.Where(each => each.Graphic.Node.IsChildOf(lesson)).Select(static each => each.Place)];
        IEnumerable<Rect> needed = seen.Where(each => each.Graphic.Object.Get<Button>() != null && !each.Graphic.Node.IsChildOf(lesson)).Select(static each => each.Place);
        if (Map.Instance!.MapObjectsController.MovingObject is var placed && placed != null)
            needed = needed.Append(OnScreen.PlaceOf(placed.CurrentLevel.Picture.Node));

        // The arrow may touch what it points at.
        Assert.DoesNotContain(needed, place => hint.Any(part => part.Intersect(place) is { Width: > 10, Height: > 10 }));
    }

    private void Press(Node button)
    {
        Finger.Press(Host, button.Object);
        Host.Run(1.5);
    }

    [Fact]
    public void WhoHasReadAHintAndGoesAnotherWayIsntToldAgain()
    {
        Assert.False(Hud.m_BuildingsStoreButton.Object.IsActive);
        Assert.True(Tutorial.StartTutorial(Tutorial.Type.Decoration));
        Host.Run(1);
        LookAtSettings();
        Assert.True(IsHintShown);
        Host.Run(2);
        LookAtSettings();
        Assert.False(Tutorial.IsTutorialActive(Tutorial.Type.Decoration));
        Assert.Contains((int)Tutorial.Type.Decoration, State.Player.Tutorials);
        StartInTown();
        Assert.True(Hud.m_BuildingsStoreButton.Object.IsActive);

        void LookAtSettings()
        {
            DialogsManager.GetWindowFSMLumoUI(Settings).Show();
            Host.Run(1);
            Assert.False(IsHintShown);
            DialogsManager.GetWindowFSMLumoUI(Settings).Hide();
            Host.Run(2);
        }
    }

    /// <summary>The seconds in which the shop's hint can be read add up over several starts. Then it comes once more on another day, unless something from the shop stands in the town.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void WhoHasReadAHintInPassingHearsItOnceMoreOnAnotherDay(bool isFollowed)
    {
        LeaveOnlyTheShop();
        int dust = State.Player.GameCurrency;
        for (int start = 0; start < 2; start++)
            Assert.True(IsToldAfter(0));
        Assert.False(IsToldAfter(0));
        Assert.True(IsToldAfter(1));
        Assert.Equal(dust, State.Player.GameCurrency);
        if (isFollowed)
        {
            Press(Hud.m_BuildingsStoreButton.Node);
            Press(DialogsManager.GetWindowReference<DecorationsWindow>(DecorationsWindow.WindowName)!.FirstToBuy!);
            Map.Instance!.MapObjectsController.Build(Map.Instance.MapObjectsController.MovingObject!);
            Host.Run(1);
        }
        Assert.False(IsToldAfter(isFollowed ? 1 : 2));
    }

    [Fact]
    public void WhatWasCoveredBeforeItCouldBeReadIsToldOnAnotherDay()
    {
        LeaveOnlyTheShop();
        Assert.True(IsToldAfter(0));
        for (int left = 600; Tutorial.IsTutorialActive(Tutorial.Type.Decoration) && left > 0; left--)
        {
            Host.Run(0.1);
            if (!IsHintShown)
                continue;
            DialogsManager.GetWindowFSMLumoUI(Settings).Show();
            Host.Run(1);
            DialogsManager.GetWindowFSMLumoUI(Settings).Hide();
        }
        Assert.False(IsToldAfter(0));
        Assert.True(IsToldAfter(1));
    }

    /// <summary>The player has come so far that it is open, and has had all other lessons.</summary>
    private static void LeaveOnlyTheShop()
    {
        Tutorial.CompleteSomeTutorials(Tutorial.Type.Prestige, Tutorial.Type.DailyBonus, Tutorial.Type.EnterName, Tutorial.Type.Stock);
        StoryPlayer.FinishQuests(3);
        State.Player.GameCurrency = 500;
    }

    private bool IsToldAfter(int days)
    {
        State.Player.Save(force: true);
        StartInTown(TimeSpan.FromDays(days));
        return IsHintShown && Tutorial.IsTutorialActive(Tutorial.Type.Decoration);
    }

    /// <summary>A tap on the bar leads to the town's name, and then he would hear of the bar again.</summary>
    [Fact]
    public void NoArrowLeadsWhoHearsOfTheBarElsewhere()
    {
        Tutorial.StartTutorial(Tutorial.Type.Prestige);
        Host.Run(2);
        Assert.Equal((true, false), (IsHintShown, Tutorial.Instance.arrow.Object.IsActiveInScene));
    }

    /// <summary>The player moves the town, and a quest's bubble comes to where somebody speaks.</summary>
    [Fact]
    public void WordsStepAsideForWhatComesBelowThem()
    {
        Tutorial.StartTutorial(Tutorial.Type.Prestige);
        Host.Run(2);
        Node quest = GameQuestsSingleton.Instance.QuestsManager.QuestObjectsManager.GetCurrentQuestObject()!.PopupQuestTouchInstance.Node;
        Node words = Tutorial.Instance.message.Object.FindDeep("words")!.Node;
        MapPanZoom view = Map.Instance!.mapPanZoom;
        Rect before = OnScreen.PlaceOf(words);
        Vector3 below = view.mapCamera.ToWorld(before.Center), way = quest.WorldPosition - below;
        view.ZoomTo(view.Pinch, view.Position + new Vector2(way.X, way.Y), 0.2f);
        Host.Run(2);
        Rect now = OnScreen.PlaceOf(quest);
        Assert.Equal((true, false), (now.Overlaps(before), now.Overlaps(OnScreen.PlaceOf(words))));
    }

    /// <summary>The words come before the camera has brought what they are about. When the player leads it elsewhere they go, and not only until he looks there again.</summary>
    [Fact]
    public void AHintGoesWithWhatItIsAbout()
    {
        MapPanZoom view = Map.Instance!.mapPanZoom;
        MapObject example = Map.Instance.MapObjectsController.Objects.Last(static known => known.storable && known.isDecoration && !known.IsFlat);
        Vector2 here = example.Cell.Position, away = here with { X = -MathF.CopySign(12, here.X) };
        LookAt(away);
        Tutorial.StartTutorial(Tutorial.Type.Stock);
        Host.Run(2);
        Assert.True(IsHintShown);
        LookAt(away);
        Assert.False(IsHintShown);
        LookAt(here);
        Assert.False(IsHintShown);

        void LookAt(Vector2 place)
        {
            view.ZoomTo(view.pinchMin, place, 0.1f);
            Host.Run(2);
        }
    }

    /// <summary>The camera goes with whoever has a quest. It would come back to him, and nobody would have read the hint.</summary>
    [Fact]
    public void AHintWaitsWhileTheCameraFollowsSomebody()
    {
        MapPanZoom view = Map.Instance!.mapPanZoom;
        MapObject example = Map.Instance.MapObjectsController.Objects.Last(static known => known.storable && known.isDecoration && !known.IsFlat);
        MapObject far = Map.Instance.MapObjectsController.Objects.MaxBy(thing => Vector2.Distance(thing.Cell.Position, example.Cell.Position))!;
        view.SetObjectToFollow(far.Node, Vector2.Zero);
        Tutorial.StartTutorial(Tutorial.Type.Stock);
        Host.Run(3);
        Assert.False(IsHintShown);
        view.StopFollowing();
        Host.Run(3);
        Assert.True(IsHintShown);
    }

    [Fact]
    public void TheShopsLessonLeadsToTheFirstDecorationAlsoWithoutDust()
    {
        State.Player.GameCurrency = 0;
        Tutorial.StartTutorial(Tutorial.Type.Decoration);
        Host.Run(1);
        AssertHintCoversNothing();
        Press(Hud.m_BuildingsStoreButton.Node);
        AssertHintCoversNothing();

        // What he can pay is the seventh thing on the shelf.
        Image arrow = Tutorial.Instance.arrow.Object.GetInChildren<Image>()!;
        Assert.False(arrow.Enabled);
        Input.Queue.TouchMove(0, Screen.Size / 2);
        Input.Queue.Wheel(-2);
        Host.Run(1);
        Assert.True(arrow.Enabled);
        TryWhatIsTooDear();
        Press(DialogsManager.GetWindowReference<DecorationsWindow>(DecorationsWindow.WindowName)!.FirstToBuy!);
        MapObject bought = Map.Instance!.MapObjectsController.MovingObject!;
        AssertHintCoversNothing();

        // Who gives it back is led to the shop again.
        bought.Popups.GetOrCreatePopup<BuildPopup>().Object.FindDeep("no")!.Get<Button>()!.Press();
        Host.Run(2);
        Assert.True(IsHintShown);
        Press(Hud.m_BuildingsStoreButton.Node);
        Press(DialogsManager.GetWindowReference<DecorationsWindow>(DecorationsWindow.WindowName)!.FirstToBuy!);
        bought = Map.Instance!.MapObjectsController.MovingObject!;
        Map.Instance.MapObjectsController.Build(bought);
        Host.Run(1);
        Assert.Equal((0, false, false), (State.Player.GameCurrency, bought.newCreated, Tutorial.IsTutorialActive(Tutorial.Type.Decoration)));
    }

    /// <summary>The shelf stands where he has left it, and its first things are out of sight.</summary>
    [Fact]
    public void WhoGivesSomethingBackIsShownWhatHeCanPayBesideIt()
    {
        State.Player.GameCurrency = 5000;
        Tutorial.StartTutorial(Tutorial.Type.Decoration);
        Host.Run(1);
        Press(Hud.m_BuildingsStoreButton.Node);
        Press(Host.World.FindAll<DecorationItem>().Last(static card => card.BuyButton.Object.IsActive).BuyButton);
        Map.Instance!.MapObjectsController.MovingObject!.Popups.GetOrCreatePopup<BuildPopup>().Object.FindDeep("no")!.Get<Button>()!.Press();
        Host.Run(2);
        Press(Hud.m_BuildingsStoreButton.Node);
        Assert.True(IsHintShown && Tutorial.Instance.arrow.Object.GetInChildren<Image>()!.Enabled);
    }

    /// <summary>The shop makes way for a window that offers the missing dust, and comes back.</summary>
    private void TryWhatIsTooDear()
    {
        Press(Host.World.FindAll<Button>().First(static button => button is { Name: "too_dear", Object.IsActiveInScene: true }).Node);
        Assert.False(DialogsManager.IsWindowActive(DecorationsWindow.WindowName));
        Press(DialogsManager.GetActiveWindow()!.Object.FindDeep("close")!.Node);
        Assert.True(DialogsManager.IsWindowActive(DecorationsWindow.WindowName));
    }

    /// <summary>Nobody follows anything here, and the game is closed between any two lessons, or in the middle of one.</summary>
    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    public void EverythingIsToldOnceOneThingAfterTheOther(int looks)
    {
        int[] known = State.Player.Tutorials;
        StoryPlayer.FinishQuests(6);
        for (int stay = 0; stay < 7; stay++)
        {
            StartInTown();
            for (int look = 0; look < looks; look++)
            {
                Host.Run(4);
                DialogsManager.GetWindowFSMLumoUI(Settings).Show();
                Host.Run(1);
                DialogsManager.GetWindowFSMLumoUI(Settings).Hide();
                Host.Run(1);
            }
        }
        Assert.Equal(
            [Tutorial.Type.DailyBonus, Tutorial.Type.Decoration, Tutorial.Type.Prestige, Tutorial.Type.EnterName, Tutorial.Type.Stock],
            State.Player.Tutorials.Except(known).Select(static number => (Tutorial.Type)number));
        Assert.False(Tutorial.IsTutorialActive());
    }

    [Fact]
    public void WhatStandsInTheWayIsLedIntoTheStockAndFoundAgain()
    {
        Tutorial.CompleteSomeTutorials(Tutorial.Type.Decoration, Tutorial.Type.Prestige, Tutorial.Type.DailyBonus, Tutorial.Type.EnterName);
        StoryPlayer.FinishQuests(5);
        StartInTown();
        Host.Run(1);
        MapObjectsController objects = Map.Instance!.MapObjectsController;
        objects.Select(objects.Objects.Last(static known => known.storable));
        Host.Run(1);
        Press(GameScreen.Current.PlaceOf(HudPart.ToStock)!);
        Press(Hud.m_BuildingsStoreButton.Node);
        Assert.True(IsHintShown);
        DecorationsWindow shop = DialogsManager.GetWindowReference<DecorationsWindow>(DecorationsWindow.WindowName)!;
        shop.GetTab(ShopTab.Stock).IsOn = true;
        Host.Run(1);
        Press(shop.FirstToBuy!);
        Assert.True(IsHintShown);
        objects.Build(objects.MovingObject!);
        Host.Run(1);
        Assert.False(IsHintShown || Tutorial.IsTutorialActive());
    }
}
