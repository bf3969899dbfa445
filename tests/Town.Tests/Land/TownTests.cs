using System.Numerics;
using Game;
using Game.Cutscenes;
using Quarrowfall.Engine.Audio;
using Quarrowfall.Engine.Graphics;
using Quarrowfall.Engine.Hosting;
using Quarrowfall.Engine.Maths;
using Quarrowfall.Engine.Scenes;
using Quarrowfall.Engine.Text;
using Quarrowfall.Engine.Ui;
using Quarrowfall.Kit.Controls;
using Quarrowfall.Kit.Storage;
using Quarrowfall.Town.Land;
using Quarrowfall.Town.Land.Ambience;
using Quarrowfall.Town.Land.Colours;
using Quarrowfall.Town.Land.Grid;
using Quarrowfall.Town.Land.Objects;
using Quarrowfall.Town.Land.Popups;
using Quarrowfall.Town.Land.Prizes;
using Quarrowfall.Town.Ui.Hud;
using Quests;

namespace Quarrowfall.Town.Tests.Land;

public sealed class TownTests : PlayedTown
{
    [Fact]
    public void ATownComesBackAsItWasLeft()
    {
        Table unknown = Record("b_ofALaterVersion", 40, 40), faulty = new() { ["identifier"] = "b_cottage", ["x"] = "beside the lake", ["upgrading"] = new Table() };
        ComeBack([Record("b_cottage", 45, 57, 2), unknown, "no record", Record("b_playerHouse", 39, 52, 0), faulty]);
        MapObject house = Place.MapObjectsController.FindExistingObject("b_playerHouse")!;
        house.Upgrade.Upgrade();
        Place.AddObject("d_lantern");
        Place.MapObjectsController.Select(Place.AddObject("d_bench")!);
        Host.Run(1);
        Finger.Press(Host, Host.World.Find("rotate")!);
        int prestige = State.Player.Prestige;

        ComeBack();
        Assert.Equal(prestige, State.Player.Prestige);
        Assert.Equal("kept", State.Player.Map["gardens"]);
        List<object?> saved = State.Player.Map.List("objects");
        Assert.Contains(unknown, saved);
        Assert.Contains("no record", saved);
        Assert.Equal(2, Place.MapObjectsController.FindExistingObject("b_cottage")!.CurrentLevel.level);
        Assert.Equal(1, Place.MapObjectsController.GetBuildingCount("d_lantern"));
        Assert.Equal("bench_turned", Place.MapObjectsController.FindExistingObject("d_bench")!.CurrentLevel.Picture.Sprite!.Name);
        Assert.Equal(["b_ofALaterVersion  not found", "  not found"], File.ReadAllLines(Path.Combine(Device.DataFolder, "default_quest_conflict.txt")));
    }

    /// <summary>As saves hold it: a harvest, decorations and a find for the album.</summary>
    [Fact]
    public void WhatLiesInTheTownStaysThereAndPays()
    {
        Main.Instance.map.SetActive(false);
        State.Player.Map = new(State.Player.Map)
        {
            ["prizes"] = new List<object?>
            {
                new Table { ["type"] = "coins", ["position"] = new Vector3(3, 1, -2), ["countSafe"] = "-278:142:-28" },
                new Table { ["type"] = "scrollreward", ["position"] = new Vector3(4, 1, -2), ["decoration"] = "d_bench", ["count"] = 2 },
                new Table { ["type"] = "collectionreward", ["position"] = new Vector3(5, 1, -2), ["collectionid"] = "star_lens" },
            },
        };
        Main.Instance.map.SetActive(true);
        int coins = State.Player.PremiumCurrency;
        Prize[] prizes = [.. ((string[])["coins", "scrollreward", "collectionreward"]).Select(static kind => Place.Prizes.FindPrizeOnMap(kind)!)];
        Assert.Equal([new(3, 1), new(4, 1), new(5, 1)], prizes.Select(static prize => prize.Place));
        Array.ForEach(prizes, static prize => prize.Collect());
        Assert.Equal(coins + 15, State.Player.PremiumCurrency);
        Assert.Equal(2, State.Player.DecorationsInStore.GetDecorations(DecorationsInStore.StoreType.Gift)["d_bench"]);
        Assert.Equal("star_lens", Assert.Single(new GameCollectionsManager(State.Player).CurrentCollectionSingleItems, static item => item.Count > 0).Id);
    }

