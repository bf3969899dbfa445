using System.Numerics;
using Game;
using Quarrowfall.Engine.Maths;
using Quarrowfall.Engine.Text;
using Quarrowfall.Engine.Ui;
using Quarrowfall.Kit.Messages;
using Quarrowfall.Town.Land.BottomPanel;
using Quarrowfall.Town.Land.Objects;
using Quarrowfall.Town.Land.Objects.Behaviours;
using Quarrowfall.Town.Land.Popups;
using Quarrowfall.Town.Land.Prices;
using Quarrowfall.Town.Ui.Hud;
using static Game.DecorationsInStore;

namespace Quarrowfall.Town.Tests.Land;

/// <summary>What the player can make of the things of his town: higher levels, better forms, other looks.</summary>
public sealed class TownGrowthTests : PlayedTown
{
    public TownGrowthTests()
    {
        StartAfterStory();
        State.Player.GameCurrency = 5000;
    }

    private static MapObjectsController Objects => Place.MapObjectsController;

    private static MapObject The(string identifier) => Objects.FindExistingObject(identifier)!;

    [Fact]
    public void ABetterFormIsPaidOnceAndStandsInTheSamePlace()
    {
        ComeBack([Record("d_lantern", 46, 58), Record("d_flowers_red", 48, 58)]);
        int prestige = State.Player.Prestige;
        Choose("d_lantern", 0);

        // The town has it at once; the player sees it come.
        Assert.Equal((4700, prestige + 25, new(46, 58)), (State.Player.GameCurrency, State.Player.Prestige, The("d_lantern_crown").Cell));
        Assert.Equal((0, false), (The("d_lantern_crown").CurrentLevel.Picture.Alpha, The("d_lantern_crown").selectable));
        Host.Run(4);
        Assert.Equal((1, true, null), (The("d_lantern_crown").CurrentLevel.Picture.Alpha, The("d_lantern_crown").selectable, Objects.FindExistingObject("d_lantern")));

        // Another look costs nothing and is worth the same.
        Choose("d_flowers_red", 0);
        Assert.Equal((4700, prestige + 25, new(48, 58)), (State.Player.GameCurrency, State.Player.Prestige, The("d_flowers_yellow").Cell));

        // Whoever leaves in the middle finds it done.
        ComeBack();
        Assert.Equal((1, prestige + 25), (The("d_flowers_yellow").CurrentLevel.Picture.Alpha, State.Player.Prestige));
        Assert.Equal(2, Objects.Objects.Count);
    }

    [Fact]
    public void AnUpgradeThatIsGivenUpPaysBackWhatWasPaid()
    {
        ComeBack([Record("b_cottage", 45, 57, 2), Record("d_lantern", 50, 58)]);
        Choose("b_cottage", 0);
        Assert.Equal((3500, true), (State.Player.GameCurrency, The("b_cottage").Upgrade.Upgrading));
        ComeBack();
        The("b_cottage").Upgrade.Cancel();
        Assert.Equal((5000, false, 2), (State.Player.GameCurrency, The("b_cottage").Upgrade.Upgrading, The("b_cottage").CurrentLevel.level));

        // What was the player's before goes back to where it was.
        State.Player.DecorationsInStore.AddInStore(StoreType.Gift, "d_fountain");
        Objects.Build(Place.MapBuildingProcessController.Start("d_fountain", StoreType.Gift)!);
        The("d_fountain").Upgrade.Cancel();
        Assert.Equal((5000, 0), (State.Player.GameCurrency, Objects.GetBuildingCount("d_fountain")));
        Assert.Equal(1, State.Player.DecorationsInStore.GetDecorations(StoreType.Gift)["d_fountain"]);
    }

    /// <summary>The tower shortens all work, its own as well, and whoever waits for it counts in whole hours.</summary>
    [Fact]
    public void WorkTakesAsLongAsItsButtonTells()
    {
        ComeBack([Record("b_wonderTower", 45, 57, 3)]);
        State.Player.GameCurrency = 50_000;
        string time = Choose("b_wonderTower", 0);
        Upgradeable work = The("b_wonderTower").Upgrade;
        Assert.Equal(("2h", 7200), (time, work.EndTime - work.StartTime));
    }

