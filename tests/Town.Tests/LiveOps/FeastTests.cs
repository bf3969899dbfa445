using System.Globalization;
using System.Numerics;
using Game;
using MatchGame;
using Quarrowfall.Engine.Inputs;
using Quarrowfall.Engine.Scenes;
using Quarrowfall.Engine.Text;
using Quarrowfall.Kit.Windows;
using Quarrowfall.Player.Rewards;
using Quarrowfall.Town.Land;
using Quarrowfall.Town.Land.Ambience;
using Quarrowfall.Town.Land.Grid;
using Quarrowfall.Town.Land.Objects;
using Quarrowfall.Town.Land.Popups;
using Quarrowfall.Town.Land.Shop;
using Quarrowfall.Town.LiveOps.Events;
using Quarrowfall.Town.LiveOps.LutBoxes;
using Quarrowfall.Town.LiveOps.NewYear;
using Quarrowfall.Town.Ui.Hud;
using Quarrowfall.Town.Ui.Rewards;
using Quests;

namespace Quarrowfall.Town.Tests.LiveOps;

/// <summary>The New Year in the town, and the boxes after events' levels.</summary>
public sealed class FeastTests : PlayedGame
{
    public FeastTests() => StartAfterStory();

    private static GameEventController Events => GameQuestsSingleton.Instance.QuestsManager.Events;
    private static GameEventModel Feast => Events.ActualEvent.Single(static active => active.Type == GameEventType.HappyNewYear);

    private static bool IsSnowing => Map.Instance!.Object.GetInChildren<FallingSnow>() != null;

    private static IEnumerable<string> SavedThings => Map.Instance!.MapObjectsController.ToList().Cast<Kit.Storage.Table>().Select(static thing => thing.Text("identifier"));

    private void Win(GameEventModel feast, string level)
    {
        OpenTown.CloseWindows(Host);
        Return(feast, level);
        OpenTown.CloseWindows(Host);
    }

    /// <summary>The player comes back from a won level.</summary>
    private void Return(GameEventModel feast, string level)
    {
        Match3ResultAdapter.ClearData();
        Match3ResultAdapter.SendLevelResult(new(level, 1, 5, 0), QuestType.GameEvent, 0, feast.EventId);
        Match3ResultAdapter.ExitFromMatch();
        Host.Run(2);
    }

    [Fact]
    public void TheTownIsInItsWinterDressOnlyWhileTheFeastIsOn()
    {
        Map town = Map.Instance!;
        int prestige = town.MapObjectsController.CountPrestige();
        string[] before = [.. SavedThings];
        Events.HoldNow(GameEventType.HappyNewYear);
        Assert.True(town.Colours.IsWinter && IsSnowing);
        Assert.NotNull(town.MapObjectsController.FindExistingObject("b_Christmas_Sleigh"));
        Assert.Equal(before, SavedThings);
        Assert.Equal(prestige, town.MapObjectsController.CountPrestige());

        // The machine sleeps over its last day, with the town open.
        Host.World.Clock.Rest(20 * 86400);
        Host.Run(5);
        Assert.False(town.Colours.IsWinter || IsSnowing);
        Assert.Null(town.MapObjectsController.FindExistingObject("b_Christmas_Sleigh"));
    }

