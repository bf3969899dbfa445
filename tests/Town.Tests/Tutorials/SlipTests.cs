using System.Numerics;
using Game;
using Quarrowfall.Engine.Graphics;
using Quarrowfall.Engine.Inputs;
using Quarrowfall.Engine.Maths;
using Quarrowfall.Engine.Scenes;
using Quarrowfall.Engine.Text;
using Quarrowfall.Engine.Ui;
using Quarrowfall.Kit.Windows;
using Quarrowfall.Town.Land;
using Quarrowfall.Town.Land.Gardens;
using Quarrowfall.Town.Land.Objects;
using Quarrowfall.Town.Land.Popups;
using Quarrowfall.Town.Land.Shop;
using Quarrowfall.Town.Ui.Hud;
using Quests;
using Decoration = Tutorials.Decoration;
using Hint = Tutorials.Hint;
using Tutorial = Tutorials.Tutorial;

namespace Quarrowfall.Town.Tests.Tutorials;

/// <summary>The player does something else than a lesson asks for: by mistake, or because he wants to.</summary>
public sealed class SlipTests : PlayedTown
{
    private static MapObjectsController Things => Place.MapObjectsController;

    private static bool IsHintShown => Tutorial.Instance.message.Object.IsActiveInScene;

    private static string Words => IsHintShown ? Tutorial.Instance.message.Object.FindDeep("words")!.GetInChildren<Label>()!.Text : "";

    /// <summary>Only this lesson is left, and the story has come so far.</summary>
    private void Begin(Tutorial.Type lesson, string after)
    {
        Choose("StoryAfter", after);
        State.Player.Tutorials = [.. Enum.GetValues<Tutorial.Type>().Except([lesson, Tutorial.Type.DragObject]).Cast<int>()];
        State.Player.Hints = [];
        State.Player.GameCurrency = 900;
        State.Player.HighestPrestigeRank = 9;
        State.Player.Save(force: true);
        StartInTown();
        if (!Tutorial.IsTutorialActive(lesson))
            Assert.True(Tutorial.StartTutorial(lesson));
        Host.Run(4);
        Assert.True(IsHintShown);

        // He looks up only now.
        State.Player.Hints = [];
    }

    /// <summary>A hint makes way for whatever the player chooses. It comes back until he has read it.</summary>
    [Theory]
    [InlineData("ToDoList", "loc01q01")]
    [InlineData("Stock", "loc00q05")]
    public void AnyChoiceIsFreeWhileSomebodyPointsAtSomethingElse(string lesson, string after)
    {
        Begin(Enum.Parse<Tutorial.Type>(lesson), after);
        Assert.True(IsHintShownAfterAnotherChoice());
        Host.Run(3);
        Assert.False(IsHintShownAfterAnotherChoice() || Tutorial.IsTutorialActive());

        static MapObject Tavern() => Things.Objects.First(static thing => thing.identifier == "b_tavern");

        bool IsHintShownAfterAnotherChoice()
        {
            Things.Select(Tavern());
            Host.Run(1);
            Assert.Equal((Tavern(), false), (Things.SelectedObject, IsHintShown));
            Things.UnselectCurrent();
            Host.Run(1);
            return IsHintShown;
        }
    }

    /// <summary>He has pressed "Play" before he could read it. On the board nothing stands that it could be about.</summary>
    [Theory]
    [InlineData("ToDoList", "loc01q01")]
    [InlineData("Stock", "loc00q05")]
    [InlineData("RewardHouses", "loc00q03")]
    public void WhoLeavesForALevelHearsTheSameHintWhenHeIsBack(string lesson, string after)
    {
        Begin(Enum.Parse<Tutorial.Type>(lesson), after);
        Host.Run(0.5);
        LeaveForALevelAndComeBack();
        Assert.True(IsHintShown);
    }

    /// <summary>He has done what somebody asked, and pressed "Play" before he could read what comes next. Where the thing lies that he has put away he still has to hear.</summary>
    [Theory]
    [InlineData("RewardHouses", "loc00q03", false)]
    [InlineData("Stock", "loc00q05", true)]
    public void WhoHasFollowedAHintIsntToldItAgain(string lesson, string after, bool hasMoreToHear)
    {
        Begin(Enum.Parse<Tutorial.Type>(lesson), after);
        if (Things.Objects.FirstOrDefault(static thing => thing.Popups.IsPopupVisible<InformerHelperArrow>()) is { } pointed)
        {
            Things.Select(pointed);
            Host.Run(1);
            GameScreen.Current.PlaceOf(HudPart.ToStock)!.Object.Get<Button>()!.Press();
        }
        else
            Things.Objects.First(static thing => thing.Popups.IsPopupVisible<InformerGarden>()).Selectable.OnClick();
        Host.Run(2);
        string next = Words;
        LeaveForALevelAndComeBack();
        Assert.Equal(hasMoreToHear ? next : "", Words);
    }

