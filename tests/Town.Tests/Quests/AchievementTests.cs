/*
 * Checks that deeds in the town are counted once and that a reached level pays its prize once. The
 * tests act through the town itself, by building, storing and finishing, and then ask a
 * GameAchievementManager or its window what came of it. Some start the town again midway, to read
 * a downloaded configuration or to load what was saved.
 */
using Game;
using Quarrowfall.Kit.Windows;
using Quarrowfall.Town.Land.Objects;
using Quests;
using static Quests.GameAchievementLevel;

namespace Quarrowfall.Town.Tests.Quests;

public sealed class AchievementTests : PlayedTown
{
    /// <summary>
    /// Makes a new manager at each use, so what a test finds can't rest on fields of an earlier
    /// one.
    /// </summary>
    private static GameAchievementManager Achievements => new(State.Player);

    private static GameAchievement Find(string id) => GameAchievementConfig.Instance.Achievements.Single(achievement => achievement.Id == id);

    /// <summary>A road is no decoration, and what comes out of the stock has been counted before.</summary>
    [Fact]
    public void WhatIsDoneInTheTownIsCountedOnce()
    {
        Place.BuildReward("b_bakery", Place.MapObjectsController.FindExistingObject("b_bakery")!.Cell, 1);
        Place.BuildReward("b_playerHouse", Place.MapObjectsController.FindExistingObject("b_playerHouse")!.Cell, 2);
        Buy("d_well", null);
        Buy("road", null);
        Place.MapObjectsController.FindExistingObject("d_well")!.Destroyable.StoreObject();
        Buy("d_well", DecorationsInStore.StoreType.Stock);

        // It takes its time, and what is given up has never stood there.
        State.Player.GameCurrency = State.Player.PremiumCurrency = 9999;
        Buy("d_fountain", null);
        Site().Upgrade.Cancel();
        Buy("d_fountain", null);
        // Still 1: the well counts once, the road and the well out of the stock add nothing, and
        // the first fountain was cancelled while the second isn't finished.
        Assert.Equal(1, Achievements.GetValue(GameAchievementManager.Decor));
        Site().Upgrade.FinishNow();
        Assert.Equal((1, 1, 2), (Achievements.GetValue(GameAchievementManager.Built), Achievements.GetValue(GameAchievementManager.BuildingsUpgraded), Achievements.GetValue(GameAchievementManager.Decor)));

        // Single throws unless exactly one object is being upgraded, so the cancelled fountain
        // must no longer be among them.
        static MapObject Site() => Place.MapObjectsController.Objects.Single(static thing => thing.Upgrade.Upgrading);

        static void Buy(string id, DecorationsInStore.StoreType? shelf) => Place.MapObjectsController.Build(Place.MapBuildingProcessController.Start(id, shelf)!);
    }

    [Fact]
    public void AnAchievementWithoutLevelsIsLeftOut()
    {
        // The first entry has no levels, so only one row may be left of two. The download comes
        // before the start, so that the new town is built on it.
        Download("default-puzzle_gameachivment", """{"achivment": [{"id": "empty"}, {"id": "build", "listLevels": [{"count": 3}]}]}""");
        StartInTown();
        DialogsManager.GetWindowFSMLumoUI(AchievementsWindow.WindowName).Show();
        Host.Run(1);
        Assert.Single(Host.World.FindAll<AchievementsItemLumoUI>());
    }

    [Fact]
    public void HousesOfTheStoryCountAlsoInSavesWithoutACounter()
    {
        Assert.Equal(0, Achievements.Progress(Find("build")));
        State.Player.UsedQuests = new() { ["loc00"] = "1" };
        // The test has built nothing itself, so the used quest alone has to raise the progress
        // from 0 to at least 2.
        GameQuestsSingleton.Instance.QuestsManager.LoadUsed();
        Assert.InRange(Achievements.Progress(Find("build")), 2, 10);
    }

    [Fact]
    public void AReachedLevelStaysSoAndPaysOnce()
    {
        GameAchievement wells = Find("wells");
        Place.AddObject("d_well");
        Achievements.UpdateStatus();
        Assert.Equal((LevelStatus.Done, LevelStatus.Active), (Achievements.GetStatus(wells.Levels[0]), Achievements.GetStatus(wells.Levels[1])));
        // With the wells gone, Done can't be worked out anew from what stands there and has to
        // come from the save. ToArray keeps the loop going even if storing changes Objects.
        foreach (MapObject well in Place.MapObjectsController.Objects.Where(static thing => thing.identifier == "d_well").ToArray())
            well.Destroyable.StoreObject();
        State.Player.Save(force: true);
        StartInTown();
        int coins = State.Player.PremiumCurrency;
        // The first call pays and closes the level, the second finds it closed, and the third asks
        // for one that isn't reached. Together they bring a single prize.
        Achievements.TakePrize(wells.Levels[0]);
        Achievements.TakePrize(wells.Levels[0]);
        Achievements.TakePrize(wells.Levels[1]);
        Assert.Equal((coins + wells.Levels[0].Prize, LevelStatus.Closed), (State.Player.PremiumCurrency, Achievements.GetStatus(wells.Levels[0])));
    }
}
