/*
 * Runs the reward scene as a coroutine: Play locks touches, fades out what is in the way, places
 * the building, pays its coins, calls back and unlocks. GiveCoins leaves the flying coins to a
 * routine on the hud, which runs beside Play's own waiting. Play must run to its end, since its
 * last steps release the touch lock and the effect.
 */
using Quarrowfall.Game.Town;
using Quarrowfall.Game.Ui.Hud;
using Quarrowfall.Game.Ui.Hud.Counters;
using Quests;

namespace Game.Cutscenes;

/// <summary>Magic fills the screen; what stood there fades away, and the earned building appears.</summary>
internal static class CreateBuildingScene
{
    /// <summary>Seconds in which something fades, and for which the player can only watch.</summary>
    private const float FadeTime = 0.6f, WatchTime = 3;

    private const int MostFlyingCoins = 8;

    public static IEnumerator<Wait> Play(Map map, BuildingDescription building, TerritoryDescription territory, Action callback)
    {
        SceneObject magic = Resources.Load<SceneObject>("Prefabs/build_upgrade_effect")!.Clone(FlyingPrize.Sky);
        magic.Get<Animator>()!.Play("HightStar");
        Sound.Play("building_complete");
        TouchLocker.Lock();

        MapObject? old = building.IsUpgrade ? map.MapObjectsController.FindExistingObject(building.Id) : null;
        // A thing that covers several cells is found once for each; Distinct keeps it from being
        // faded and removed twice, and OfType drops empty cells.
        MapObject[] inTheWay = territory.IsCleaned
            ? [.. territory.Cells.Select(cell => map.MapCellsController.GetObject(new((int)cell.X, (int)cell.Y))).OfType<MapObject>().Distinct()]
            : [];
        if (old != null && inTheWay.Length == 0)
            old.Fade(1, 0, FadeTime);
        foreach (MapObject thing in inTheWay)
            thing.Fade(1, 0, FadeTime);
        yield return Wait.Seconds(FadeTime);

        // Removed only after the fade, and before the new building needs the cells.
        foreach (MapObject thing in inTheWay)
            map.MapObjectsController.Remove(thing);
        MapObject? built = map.BuildReward(building.Id, new((int)building.Position.X, (int)building.Position.Y), building.Level);
        // Without a building no coins are paid, yet the callback and the unlocking still follow.
        if (built != null)
        {
            built.Fade(0, 1, FadeTime);
            Sound.Play("salute_new");
            GiveCoins(built, building.PremiumCoinsCount);
        }
        callback();
        yield return Wait.Seconds(WatchTime);
        TouchLocker.Unlock();
        magic.Destroy();
    }

    private static void GiveCoins(MapObject built, int coins)
    {
        if (coins <= 0)
            return;
        // The full sum is credited before the show: of 20 coins all count, but 8 fly.
        State.Player.PremiumCurrency += coins;
        LguiHud hud = LguiHud.Current!;
        hud.Run(ShowCoins(hud, built.Top, coins));
    }

    private static IEnumerator<Wait> ShowCoins(LguiHud hud, Vector3 from, int coins)
    {
        yield return Wait.For(hud.ShowCoinsIndicator());
        FlyingPrize.Fly("ui/icon_coin", from, hud.m_CoinsAreaButton.Node, Math.Min(coins, MostFlyingCoins));
        yield return Wait.Seconds(hud.m_CoinsIndicatorAnimationTime);
        yield return Wait.For(hud.HideCoinsIndicator());
    }
}
