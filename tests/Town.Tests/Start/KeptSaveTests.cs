using Game;
using MatchGame;
using Quarrowfall.Engine.Assets;
using Quarrowfall.Kit.Storage;
using Quarrowfall.Player.Publishing;
using Quarrowfall.Player.Store;
using Quarrowfall.Town.Land.Gardens;
using Quarrowfall.Town.Land.Objects;
using Quarrowfall.Town.Land.Prestige;
using Quarrowfall.Town.LiveOps.Daily;
using Quarrowfall.Town.LiveOps.Events;
using Quarrowfall.Town.LiveOps.Mails;
using Quests;

namespace Quarrowfall.Town.Tests.Start;

/// <summary>Where the code asks for another key or kind than saves hold, the value begins anew for everybody, and nothing else would tell.</summary>
public sealed class KeptSaveTests
{
    private static readonly string Folder = Path.Combine(FolderSource.FindBuiltIn(), "../tests/Town.Tests/Start/KeptSave");

    /// <summary>What is saved since the kept save was made, as the game writes it: ["pets"] = 3.</summary>
    private static readonly Table Younger = [];

    /// <summary>A player of version 1.4.0 in the last chapter, who has some of everything.</summary>
    [Fact]
    public void WhatPlayersHaveIsStillTheirs()
    {
        // An hour after the save was written.
        using GameRun run = new();
        run.Leave(new DateTime(2026, 6, 1, 13, 0, 0, DateTimeKind.Utc));
        string[] newcomer = Belongings(run.Player);

        Table save = (Table)BinMsg.Decode(File.ReadAllBytes(Path.Combine(Folder, "prefs-gamestate.txt")))!;
        Prefs.Save(GameState.StoreId, new([.. save, .. Younger]));
        run.LosePower(0);
        string[] has = Belongings(run.Player);
        Assert.Equal(File.ReadAllLines(Path.Combine(Folder, "belongings.txt")), has);

        // What a new player has, too, would be missed by nobody, and neither would a value that stands nowhere here.
        Assert.Empty(has.Intersect(newcomer));
        run.Player.Save(force: true);
        Assert.Equal(save.Keys.Concat(Younger.Keys).Order(), Prefs.Load(GameState.StoreId).Values.Keys.Order());
    }

    /// <summary>A line for each property of the player's state that can be set, and for each thing that only others can tell.</summary>
    private static string[] Belongings(GameState player) =>
    [
        .. Values(player),
        .. Values(player.GamePush),
        $"Boosters: {Three(player.GetStartingBonusCount)}",
        $"Boosters explained: {Three(player.GetStartingBonusTutorialShownCount)}",
        $"Boosters used: {Three(player.GetUseBonus)}",
        $"Made boosters: {player.Bonuses[BonusType.StepPlus1]}",
        $"Learned advantages: {player.PassiveBonuses[PassiveBonusType.Mining]}",
        .. player.Bonuses.Craftings.Concat(player.PassiveBonuses.Craftings).SelectMany(Orders),
        $"Water: {player.TownResources[ResourceType.Water1]}",
        $"Look of blue chips: {player.ElementLevels.GetLevelByKey(ItemLevel.ElementKey.Blue)}",
        $"Stored benches: {player.DecorationsInStore.GetDecorations(DecorationsInStore.StoreType.Stock).GetValueOrDefault("d_bench")}",
        $"Won lanterns: {player.DecorationsInStore.GetDecorations(DecorationsInStore.StoreType.Gift).GetValueOrDefault("d_lantern")}",
        $"Days since the first: {player.DaysSinceFirstRun()}",
        $"Days since a prize: {player.Days.DaysSince("prize")}",
        $"Rewarded for an account: {player.GotRewardForAction(GameState.SignedIn)}",
        $"People wish: {player.GetFlagValues("wishes")}",
        $"Bought: {new PurchaseRecords(player).AmountOf("coins_1")}",
        $"Open payments: {JsonHelper.Write(new UserBehavior(player).Info.UncheckPayOrders)}",
        $"Wins in an event: {new UserBehavior(player).Info.WinCounter}",
        $"Mails: {string.Join(", ", new GameMails(player).Mails)}",
        $"Next daily bonus: {new DailyController(player).CurrentDay}",
        $"Quest: {QuestOfStory()}",
        $"Brought from the board: {JsonHelper.Write(Match3Result.Load())}",
        $"Album: {new GameCollectionsManager(player).CurrentCollectionSingleItems.Sum(static item => item.Count)}",
        $"Wonders: {new GameCollectionsManager(player).CurrentCollectionCompositeItems.Sum(static item => item.Count)}",
        $"Houses built: {new GameAchievementManager(player).GetValue(GameAchievementManager.Built)}",
        $"Houses improved: {new GameAchievementManager(player).GetValue(GameAchievementManager.BuildingsUpgraded)}",
        $"Decorations built: {new GameAchievementManager(player).GetValue(GameAchievementManager.Decor)}",
        $"First star for houses: {new GameAchievementManager(player).GetStatus(GameAchievementConfig.Instance.Achievements[0].Levels[0])}",
        $"Spheres for ranks: {PrestigeRanksManager.GetBuildingPrizeAmount("d_sphere")}",
        $"Fair: {new GameEventsState(player).IsCompleteLevel("fair", "fair_1")}",
        $"Fair's chest: {new GameEventsState(player).IsFinishEvent("fair")}",
        $"Fair's people: {new GameEventsState(player).IsCompleteDialog("fair")}",
        .. Values(new GameFinisherState(player)),
        $"Round: {new GameFinisherState(player).CurrentPlayFinisherId}",
        $"Round's level: {new GameFinisherState(player).IsCompleteLevel("fin02_1")}",
        $"Round's people: {new GameFinisherState(player).IsCompleteDialog("fin02")}",
        $"Round's decoration: {new GameFinisherState(player).GetRewardDecorCount("d_well")}",
        $"Unlimited lives: {player.Energy.InfinitySecond}",
        $"Lives: {LivesAfterUnlimited(player.Energy)}",
        .. SavedThing.AllOf(player.Map).Where(static thing => thing is { Upgrade: not null } or { Clearing: not null } or { Look: not null })
            .Select(static thing => $"In the town: {JsonHelper.Write(thing.ToTable())}"),
        $"Work in the town hall: {GardenCraft.AllOf(player.Map).FirstOrDefault(static craft => craft.Building == "b_townHall")}",
    ];

    private static IEnumerable<string> Values(object owner) => owner.GetType().GetProperties()
        .Where(static property => property.SetMethod is { IsPublic: true } && property.Name != nameof(GameState.Synchronized))
        .Select(property => $"{property.Name}: {(property.GetValue(owner) is Table table ? table.Count : JsonHelper.Write(property.GetValue(owner)))}");

    private static string Three(Func<int, int> count) => $"{count(0)}, {count(1)}, {count(2)}";

    private static IEnumerable<string> Orders(BonusesCrafting queue, int number) =>
    [
        .. queue.Craftings.Select(order => $"Order {number}: {order.Count} of kind {order.BonusType} in {order.TotalTime} s"),
        $"Room for orders {number}: {queue.QueueSize}",
    ];

    private static string QuestOfStory()
    {
        GameQuestsManager story = new();
        story.LoadUsed();
        return $"{story.CurrentQuest?.ID}, {story.Phase}";
    }

    private static string LivesAfterUnlimited(EnergyState energy)
    {
        energy.OffEnergyInfinity();
        return $"{energy.GetCurrentEnergy()}, the next one in {energy.TimeLeftToZero()} s";
    }
}
