using System.Numerics;
using Game;
using Quarrowfall.Engine.Audio;
using Quarrowfall.Engine.Particles;
using Quarrowfall.Engine.Scenes;
using Quarrowfall.Kit.Storage;
using Quarrowfall.Kit.Windows;
using Quarrowfall.Town.Land.Ambience;
using Quarrowfall.Town.Land.Buildings;
using Quarrowfall.Town.Land.Objects;
using Quarrowfall.Town.Land.Popups;
using Quarrowfall.Town.LiveOps.Daily;
using Tutorial = Tutorials.Tutorial;

namespace Quarrowfall.Town.Tests.Land;

/// <summary>Buildings that do more than stand there.</summary>
public sealed class SpecialBuildingsTests : PlayedTown
{
    public SpecialBuildingsTests() => StartAfterStory();

    private static MapObject The(string identifier) => Place.MapObjectsController.FindExistingObject(identifier)!;

    private static int CountStock() => The("b_storage").Node.Children.First(static part => part.Object.Name == "stock").Children.Count(static stage => stage.Object.IsActive);

    [Fact]
    public void StoragesShowHowFullTheyAreAndWindKeepsHousesGoing()
    {
        ComeBack([Record("b_storage", 45, 57), Record("b_windPower", 51, 57), Record("b_cottage", 56, 57), Record("b_tavern", 40, 57, 0), Record("tree_apple", 48, 62)]);
        TownResources resources = State.Player.TownResources;
        Assert.Equal((3, 3, 80, 10), (resources.CountBuildings, resources.MaxCountBuildings, resources.GetResourceStorageCapacity(ResourceType.Metal1), resources.GetResourceStorageCapacity(ResourceType.Metal2)));
        Assert.Equal(0, CountStock());
        foreach (ResourceType type in (ResourceType[])[ResourceType.Metal1, ResourceType.Stone1, ResourceType.Water1, ResourceType.Mushroom1])
            resources[type] = 80;
        resources.UpdateStorages();
        Assert.Equal(3, CountStock());

        // Everything is in the yard while somebody works on the house.
        The("b_storage").Upgrade.Upgrade();
        Host.Run(0.1f);
        Assert.Equal(0, CountStock());
        The("b_storage").Upgrade.FinishNow();
        Host.Run(0.1f);
        Assert.Equal((3, 130), (CountStock(), resources.GetResourceStorageCapacity(ResourceType.Metal1)));
    }

    /// <summary>Dust stood beside the time of the town hall's coins. Its save doesn't have to tell what it makes.</summary>
    [Fact]
    public void TheButtonOfABuildingShowsWhatItMakes()
    {
        double now = State.Player.RealTime;
        State.Player.Map = new() { ["objects"] = new List<object?> { Record("b_townHall", 45, 57) }, ["gardens"] = new List<object?> { new Table { ["identifier"] = "b_townHall", ["craft_start"] = now, ["craft_end"] = now + 3600 } } };
        ComeBack();
        OpenTown.WaitFor(Host);
        Place.MapObjectsController.Select(The("b_townHall"));
        Host.Run(1);
        SceneObject price = Host.World.Find("garden")!.Find("price")!;
        Assert.Equal((true, true, false), (price.IsActiveInScene, price.Find("coin")!.IsActive, price.Find("dust")!.IsActive));
    }

    /// <summary>Its scaffold stands on the ground.</summary>
    [Fact]
    public void TheWonderTowerHoversOnlyWhileNobodyWorksOnIt()
    {
        ComeBack([Record("b_wonderTower", 45, 57)]);
        MapObject tower = The("b_wonderTower");
        Node floor = tower.CurrentLevel.Node;
        Assert.True(Moves());
        tower.Upgrade.Upgrade();
        Assert.False(Moves());
        Vector3 still = floor.LocalPosition;
        tower.Upgrade.Cancel();
        Host.Step();
        Assert.True(Vector3.Distance(still, floor.LocalPosition) < 0.01f && Moves());

        bool Moves()
        {
            Vector3 before = floor.LocalPosition;
            Host.Run(0.5);
            return floor.LocalPosition != before;
        }
    }

    [Fact]
    public void StarsFollowTheirBowlToTheNextPond()
    {
        ComeBack([Record("d_starbowl", 48, 33)]);
        Host.Run(0.1f);
        BathingStars stars = The("d_starbowl").Object.GetInChildren<BathingStars>()!;
        Assert.Equal((true, false), (AreIn(40), AreIn(20)));
        The("d_starbowl").SetPosition(new(30, 55));
        Host.Run(0.1f);
        Assert.Equal((false, true), (AreIn(40), AreIn(20)));

        // Only a new bowl makes the water foam over.
        Assert.False(IsFoaming());
        Place.MapObjectsController.Remove(The("d_starbowl"));
        Place.BuildReward("d_starbowl", new(48, 33), level: 1);
        Host.Run(0.1f);
        Assert.True(IsFoaming());

        static bool IsFoaming() => The("d_starbowl").Object.GetAllInChildren<ParticleSystem>().Any(static foam => foam.IsPlaying);

        bool AreIn(byte district) => Place.MapCellsController.Cells.Any(cell => cell.IsUnavailable && cell.LocationId == district && stars.Bounds.Contains(cell.Cell.Position));
    }

