using System.Numerics;
using Game;
using Quarrowfall.Engine.Graphics;
using Quarrowfall.Engine.Inputs;
using Quarrowfall.Engine.Maths;
using Quarrowfall.Engine.Particles;
using Quarrowfall.Engine.Scenes;
using Quarrowfall.Engine.Text;
using Quarrowfall.Engine.Ui;
using Quarrowfall.Kit.Controls;
using Quarrowfall.Kit.Messages;
using Quarrowfall.Kit.Texts;
using Quarrowfall.Kit.Windows;
using Quarrowfall.Player.Rewards;
using Quarrowfall.Town.Land;
using Quarrowfall.Town.Land.Objects;
using Quarrowfall.Town.Land.Popups;
using Quarrowfall.Town.Land.Prestige;
using Quarrowfall.Town.Ui.Hud;
using Quarrowfall.Town.Ui.Lives;
using Quests;
using Tutorials;

namespace Quarrowfall.Town.Tests.Ui;

/// <summary>The town's screen in the running game.</summary>
public sealed class HudTests : PlayedTown
{
    private static LguiHud Hud => LguiHud.Current!;

    private static string Text(SceneObject of, string name) => of.FindDeep(name)!.GetInChildren<Label>()!.Text;

    private void Press(string name)
    {
        Finger.Press(Host, Host.World.Find(name)!);
        Host.Run(1);
    }

    [Fact]
    public void WhereThePointerRestsAButtonSaysWhatItIs()
    {
        SceneObject tip = Hud.Object.FindDeep("tooltip")!;
        Vector2 button = Engine.Ui.OnScreen.PlaceOf(Hud.m_SettingsButton.Node).Center, elsewhere = new(667, 375);
        Rest(button, 0.7);
        Rest(elsewhere, 0.7);
        Assert.False(tip.IsActive);
        Rest(button, 1.2);
        Assert.Equal((true, Localization.Translate("settings_title")), (tip.IsActive, tip.GetInChildren<Label>()!.Text));
        Rest(elsewhere, 0.1);
        Assert.False(tip.IsActive);

        void Rest(Vector2 place, double seconds)
        {
            Input.Queue.TouchMove(0, place);
            Host.Run(seconds);
        }
    }

    [Fact]
    public void ItIsThereWheneverNeitherAWindowNorAnybodyOnTheStageWantsItAway()
    {
        UiRect settings = Hud.m_SettingsButton.Node.Rect!, top = Host.World.Find("top_panel")!.Node.Rect!;
        float shown = settings.AnchoredPosition.X;
        Press("settings");
        Assert.False(Hud.IsHudShown || Hud.IsHudMoving || Hud.m_QuestsButton.AttachedButton.Enabled);
        Rect screen = new(0, 0, Screen.Width, Screen.Height);
        Assert.DoesNotContain(Hud.Object.GetAllInChildren<LumoUISimpleButton>(), button => Engine.Ui.OnScreen.PlaceOf(button.Node).Overlaps(screen));
        Assert.Equal(-shown, settings.AnchoredPosition.X, 0.01f);
        Assert.True(top.AnchoredPosition.Y >= top.Height);

        // Whoever waits has the stage before the screen is back.
        Turn turn = Stage.Current.Ask(Act.Story);
        DialogsManager.GetActiveWindow()!.Hide();
        for (int frame = 0; frame < 60; frame++)
        {
            Host.Step();
            Assert.False(Hud.IsHudShown);
        }

        // Coins and prestige come alone, and the other amounts join them when everything comes back.
        turn.Bring(HudPart.Counters);
        Host.Run(0.6);
        Assert.Equal((false, 0), (Hud.m_LifeAreaButton.Object.IsActive, top.AnchoredPosition.Y));
        turn.Dispose();
        Host.Run(0.2);

        // A slide that is turned round on its way ends where the last one leads.
        using (Stage.Current.Ask(Act.Wanted))
            Host.Run(0.2);

        // The buttons can be pressed as soon as they seem to be in their places.
        Host.Run(0.3);
        Assert.Equal((true, true), (Hud.IsHudMoving, Hud.m_QuestsButton.AttachedButton.Enabled));
        Host.Run(0.7);
        Assert.Equal((shown, 0), (MathF.Round(settings.AnchoredPosition.X), MathF.Round(top.AnchoredPosition.Y)));
        Assert.True(Hud.m_QuestsButton.AttachedButton.Enabled && Hud.m_LifeAreaButton.Object.IsActiveInScene && Hud.m_QuestStars.IsActiveInScene);
    }