    /// <summary>Others' towns may hold anything.</summary>
    [Fact]
    public void ThingsFarOutAndMadNumbersDoNoHarm()
    {
        Table mad = new(Record("b_laboratory", 50, 70)) { ["instance"] = -1, ["look"] = int.MinValue, ["currentSprite"] = -1 };
        ComeBack([Record("tree_pine", -9, 40), Record("b_cottage", 45, 57, 99), Record("b_workshop", int.MaxValue, int.MaxValue), mad]);
        Host.Run(1);
        Assert.Equal(4, Place.MapObjectsController.Objects.Count(static thing => thing.identifier != "b_playerHouse"));

        // A house of a later version may have risen higher than it can here; it is no ruin for that.
        Assert.Equal(1, Place.MapObjectsController.FindExistingObject("b_cottage")!.CurrentLevel.level);
    }

    /// <summary>Otherwise the place decides on the colour of the roof.</summary>
    [Fact]
    public void AHouseThatMadeRoomKeepsItsRoof()
    {
        ComeBack([Record("b_cottage", 45, 57)]);
        string Roof() => Place.MapObjectsController.FindExistingObject("b_cottage")!.CurrentLevel.Picture.Sprite!.Path;
        string before = Roof();
        Place.StepAside(new(new(45, 57), new(46, 61)));
        ComeBack();
        Assert.Equal((new Cell(46, 61), before), (Place.MapObjectsController.FindExistingObject("b_cottage")!.Cell, Roof()));
        Assert.NotEqual(before, Place.MapObjectsController.AddObject("b_cottage", new(46, 50), 1)!.CurrentLevel.Picture.Sprite!.Path);
    }

    [Fact]
    public void AnUpgradeEndsWhileThePlayerIsAway()
    {
        ComeBack([Record("b_cottage", 45, 57, 2)]);
        MapObject Cottage() => Place.MapObjectsController.FindExistingObject("b_cottage")!;
        Cottage().Upgrade.Upgrade();
        double needed = Cottage().Upgrade.EndTime - Cottage().Upgrade.StartTime;
        Assert.True(needed > 0);
        ComeBack();
        Assert.True(Cottage().Upgrade.Upgrading);

        global::Game.Main.Instance.map.SetActive(false);
        ((Table)State.Player.Map.List("objects")[0]!)["upgradeEndTime"] = State.Player.RealTime - 1;
        global::Game.Main.Instance.map.SetActive(true);
        Assert.Equal((false, 3), (Cottage().Upgrade.Upgrading, Cottage().CurrentLevel.level));

        // Its prestige is counted once.
        Assert.Equal(Cottage().CurrentLevel.Prestige + State.Player.BonusPrestige, State.Player.Prestige);
    }

    [Fact]
    public void ARewardTakesItsPlaceFromWeedsButNotFromHouses()
    {
        ComeBack([Record("bush", 46, 58), Record("b_cottage", 40, 57)]);
        int before = State.Player.Prestige;
        MapObject built = Place.BuildReward("b_cottage", new(45, 57), 1)!;
        Assert.Equal((0, built), (Place.MapObjectsController.GetBuildingCount("bush"), Place.MapCellsController.GetObject(new(47, 59))));
        Assert.Equal(before + built.CurrentLevel.Prestige, State.Player.Prestige);

        // The same reward at a higher level raises the house that stands there.
        Assert.Same(built, Place.BuildReward("b_cottage", new(45, 57), 2));
        Assert.Equal(before + built.CurrentLevel.Prestige, State.Player.Prestige);
        Assert.False(Place.MapCellsController.CanPlaceBuildInCell(new(38, 56), built));
        Assert.Null(Place.BuildReward("b_castleInTheAir", new(50, 50), 1));
    }

