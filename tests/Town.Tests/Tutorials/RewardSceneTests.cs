using System.Numerics;
using Citizens;
using Game;
using Game.Cutscenes;
using Quarrowfall.Engine.Scenes;
using Quarrowfall.Kit.Storage;
using Quarrowfall.Town.Land;
using Quarrowfall.Town.Land.Grid;
using Quarrowfall.Town.Land.Objects;
using Quarrowfall.Town.Land.Objects.Behaviours;
using Quarrowfall.Town.Land.Prizes;
using Quests;

namespace Quarrowfall.Town.Tests.Tutorials;

public sealed class RewardSceneTests : PlayedTown
{
    private int calls;

    private void Give(BuildingDescription building, TerritoryDescription? territory = null) =>
        CutsceneCaller.Run(Place, building, territory ?? TerritoryDescription.None, () => calls++);

    [Fact]
    public void ARuinIsRestoredInItsPlace()
    {
        MapObject ruin = Place.MapObjectsController.FindExistingObject("b_bakery")!;
        int prestige = State.Player.Prestige;
        Give(new("b_bakery") { IsUpgrade = true });
        Host.Run(0.3);
        Assert.Equal((0, 0), (calls, ruin.CurrentLevel.level));
        Host.Run(1);
        Assert.Equal((1, 1), (calls, ruin.CurrentLevel.level));
        Assert.True(State.Player.Prestige > prestige);
    }

    [Fact]
    public void ANewHouseTakesThePlaceOfWhatStoodThereAndIsSavedWithWhatIsNotedOfIt()
    {
        Cell cell = Place.MapObjectsController.FindExistingObject("d_bench")!.Cell;
        GameState? saved = null;
        CutsceneCaller.Run(
            Place, new("d_well") { Position = new(cell.X, cell.Y) }, new(true, false, [new(cell.X, cell.Y)]), () =>
            {
                State.Player.PremiumCurrency += 5;
                Host.World.Post(() => saved = new());
            });
        Host.Run(1);

        // What a hard kill in the next frame would leave on the disk.
        Assert.Equal(255, saved!.PremiumCurrency);
        Assert.Contains(saved.Map.List("objects").OfType<Table>(), record => record.Text("identifier") == "d_well" && (record.Int("x"), record.Int("y")) == (cell.X, cell.Y));
        Assert.Equal("d_well", Place.MapCellsController.GetObject(cell)!.identifier);
    }

    [Fact]
    public void WhatMakesRoomForAPresentCostsTheTownNoFame()
    {
        MapObject tree = Place.MapObjectsController.FindExistingObject("tree_apple")!;
        Cell cell = tree.Cell;
        int before = State.Player.Prestige;
        Give(new("d_well") { Position = cell }, new(true, false, [cell]));
        Host.Run(2);

        // The next stay counts the town anew.
        ComeBack();
        MapObject present = Place.MapCellsController.GetObject(cell)!;
        Assert.Equal(("d_well", before + present.Prestige), (present.identifier, State.Player.Prestige));
    }

    [Theory]
    [InlineData("d_lantern", 42)]
    [InlineData("b_workshop", 45)]
    public void AHouseMakesRoomForTheAcademyUnlessThePlayerHasBuiltWhereItWouldGo(string standing, int row)
    {
        MapObject cottage = Place.MapCellsController.GetObject(new(66, 45))!;
        cottage.SetActiveLevel(2);
        Place.MapObjectsController.FindExistingObject("b_playerHouse")!.SetActiveLevel(1);
        Place.MapObjectsController.AddObject(standing, new(66, 42), level: 1);
        Host.Run(1);
        PuzzleQuestRewardDescription reward = GameQuestsSingleton.Instance.QuestsManager.Config.Quests.First(static quest => quest.Reward.BuildingInfo.Id == "b_academy").Reward;
        CutsceneCaller.Run(Place, reward.BuildingInfo, reward.Territory, () => calls++);
        Host.Run(5);
        Assert.Equal((1, new Cell(66, row), 2, true), (calls, cottage.Cell, cottage.CurrentLevel.level, cottage.Connectable.IsConnected));
    }