    /// <summary>Summer and winter change places only where nobody sees it, also if a window was open at midnight, and the screen doesn't come back before. Other feasts need no clouds.</summary>
    [Theory]
    [InlineData("2026-12-15", true)]
    [InlineData("2027-01-16", true)]
    [InlineData("2026-12-18", false)]
    public void TheSeasonChangesBehindTheClouds(string firstDay, bool isAnotherSeason)
    {
        Map town = Map.Instance!;
        CloudsTransition clouds = Main.Instance.synchronizer.CloudsTransition!;
        Host.World.Clock.Rest((DateTime.Parse(firstDay, CultureInfo.InvariantCulture) - Host.World.Clock.LocalNow).TotalSeconds - 8);
        town.Object.SetActive(false);
        town.Object.SetActive(true);
        LguiHud.Current!.Activate();
        Host.Run(5);
        OpenTown.CloseWindows(Host);
        (bool wasWinter, string[] before) = (town.Colours.IsWinter, [.. Events.HeldNow.Select(static feast => feast.EventId)]);
        DialogsManager.GetWindowFSMLumoUI("SarvikSettingsWindow").Show();
        Host.Run(6);
        Assert.NotEqual(before, Events.HeldNow.Select(static feast => feast.EventId));
        DialogsManager.GetWindowFSMLumoUI("SarvikSettingsWindow").Hide();
        bool haveCloudsCome = false;
        for (int frame = 0; frame < 240; frame++)
        {
            bool isWinter = town.Colours.IsWinter;
            Host.Step();
            haveCloudsCome |= clouds.AreMoving;
            Assert.True(town.Colours.IsWinter == isWinter || clouds.AreMovingOut);
            Assert.False(isAnotherSeason && isWinter == wasWinter && Stage.Current.IsFree);
        }
        Assert.Equal((isAnotherSeason, isAnotherSeason), (haveCloudsCome, town.Colours.IsWinter != wasWinter));
    }

    /// <summary>Whoever opened the chest in the feast's last minute saw the snow vanish at once, and then clouds that changed nothing.</summary>
    [Fact]
    public void AChestOfTheLastMinuteLeavesTheSeasonToTheClouds()
    {
        Events.HoldNow(GameEventType.HappyNewYear);
        GameEventModel feast = Feast;
        foreach (string level in feast.Levels)
            new GameEventsState(State.Player).AddCompleteLevel(feast.EventId, level);
        Events.FinishEvent(feast);
        Host.Run(6);
        Host.World.Clock.Rest(20 * 86400);
        DialogsManager.GetWindowReference<ChestRewardWindow>(NewYearEventWindow.RewardWindowName)!.StartFly();
        Host.Run(4);
        Assert.True(DialogsManager.IsWindowActive(DecorationsWindow.WindowName));
        Assert.True(Map.Instance!.Colours.IsWinter);
        DialogsManager.GetWindowFSMLumoUI(DecorationsWindow.WindowName).Hide();
        Host.Run(3);
        Assert.False(Map.Instance.Colours.IsWinter);
    }

    /// <summary>Something stands there already, but all other places would have to be cleared.</summary>
    [Fact]
    public void InAFullTownTheSleighStaysInItsOwnPlace()
    {
        (MapCellsController cells, MapObjectsController objects) = (Map.Instance!.MapCellsController, Map.Instance.MapObjectsController);
        foreach (Cell cell in cells.Cells.Select(static known => known.Cell).Where(cells.CanBuildOn).Append(new(49, 46)))
            objects.AddObject("d_lantern", cell, 1);
        Events.HoldNow(GameEventType.HappyNewYear);
        Assert.Equal(new(48, 45), objects.FindExistingObject("b_Christmas_Sleigh")!.Cell);
    }

    /// <summary>Whatever comes by a reward stays, and the feast only passes. The sleigh has moved, since something of the player's stands in its place.</summary>
    [Fact]
    public void TheFeastMakesWayForTheStory()
    {
        Map town = Map.Instance!;
        MapObjectsController objects = town.MapObjectsController;
        objects.AddObject("d_lantern", new(49, 46), 1);
        Events.HoldNow(GameEventType.HappyNewYear);
        Cell place = objects.FindExistingObject("b_Christmas_Sleigh")!.Cell, tree = new(43, 46);
        Assert.Equal(place, town.BuildReward("b_workshop", place, 1)!.Cell);
        Assert.Equal("festive_tree", town.MapCellsController.GetObject(tree)!.identifier);
        town.LayStreet(new(tree, tree));
        Assert.Equal("road", town.MapCellsController.GetObject(tree)!.identifier);
        Assert.Null(objects.FindExistingObject("b_Christmas_Sleigh"));
        Assert.Empty(State.Player.DecorationsInStore.GetDecorations(DecorationsInStore.StoreType.Stock));

        // The next stay finds another place for it.
        Main.Instance.map.SetActive(false);
        Host.Step();
        Main.Instance.map.SetActive(true);
        Assert.NotEqual(place, objects.FindExistingObject("b_Christmas_Sleigh")!.Cell);
        Assert.Equal("b_workshop", town.MapCellsController.GetObject(place)!.identifier);
    }