    /// <summary>Trees stand on paths so that no place of three by three cells is free any more.</summary>
    [Theory]
    [InlineData("b_masterHouse_gold", true)]
    [InlineData("b_masterHouse_gold", false)]
    [InlineData("d_carousel", true)]
    public void InAFullTownARewardTakesItsPlaceFromWhatCanBeKept(string reward, bool anywhere)
    {
        (MapCellsController cells, MapObjectsController objects) = (Place.MapCellsController, Place.MapObjectsController);
        int filled = 0;
        foreach (Cell corner in cells.Cells.Select(static known => known.Cell))
            if (cells.CanPlaceBuildInCell(corner, MapObjectsController.FindObject(reward)!))
                foreach (string thing in (string[])["road_path", filled++ % 2 == 0 ? "tree_apple" : "d_lettuce"])
                    objects.AddObject(thing, corner.Plus(1, 1), 1);
        string[] before = [.. Kept()];

        // Fairs bring the same things again and again.
        for (int i = 0; i < 2; i++)
        {
            MapObject built = (anywhere ? Place.AddObject(reward) : Place.BuildReward(reward, objects.FindExistingObject("b_tavern")!.Cell, 1))!;
            Assert.All(built.Footprint, cell => Assert.Equal((built, null, true), (cells.GetObject(cell), cells.GetRoad(cell), cells.IsOpen(cell))));
        }
        Assert.Equal(before.Append(reward).Append(reward).Order(), Kept());
        Assert.DoesNotContain("d_lettuce", State.Player.DecorationsInStore.GetDecorations(DecorationsInStore.StoreType.Stock).Keys);

        IEnumerable<string> Kept() => objects.Objects.Where(static thing => !thing.isGroundObject).Select(static thing => thing.identifier)
            .Concat(State.Player.DecorationsInStore.GetDecorations(DecorationsInStore.StoreType.Stock).SelectMany(static kind => Enumerable.Repeat(kind.Key, kind.Value))).Order();
    }

    /// <summary>An earlier version did that in full towns. Each further win brought one house more.</summary>
    [Fact]
    public void AHouseThatIsBuiltIntoAnotherStillRises()
    {
        ComeBack([Record("b_masterHouse_emerald", 45, 57), Record("b_masterHouse_ruby", 45, 57)]);
        CutsceneCaller.BuildUnseen(Place, new("b_masterHouse_ruby") { IsUpgrade = true, Level = 2 }, TerritoryDescription.None);
        Assert.Equal([("b_masterHouse_emerald", 1), ("b_masterHouse_ruby", 2)], Place.MapObjectsController.Objects.Select(static house => (house.identifier, house.CurrentLevel.level)));
    }

    /// <summary>It has no place of its own, and would come into the town's farthest corner.</summary>
    [Fact]
    public void AHouseThatOnlyHadToRiseIsBuiltNearThePlayersViewWhenTheTownNeverGotIt()
    {
        CutsceneCaller.BuildUnseen(Place, new("b_lighthouse") { IsUpgrade = true, Level = 2 }, TerritoryDescription.None);
        Assert.InRange(Vector2.Distance(View.Position, Place.MapObjectsController.FindExistingObject("b_lighthouse")!.Cell.Position), 0, 8);
    }

    /// <summary>A quest or a round after the story may bring the very level for which the player has just paid.</summary>
    [Theory]
    [InlineData(0, 1, 1000)]
    [InlineData(1, 2, 1000)]
    [InlineData(1, 3, 0)]
    public void ARewardIsNeverSpentOnWhatThePlayerIsBuilding(int level, int reward, int paidBack)
    {
        ComeBack([Record("b_cottage", 45, 57, level)]);
        int dust = State.Player.GameCurrency;
        MapObject cottage = Place.MapObjectsController.FindExistingObject("b_cottage")!;
        cottage.Upgrade.Upgrade(new(CurrencyType.Game, 1000));
        Place.BuildReward("b_cottage", new(45, 57), reward);
        Assert.Equal((reward, dust + paidBack, false), (cottage.CurrentLevel.level, State.Player.GameCurrency, cottage.Upgrade.Upgrading));
    }

