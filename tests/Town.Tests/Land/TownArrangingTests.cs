using System.Numerics;
using Game;
using Game.Cutscenes;
using Quarrowfall.Engine.Graphics;
using Quarrowfall.Engine.Inputs;
using Quarrowfall.Engine.Logging;
using Quarrowfall.Engine.Maths;
using Quarrowfall.Engine.Scenes;
using Quarrowfall.Engine.Text;
using Quarrowfall.Engine.Ui;
using Quarrowfall.Kit.Numbers;
using Quarrowfall.Kit.Storage;
using Quarrowfall.Kit.Windows;
using Quarrowfall.Player.Store;
using Quarrowfall.Town.Land.BottomPanel;
using Quarrowfall.Town.Land.Effects;
using Quarrowfall.Town.Land.Grid;
using Quarrowfall.Town.Land.Objects;
using Quarrowfall.Town.Land.Objects.Behaviours;
using Quarrowfall.Town.Land.Popups;
using Quarrowfall.Town.Land.Prestige;
using Quarrowfall.Town.Land.Roads;
using Quarrowfall.Town.Ui.Hud;
using Quarrowfall.Town.Ui.Hud.Counters;
using static Game.DecorationsInStore;

namespace Quarrowfall.Town.Tests.Land;

/// <summary>What players do with their town by themselves: buy, carry, keep and clear away.</summary>
public sealed class TownArrangingTests : PlayedTown
{
    private static MapObjectsController Objects => Place.MapObjectsController;

    private static MapObject The(string identifier) => Objects.FindExistingObject(identifier)!;

    [Fact]
    public void ADecorationIsCarriedToWhereThereIsRoom()
    {
        ComeBack([Record("d_bench", 46, 58), Record("b_cottage", 42, 52), Record("d_lantern", 50, 58), Record("b_playerHouse", 39, 66, 0)]);
        View.ZoomTo(3, new Cell(46, 56).Position, 0.1f);
        Host.Run(1);
        Carry("d_bench", new(48, 60));
        Assert.Equal(new(48, 60), The("d_bench").Cell);
        Assert.Equal((null, The("d_bench")), (Place.MapCellsController.GetObject(new(46, 58)), Place.MapCellsController.GetObject(new(48, 60))));

        // It stays in the hand over a house, and goes back when the player lets go of it.
        Carry("d_bench", new(43, 53));
        Assert.Equal(The("d_bench"), Objects.MovingObject);
        Tap(OnScreen(new Cell(48, 54).Position));
        Assert.Equal((null, new(48, 60)), (Objects.MovingObject, The("d_bench").Cell));

        // The same when something else is shown to him meanwhile.
        Carry("d_bench", new(43, 53));
        Objects.Select(The("d_lantern"));
        Assert.Equal((The("d_lantern"), null, The("d_bench")), (Objects.SelectedObject, Objects.MovingObject, Place.MapCellsController.GetObject(new(48, 60))));
        Objects.UnselectCurrent();
        Host.Run(0.5);

        // Things of one size change places.
        Carry("d_bench", new(50, 58));
        Host.Run(1);
        Assert.Equal((new Cell(50, 58), new Cell(48, 60)), (The("d_bench").Cell, The("d_lantern").Cell));
        Assert.Equal((The("d_bench"), The("d_lantern")), (Place.MapCellsController.GetObject(new(50, 58)), Place.MapCellsController.GetObject(new(48, 60))));
    }

    [Fact]
    public void WhatHidesAChosenThingTurnsToGlassWithAllThatMovesOnIt()
    {
        ComeBack([Record("b_waterMill", 46, 56), Record("d_lantern", 49, 59), Record("b_playerHouse", 39, 66, 0)]);
        SpriteRenderer[] mill = [.. The("b_waterMill").Object.GetAllInChildren<SpriteRenderer>()];
        Assert.True(mill.Length > 1);
        Objects.Select(The("d_lantern"));
        Host.Run(0.5);
        Assert.All(mill, static part => Assert.Equal(0.4f, part.Alpha, 0.01f));
        Objects.UnselectCurrent();
        Host.Run(0.5);
        Assert.All(mill, static part => Assert.Equal(1, part.Alpha, 0.01f));
    }