    /// <summary>They shrink away before the buttons are gone, and have their size again when these turn round on their way.</summary>
    [Fact]
    public void WhatFloatsOverTheTownLeavesWithTheButtons()
    {
        PopupQuestTouch star = GameQuestsSingleton.Instance.QuestsManager.QuestObjectsManager.GetCurrentQuestObject()!.PopupQuestTouchInstance;
        float whole = star.Node.WorldScale.X;
        using (Stage.Current.Ask(Act.Wanted))
        {
            Host.Run(0.15);
            Assert.InRange(star.Node.WorldScale.X, 0.1f * whole, 0.9f * whole);
        }
        Host.Run(1);
        Assert.Equal((true, whole), (star.IsShown, star.Node.WorldScale.X));
        using (Stage.Current.Ask(Act.Wanted))
        {
            Host.Run(0.35);
            Assert.Equal((true, false), (Hud.IsHudMoving, star.IsShown));
        }
        Host.Run(1);
        Assert.Equal((true, whole), (star.IsShown, star.Node.WorldScale.X));
    }

    /// <summary>The player lacks dust for what he has chosen, and then coins for the dust. At last he taps a counter that is still on its way, and not the town below it.</summary>
    [Fact]
    public void TheButtonsOfASelectedThingComeBackWithTheScreen()
    {
        SceneObject information = Hud.Object.FindDeep("info")!;
        MapObjectsController things = Map.Instance!.MapObjectsController;
        MapObject cottage = things.FindExistingObject("b_cottage")!;
        things.Select(cottage);
        Host.Run(1);
        Assert.True(information.IsActive);
        DialogsManager.GetWindowFSMLumoUI("SarvikSettingsWindow").Show();
        Host.Run(1);
        DialogsManager.GetActiveWindow()!.Hide();
        DialogsManager.GetWindowFSMLumoUI("HealthCompleteWindow").Show();
        for (int frame = 0; frame < 60; frame++)
        {
            Host.Step();
            Assert.False(information.IsActive);
        }
        DialogsManager.GetActiveWindow()!.Hide();
        while (!Hud.IsHudMoving)
            Host.Step();
        Host.Run(0.2);
        Tap(Engine.Ui.OnScreen.PlaceOf(Hud.m_CoinsAreaButton.Node).Center);
        Assert.True(Hud.IsHudMoving);
        Host.Run(1);
        Assert.Equal((cottage, true), (things.SelectedObject, information.IsActive));
    }

    /// <summary>However fast the game runs: it comes where the player has just tapped the town.</summary>
    [Fact]
    public void ADoubleClickOnTheTownDoesntReachAButtonThatHasJustCome()
    {
        Host.World.Clock.Scale = 2;
        Map.Instance!.MapObjectsController.Select(Map.Instance.MapObjectsController.FindExistingObject("b_cottage")!);
        Host.Run(0.46);
        Vector2 information = Engine.Ui.OnScreen.PlaceOf(Hud.Object.FindDeep("info")!.Node).Center;
        Tap(information);
        Host.Run(0.1);
        Assert.False(Stage.Current.IsWindowOpen);
        Tap(information);
        Host.Run(0.1);
        Assert.True(Stage.Current.IsWindowOpen);
    }