    /// <summary>The sleigh has its sign too, and hung up after the quest's.</summary>
    [Fact]
    public void TheWayBackToTheQuestIsShownDuringTheFeast()
    {
        Map town = Map.Instance!;
        Events.HoldNow(GameEventType.HappyNewYear);
        MapObjectQuest giver = town.MapObjectsController.FindExistingObject("b_townHall")!.Get<MapObjectQuest>()!;
        giver.PrepareQuestTouchActivation(static () => { }, isQuestComplete: false, 0, 2);
        Host.Run(2);
        DialogsManager.GetWindowFSMLumoUI("SarvikSettingsWindow").Show();
        Host.Run(2);
        DialogsManager.GetWindowFSMLumoUI("SarvikSettingsWindow").Hide();
        town.mapPanZoom.ZoomTo(town.mapPanZoom.pinchMin, new Cell(45, 75).Position, 0.1f);
        Host.Run(2);
        SceneObject button = FollowButtonLogic.Current!.Object;
        Assert.Contains("0/2", button.GetAllInChildren<Label>().Select(static label => label.Text));
        FollowButtonLogic.Current.OnClick();
        Host.Run(2);
        Assert.True(Vector2.Distance(town.mapPanZoom.Position, giver.GetCellPosition()) < 1);
        Assert.DoesNotContain("0/2", button.GetAllInChildren<Label>().Select(static label => label.Text));
    }

    /// <summary>It can be tapped itself, not only its sign, which has gone while something new waits for its place.</summary>
    [Fact]
    public void TheSleighAnswersWhileSomethingStillFliesButNotWhileSomethingIsPlaced()
    {
        Map town = Map.Instance!;
        Events.HoldNow(GameEventType.HappyNewYear);
        Host.Run(2);
        IPointerClick sleigh = town.MapObjectsController.FindExistingObject("b_Christmas_Sleigh")!.Object.Get<MapObjectTouch>()!;
        town.MapBuildingProcessController.Start("d_bench");
        Host.Run(1);
        sleigh.OnPointerClick(null!);
        Host.Run(0.5);
        Assert.True(town.IsPlacing && !Stage.Current.IsTaken);
        town.MapObjectsController.CancelMovingAndSelection();
        Host.Run(1);

        // Somebody waits until it has landed.
        new Reward(RewardName.coin, 20).Fly();
        town.Run(Stage.Current.Show(Act.Offer, static () => { }));
        Host.Run(0.5);
        sleigh.OnPointerClick(null!);
        Host.Run(0.5);
        Assert.Equal(Act.Wanted, Stage.Current.Present?.Act);
    }

    [Fact]
    public void TheThreePartsOfTheFeastFollowEachOtherAndThenBeginAnew()
    {
        Events.HoldNow(GameEventType.HappyNewYear);
        List<string> won = [];
        for (int part = 0; part < 3; part++)
        {
            GameEventModel feast = Feast;
            foreach (string level in feast.Levels)
                Win(feast, level);
            NewYearEventWindow.Show(feast);
            Host.Run(1);
            NewYearEventWindow window = DialogsManager.GetWindowReference<NewYearEventWindow>(NewYearEventWindow.WindowName)!;
            Assert.False(window.Object.FindDeep("close")!.IsActive);
            window.OnTakeClick();
            Host.Run(6);
            DialogsManager.GetWindowReference<ChestRewardWindow>(NewYearEventWindow.RewardWindowName)!.StartFly();
            Host.Run(4);
            Assert.True(DialogsManager.IsWindowActive(DecorationsWindow.WindowName));
            won.Add(feast.Reward.Decoration!.Value.Decoration);
        }
        Assert.Equal(["d_cocoaCup", "d_snowGlobe", "d_gingerHouse"], won);
        Assert.All(won, static decoration => Assert.Equal(1, State.Player.DecorationsInStore.GetDecorations(DecorationsInStore.StoreType.Gift)[decoration]));
        Assert.Equal("newyear_cocoa", Feast.EventId);
        Assert.DoesNotContain(Feast.Levels, static level => new GameEventsState(State.Player).IsCompleteLevel("newyear_cocoa", level));
    }