    /// <summary>The player sees a tree before the house, and may take hold of its crown. Only beside that he moves the town.</summary>
    [Fact]
    public void WhatIsInTheHandCanBeCarriedOnFromBehindAHouse()
    {
        ComeBack([Record("b_wonderTower", 46, 56, 2), Record("b_playerHouse", 39, 66, 0)]);
        MapObject tree = Place.MapBuildingProcessController.Start("tree_apple", at: new(49, 59))!;
        Host.Run(1.5);
        Drag(OnScreen(tree.Cell.Position + tree.CurrentLevel.Picture.LocalBounds.Max - new Vector2(0.05f)), new(200, 0));
        Host.Run(1);
        Assert.Equal(new(49, 59), tree.Moveable.Candidate);
        Vector2 crown = tree.Cell.Position + new Vector2(0, 1);
        Assert.True(Place.Sight.IsHidden(tree.Node.LocalPosition.Z, crown));
        Drag(OnScreen(crown), new(200, 0));
        Assert.NotEqual(new(49, 59), tree.Moveable.Candidate);
    }

    /// <summary>A path lies under what stands on it, so the two never change places.</summary>
    [Fact]
    public void APathAndWhatStandsOnTheGroundDontChangePlaces()
    {
        List<object?> square = [.. Enumerable.Range(0, 9).Select(static index => Record("road", 46 + index % 3, 58 + index / 3))];
        ComeBack([.. square, Record("d_lantern", 47, 59), Record("d_bench", 44, 54), Record("road_path", 48, 54), Record("b_playerHouse", 39, 66, 0)]);
        View.ZoomTo(3, new Cell(46, 56).Position, 0.1f);
        Host.Run(1);
        Carry("d_bench", new(48, 54));
        Assert.Equal((false, The("d_bench")), (The("d_bench").Moveable.Placeable, Objects.MovingObject));
        Objects.UnmoveCurrent();
        Carry("road_path", new(47, 59));
        Assert.Equal((false, The("road_path")), (The("road_path").Moveable.Placeable, Objects.MovingObject));
        Objects.UnmoveCurrent();
        Host.Run(1);
        foreach ((string thing, Cell place) in new[] { ("d_bench", new Cell(44, 54)), ("road_path", new(48, 54)), ("d_lantern", new(47, 59)) })
            Assert.Equal((place, The(thing)), (The(thing).Cell, Place.MapCellsController.GetObject(place)));
    }

    /// <summary>The story has put it on a street, where a player can't put anything.</summary>
    [Fact]
    public void WhatIsCarriedBackIsPutDownWhereItStood()
    {
        ComeBack([Record("road", 46, 58), Record("d_bench", 46, 58), Record("b_cottage", 42, 52), Record("b_playerHouse", 39, 66, 0)]);
        View.ZoomTo(3, new Cell(46, 56).Position, 0.1f);
        Host.Run(1);
        Cell over = new(43, 53), home = The("d_bench").Cell;
        Carry("d_bench", over);
        Assert.Equal(The("d_bench"), Objects.MovingObject);
        Drag(OnScreen(over.Position + new Vector2(0, 0.15f)), OnScreen(home.Position) - OnScreen(over.Position));
        Assert.Equal((null, home, The("d_bench")), (Objects.MovingObject, The("d_bench").Cell, Place.MapCellsController.GetObject(home)));
    }