    /// <summary>One lantern stands where the scientist's moon comes, the other in the middle of the street to the ropemaker's house.</summary>
    [Fact]
    public void WhatThePlayerHasPutInTheStorysWayGoesIntoHisStock()
    {
        Place.LocationsManager.OpenLocation(120);
        Place.MapObjectsController.FindExistingObject("b_playerHouse")!.SetActiveLevel(1);
        foreach (Cell cell in (Cell[])[new(69, 55), new(56, 36)])
            Place.MapObjectsController.AddObject("d_lantern", cell, level: 1);
        CutsceneCaller.RunScene(Place, "s01", () => calls++);
        Host.Run(8);
        Assert.Equal(new(68, 55), Place.MapObjectsController.FindExistingObject("b_magicSphere_hill")!.Cell);

        PuzzleQuestRewardDescription reward = GameQuestsSingleton.Instance.QuestsManager.Config.Quests.First(static quest => quest.Reward.BuildingInfo.Id == "b_ropeHouse").Reward;
        CutsceneCaller.Run(Place, reward.BuildingInfo, reward.Territory, () => calls++);
        Host.Run(5);
        Assert.True(Place.MapObjectsController.FindExistingObject("b_ropeHouse")!.Connectable.IsConnected);
        Assert.Equal((2, 2), (calls, State.Player.DecorationsInStore.GetDecorations(DecorationsInStore.StoreType.Stock)["d_lantern"]));
    }

    [Fact]
    public void TheStoryGoesOnWhateverTheRewardNames()
    {
        Give(new("no_such_house"));
        Host.Run(5);
        Assert.Equal(1, calls);
    }

    [Theory]
    [InlineData("s01")]
    [InlineData("s02")]
    [InlineData("s03")]
    [InlineData("s05")]
    [InlineData("s06")]
    [InlineData("s07")]
    [InlineData("d_well")]
    [InlineData("no_such_thing")]
    public void EverySceneOfTheStoryComesToItsEnd(string scene)
    {
        CutsceneCaller.RunScene(Place, scene, () => calls++);
        Host.Run(10);
        Assert.Equal(1, calls);
    }

    [Fact]
    public void TheSphereGrowsOnceHoweverOftenItsScenesArePlayed()
    {
        foreach (string scene in (string[])["s01", "s01", "s02", "s02"])
        {
            CutsceneCaller.RunScene(Place, scene, () => calls++);
            Host.Run(8);
        }
        Assert.Equal((0, 1, true), (Place.GetBuildingCount("b_magicSphere_hill"), Place.GetBuildingCount("b_magicSphere"), State.Player.IsScientistCreature));
    }

    [Fact]
    public void InTheLightOfTheSphereEveryShadowDances()
    {
        CitizensSpawner people = Place.Get<SpecialCitizensController>()!.Citizens;
        DancingShadow[] shadows = [.. new[] { CitizenName.GirlAssistant, CitizenName.Councillor }.Select(name => people.GetOrCreateCitizenByName(name)!.Object.GetInChildren<DancingShadow>()!)];
        Host.Run(1);
        Assert.DoesNotContain(shadows, static shadow => shadow.IsThere);
        CutsceneCaller.RunScene(Place, "s01", () => calls++);
        Host.Run(8);
        Assert.All(shadows, static shadow => Assert.True(shadow.IsThere));
    }

    /// <summary>Also when the game ends between the table and the grove, and the scene is played anew.</summary>
    [Fact]
    public void ThreeTreesTurnOutToBeGuests()
    {
        for (int time = 0; time < 2; time++)
        {
            CutsceneCaller.RunScene(Place, "s05", () => calls++);
            Host.Run(10);
        }
        ScenarioCitizen oak = Place.Get<SpecialCitizensController>()!.Citizens.GetCitizen(CitizenName.GreenWalker2)!;
        Assert.Equal((1, 1), (Place.GetBuildingCount("b_walkerGrove"), Place.GetBuildingCount("d_breakfast")));
        Assert.Null(oak.DisguiseAs(null));
    }