    private void LeaveForALevelAndComeBack()
    {
        LguiHud.Current!.PlayQuests();
        Host.Run(8);
        Assert.Equal((false, false), (IsHintShown, Main.Instance.map.IsActive));
        Main.Instance.synchronizer.SwitchToTown();
        Host.Run(8);
    }

    /// <summary>The touch that begins a drag ends one hint. The next one, which leads the camera elsewhere, waits until the finger is up.</summary>
    [Fact]
    public void NoHintTakesTheTownOutOfThePlayersHand()
    {
        Begin(Tutorial.Type.Prestige, "loc00q03");
        State.Player.Tutorials = [.. State.Player.Tutorials.Except([(int)Tutorial.Type.RewardHouses])];
        Host.Run(3);
        Vector2 finger = Screen.Size * new Vector2(0.7f, 0.4f);
        Vector3 held = View.mapCamera.ToWorld(finger);
        Input.Queue.TouchDown(0, finger);
        for (int step = 0; step < 20; step++)
        {
            Host.Step();
            Input.Queue.TouchMove(0, finger -= new Vector2(10, 0));
        }
        Host.Run(3);
        Assert.InRange(Vector3.Distance(View.mapCamera.ToWorld(finger), held), 0, 0.1f);
        Input.Queue.TouchUp(0, finger);
        Host.Run(3);
        Assert.True(IsHintShown && Tutorial.IsTutorialActive(Tutorial.Type.RewardHouses));
    }

    /// <summary>Whoever has chosen what somebody points at and lets it go again is shown it once more.</summary>
    [Theory]
    [InlineData("ToDoList", "loc01q01")]
    [InlineData("Stock", "loc00q05")]
    public void ASlipEndsNoLesson(string lesson, string after)
    {
        Begin(Enum.Parse<Tutorial.Type>(lesson), after);
        MapObject pointed = Things.Objects.Single(static thing => thing.Popups.IsPopupVisible<InformerHelperArrow>());
        Host.Run(3);
        Things.Select(pointed);
        Host.Run(1);
        Assert.True(IsHintShown);
        Things.UnselectCurrent();
        Host.Run(4);
        Assert.True(IsHintShown && pointed.Popups.IsPopupVisible<InformerHelperArrow>());
    }

    /// <summary>Somebody points at one stone hare and the player taps the other, or first one and then the other. What he has made whole is praised over the town's screen.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void EitherOfTheTwoHaresWillDo(bool changesHisMind)
    {
        const string nextStep = "Tutorial/tutorial_step_135.20", praise = "Tutorial/tutorial_step_135.04";
        Begin(Tutorial.Type.ToDoList, "loc01q01");
        MapObject[] hares = [.. Things.Objects.Where(static thing => thing.identifier == "d_statue_stone_broken").OrderBy(static thing => thing.Popups.IsPopupVisible<InformerHelperArrow>())];
        foreach (MapObject hare in changesHisMind ? hares : hares[..1])
        {
            Things.Select(hare);
            Host.Run(2);
            Assert.Equal((Localization.Translate(nextStep), hare), (Words, Things.SelectedObject));
        }
        GameScreen.Current.PlaceOf(HudPart.FirstForm)!.Object.GetInChildren<Button>()!.Press();
        bool isScreenThere = true;
        for (int step = 0; step < 80 && Words != Localization.Translate(praise); step++)
        {
            Host.Run(0.1);
            isScreenThere &= LguiHud.Current!.IsHudShown;
        }
        Assert.Equal((Localization.Translate(praise), true), (Words, isScreenThere));
    }

    /// <summary>The player has looked closer before he taps the hare, so that little room is left for words. He still has to see the button that they speak of.</summary>
    [Fact]
    public void WordsDontCoverTheButtonThatTheySpeakOf()
    {
        Begin(Tutorial.Type.ToDoList, "loc01q01");
        MapObject hare = Things.Objects.Last(static thing => thing.identifier == "d_statue_stone_broken");
        View.ZoomTo(View.pinchMin, View.mapCamera.ToWorld(PlaceOf(hare.CurrentLevel.Picture.Node).Center).AsVector2(), 0.5f);
        Host.Run(1);
        Tap(PlaceOf(hare.CurrentLevel.Picture.Node).Center);
        Host.Run(2);
        Assert.Equal((hare, true), (Things.SelectedObject, IsHintShown));
        Rect button = PlaceOf(GameScreen.Current.PlaceOf(HudPart.FirstForm)!), covered = button.Intersect(PlaceOf(Tutorial.Instance.message.Object.FindDeep("bubble")!.Node));
        Assert.InRange(covered.Width * covered.Height / (button.Width * button.Height), 0, 0.05f);

        static Rect PlaceOf(Node part) => Engine.Ui.OnScreen.PlaceOf(part);
    }