    /// <summary>Wherever the camera goes, an arrow at the edge leads back to a quest that can't be seen, and stands on no button.</summary>
    [Fact]
    public void TheWayBackToTheQuestIsShownBesideTheButtons()
    {
        Map town = Map.Instance!;
        SceneObject arrow = FollowButtonLogic.Current!.Object.FindDeep("back")!;
        Vector2 quest = GameQuestsSingleton.Instance.QuestsManager.QuestObjectsManager.GetCurrentQuestObject()!.PopupQuestTouchInstance.Node.WorldPosition is var place ? new(place.X, place.Y) : default;
        Assert.False(arrow.IsActive);

        // With these the buttons fill the right edge.
        foreach (string button in (string[])["leaderboards", "first_offer", "second_offer"])
            Hud.Object.FindDeep(button)!.SetActive(true);
        foreach (Vector2 way in Enumerable.Range(0, 16).Select(static part => new Vector2(MathF.Cos(part * MathF.Tau / 16), MathF.Sin(part * MathF.Tau / 16))))
        {
            town.mapPanZoom.ZoomTo(town.mapPanZoom.pinchMin, quest + way * 16, 0.1f);
            Host.Run(1);
            Rect sign = Engine.Ui.OnScreen.PlaceOf(arrow.Node);
            Assert.True(arrow.IsActive);
            Assert.DoesNotContain(
                Engine.Ui.OnScreen.Find(seen => seen.Node.IsChildOf(Hud.Node) && !seen.Node.IsChildOf(arrow.Node) && seen.Object.Get<Button>() != null),
                button => button.Place.Intersect(sign) is { Width: > 4, Height: > 4 });

            // Wherever it finds room, it points to the quest.
            float angle = arrow.FindDeep("arrow")!.Node.LocalRotation.Z * MathF.PI / 180;
            Assert.True(Vector2.Dot(new(MathF.Cos(angle), MathF.Sin(angle)), -way) > 0.3f);
        }
    }

    /// <summary>A line that comes while a window opens, or later, never lies on it; nor does one before it, which finds no room there.</summary>
    [Theory]
    [InlineData(0)]
    [InlineData(0.15)]
    [InlineData(1)]
    public void LinesStayOffWindows(double after)
    {
        WindowAnimationController window = DialogsManager.GetWindowFSMLumoUI("SarvikSettingsWindow");
        window.Show();
        Host.Run(after);
        GameScreen.Current.Tell("A line that can be read for a while, whatever else happens.");
        GameScreen.Current.Tell("Another line that can be read for a while.");
        Host.Run(1);
        Rect line = Engine.Ui.OnScreen.PlaceOf(Assert.Single(Host.World.FindAll<AlertMessage>()).Node);
        Assert.False(Engine.Ui.OnScreen.PlaceOf(window.Object.Find("window/box")!.Node).Overlaps(line));
        Assert.DoesNotContain(Engine.Ui.OnScreen.Find(graphic => graphic is Label && graphic.Node.IsChildOf(window.Node)), each => each.Place.Overlaps(line));
    }

    /// <summary>A short line stays until it has been read, a long one longer, and neither hides a quest's number.</summary>
    [Fact]
    public void LinesStayUntilTheyAreReadAndHideNothing()
    {
        Assert.InRange(TimeOf("Done!"), 1, 3);
        Assert.InRange(TimeOf("Stars still missing: 2. Tap the green button and win them!"), 4, 7);

        double TimeOf(string text)
        {
            GameScreen.Current.Tell(text);
            Host.Run(0.5);
            Rect line = Engine.Ui.OnScreen.PlaceOf(Host.World.Find<AlertMessage>()!.Node);
            Assert.DoesNotContain(Engine.Ui.OnScreen.Find(static seen => seen is Label && seen.Object.GetInParents<AlertMessage>() == null), words => words.Place.Overlaps(line));
            double time = 0.5;
            for (; Host.World.Find<AlertMessage>() != null; time += 0.1)
                Host.Run(0.1);
            return time;
        }
    }