    [Fact]
    public void ThePlayerSeesTheScientistBecomeACreatureBeforeHisMoon()
    {
        CutsceneCaller.RunScene(Place, "s02", () => calls++);
        for (int tenths = 0; Host.World.Find("mossling") == null && tenths < 100; tenths++)
            Host.Run(0.1);
        Assert.InRange(Vector2.Distance(View.Position, Host.World.Find("mossling")!.Node.WorldPosition.AsVector2()), 0, 0.5f);
        Host.Run(2);
        ScenarioCitizen creature = Place.Get<SpecialCitizensController>()!.Citizens.GetCitizen(CitizenName.Creature)!;
        MapObject moon = Place.MapObjectsController.FindExistingObject("b_magicSphere")!;
        Assert.False(creature.MoveModel.IsInside);
        Assert.InRange(Vector2.Distance(creature.Place, moon.Cell.Position + moon.Middle), 0, 3);
    }

    [Fact]
    public void TheStatueKeepsItsCloudsUntilItsSceneAndNeverGetsThemBack()
    {
        Place.LocationsManager.OpenLocation(120);
        State.Player.Save(force: true);
        Start();
        Host.Run(12);
        MapObject statue = Place.MapObjectsController.FindExistingObject("b_mysteryStatue")!;
        Assert.True(Clouds(statue).IsActive);
        CutsceneCaller.RunScene(Place, "s03", () => calls++);
        Host.Run(4);
        Assert.False(Clouds(statue).IsActive);

        // Whoever leaves while they go finds them gone.
        State.Player.IsStatueInClouds = true;
        ComeBack();
        statue = Place.MapObjectsController.FindExistingObject("b_mysteryStatue")!;
        statue.Object.Get<CrystalStatue>()!.RemoveClouds();
        Host.Run(0.5);
        ComeBack();
        Host.Run(1);
        Assert.False(Clouds(Place.MapObjectsController.FindExistingObject("b_mysteryStatue")!).IsActive);

        static SceneObject Clouds(MapObject statue) => statue.Object.Find("clouds")!;
    }

    [Fact]
    public void NothingCanBeBuiltWhereTheShipLandsAgain()
    {
        const string Ship = "b_flyingShip_balloon";
        ComeBack([Record(Ship, 45, 57)]);
        MapObject ship = Place.MapObjectsController.FindExistingObject(Ship)!;
        Cell berth = ship.Cell, next = Place.MapCellsController.FindFreeSpaceAround(new Cell(60, 50).Position, ship);
        CutsceneCaller.MoveFlyingShip(Place, new(Ship) { Position = new(next.X, next.Y) }, () => calls++);
        Host.Run(5);
        Assert.Equal((1, 1, next), (calls, Place.GetBuildingCount(Ship), Place.MapObjectsController.FindExistingObject(Ship)!.Cell));
        Assert.False(Place.MapCellsController.CanBuildOn(berth.Plus(3, 3)));
    }

    [Fact]
    public void AFindLiesInTheTownUntilThePlayerTakesItIntoHisAlbum()
    {
        const string Find = "round_top";
        CutsceneCaller.DropFind(Place, Find, new(50, 50));
        Host.Run(2);
        ComeBack();
        Assert.Equal(0, CountFound());
        Prize find = Place.Prizes.FindPrizeOnMap("collectionreward")!;
        find.Collect();
        find.Collect();
        Host.Run(2);
        Assert.Equal((1, false), (CountFound(), Place.Prizes.HasPrizeOnMap("collectionreward")));

        static int CountFound() => new GameCollectionsManager(State.Player).CurrentCollectionSingleItems.First(static item => item.Id == Find).Count;
    }
}