    /// <summary>The trees at the town's left edge stand at that of the view, too.</summary>
    [Fact]
    public void WhatStandsAtTheTownsEdgesCanBeCarriedBack()
    {
        Place.LocationsManager.OpenAllLocations();
        Host.Run(5);
        MapObject[] things = [.. Objects.Objects.Where(static thing => thing.moveable && !thing.IsFlat)];
        foreach (MapObject thing in (MapObject[])
            [things.MinBy(static thing => thing.Cell.Position.X)!, things.MaxBy(static thing => thing.Cell.Position.X)!, things.MinBy(static thing => thing.Cell.Position.Y)!, things.MaxBy(static thing => thing.Cell.Position.Y)!])
        {
            Cell home = thing.Cell, away = Cell.At(home.Position * 0.8f);
            View.ZoomTo(4, home.Position, 0.1f);
            Host.Run(1);
            Objects.Select(thing);
            Drag(OnScreen(home.Position), OnScreen(away.Position) - OnScreen(home.Position));
            Host.Run(1);
            Assert.Equal(away, thing.Moveable.Candidate);
            if (Objects.MovingObject == null)
                Objects.Select(thing);
            Drag(OnScreen(away.Position), OnScreen(home.Position) - OnScreen(away.Position));
            Host.Run(1);
            Assert.Equal((null, home), (Objects.MovingObject, thing.Cell));
        }
    }

    /// <summary>The other one is still on its way.</summary>
    [Fact]
    public void ThingsThatHaveChangedPlacesCanChangeBackAtOnce()
    {
        ComeBack([Record("d_bench", 46, 58), Record("d_lantern", 48, 58), Record("b_playerHouse", 39, 66, 0)]);
        View.ZoomTo(3, new Cell(46, 56).Position, 0.1f);
        Host.Run(1);
        Exchange(new(48, 58));
        Exchange(new(46, 58));
        Host.Run(2);
        foreach ((string thing, Cell place) in new[] { ("d_bench", new Cell(46, 58)), ("d_lantern", new(48, 58)) })
        {
            Assert.Equal((place, The(thing)), (The(thing).Cell, Place.MapCellsController.GetObject(place)));
            Assert.True(Vector2.Distance(place.Position, new(The(thing).Node.LocalPosition.X, The(thing).Node.LocalPosition.Y)) < 0.01f);
        }

        void Exchange(Cell to)
        {
            Objects.Select(The("d_bench"));
            Drag(OnScreen(The("d_bench").Cell.Position + new Vector2(0, 0.15f)), OnScreen(to.Position) - OnScreen(The("d_bench").Cell.Position));
        }
    }

    /// <summary>Nothing was paid, won or closed that would have saved it.</summary>
    [Fact]
    public void WhatWasMovedStandsThereAfterASuddenEnd()
    {
        ComeBack([Record("d_bench", 46, 58), Record("b_playerHouse", 39, 66, 0)]);
        View.ZoomTo(3, new Cell(46, 56).Position, 0.1f);
        Host.Run(4);
        Carry("d_bench", new(48, 60));
        Host.Run(4);
        Start();
        Host.Run(4);
        Assert.Equal(new(48, 60), The("d_bench").Cell);
    }

    [Fact]
    public void WhatIsBoughtIsPaidWhenItStands()
    {
        State.Player.GameCurrency = 1000;
        int lanterns = Objects.GetBuildingCount("d_lantern"), price = MapBuildingProcessController.PriceOf(The("d_lantern"), The("d_lantern").CurrentLevel).Cost;
        Place.MapBuildingProcessController.Start("d_lantern");
        Assert.Equal(lanterns, Objects.GetBuildingCount("d_lantern"));
        Objects.UnmoveCurrent();
        Assert.Equal((1000, lanterns), (State.Player.GameCurrency, Objects.Objects.Count(static thing => thing.identifier == "d_lantern")));

        int prestige = State.Player.Prestige;
        Objects.Build(Place.MapBuildingProcessController.Start("d_lantern")!);
        Assert.Equal((1000 - price, lanterns + 1, prestige + 15), (State.Player.GameCurrency, Objects.GetBuildingCount("d_lantern"), State.Player.Prestige));

        // The money may have gone while the player was looking for a place.
        MapObject second = Place.MapBuildingProcessController.Start("d_lantern")!;
        State.Player.GameCurrency = price - 1;
        Objects.Build(second);
        Assert.True(second.newCreated);
        Assert.Equal(price - 1, State.Player.GameCurrency);
        Assert.True(DialogsManager.IsWindowActive("NoGameCurrencyWindow"));
    }

