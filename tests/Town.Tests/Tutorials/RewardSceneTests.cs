using Game;
using Game.Cutscenes;
using Quarrowfall.Engine.Scenes;
using Quarrowfall.Kit.Storage;
using Quarrowfall.Town.Land;
using Quarrowfall.Town.Land.Grid;
using Quarrowfall.Town.Land.Objects;
using Quests;

namespace Quarrowfall.Town.Tests.Tutorials;

public sealed class RewardSceneTests : PlayedTown
{
    private int calls;

    private void Give(BuildingDescription building, TerritoryDescription? territory = null) =>
        CutsceneCaller.Run(Place, new(building) { Territory = territory ?? TerritoryDescription.None }, () => calls++);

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
    public void ANewHouseTakesThePlaceOfWhatStoodThereAndIsSavedWithItsCoins()
    {
        Cell cell = Place.MapObjectsController.FindExistingObject("d_bench")!.Cell;
        State.Player.WasCurrentQuestRewarded = false;
        GameState? saved = null;
        CutsceneCaller.Run(
            Place, new(new("d_well") { Position = new(cell.X, cell.Y), PremiumCoinsCount = 5 }) { Territory = new(true, false, [new(cell.X, cell.Y)]) }, () => Host.World.Post(() => saved = new()));
        Host.Run(1);

        // What a hard kill in the next frame would leave on the disk.
        Assert.Equal((255, true), (saved!.PremiumCurrency, saved.WasCurrentQuestRewarded));
        Assert.Contains(saved.Map.List("objects").OfType<Table>(), record => record.Text("identifier") == "d_well" && (record.Int("x"), record.Int("y")) == (cell.X, cell.Y));
        Assert.Equal("d_well", Place.MapCellsController.GetObject(cell)!.identifier);
    }

    [Fact]
    public void TheStoryGoesOnWhateverTheRewardNames()
    {
        Give(new("no_such_house"));
        Host.Run(5);
        Assert.Equal(1, calls);
    }
}
