/*
 * Checks what the player's state keeps, gives and refuses, using a GameRun that starts the game on
 * an empty folder and a clock moved by the test. A test changes run.Player, then restarts with
 * Leave or opens a second GameState over the same folder to see what was really written. Leave
 * replaces run.Player, so a reference taken earlier still shows the old state. The nested Server
 * and Prices stand in for a server's answers and for a configuration file.
 */
using Game;
using Quarrowfall.Engine.Hosting;
using Quarrowfall.Kit.Messages;
using Quarrowfall.Kit.Storage;
using Quarrowfall.Player.Rewards;

namespace Quarrowfall.Player.Tests;

public sealed class GameStateTests : IDisposable
{
    private readonly GameRun run = new();

    public void Dispose() => run.Dispose();

    [Fact]
    public void ANewPlayerStartsWithWhatTheGameGives()
    {
        GameState player = run.Player;
        Assert.Equal((1000, 250, 1, 0, 1), (player.GameCurrency, player.PremiumCurrency, player.Level, player.QuestStars, player.PrestigeRank));
        Assert.Equal(0, player.DaysSinceFirstRun());
        Assert.Equal(0, player.ElementLevels.GetLevelByKey(ItemLevel.ElementKey.Red));
        Assert.Empty(player.UsedQuests);
        Assert.False(player.HasKey("citizenTasks"));
    }

    [Fact]
    public void WhatWasReachedIsThereAtTheNextStart()
    {
        GameState player = run.Player;
        player.Name = "Mill Town";
        player.GlobalScore = 123_456;
        player.SetStartingBonusCount(2, 7);
        player.UsedQuests = new() { ["1q1"] = 2 };
        player.ElementLevels.SetLevelByKey(ItemLevel.ElementKey.Blue, 3);
        player.ElementLevels.AddShowElementReminder(ItemLevel.ElementKey.Blue, 3);
        player.DecorationsInStore.AddInStore(DecorationsInStore.StoreType.Gift, "deco_lantern", 2);
        run.Leave(60);

        // Leave has closed the first world and built another, so these values can only have come
        // through the save.
        GameState later = run.Player;
        Assert.NotSame(player, later);
        Assert.Equal(("Mill Town", 123_456, 7, 2), (later.Name, later.GlobalScore, later.GetStartingBonusCount(2), later.UsedQuests["1q1"]));
        Assert.Equal(3, later.ElementLevels.GetLevelByKey(ItemLevel.ElementKey.Blue));
        Assert.True(later.ElementLevels.IsShowElementReminder(ItemLevel.ElementKey.Blue, 3));
        // The 60 seconds passed to Leave lie between closing and starting, and are measured by the
        // game itself.
        Assert.Equal(60, later.TimeOutsideTheGame, 0.1);
        // Two lanterns were stored under one id. Each call takes one away, so the second empties
        // the store and a third has to throw.
        later.DecorationsInStore.RemoveFromStore(DecorationsInStore.StoreType.Gift, "deco_lantern");
        later.DecorationsInStore.RemoveFromStore(DecorationsInStore.StoreType.Gift, "deco_lantern");
        Assert.Empty(later.DecorationsInStore.GetDecorations(DecorationsInStore.StoreType.Gift));
        Assert.Throws<ArgumentException>(() => later.DecorationsInStore.RemoveFromStore(DecorationsInStore.StoreType.Gift, "deco_lantern"));
    }

    [Fact]
    public void MoneyIsSavedAtOnceAndASaveThatWentWrongFallsBack()
    {
        run.Player.PremiumCurrency += 5;
        // Nothing has asked for a save here. A second state reading 250 + 5 from the folder shows
        // that the setter wrote at once.
        Assert.Equal(255, new GameState().PremiumCurrency);
        string file = Path.Combine(Device.DataFolder, "prefs-gamestate.txt");
        // This writes 260 and leaves the save with 255 as the one before it. Ruining the newer
        // file must therefore lead back to 255, not to the 250 of a new player.
        run.Player.PremiumCurrency += 5;
        File.WriteAllBytes(file, [1, 2, 3]);
        Assert.Equal(255, new GameState().PremiumCurrency);
    }

    [Fact]
    public void AFrameAllocatesNothing()
    {
        run.Player.Energy.ChangeEnergy(2);
        // The craft lasts 10,000 seconds. The warm-up and up to five measured runs take 600 at
        // most, so it is still counting in every measured frame.
        run.Player.Bonuses.Craftings[0].Add((int)BonusType.StepPlus1, 10_000);
        // Runs once unmeasured, so that what is allocated only the first time isn't counted.
        run.Play(100);
        Assert.Equal(0, Allocated.By(() => run.Play(100)));
    }

    /// <summary>
    /// Pinned as literals because a changed calculation would still agree with itself within one
    /// run.
    /// </summary>
    [Fact]
    public void IdsKeepTheirNumbers() =>
        Assert.Equal((371857150, 1099313834), (IdHash.Of(""), IdHash.Of("abc")));