    [Fact]
    public void WhatIsKeptInStockComesBackForNothing()
    {
        int money = State.Player.GameCurrency, prestige = State.Player.Prestige;
        The("d_well").Destroyable.StoreObject();
        Assert.Equal((0, prestige - 40), (Objects.GetBuildingCount("d_well"), State.Player.Prestige));
        Assert.Equal(1, State.Player.DecorationsInStore.GetDecorations(StoreType.Stock)["d_well"]);
        Objects.Build(Place.MapBuildingProcessController.Start("d_well", StoreType.Stock)!);
        Assert.Equal((1, money, prestige), (Objects.GetBuildingCount("d_well"), State.Player.GameCurrency, State.Player.Prestige));
        Assert.Empty(State.Player.DecorationsInStore.GetDecorations(StoreType.Stock));

        // A reward that needs the place sends it back there.
        Place.BuildReward("d_sphere", The("d_well").Cell, 1);
        Assert.Equal(1, State.Player.DecorationsInStore.GetDecorations(StoreType.Stock)["d_well"]);
    }

    [Fact]
    public void WhatHasBeenBuiltStandsAtOnceWhenItComesBackFromTheStock()
    {
        State.Player.GameCurrency = 5000;
        Objects.Build(Place.MapBuildingProcessController.Start("d_fountain")!);
        The("d_fountain").Upgrade.FinishNow();
        int prestige = State.Player.Prestige;
        The("d_fountain").Destroyable.StoreObject();
        Objects.Build(Place.MapBuildingProcessController.Start("d_fountain", StoreType.Stock)!);
        Assert.Equal((1, false, prestige), (The("d_fountain").CurrentLevel.level, The("d_fountain").Upgrade.Upgrading, State.Player.Prestige));
    }

    [Fact]
    public void WorkGoesOnWhileThePlayerIsAway()
    {
        State.Player.GameCurrency = 5000;
        Objects.Build(Place.MapBuildingProcessController.Start("d_fountain")!);
        The("stone1").Destroyable.DestroyObject();
        int stones = Objects.GetBuildingCount("stone1");
        ComeBack();
        Assert.Equal((0, true), (The("d_fountain").CurrentLevel.level, The("d_fountain").Upgrade.Upgrading));
        Host.Run(20);
        Assert.Equal(stones - 1, Objects.GetBuildingCount("stone1"));

        // Given up, the site leaves nothing behind.
        The("d_fountain").Upgrade.Cancel();
        Assert.Equal(0, Objects.GetBuildingCount("d_fountain"));
    }

    [Fact]
    public void AReadySiteWaitsForATap()
    {
        State.Player.GameCurrency = 5000;
        Objects.Build(Place.MapBuildingProcessController.Start("d_fountain")!);
        MapObject fountain = The("d_fountain");
        Assert.Equal("obj_d_fountain_name", fountain.NameTerm);
        Host.Run(1);
        Assert.False(fountain.Popups.IsPopupVisible<InformerReady>());

        Host.World.Clock.Rest(310);
        Host.Run(1);
        Assert.True(fountain.Popups.IsPopupVisible<InformerReady>());
        int money = State.Player.GameCurrency, prestige = State.Player.Prestige;
        ((IPointerClick)fountain.Popups.GetOrCreatePopup<InformerReady>()).OnPointerClick(null!);
        Assert.Equal((1, false, money, prestige + 200), (fountain.CurrentLevel.level, fountain.Popups.IsPopupVisible<InformerReady>(), State.Player.GameCurrency, State.Player.Prestige));
    }