    /// <summary>What the player gets is his at once, and flies to its counter; also when he got it while a window hid the counters.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void ANumberGrowsWhenTheFirstPieceArrives(bool isBehindWindow)
    {
        Reward coins = new(RewardName.coin, 30);
        WindowAnimationController window = DialogsManager.GetWindowFSMLumoUI("HealthCompleteWindow");
        if (isBehindWindow)
            window.Show();
        Host.Run(1);
        coins.Give();
        if (isBehindWindow)
        {
            Host.Run(2);
            window.Hide();
        }
        coins.Fly();
        Assert.Equal((280, "250"), (State.Player.PremiumCurrency, Text(Hud.Object, "coins")));
        Host.Run(0.7);
        Assert.Equal((0, "250"), (Sparks(), Text(Hud.Object, "coins")));
        Host.Run(0.2);
        Assert.NotEqual(0, Sparks());
        Host.Run(2);
        Assert.Equal((0, "280"), (Sparks(), Text(Hud.Object, "coins")));

        static int Sparks() => Hud.Object.FindDeep("arrival")!.Get<ParticleSystem>()!.Living.Length;
    }

    /// <summary>The plus stands right beside it. On its way the number may get longer by a digit.</summary>
    [Theory]
    [InlineData(250, 280, 1.4f)]
    [InlineData(99_900, 100_400, 1.1f)]
    public void ANumberSwellsAsFarAsItsCounterHasRoom(int before, int after, float atLeast)
    {
        State.Player.PremiumCurrency = before;
        Host.Run(4);
        Label amount = Hud.m_CoinsAreaButton.Object.GetInChildren<Label>()!;
        State.Player.PremiumCurrency = after;
        float most = 1;
        for (int frame = 0; frame < 120; frame++)
        {
            Host.Step();
            float scale = amount.Node.LocalScale.X;
            most = Math.Max(most, scale);
            Assert.True(amount.TextBounds.Width * scale < amount.Node.Rect!.Width + 0.1f, $"{amount.Text} is {scale} times as large.");
        }
        Assert.InRange(most, atLeast, 1.5f);
        Assert.Equal(CountText.Grouped(after), amount.Text);
    }

    [Fact]
    public void TheBarIsFullAtTheHighestRank()
    {
        IReadOnlyList<PrestigeRankDescription> ranks = PrestigeRanksConfig.Instance.Ranks;
        Slider bar = Hud.m_PrestigeProgress.Get<Slider>()!;
        foreach ((int prestige, float filled) in ((int, float)[])[((ranks[^2].PrestigeAmount + ranks[^1].PrestigeAmount) / 2, 0.5f), (ranks[^1].PrestigeAmount + 5000, 1)])
        {
            State.Player.Prestige = prestige;
            Host.Run(4);
            Assert.Equal(filled, bar.Value, 0.01f);
        }
    }

    /// <summary>The whole plate with rank and bar answers like the name on it, and hides the town below from the finger.</summary>
    [Fact]
    public void ANewNameIsShownAtOnce()
    {
        Vector2 rank = Main.Instance.cameraLGUI.ToScreen(Host.World.Find("badge")!.Node.WorldPosition), view = Map.Instance!.mapPanZoom.Position;
        Drag(rank, new(300, -100));
        Host.Run(0.5);
        Assert.Equal(view, Map.Instance.mapPanZoom.Position);
        Tap(rank);
        Host.Run(1);
        SceneObject window = DialogsManager.GetActiveWindow()!.Object;
        window.FindDeep("field")!.Get<InputField>()!.Text = "Oakdale";
        window.FindDeep("confirm")!.Get<Button>()!.Press();
        Host.Run(1);
        Assert.Equal("Oakdale", Hud.m_TownName.GetInChildren<Label>()!.Text);
    }