    [Fact]
    public void DailyThingsComeOnceADay()
    {
        const string prize = "prize-5";
        // An event that was never noted counts as due.
        Assert.True(run.Player.Days.IsNewDate(prize));
        // The run begins at 12:00, so this leads to 23:59:40, and 20 seconds of the day are left.
        run.Leave(12 * 3600 - 20);
        run.Player.Days.UpdateEventTime(prize);
        Assert.Equal((false, 20), (run.Player.Days.IsNewDate(prize), run.Player.Days.TimeLeftForNextDay(prize)));
        // 23:59:55 is still the same date; the ten seconds after it lead to 00:00:05 on the next.
        run.Play(15);
        Assert.False(run.Player.Days.IsNewDate(prize));
        run.Play(10);
        Assert.True(run.Player.Days.IsNewDate(prize) && run.Player.Days.IsNextDay(prize));
        // Now two dates lie between the note and today. IsNextDay holds only for the date directly
        // after the note.
        run.Leave(86400);
        Assert.False(run.Player.Days.IsNextDay(prize));
        Assert.True(run.Player.GiveRewardForAction("facebook-login"));
        Assert.False(run.Player.GiveRewardForAction("facebook-login"));
        // 250 at the start and 20 for the login, given once although it was asked for twice.
        Assert.Equal(270, run.Player.PremiumCurrency);
    }

    /// <summary>A new kind that nobody hands over would be lost without a word.</summary>
    [Fact]
    public void EveryKindOfRewardReachesThePlayer()
    {
        run.Player.Energy.ChangeEnergy(2);

        // Scrolls are placed by whoever fills the chest.
        foreach (RewardName kind in Enum.GetValues<RewardName>().Except([RewardName.BuildingScroll, RewardName.DailyBonusScroll]))
        {
            // Comparing everything the player owns as text spares the test from knowing which
            // value each kind changes, so a new member of the enum is covered without an edit
            // here.
            string before = Belongings();
            new Reward(kind, 1) { Decoration = "d_bench" }.Give();
            Assert.True(before != Belongings(), $"The player gets no {kind}.");
        }

        // The save counter is left out, since a change in it alone would pass for a reward.
        string Belongings() => JsonHelper.Write(new Table(run.Player.TakeSnapshot().Where(static value => value.Key is not SaveKeys.SaveCounter)));
    }

    [Fact]
    public void AVisitedStateIsNeverSaved()
    {
        GameState friend = new("someone");
        MessageBox.Error? error = null;
        friend.Synchronize(() => { }, failure => error = failure);
        // Without a server to ask, the failure arrives through the second callback.
        Assert.Equal(MessageBox.Error.ConnectionProblem, error);

        Services.Server = new Server();
        friend.Synchronize(() => { }, failure => Assert.Fail($"{failure}"));
        Assert.Equal((9, true), (friend.Level, friend.Synchronized));
        friend.PremiumCurrency = 1;
        // Even a forced save must go nowhere: the server fails the test when it is called, and the
        // own folder must still give 250 and level 1 instead of the friend's 1 and 9.
        friend.Save(force: true);
        Assert.Equal((250, 1), (new GameState().PremiumCurrency, new GameState().Level));
    }

    private sealed class Server : NoServer
    {
        /// <summary>
        /// The task is already complete, so the test can look at the friend right after Synchronize
        /// without stepping the world.
        /// </summary>
        public override Task<ServerGameState> GetGameState(string gameId) => Task.FromResult(new ServerGameState(1.7e9, "device", new() { ["level"] = 9 }, []));

        public override void SaveGameState(Table values) => Assert.Fail("A visited state was sent.");
    }

    [Fact]
    public void ADamagedTestConfigurationGivesWayToTheGamesOwn()
    {
        using MemoryAssets assets = new(new() { ["configs/prices.json"] = """{"price":5}""" });
        Prices prices = new();
        string test = ABTestingData.PathOfConfig("prices");
        Directory.CreateDirectory(Path.GetDirectoryName(test)!);
        File.WriteAllText(test, """{"price":7}""");
        // The test's file goes before the game's own, so the price is 7 and not 5.
        prices.LoadInGame();
        Assert.Equal(7, prices.Price);
        // Text that breaks off can't be parsed. The game's own price has to return, and the file
        // has to be gone.
        File.WriteAllText(test, """{"price":""");
        prices.LoadInGame();
        Assert.Equal((5, false), (prices.Price, File.Exists(test)));

        // One wrong bit may make "6" of "7". Beside the text it may make the checksum worthless, but not the text another.
        SealedText.Write(test, """{"price":7}"""u8);
        byte[] whole = File.ReadAllBytes(test);
        for (int bit = 0; bit < whole.Length * 8; bit++)
        {
            byte[] damaged = [.. whole];
            damaged[bit / 8] ^= (byte)(1 << bit % 8);
            // Written anew for each bit, because a load that meets damage may delete the file.
            File.WriteAllBytes(test, damaged);
            prices.LoadInGame();
            // The text fills bytes 0 to 10, and a wrong bit there must lead to 5. From byte 11 on
            // the text is whole, so 7 is allowed as well. No other price ever is.
            Assert.True(prices.Price == 5 || bit / 8 >= 11 && prices.Price == 7, $"bit {bit}");
        }
        File.WriteAllBytes(test, whole);
        prices.LoadInGame();
        Assert.Equal(7, prices.Price);
    }

    private sealed class Prices : BaseGameConfig
    {
        public int Price { get; private set; }

        protected override string GetName() => "prices";

        /// <summary>
        /// Price is assigned only after the parsing has succeeded, so a failed attempt leaves the
        /// former value until the next text is read.
        /// </summary>
        protected override void ParseJsonData(string json) => Price = ConfigReader.Read<Dictionary<string, int>>(json)["price"];
    }
}