    /// <summary>Whoever watches a site sees its rest get cheaper, and can't have his money back for a finished house.</summary>
    [Fact]
    public void ASiteThatIsWatchedGetsCheaperUntilItIsReady()
    {
        State.Player.GameCurrency = 5000;
        MapObject cottage = The("b_cottage");
        cottage.Upgrade.Upgrade();
        Host.Run(1);
        Objects.Select(cottage);
        Host.Run(1);
        LumoUIButtonWithPrice speedUp = World.Current.FindAll<LumoUIButtonWithPrice>().Single(static button => button.Object.Name == "speed_up");
        int first = int.Parse(speedUp.m_PriceLabel.Text);
        double time = cottage.Upgrade.EndTime - cottage.Upgrade.StartTime;
        Host.World.Clock.Rest(time / 2);
        Host.Run(1);
        Assert.InRange(int.Parse(speedUp.m_PriceLabel.Text), 1, first - 1);
        WindowAnimationController information = DialogsManager.GetWindowFSMLumoUI("BuildingInfoWindow");
        information.Show();
        Host.Run(1);
        SceneObject work = information.Object.Find("window/box/work")!;
        Assert.True(work.IsActive);
        Assert.Matches(@"^02:2\d$", work.Find("bar/time")!.Get<Label>()!.Text);
        Host.World.Clock.Rest(time / 2);
        Host.Run(1);
        Assert.False(work.IsActive);
        information.Hide();
        Host.Run(1);
        Assert.Equal((false, true), (cottage.Selectable.Selected, cottage.Popups.IsPopupVisible<InformerReady>()));
    }

    [Fact]
    public void AScaffoldBlinksAndMovesWithItsHouse()
    {
        ComeBack([Record("b_cottage", 45, 57)]);
        Host.Run(1);
        MapObject cottage = The("b_cottage");
        cottage.Upgrade.Upgrade();
        Place.StepAside(new(cottage.Cell, new(46, 61)));
        Objects.Select(cottage);
        Host.Run(0.5);
        SpriteRenderer house = cottage.CurrentLevel.Picture, scaffold = cottage.Object.FindDeep("scaffold")!.Get<SpriteRenderer>()!;
        Assert.Equal((house.Color, house.Node.WorldMatrix), (scaffold.Color, scaffold.Node.WorldMatrix));
        Assert.InRange(house.Color.R, 0.6f, 0.9f);
    }

    /// <summary>Each can be read and tapped, whichever came first.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void AReadyHouseShowsItBesideTheQuestThatItGives(bool isReadyFirst)
    {
        ComeBack([Record("b_storage", 52, 57)]);
        MapObject house = The("b_storage");
        house.Upgrade.Upgrade();
        if (isReadyFirst)
            BecomeReady();
        house.Object.Get<MapObjectQuest>()!.PrepareQuestTouchActivation(static () => { }, isQuestComplete: false, 1, 3);
        Host.Run(1);
        if (!isReadyFirst)
            BecomeReady();
        float quest = house.Popups.GetOrCreatePopup<PopupQuestTouch>().Node.LocalPosition.X, sign = house.Popups.GetOrCreatePopup<InformerReady>().Node.LocalPosition.X;
        Assert.InRange(sign - quest, 0.9f, 1.3f);

        void BecomeReady()
        {
            Host.World.Clock.Rest(house.Upgrade.EndTime - State.Player.RealTime + 1);
            Host.Run(1);
        }
    }

    /// <summary>Otherwise the player looks for it in vain.</summary>
    [Fact]
    public void WhatMakesWayForARewardFliesToTheShop()
    {
        ComeBack([Record("d_beehive", 46, 58)]);
        Place.BuildReward("b_workshop", new(45, 57), 1, isQuiet: true);
        Assert.Single(FlyingPrize.Sky.Children, static flying => flying.Object.Name == "prize");
    }