    /// <summary>The opening builds the town anew after it has been shown.</summary>
    [Fact]
    public void TreesSwayAlsoWhenTheTownWasBuiltAnew()
    {
        Place.Show(null);
        Host.Run(1);
        Assert.Contains(World.Current.FindAll<TreeDeformer>(), static tree => tree.Get<SpriteRenderer>()!.Mesh is not null);
    }

    [Fact]
    public void RoadsJoinWhatIsPutBesideThem()
    {
        ComeBack([Record("road", 50, 50), Record("road", 51, 50), Record("road", 50, 51)]);
        string Picture() => Place.MapCellsController.GetObject(new(50, 50))!.CurrentLevel.Picture.Sprite!.Name;
        Assert.Equal("r_1001", Picture());
        MapObject corner = Place.MapObjectsController.AddObject("road", new(51, 51), 1)!;
        Assert.Equal("r_1001_1000", Picture());
        Place.MapObjectsController.Remove(corner);
        Assert.Equal("r_1001", Picture());
    }

    /// <summary>The road before a door opens towards it, and so does one that comes to a corner: there the path goes on along the wall.</summary>
    [Theory]
    [InlineData(44, 58, "r_1000", 1)]
    [InlineData(45, 56, "r_0001", 2)]
    [InlineData(45, 60, "r_0100", 2)]
    [InlineData(48, 58, "r_0000", 0)]
    public void ARoadLeadsOnToTheDoor(int x, int y, string picture, int pieces)
    {
        ComeBack([Record("b_cottage", 45, 57, 0)]);
        MapObject house = Place.MapObjectsController.FindExistingObject("b_cottage")!, road = Place.MapObjectsController.AddObject("road_path", new(x, y), 1)!;
        (string, int) Path() => (road.CurrentLevel.Picture.Sprite!.Name, house.Object.GetAllInChildren<TownPicture>().Count(static piece => piece.LiesOnGround && piece.Alpha > 0.9f));
        Host.Run(1);
        Assert.Equal(("r_0000", 0), Path());
        house.SetActiveLevel(1);
        Host.Run(1);
        Assert.Equal((picture, pieces), Path());
        Place.MapObjectsController.Remove(road);
        Host.Run(1);
        Assert.DoesNotContain(house.Object.GetAllInChildren<TownPicture>(), static piece => piece.LiesOnGround);
    }

    [Fact]
    public void ATapOnAHouseIsHeardAndADragOnItMovesTheTown()
    {
        MapObject hall = Place.MapObjectsController.FindExistingObject("b_townHall")!;
        View.ZoomTo(3, hall.Cell.Position, 0.2f);
        Host.Run(1.5);
        Vector2 wall = OnScreen(hall.Cell.Position + new Vector2(0, 0.4f));
        int heard = Sound.Played.Count;
        Tap(wall);
        Assert.Equal(["building_b_townHall_select"], Sound.Played.Skip(heard));

        Vector2 before = View.Position;
        Drag(wall, new(-200, 0));
        Host.Run(1);
        Assert.True(View.Position.X > before.X + 1, $"{before} {View.Position}");
        Assert.Equal(heard + 1, Sound.Played.Count);
    }

    [Fact]
    public void AWonQuestWaitsOverItsHouseForATap()
    {
        int taps = 0;
        MapObject hall = Place.MapObjectsController.FindExistingObject("b_townHall")!;
        MapObjectQuest quest = hall.Get<MapObjectQuest>()!;
        View.ZoomTo(3, quest.GetCellPosition(), 0.2f);
        quest.PrepareQuestTouchActivation(() => taps++, isQuestComplete: true, 3, 3);
        Assert.False(quest.PopupQuestTouchInstance.IsShown);
        Host.Run(1.5);
        Assert.True(quest.PopupQuestTouchInstance.IsShown);
        Vector2 star = new(quest.PopupQuestTouchInstance.PrizeTarget.WorldPosition.X, quest.PopupQuestTouchInstance.PrizeTarget.WorldPosition.Y);
        Tap(OnScreen(star));
        Assert.Equal(1, taps);
    }