    [Fact]
    public void TheAirshipFliesOnceItsBalloonsAreThereAndComesBack()
    {
        ComeBack([Record("b_flyingShip_balloon", 41, 70)]);
        Host.Run(0.1f);
        Place.BuildReward("d_balloons", new(45, 71), level: 1);
        Host.Run(3);
        Assert.Equal("town/flying_ship_berth", The("b_flyingShip_balloon").CurrentLevel.Picture.Sprite!.Path);
        Host.Run(15);
        Assert.Equal("town/flying_ship", The("b_flyingShip_balloon").CurrentLevel.Picture.Sprite!.Path);
    }

    [Fact]
    public void ALaboratoryRestsWhileItIsRebuilt()
    {
        ComeBack([Record("b_laboratory", 45, 57), Record("b_academy", 51, 57)]);
        OpenTown.WaitFor(Host);
        BonusesCrafting queue = State.Player.Bonuses.Craftings[0], other = State.Player.PassiveBonuses.Craftings[0];
        queue.Add((int)BonusType.StepPlus1, 100);
        other.Add((int)PassiveBonusType.StepPlus, 100);
        Host.Run(1);
        MapObject laboratory = The("b_laboratory");
        Assert.Equal((true, true), (laboratory.Popups.IsPopupVisible<ProgressBar>(), The("b_academy").Popups.IsPopupVisible<ProgressBar>()));

        // A window hides the bar, and the work is heard as before.
        WindowAnimationController window = DialogsManager.GetWindowFSMLumoUI("SarvikSettingsWindow");
        window.Show();
        Host.Run(2);
        window.Hide();
        Host.Run(2);
        Assert.Single(Sound.Played, "laboratory_building_tesla");
        Assert.True(laboratory.Popups.IsPopupVisible<ProgressBar>());

        laboratory.Upgrade.Upgrade();
        Host.Run(0.1f);
        float left = queue.Craftings[0].CurentLeftTime;
        Host.Run(5);
        Assert.Equal((left, false), (queue.Craftings[0].CurentLeftTime, laboratory.Popups.IsPopupVisible<ProgressBar>()));
        Assert.InRange(other.Craftings[0].CurentLeftTime, left - 6, left - 4);

        // The house was ready three seconds ago, and the work has gone on since then.
        laboratory.Upgrade.EndIn(-3);
        Host.Run(0.1f);
        Assert.InRange(queue.Craftings[0].CurentLeftTime, left - 4, left - 2.5f);
        Assert.True(laboratory.Object.Get<Laboratory>()!.IsCrafting);
    }

    [Fact]
    public void TheStarWaitsInTheNetsUntilTheLighthouseIsReady()
    {
        ComeBack([Record("d_nets", 45, 57), Record("b_lighthouse", 51, 57)]);
        Host.Run(1);
        Assert.True(StarIn("d_nets").Object.IsActiveInScene);
        Place.BuildReward("b_lighthouse", new(51, 57), 2);
        Host.Run(3);
        Assert.Equal((false, true), (StarIn("d_nets").Object.IsActiveInScene, StarIn("b_lighthouse").Object.IsActiveInScene));
        ComeBack();
        Host.Run(1);
        Assert.False(StarIn("d_nets").Object.IsActiveInScene);

        static WetStar StarIn(string home) => The(home).Object.GetInChildren<WetStar>(includeInactive: true)!;
    }

    [Fact]
    public void TheBonusThatWasLeftForLaterWaitsAtThePlayersHouse()
    {
        Tutorial.CompleteAllTutorials();
        ComeBack([Record("b_playerHouse", 45, 57)]);
        new DailyController(State.Player).Clear();
        Host.Run(4);
        OpenTown.ClosePopups();
        Host.Run(4);
        Assert.True(The("b_playerHouse").Popups.IsPopupVisible<InformerDaily>());

        // It makes room for the house's name at once.
        Place.MapObjectsController.Select(The("b_playerHouse"));
        Host.Step();
        Assert.False(The("b_playerHouse").Popups.IsPopupVisible<InformerDaily>());
        Place.MapObjectsController.UnselectCurrent();
        Host.Run(2);
        Assert.True(The("b_playerHouse").Popups.IsPopupVisible<InformerDaily>());

        // The window hides it, and it doesn't come back with the town's screen.
        WindowAnimationController window = DialogsManager.GetWindowFSMLumoUI(DailyBonusWindow.WindowName);
        window.Show();
        Host.Run(2);
        new DailyController(State.Player).TakeReward();
        window.Hide();
        for (int frame = 0; frame < 90; frame++)
        {
            Host.Step();
            Assert.False(The("b_playerHouse").Popups.IsPopupVisible<InformerDaily>());
        }
    }
}