    /// <summary>More of what has no end can't be had, after a restart either.</summary>
    [Fact]
    public void NoPlusStandsBesideUnlimitedLives()
    {
        SceneObject Plus() => Hud.m_LifeAreaButton.Object.Find("plus")!;

        Assert.True(Plus().IsActive);
        State.Player.Energy.OnEnergyInfinity(3600);
        Assert.False(Plus().IsActive);
        State.Player.Save(force: true);
        StartInTown();
        Assert.False(Plus().IsActive);
    }

    [Fact]
    public void AmountsAreWrittenInTheNewLanguageAtOnce()
    {
        State.Player.PremiumCurrency = 12_345;
        Host.Run(4);
        Assert.Equal("12,345", Text(Hud.Object, "coins"));
        Localization.Language = "ru-RU";
        string written = Text(Hud.Object, "coins");
        Localization.Language = "en";
        Assert.Equal("12\u00a0345", written);
    }

    /// <summary>The lesson about decorations opens the shop; with the next window that closes the boards are there, too.</summary>
    [Fact]
    public void TheBoardsComeWithTheShop()
    {
        Assert.False(Hud.m_LeaderboardsButton.Object.IsActive);
        Tutorial.CompleteSomeTutorials(Tutorial.Type.Decoration);
        Press("settings");
        DialogsManager.GetActiveWindow()!.Hide();
        Host.Run(1);
        Assert.True(Hud.m_LeaderboardsButton.Object.IsActiveInScene);
    }

    [Fact]
    public void EscapeClosesTheTopmostWindowThatCanBeClosed()
    {
        Press("settings");
        DialogsManager.GetWindowFSMLumoUI("HealthCompleteWindow").Show();
        Host.Run(1);
        Escape();
        Assert.Equal((false, true), (DialogsManager.IsWindowActive("HealthCompleteWindow"), DialogsManager.IsWindowActive("SarvikSettingsWindow")));
        DialogsManager.GetWindowFSMLumoUI("RankUpWindow").Show();
        Host.Run(1);
        Escape();
        Assert.True(DialogsManager.IsWindowActive("RankUpWindow") && DialogsManager.IsWindowActive("SarvikSettingsWindow"));
        DialogsManager.GetWindowFSMLumoUI("RankUpWindow").Hide();
        Host.Run(1);
        Escape();
        Assert.False(Stage.Current.AreTouchesHeld);

        void Escape()
        {
            Type(Key.Escape);
            Host.Run(1);
        }
    }

    [Fact]
    public void TabLeadsIntoTheField()
    {
        WindowAnimationController window = DialogsManager.GetWindowFSMLumoUI("CouponWindow");
        window.Show();
        Host.Run(1);
        Focus.Current = null;
        Type(Key.Tab);
        Assert.Same(window.Object.GetInChildren<InputField>(), Focus.Current);
    }

    private void Type(Key key)
    {
        Input.Queue.KeyDown(key);
        Host.Step();
        Input.Queue.KeyUp(key);
        Host.Step();
    }

    [Fact]
    public void MissingLivesAreCountedDownAndFilledForCoins()
    {
        State.Player.Energy.ChangeEnergy(2);
        Press("lives");
        SceneObject window = DialogsManager.GetActiveWindow()!.Object;
        Assert.Equal("54", Text(window, "price"));

        // Lives come at whole seconds.
        Assert.Contains(Text(window, "time"), (string[])["24:59", "25:00"]);
        Press("refill");
        Assert.Equal((5, 196, true), (State.Player.Energy.GetCurrentEnergy(), State.Player.PremiumCurrency, DialogsManager.IsWindowActive("HealthCompleteWindow")));
        DialogsManager.GetWindowFSMLumoUI("HealthCompleteWindow").Hide();
        Host.Run(3);
        Assert.Equal("196", Text(Hud.Object, "coins"));
        Assert.False(Stage.Current.AreTouchesHeld);

        State.Player.Energy.ChangeEnergy(0);
        Press("play");
        Assert.True(DialogsManager.IsWindowActive("SarvikHealthInProgressWindow"));
    }
}