    [Fact]
    public void ASelectedHouseWearsItsNameInPlaceOfItsBubbles()
    {
        MapObject hall = Place.MapObjectsController.FindExistingObject("b_townHall")!;
        MapObjectQuest quest = hall.Get<MapObjectQuest>()!;
        Vector3 top = hall.Popups.HudsTransform.WorldPosition;
        View.ZoomTo(3, new(top.X, top.Y), 0.2f);
        quest.PrepareQuestTouchActivation(static () => { }, isQuestComplete: true, 3, 3);
        Host.Run(1);
        Assert.Equal((true, false), Worn());
        Place.MapObjectsController.Select(hall);
        Assert.Equal((false, true), Worn());

        // What comes meanwhile waits, too.
        hall.Popups.GetOrCreatePopup<InformerCollection>().Show();
        Assert.False(hall.Popups.IsPopupVisible<InformerCollection>());

        // With the house the name leaves the screen.
        View.ZoomTo(3, new(top.X, top.Y - 9), 0.2f);
        Host.Run(1);
        Assert.True(Bounds(hall.Popups.GetOrCreatePopup<BuildingTitlePopup>().Object.GetAllInChildren<Label>()).Y > View.mapCamera.WorldArea.Top);
        Place.MapObjectsController.UnselectCurrent();
        Assert.Equal((true, false), Worn());
        Assert.True(hall.Popups.IsPopupVisible<InformerCollection>());

        (bool Quest, bool Name) Worn() => (hall.Popups.IsPopupVisible<PopupQuestTouch>(), hall.Popups.IsPopupVisible<BuildingTitlePopup>());
    }

    [Fact]
    public void TheNameOfWhatIsClearedAwayStandsOverItsBar()
    {
        MapObject bush = Place.MapObjectsController.AddObject("bush", new(45, 57), level: 1)!;
        View.ZoomTo(3, bush.Cell.Position, 0.2f);
        Host.Run(1);
        bush.Destroyable.DestroyObject();
        Place.MapObjectsController.Select(bush);
        Host.Run(0.2);
        Rect words = Bounds(bush.Popups.GetOrCreatePopup<BuildingTitlePopup>().Object.GetAllInChildren<Label>()), bar = Bounds(bush.Popups.GetOrCreatePopup<DestroyPopup>().Object.GetAllInChildren<Image>());
        Assert.True(words.Y >= bar.Top, $"The name begins at {words.Y}, the bar ends at {bar.Top}.");
    }

    /// <summary>The higher the house stands on the screen, the less room there is over its bar; then the name stands below that.</summary>
    [Fact]
    public void TheNameOfASelectedHouseNeverLiesBehindItsBar()
    {
        MapObject house = Place.MapObjectsController.FindExistingObject("b_cottage")!;
        house.Popups.GetOrCreatePopup<ProgressBar>().Show();
        Place.MapObjectsController.Select(house);
        Vector2 top = house.Popups.HudsTransform.WorldPosition.AsVector2();
        HashSet<bool> sides = [];
        for (float height = 1; height < 2.3f; height += 0.2f)
        {
            View.ZoomTo(3, top - new Vector2(0, height), 0.1f);
            Host.Run(0.5);
            Rect words = Bounds(house.Popups.GetOrCreatePopup<BuildingTitlePopup>().Object.GetAllInChildren<Label>());
            Rect bar = Bounds(house.Popups.GetOrCreatePopup<ProgressBar>().Object.GetAllInChildren<Image>());
            Assert.False(words.Overlaps(bar), $"The name at {words} overlaps the bar at {bar}.");
            sides.Add(words.Y > bar.Y);
        }
        Assert.Equal(2, sides.Count);
    }