    [Fact]
    public void ARewardDoesntBuryWhatIsSelected()
    {
        ComeBack([Record("d_beehive", 46, 58)]);
        Objects.Select(The("d_beehive"));
        Place.BuildReward("b_workshop", new(45, 57), 1);
        Assert.Equal((0, 1), (Objects.GetBuildingCount("d_beehive"), State.Player.DecorationsInStore.GetDecorations(StoreType.Stock)["d_beehive"]));
    }

    [Fact]
    public void ARoadToThePlayersHouseDoublesAHousesPrestige()
    {
        // The workshop stands at the end of a street of five cells.
        List<object?> street = [.. Enumerable.Range(48, 5).Select(static x => Record("road", x, 53))];
        ComeBack([Record("b_playerHouse", 44, 52, 0), Record("b_workshop", 53, 52), Record("b_cottage", 48, 55), .. street]);
        int before = State.Player.Prestige, own = The("b_workshop").CurrentLevel.Prestige;
        Assert.False(The("b_workshop").Connectable.IsConnected);
        List<string> told = [];
        Log.IsOn = true;
        Log.Written += Note;

        Place.BuildReward("b_playerHouse", The("b_playerHouse").Cell, 1);
        Host.Run(0.1);
        int home = The("b_playerHouse").Prestige;
        Assert.Equal((2 * own, before + home + own), (The("b_workshop").Prestige, State.Player.Prestige));
        Assert.False(The("b_cottage").Connectable.IsConnected);

        // It is counted the same when the player comes back, and lost with a piece of the road.
        ComeBack();
        Assert.Equal(before + home + own, State.Player.Prestige);
        Objects.Remove(Place.MapCellsController.GetObject(new(50, 53))!);
        Host.Run(0.1);
        Assert.Equal(before + home, State.Player.Prestige);
        Log.Written -= Note;
        const string joined = "Building b_workshop was not connected to Alchemist's House, but now it is!", parted = "Building b_workshop was connected to Alchemist's House, but now it's not!";
        Assert.Equal([joined, joined, parted], told);

        void Note(string message, string trace, LogKind kind) => told.AddRange(message.Contains("b_workshop") ? [message] : []);
    }

    /// <summary>Neither is a new road to celebrate.</summary>
    [Fact]
    public void ATapOnAPathOrAHigherHouseIsNoNewRoad()
    {
        List<object?> path = [.. Enumerable.Range(45, 11).Select(static x => Record("road_path", x, 56))];
        ComeBack([Record("b_playerHouse", 45, 57), Record("b_cottage", 52, 57), Record("d_lantern", 48, 62), .. path]);
        Host.Run(1);
        int prestige = State.Player.Prestige;
        Objects.Select(The("d_lantern"));
        Host.Run(0.5);
        Objects.Select(Place.MapCellsController.GetRoad(new(50, 56))!);
        Host.Run(0.5);
        Assert.Equal((prestige, true), (State.Player.Prestige, The("b_cottage").Connectable.IsConnected));
        Objects.UnselectCurrent();
        Host.Run(0.5);
        Place.BuildReward("b_cottage", The("b_cottage").Cell, 2);
        Host.Run(0.5);
        Assert.Equal(["Upgrade"], World.Current.FindAll<BuildDoneEffect>().Select(static effect => effect.Name));
        Objects.Remove(Place.MapCellsController.GetRoad(new(50, 56))!);
        Host.Run(0.5);
        Assert.False(The("b_cottage").Connectable.IsConnected);
    }

