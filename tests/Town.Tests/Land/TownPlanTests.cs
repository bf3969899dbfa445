using Game;
using Quarrowfall.Kit.Storage;
using Quarrowfall.Town.Land.Grid;
using Quarrowfall.Town.Land.Objects;
using Quests;

namespace Quarrowfall.Town.Tests.Land;

/// <summary>What towns that exist already get from a newer plan of the town.</summary>
public sealed class TownPlanTests : PlayedTown
{
    private static MapObject? At(int x, int y) => Place.MapCellsController.GetObject(new(x, y));

    [Fact]
    public void OnlyWhatLiesInTheDarkFollowsANewPlan()
    {
        string version = State.Player.MapVersion;
        Cell dark = Place.MapObjectsController.Objects.First(static thing => thing.identifier == "tree_apple" && thing.LocationId > Place.LocationsManager.CurrentLocationId).Cell;
        int hidden = CountHidden();
        Assert.True(hidden > 0);

        // A town of an earlier version: the player has built where the plan has trees, and its dark districts hold one lantern.
        Table unknown = Record("b_ofALaterVersion", 40, 40);
        List<object?> town = [Record("b_cottage", 45, 57, 2), Record("d_lantern", dark.X, dark.Y), unknown];
        ComeBack([.. town]);
        Assert.Equal((1, 2), (CountHidden(), Place.MapObjectsController.Objects.Count));
        State.Player.MapVersion = "";
        ComeBack([.. town]);
        Assert.Equal((hidden, hidden + 1, version), (CountHidden(), Place.MapObjectsController.Objects.Count, State.Player.MapVersion));
        Assert.Equal(("b_cottage", 2), (At(45, 57)!.identifier, At(45, 57)!.CurrentLevel.level));
        Assert.Contains(unknown, State.Player.Map.List("objects"));
        Assert.Equal(Place.MapObjectsController.CountPrestige() + State.Player.BonusPrestige, State.Player.Prestige);
    }

    /// <summary>What stood in the dark was worth more in the old plan.</summary>
    [Fact]
    public void ANewPlanNeverCostsFame()
    {
        Cell[] dark = [.. Place.MapCellsController.Cells.Where(static cell => cell.LocationId > Place.LocationsManager.CurrentLocationId).Select(static cell => cell.Cell).Take(200)];
        ComeBack([.. dark.Select(static cell => Record("d_lantern", cell.X, cell.Y))]);
        int fame = State.Player.Prestige;
        State.Player.MapVersion = "";
        ComeBack();
        Assert.Equal(fame, State.Player.Prestige);
    }

    [Fact]
    public void AMissingHouseOfTheStoryComesBackAsTheRuinThatItWas()
    {
        ComeBack([Record("b_cottage", 50, 60), Record("d_lantern", 64, 46)]);
        Place.AddMissing("b_collectorHouse");
        Assert.Equal(("b_collectorHouse", 0), (At(63, 45)!.identifier, At(63, 45)!.CurrentLevel.level));
        Assert.Equal(1, State.Player.DecorationsInStore.GetDecorations(DecorationsInStore.StoreType.Stock)["d_lantern"]);

        // Where a house stands the next free ground has to do, and what stands beside the house stays.
        ComeBack([Record("b_workshop", 64, 45), Record("d_lantern", 63, 45)]);
        Place.AddMissing("b_collectorHouse");
        MapObject found = Place.MapObjectsController.FindExistingObject("b_collectorHouse")!;
        Assert.Equal(("d_lantern", "b_workshop", 0, 9), (At(63, 45)!.identifier, At(64, 45)!.identifier, found.CurrentLevel.level, found.Footprint.Count(cell => Place.MapCellsController.GetObject(cell) == found)));
    }

    [Fact]
    public void ARewardNeitherLowersNorSkipsALevel()
    {
        ComeBack([Record("b_cottage", 45, 57)]);
        List<int> levels = [];
        foreach (int reward in (int[])[3, 1, 3, 2])
            levels.Add(Place.BuildReward("b_cottage", new(45, 57), reward)!.CurrentLevel.level);
        Assert.Equal([2, 2, 3, 3], levels);
    }

    /// <summary>Else it would be built on the next free ground, where nobody has thought of it.</summary>
    [Fact]
    public void InANewTownEveryRewardOfTheStoryFindsItsOwnPlaceFree()
    {
        Place.LocationsManager.OpenAllLocations();
        foreach (Puzzle chapter in GameQuestsSingleton.Instance.QuestsManager.Config.Puzzles)
            foreach (BuildingDescription reward in chapter.Quests.Where(static quest => quest.Reward.Type == PuzzleQuestRewardDescription.RewardType.Building).Select(static quest => quest.Reward.BuildingInfo)
                .Append(chapter.Reward.BuildingInfo).Where(static reward => reward.HasPlace && !reward.IsUpgrade))
            {
                Assert.Equal((chapter.ID, reward), (chapter.ID, Place.WithPlace(reward)));
                Place.BuildReward(reward.Id, reward.Position, reward.Level);
            }
    }

    private static int CountHidden() => Place.MapObjectsController.Objects.Count(static thing => thing.LocationId > Place.LocationsManager.CurrentLocationId);
}