    /// <summary>Neither the edge nor a button there lies on it, also when less than half of the house is seen. Long names and small windows leave the least room.</summary>
    [Theory]
    [InlineData("en", 1334, 750)]
    [InlineData("ru-RU", 1334, 750)]
    [InlineData("ru-RU", 800, 900)]
    public void TheNameOfAHouseAtTheScreensEdgeCanBeRead(string language, int width, int height)
    {
        HeadlessHost.Resize(width, height);
        Localization.Language = language;
        LguiHud.Current!.Object.FindDeep("first_event")!.SetActive(true);
        MapObject house = Place.MapObjectsController.AddObject("b_masterHouse_emerald", new(45, 57), level: 1)!;
        Place.MapObjectsController.Select(house);
        Vector2 top = house.Popups.HudsTransform.WorldPosition.AsVector2();

        // But the sign that leads to the quest goes along the edge.
        LumoUISimpleButton[] buttons = [.. LguiHud.Current.Object.GetAllInChildren<LumoUISimpleButton>().Where(static button => button.Object.GetInParents<FollowButtonLogic>() == null)];
        foreach (float side in (float[])[-0.05f, 0.01f, 0.5f, 0.99f, 1.05f])
            for (float up = 0; up < 1.5f; up += 0.1f)
            {
                View.ZoomTo(3, top - View.mapCamera.WorldArea.Size * (new Vector2(side, up) - new Vector2(0.5f)), 0.1f);
                Host.Run(0.5);
                Rect words = Bounds(house.Popups.GetOrCreatePopup<BuildingTitlePopup>().Object.GetAllInChildren<Label>());
                Rect seen = Rect.FromCorners(OnScreen(words.Min), OnScreen(words.Max));
                Assert.True(seen.X >= 0 && seen.Y >= 0 && seen.Right <= width && seen.Top <= height, $"The name lies at {seen}.");
                Assert.DoesNotContain(buttons, button => Engine.Ui.OnScreen.PlaceOf(button.Node).Overlaps(seen));
            }
        Localization.Language = "en";
    }

    /// <summary>The town glides along under the buttons at one side of the screen.</summary>
    [Theory]
    [InlineData(0.02f, 1334, 750)]
    [InlineData(0.98f, 1334, 750)]
    [InlineData(0.02f, 2668, 1500)]
    [InlineData(0.02f, 800, 900)]
    public void TheNameOfASelectedHouseGoesRoundButtonsWithoutALeap(float side, int width, int height)
    {
        HeadlessHost.Resize(width, height);
        MapObject house = Place.MapObjectsController.FindExistingObject("b_cottage")!;
        Place.MapObjectsController.Select(house);
        Label name = house.Popups.GetOrCreatePopup<BuildingTitlePopup>().Object.GetInChildren<Label>()!;
        Vector2 top = house.Popups.HudsTransform.WorldPosition.AsVector2();
        ShowAt(0.8f, seconds: 0.1f);
        Host.Run(1);
        ShowAt(0.1f, seconds: 4);
        float last = Middle(), longestStep = 0;
        while (View.IsZooming)
        {
            Host.Step();
            longestStep = Math.Max(longestStep, Math.Abs(Middle() - last));
            last = Middle();
        }
        Assert.InRange(longestStep, 1, 20 * Screen.InterfaceScale);

        void ShowAt(float up, float seconds) => View.ZoomTo(3, top - View.mapCamera.WorldArea.Size * (new Vector2(side, up) - new Vector2(0.5f)), seconds);

        float Middle() => OnScreen(Bounds([name]).Center).X;
    }

    private static Rect Bounds(IEnumerable<Graphic> parts) => parts.Select(static part => (part is Label words ? words.TextBounds : part.LocalBounds).Transform(part.Node.WorldMatrix)).Aggregate(static (all, part) => Rect.FromCorners(Vector2.Min(all.Min, part.Min), Vector2.Max(all.Max, part.Max)));
}