    /// <summary>A configuration that was downloaded may have such a mistake. The game stood still for it.</summary>
    [Fact]
    public void EventsThatWaitForEachOtherCanBeFinished()
    {
        static string Describe(string id, string after) => $$"""
            {"_eventId": "{{id}}", "_dependencyEvent": "{{after}}", "_startQuestId": "loc00q01", "_endDate": 9000000000, "_eventLevels": [{"_levelName": "fair_1"}],
             "_eventReward": {"_gameCoins": {"RewardCount": 5} }, "_clearEventProgress": true, "_clearDependentEventProgress": true}
            """;
        Kit.Storage.SealedText.Write(ABTestingData.PathOfConfig("ultimate_events"), System.Text.Encoding.UTF8.GetBytes($$"""{"Items": [{{Describe("one", "two")}}, {{Describe("two", "one")}}]}"""));
        GameEventsConfig.Instance.LoadInGame();
        GameEventsState progress = new(State.Player);
        progress.AddFinishEvent("two");
        GameEventModel one = Events.ActualEvent.Single();
        Win(one, "fair_1");
        Events.FinishEvent(one);
        Host.Run(6);
        DialogsManager.GetWindowReference<ChestRewardWindow>(ChestRewardWindow.WindowName)!.StartFly();
        Host.Run(4);
        Assert.False(progress.IsFinishEvent("one") || progress.IsFinishEvent("two"));
    }

    [Fact]
    public void AYearlyEventComesOnTheSameDayOfEachYear()
    {
        GameEventModel feast = new("feast") { StartDate = Seconds(2023, 12, 15), EndDate = Seconds(2024, 1, 16), IsYearly = true, DependencyEvent = "first" };
        Assert.Equal(("feast_3", Seconds(2026, 12, 15), Seconds(2027, 1, 16), "first_3"), Of(feast.At(Seconds(2026, 12, 23))));
        Assert.Equal("feast_3", feast.At(Seconds(2027, 1, 3)).EventId);
        Assert.Equal("feast_4", feast.Next(Seconds(2027, 1, 3)).EventId);

        static long Seconds(int year, int month, int day) => (long)(new DateTime(year, month, day) - DateTime.UnixEpoch).TotalSeconds;
        static (string, long, long, string) Of(GameEventModel held) => (held.EventId, held.StartDate, held.EndDate, held.DependencyEvent);
    }

    [Theory]
    [InlineData(0, 10)]
    [InlineData(0.05f, 10)]
    [InlineData(0.25f, 30)]
    [InlineData(0.95f, 60)]
    [InlineData(1, 60)]
    public void ABoxGivesWhatItsChancesSay(float chance, int amount)
    {
        LutBox box = new("box", [.. new[] { 10, 30, 60 }.Select(static chance => new LutObjectSetting(new(RewardName.dust, chance), chance))]);
        Assert.Equal(amount, box.RandomObject(chance).Quantity);
    }

    /// <summary>Ten thousand draws of each box, as the game draws.</summary>
    [Fact]
    public void BoxesKeepTheirWordInTheLongRun()
    {
        const int draws = 10_000;
        Engine.Maths.Chance.Seed(1);
        foreach (LutBox box in LUTBoxConfig.Instance.Boxes)
        {
            Dictionary<Reward, int> drawn = Enumerable.Range(0, draws).Select(_ => box.RandomObject(Engine.Maths.Chance.Value)).CountBy(static reward => reward).ToDictionary();
            float all = box.Rewards.Sum(static reward => reward.Chance);
            Assert.All(box.Rewards, known => Assert.Equal(known.Chance / all, (float)drawn[known.Reward] / draws, 0.02f));
        }
    }