    [Fact]
    public void WordsAboutTheTownLieOverNoWindow()
    {
        Begin(Tutorial.Type.RewardHouses, "loc00q03");
        MapObject house = Things.Objects.First(static thing => thing.Popups.IsPopupVisible<InformerGarden>());
        house.Selectable.OnClick();
        Host.Run(1);
        AssertHintMakesWay();
        Begin(Tutorial.Type.Stock, "loc00q05");
        Things.Select(Things.Objects.Single(static thing => thing.Popups.IsPopupVisible<InformerHelperArrow>()));
        Host.Run(1);
        AssertHintMakesWay();

        void AssertHintMakesWay()
        {
            Assert.True(IsHintShown);
            DialogsManager.GetWindowFSMLumoUI("SarvikSettingsWindow").Show();
            Host.Run(0.2);
            Assert.False(IsHintShown);
            DialogsManager.GetWindowFSMLumoUI("SarvikSettingsWindow").Hide();
            Host.Run(2);
            Assert.True(IsHintShown);
        }
    }

    /// <summary>A hint would cover the ground.</summary>
    [Fact]
    public void NobodySpeaksWhileSomethingLooksForItsPlace()
    {
        Begin(Tutorial.Type.ThirdQuestNew, "loc00q02");
        Place.MapBuildingProcessController.Start("d_bench");
        Host.Run(1);
        Assert.False(IsHintShown || Tutorial.Instance.arrow.Object.IsActiveInScene);
        Things.UnmoveCurrent();
        Host.Run(2);
        Assert.True(IsHintShown);
    }

    [Fact]
    public void WhoBeginsWithARoadCanStopBuildingIt()
    {
        Begin(Tutorial.Type.Decoration, "loc00q02");
        Place.MapBuildingProcessController.Start("road_path");
        Host.Run(1);
        Things.Build(Things.MovingObject!);
        Host.Run(1);
        Assert.False(IsHintShown);
        Things.MovingObject!.Popups.GetOrCreatePopup<BuildPopup>().Object.FindDeep("no")!.Get<Button>()!.Press();
        Host.Run(1);
        Assert.Null(Things.MovingObject);
    }

    /// <summary>A fair's chest leads to its gift while the shop's lesson still waits.</summary>
    [Fact]
    public void NobodySpeaksOfPayingForAGift()
    {
        Begin(Tutorial.Type.Decoration, "loc00q02");
        State.Player.DecorationsInStore.AddInStore(DecorationsInStore.StoreType.Gift, "d_harvest_cart");
        DecorationsWindow.ShowEventItem("d_harvest_cart");
        Host.Run(2);
        Assert.False(IsHintShown);
        Finger.Press(Host, DialogsManager.GetWindowReference<DecorationsWindow>(DecorationsWindow.WindowName)!.FirstToBuy!.Object);
        Host.Run(2);
        Assert.Equal(Localization.Translate("Tutorial/tutorial_step_140.30"), Words);
    }

    /// <summary>He has passed the shop by, or has only looked into it. Nobody urges him there later, nor tells him twice.</summary>
    [Theory]
    [InlineData("SarvikSettingsWindow")]
    [InlineData(DecorationsWindow.WindowName)]
    public void WhoTakesHisFirstDecorationLaterHearsHowToPlaceIt(string looksAt)
    {
        Begin(Tutorial.Type.Decoration, "loc00q02");
        for (int look = 0; look < 2; look++)
        {
            Host.Run(4);
            DialogsManager.GetWindowFSMLumoUI(looksAt).Show();
            Host.Run(2);
            DialogsManager.GetWindowFSMLumoUI(looksAt).Hide();
        }
        Host.Run(2);
        Assert.False(Tutorial.IsTutorialActive());
        Assert.Equal(Localization.Translate("Tutorial/tutorial_step_140.30"), WordsAboutNextOne());
        Assert.Equal("", WordsAboutNextOne());
        Assert.False(new Hint(Decoration.Invitation).MayBeSaid);

        // In an older save neither is noted.
        State.Player.Tutorials = [.. State.Player.Tutorials.Except([(int)Tutorial.Type.DragObject])];
        State.Player.Hints = [];
        Assert.Equal("", WordsAboutNextOne());

        string WordsAboutNextOne()
        {
            DecorationsWindow shop = DecorationsWindow.Open(ShopTab.Trees);
            Host.Run(2);
            Assert.False(IsHintShown);
            Finger.Press(Host, shop.FirstToBuy!.Object);
            Host.Run(2);
            string words = Words;
            Things.Build(Things.MovingObject!);
            Host.Run(1);
            return words;
        }
    }

    /// <summary>A developer plays the opening in a town that has had it.</summary>
    [Theory]
    [InlineData("MapIntro")]
    [InlineData("MapFlashback")]
    public void TheOpeningLeadsBackToThePlayersTown(string lesson)
    {
        Host.Run(2);
        string[] town = [.. Things.Objects.Select(static thing => thing.identifier).Order()];
        Choose("StartTutorial", lesson);
        Host.Run(5);
        OpenTown.WaitFor(Host);
        Assert.Equal(town, Things.Objects.Select(static thing => thing.identifier).Order());
        Assert.True(LguiHud.Current!.IsHudShown);
    }
}
