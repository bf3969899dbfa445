using Quarrowfall.Player.Rewards;
using Quarrowfall.Town.Land;
using Quarrowfall.Town.Land.Ambience;
using Quarrowfall.Town.Land.Grid;
using Quarrowfall.Town.Land.Objects;
using Quarrowfall.Town.Reports;
using Quarrowfall.Town.Ui.Hud;
using Quests;

namespace Game.Cutscenes;

/// <summary>Magic fills the screen; what stood there fades away, and the earned building appears.</summary>
internal static class CreateBuildingScene
{
    /// <summary>Seconds in which something fades, and for which the player can only watch.</summary>
    private const float FadeTime = 0.6f, AppearTime = 0.15f, WatchTime = 3;

    private const int MostFlyingCoins = 8;

    /// <param name="middleCallback">Runs as soon as the building stands.</param>
    public static IEnumerator<Wait> Play(Map map, BuildingDescription building, TerritoryDescription territory, Action middleCallback)
    {
        SceneObject magic = Resources.Load<SceneObject>("Prefabs/build_upgrade_effect")!.Clone(FlyingPrize.Sky);
        magic.Get<Animator>()!.Play("HightStar");
        Sound.Play("building_complete");
        TouchLocker.Lock();
        try
        {
            // The counters come back alone, to take in what the building is worth.
            GameScreen.Current.ShowCounters();
            MapObject? old = building.IsUpgrade ? map.MapObjectsController.FindExistingObject(building.Id) : null;
            MapObject[] leaving = territory.IsCleaned
                ? [.. territory.Cells.Select(cell => map.MapCellsController.GetObject(new((int)cell.X, (int)cell.Y))).OfType<MapObject>().Distinct()]
                : [];
            foreach (MapObject thing in leaving)
                thing.Fade(1, 0, FadeTime);
            if (old != null && leaving.Length == 0)
                old.Fade(1, 0, FadeTime);
            yield return Wait.Seconds(FadeTime);

            // The building, what it pays and the note that the reward was given are saved in one piece: else it would be paid again.
            State.Player.SaveTogether(() =>
            {
                List<Cell> freed = [.. leaving.SelectMany(static thing => thing.Footprint)];
                Clear(map, leaving);
                foreach (HouseMoveDescription move in territory.Moves)
                    map.StepAside(move);
                Cell place = old != null ? old.Cell : new((int)building.Position.X, (int)building.Position.Y);
                MapObject? built = map.BuildReward(building.Id, place, building.Level);
                if (built != null)
                {
                    built.Fade(0, 1, AppearTime);
                    GiveCoins(built, building.PremiumCoinsCount);
                }
                foreach (StreetDescription street in territory.Streets)
                    map.LayStreet(street);
                if (territory.IsFilled)
                    Block(map, freed);
                middleCallback();
            });
            yield return Wait.Seconds(WatchTime);
        }
        finally
        {
            // Also when the player is led out of the town meanwhile.
            TouchLocker.Unlock();
            magic.Destroy();
        }
    }

    /// <summary>What the player could have kept isn't lost.</summary>
    private static void Clear(Map map, IEnumerable<MapObject> leaving)
    {
        foreach (MapObject thing in leaving)
            if (thing.storable)
                thing.Destroyable.StoreObject();
            else
                map.MapObjectsController.Remove(thing);
    }

    /// <summary>Nothing can be built there from now on.</summary>
    private static void Block(Map map, IEnumerable<Cell> freed)
    {
        foreach (Cell cell in freed)
            if (map.MapCellsController.IsEmpty(cell))
                map.MapObjectsController.AddObject("unavailableCell", cell, level: 1);
    }

    private static void GiveCoins(MapObject built, int coins)
    {
        if (coins <= 0)
            return;
        TownReports.RewardBuilt(built, coins);
        State.Player.WasCurrentQuestRewarded = true;
        State.Player.PremiumCurrency += coins;
        GameScreen.Current.Receive(nameof(RewardName.coin), "ui/icon_coin", built.Node, Math.Min(coins, MostFlyingCoins));
    }
}