    [Fact]
    public void WhatALevelsBoxHoldsIsThePlayersBeforeHeSeesIt()
    {
        Events.HoldNow(GameEventType.HappyNewYear);
        GameEventModel feast = Feast;
        string level = feast.LutBoxes.Keys.Single();
        int Wealth() => State.Player.GameCurrency + State.Player.PremiumCurrency + State.Player.DecorationsInStore.GetDecorations(DecorationsInStore.StoreType.Gift).Values.Sum();
        int before = Wealth();
        Match3ResultAdapter.ClearData();
        Match3ResultAdapter.SendLevelResult(new(level, 1, 0, 0), QuestType.GameEvent, 0, feast.EventId);
        Match3ResultAdapter.ExitFromMatch();
        Host.Step();
        Assert.True(Wealth() > before);
        Host.Run(3);
        Assert.True(DialogsManager.IsWindowActive(LutBoxWindow.WindowName));
    }

    /// <summary>A decoration that was won leads into the shop. From there the way goes back to the event once, and not at a later visit.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void WhoeverPlacesAPrizeIsLedBackToTheEvent(bool leavesTheTown)
    {
        Events.HoldNow(GameEventType.HappyNewYear);
        GameEventModel feast = Feast;
        State.Player.DecorationsInStore.AddInStore(DecorationsInStore.StoreType.Gift, "d_wish_star", 1);
        Map town = Map.Instance!;
        town.Run(Stage.Current.Show(Act.LastLevel, static () => DecorationsWindow.ShowEventItem("d_wish_star")));
        Return(feast, feast.Levels.First(level => !feast.LutBoxes.ContainsKey(level)));
        DecorationItem star = Host.World.FindAll<DecorationItem>().Single();
        star.BuyButton.Object.Get<Engine.Ui.Button>()!.Press();
        Host.Run(2);
        Assert.False(IsFeastOpen());
        if (leavesTheTown)
        {
            town.Object.SetActive(false);
            town.Object.SetActive(true);
        }
        else
            town.MapObjectsController.Build(town.MapObjectsController.MovingObject!);
        Host.Run(3);
        Assert.Equal(!leavesTheTown, IsFeastOpen());
        DialogsManager.GetWindowFSMLumoUI(NewYearEventWindow.WindowName).Hide();
        DialogsManager.GetWindowFSMLumoUI(DecorationsWindow.WindowName).Show();
        Host.Run(1);
        DialogsManager.GetWindowFSMLumoUI(DecorationsWindow.WindowName).Hide();
        Host.Run(2);
        Assert.False(IsFeastOpen());

        static bool IsFeastOpen() => DialogsManager.IsWindowActive(NewYearEventWindow.WindowName);
    }

    /// <summary>Whoever has won the feast and left its prize found snow in June.</summary>
    [Fact]
    public void TheWinterDressGoesWithTheFeastsLastDay()
    {
        DateTime now = World.Current.Clock.LocalNow;
        World.Current.Clock.Rest((new DateTime(now.Year + 1, 12, 20) - now).TotalSeconds);
        GameEventModel feast = Feast;
        foreach (string level in feast.Levels)
            new GameEventsState(State.Player).AddCompleteLevel(feast.EventId, level);
        Assert.True(IsWinterAfterComingBack());
        World.Current.Clock.Rest(180 * 86400);
        Assert.False(IsWinterAfterComingBack());
        Assert.Equal(feast.EventId, Assert.Single(Events.LeftPrizes).EventId);

        static bool IsWinterAfterComingBack()
        {
            Map.Instance!.Object.SetActive(false);
            Map.Instance.Object.SetActive(true);
            return Map.Instance.Colours.IsWinter;
        }
    }
}