    [Fact]
    public void ARoadIsLaidPieceByPieceInLine()
    {
        ComeBack([Record("road", 46, 58)]);
        State.Player.GameCurrency = 40;
        MapObject first = Place.MapBuildingProcessController.Start("road_path", at: new(47, 58))!;
        Assert.Equal(("r_1000", "r_0010"), (Picture(The("road")), Picture(first)));
        Objects.Build(first);
        MapObject second = Objects.MovingObject!;
        Assert.Equal((new Cell(48, 58), "r_1010", 0), (second.Cell, Picture(first), CountFadingButtons()));

        // The money is spent, and no third piece is offered: only now yes and no fade out.
        Objects.Build(second);
        Assert.Equal((0, null, 2, 1), (State.Player.GameCurrency, Objects.MovingObject, Objects.GetBuildingCount("road_path"), CountFadingButtons()));

        first.Destroyable.StoreObject();
        Assert.Equal(("r_0000", "r_0000"), (Picture(The("road")), Picture(second)));

        static string Picture(MapObject road) => road.CurrentLevel.Picture.Sprite!.Name;

        static int CountFadingButtons() => Place.ObjectsRoot.Children.Count(static left => left.Object.Get<OpacityGroup>() != null);
    }

    /// <summary>Until the new look comes: neither darker, nor in front of what hides it.</summary>
    [Fact]
    public void WhatGetsAnotherLookIsSeenAsItStoodBeforeItWasSelected()
    {
        ComeBack([Record("d_flowers_red", 46, 54), Record("b_playerHouse", 39, 66, 0)]);
        SpriteRenderer picture = The("d_flowers_red").CurrentLevel.Picture;
        (Color colour, Vector3 place) = (picture.Color, picture.Node.WorldPosition);
        Objects.Select(The("d_flowers_red"));
        Host.Run(0.7);
        Assert.True(picture.Color.R < colour.R && picture.Node.WorldZ < place.Z);

        SpriteRenderer left = Place.Replace(The("d_flowers_red"), "d_flowers_blue")!.Old.Object.GetInChildren<SpriteRenderer>()!;
        Assert.Equal(colour, left.Color);
        Assert.Equal(place.Z, left.Node.WorldZ, 0.0001f);
    }

    /// <summary>The player leaves for a level while the old look still fades. Nothing fades on that isn't there any more.</summary>
    [Fact]
    public void ATownThatIsLeftDuringAChangeHasNothingOfTheOldLook()
    {
        ComeBack([Record("d_flowers_red", 46, 58)]);
        CutsceneCaller.Run(Place, "d_flowers_blue", The("d_flowers_red"), 0);
        Host.Run(0.8);
        Assert.InRange(Assert.Single(Host.World.FindAll<Afterimage>()).Alpha, 0.1f, 0.9f);
        ComeBack();
        Host.Run(1);
        Assert.Empty(Host.World.FindAll<Afterimage>());
    }

    [Fact]
    public void EveryHouseOfTheTownStandsAtARoad()
    {
        Place.BuildReward("b_playerHouse", The("b_playerHouse").Cell, 1);
        Host.Run(0.1);
        Assert.DoesNotContain(Objects.Objects, static building => building.isNeedRoadConnect && !building.Connectable.IsConnected);
    }

    [Fact]
    public void EachNewRankIsCelebratedAndPaidOnce()
    {
        int coins = State.Player.PremiumCurrency;

        // Lessons would have to be over before.
        global::Tutorials.Tutorial.CancelTutorial();
        global::Tutorials.Tutorial.CompleteAllTutorials();
        Place.GivePrestige(The("b_townHall"), PrestigeRanksConfig.Instance.Ranks[2].PrestigeAmount - State.Player.Prestige);
        List<int> ranks = [];
        for (int i = 0; i < 2; i++)
        {
            Host.Run(6);
            DialogsManager.GetWindowFSMLumoUI("RankUpWindow").Hide();
            ranks.Add(State.Player.PrestigeRank);
        }
        Host.Run(3);
        Assert.Equal([2, 3], ranks);
        Assert.Equal(coins + 20, State.Player.PremiumCurrency);

        // Ranks that are lost and won again come without a word.
        Place.TakePrestige(400);
        Place.GivePrestige(The("b_townHall"), 400);
        Host.Run(3);
        Assert.Equal((3, coins + 20), (State.Player.PrestigeRank, State.Player.PremiumCurrency));
        Assert.False(DialogsManager.IsWindowActive("RankUpWindow"));
    }