    [Fact]
    public void WhatIsLockedSaysWhyAndCostsNothing()
    {
        // The town hall grows only beside a tavern that has grown.
        ComeBack([Record("b_townHall", 45, 57, 2), Record("b_tavern", 40, 57)]);
        State.Player.GameCurrency = 50_000;
        Choose("b_townHall", 0);
        Assert.Equal((50_000, false), (State.Player.GameCurrency, The("b_townHall").Upgrade.Upgrading));
        Assert.Contains(Host.World.FindAll<AlertMessage>(), static alert => alert.Object.GetInChildren<Label>()!.Text.Contains("Tavern", StringComparison.Ordinal));
        Place.BuildReward("b_tavern", The("b_tavern").Cell, 2);
        Choose("b_townHall", 0);
        Assert.Equal((42_500, true), (State.Player.GameCurrency, The("b_townHall").Upgrade.Upgrading));
    }

    /// <summary>The buttons with what a thing can become come last in their row.</summary>
    [Fact]
    public void TheNameOfAThingAtTheLowerEdgeIsNotUnderWhatItCanBecome()
    {
        ComeBack([Record("d_lantern", 46, 58)]);
        OpenTown.WaitFor(Host);
        MapObject lantern = The("d_lantern");
        Objects.Select(lantern);
        Host.Run(0.6);
        Rect form = Engine.Ui.OnScreen.PlaceOf(GameScreen.Current.PlaceOf(HudPart.FirstForm)!);
        View.ZoomTo(3, View.Position, 0.1f);
        Host.Run(0.5);
        View.ZoomTo(3, View.Position + lantern.Popups.HudsTransform.WorldPosition.AsVector2() - View.mapCamera.ToWorld(form.Center).AsVector2(), 0.1f);
        Host.Run(0.5);
        Label name = lantern.Popups.GetOrCreatePopup<BuildingTitlePopup>().Object.GetInChildren<Label>()!;
        Rect words = name.TextBounds.Transform(name.Node.WorldMatrix), seen = Rect.FromCorners(OnScreen(words.Min), OnScreen(words.Max));
        Assert.True(seen.Y > form.Top && seen.X < form.Right && seen.Right > form.X, $"The name lies at {seen}, the button at {form}.");
    }

    [Fact]
    public void EachLockHasItsReason()
    {
        State.Player.UsedQuests = [];
        global::Quests.GameQuestsSingleton.Instance.QuestsManager.LoadUsed();
        State.Player.Level = 5;
        State.Player.PrestigeRank = 1;
        Cost[] locked = [new() { RequiredQuestId = "loc00q01" }, new() { RequiredUserLevel = 9 }, new() { RequiredPrestigeRank = 4 }, new() { DisableCost = true }, new()];
        Assert.Equal("Win levels 1 to 2, and you can have it!|You can have this from level 9 on!|From rank IV|This can't be bought.|",
            string.Join('|', locked.Select(static cost => PriceLock.ReasonOf(cost))));
        Assert.Equal("After level 2", PriceLock.ReasonOf(locked[0], isShort: true));
    }

    /// <summary>Selects a thing and presses one of the buttons with what it can become. Answers the time that is written there.</summary>
    private string Choose(string identifier, int form)
    {
        // The daily bonus may be offering itself.
        OpenTown.WaitFor(Host);
        Objects.Select(The(identifier));
        Host.Run(0.6);
        FormButton[] forms = [.. Host.World.FindAll<FormButton>().Where(static button => button.Object.IsActiveInScene)];
        string time = forms[form].Object.FindDeep("time")!.Get<Label>()!.Text;
        forms[form].Object.Get<Button>()!.Click.Invoke();
        return time;
    }
}