    /// <summary>Only a server's copy could bring such a rank. The game would count through all ranks in between, in one frame.</summary>
    [Theory]
    [InlineData(int.MinValue)]
    [InlineData(int.MaxValue)]
    public void ARankThatNoTownCanHaveHoldsNobodyUp(int rank)
    {
        GameState player = State.Player;
        int earned = player.PrestigeRank;
        player.PrestigeRank = rank;

        // A game that hangs is let go on after a while: a rank above the highest is celebrated, and that takes more than a frame.
        using (new Timer(_ => player.HighestPrestigeRank = int.MinValue, null, TimeSpan.FromSeconds(20), Timeout.InfiniteTimeSpan))
            Place.GivePrestige(The("b_townHall"), 1);
        Assert.Equal((earned, earned), (player.PrestigeRank, player.HighestPrestigeRank));
    }

    /// <summary>The hare gets its ears, its stars fly to the bar, and only when that has filled somebody celebrates the rank.</summary>
    [Fact]
    public void WhatBringsARankIsSeenBeforeItIsCelebrated()
    {
        global::Tutorials.Tutorial.CancelTutorial();
        global::Tutorials.Tutorial.CompleteAllTutorials();
        MapObject broken = Place.AddObject("d_statue_stone_broken")!;
        State.Player.Prestige = PrestigeRanksConfig.Instance.Ranks[1].PrestigeAmount - 1;
        OpenTown.WaitFor(Host);
        string before = Shown();
        CutsceneCaller.Run(Place, "d_statue_stone", broken, 0.35f);
        MapObject whole = Place.MapCellsController.GetObject(broken.Cell)!;
        while (!FlyingPrize.Sky.Children.Any())
        {
            Host.Step();
            Assert.Equal(before, Shown());
        }
        while (!DialogsManager.IsWindowActive("RankUpWindow"))
        {
            before = Shown();
            Host.Step();
        }
        int gained = State.Player.Prestige - PrestigeRanksConfig.Instance.Ranks[1].PrestigeAmount;
        Assert.Equal((1, $"{gained} / 200"), (whole.CurrentLevel.Picture.Alpha, before));

        static string Shown() => PrestigeCounter.OnScreen!.Object.FindDeep("amount")!.Get<Label>()!.Text;
    }

    /// <summary>Saves hold them with protected numbers; those of some versions hold plain ones.</summary>
    [Fact]
    public void UsedRanksAreReadInBothForms()
    {
        Table plain = new() { ["rank"] = 2, ["prestige"] = 1000, ["currtype"] = 0, ["curramount"] = 300, ["decorid"] = "d_sphere", ["decorcount"] = 1 };
        Table protectedOne = new(plain) { ["rank"] = $"{(SafeInt)3}", ["decorcount"] = $"{(SafeInt)2}" };
        State.Player.UsedPrestigeRanks = new() { ["data"] = new List<object?> { plain, protectedOne } };
        Assert.Equal(3, PrestigeRanksManager.GetBuildingPrizeAmount("d_sphere"));
    }

    /// <summary>Taps a thing and drags it.</summary>
    private void Carry(string identifier, Cell to)
    {
        Vector2 from = OnScreen(The(identifier).Cell.Position + new Vector2(0, 0.15f));
        Tap(from);
        Host.Run(0.3);
        Assert.Equal(The(identifier), Objects.SelectedObject);
        Drag(from, OnScreen(to.Position) - OnScreen(The(identifier).Cell.Position));
        Host.Run(0.5);
    }
}
