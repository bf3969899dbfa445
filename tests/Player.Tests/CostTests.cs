/*
 * Reads prices from JSON as the game's configuration gives them, and checks what they cost, when
 * they can be afforded and how a town changes them. Read supplies a complete price, and a test
 * appends the fields it wants to differ. Town and Storage stand in for the player's town: the
 * constructor hands the Town to Services.Town, and tests fill its Levels and Rooms before they ask
 * for a result. GameRun supplies the player whose currencies and resources are changed.
 */
using System.Text.Json;
using Game;
using Quarrowfall.Kit.Storage;
using Quarrowfall.Player.Payments;

namespace Quarrowfall.Player.Tests;

public sealed class CostTests : IDisposable
{
    private readonly GameRun run = new();
    private readonly Town town = new();

    /// <summary>
    /// The field initialisers run before this body, so the GameRun already exists when the town is
    /// put in.
    /// </summary>
    public CostTests() => Services.Town = town;

    public void Dispose() => run.Dispose();

    private sealed class Town : ITown
    {
        public Dictionary<string, int> Levels { get; } = [];
        public List<ITownStorage> Rooms { get; } = [];
        public bool IsThere => true;
        public IEnumerable<ITownStorage> Storages => Rooms;
        public int CountBuildings() => 0;

        public int CountBuildingsAllowed() => 0;

        /// <summary>
        /// A building counts as present, once, as soon as it has a level above 0; setting Levels is
        /// therefore enough to build it.
        /// </summary>
        public int GetBuildingCount(string identifier) => HighestLevelOf(identifier) > 0 ? 1 : 0;

        public Table NewTown() => [];
        public Table FriendsTown() => [];
        public int HighestLevelOf(string identifier) => Levels.GetValueOrDefault(identifier);
        public string PictureOf(string identifier) => "";
        public void Save() { }
        /// <summary>
        /// Throws so that a test fails if the code under test asks for a rank check.
        /// </summary>
        public void CheckRank() => throw new NotSupportedException();

        public void SwitchUI(bool buildingInformers, bool drop, bool citizenInformers) { }
    }

    private sealed class Storage(int room, int advanced) : ITownStorage
    {
        public int Shown { get; private set; }
        public int Base => room;
        public int Advanced => advanced;
        public int FillingStages => 3;
        public bool IsUpgrading => false;
        /// <summary>
        /// Keeps the last number of stages, so that a test can see how full the storage was drawn.
        /// </summary>
        public void ShowFilling(int stages) => Shown = stages;
    }

    /// <summary>
    /// The changes come after the last field and must begin with a comma. A field may be given
    /// twice, as "ct" is in several tests, and the later one counts. Numbers and truth values occur
    /// both plain and as strings, and both must be read.
    /// </summary>
    private static Cost Read(string changes = "") => ConfigReader.Read<Cost>($$"""
        {"rul":"1","bcl":[50,2,80,3],"dc":"False","nuwe":false,"ct":1000,"sucs":"20","p":"5","currency":{"cost":"2963:-37:12","type":1},
         "sn":7 {{changes}}}
        """);

    [Fact]
    public void APriceIsPaidWholeAndKept()
    {
        Cost cost = Read();
        // The pairs in "bcl" are a surcharge and the count from which it holds: 250 + 50 from 2,
        // 250 + 80 from 3. The later surcharge replaces the earlier one, and beyond the last pair
        // the price stays at 330.
        Assert.Equal([250, 300, 330, 330], [cost.GetCoinsCost(), cost.GetCoinsCost(2), cost.GetCoinsCost(3), cost.GetCoinsCost(4)]);
        Payment.Pay(cost.Currency, () => run.Player.Prestige += cost.Prestige);
        // Being away for a while before the check shows that the payment and its reward outlast
        // the closing of the game.
        run.Leave(10);
        Assert.Equal((0, 1000, 5), (run.Player.PremiumCurrency, run.Player.GameCurrency, run.Player.Prestige));
    }

    [Fact]
    public void ReadsItsConditions()
    {
        Assert.True(Read().IsAffordable);
        Assert.False(Read(""","rqi":"1q2" """).IsAffordable);
        Assert.False(Read(""","dc":true""").IsAffordable);
        Assert.False(Read(""","rul":2""").IsAffordable);
        // The 7 in "sn" is ignored unless "sis" is true.
        Assert.Equal(-1, Read().SortNumber);
        Assert.Equal(7, Read(""","sis":"True" """).SortNumber);
        Assert.Throws<JsonException>(static () => ConfigReader.Read<Cost>("{}"));
        // Half a pair in "bcl" is refused on reading, not when the price is asked for.
        Assert.Throws<JsonException>(static () => Read(""","bcl":[50]"""));
    }

    [Theory]
    [InlineData(1000, 0, 1000)]
    [InlineData(1000, 2, 900)]
    [InlineData(1000, 5, 600)]
    [InlineData(1000, 9, 0)]
    [InlineData(100_000, 1, 93600)]
    [InlineData(-1, 1, 0)]
    public void TheWonderTowerShortensBuilds(int seconds, int level, int shortened)
    {
        town.Levels["b_wonderTower"] = level;
        // 93600 seconds are 26 whole hours. At level 9 nothing is left of the time, and a negative
        // time becomes 0.
        Assert.Equal(shortened, Read($""","ct":{seconds}""").CreateTime);
        // With "nuwe" set the tower has no effect, but a negative time still becomes 0.
        Assert.Equal(Math.Max(seconds, 0), Read($""","nuwe":true,"ct":{seconds}""").CreateTime);
    }

    [Fact]
    public void TheRestOfABuildCostsItsPart()
    {
        // Half of 1200 seconds is left, so half of the 20 coins in "sucs" is due. More time than
        // the whole build costs no more than 20, a single second still costs 1, and a build
        // without duration costs nothing.
        Assert.Equal(10, Read(""","ct":1200""").LastTimeToCoins(600));
        Assert.Equal(20, Read(""","ct":1200""").LastTimeToCoins(31_536_000));
        Assert.Equal(1, Read(""","ct":1200""").LastTimeToCoins(1));
        Assert.Equal(0, Read(""","ct":0""").LastTimeToCoins(600));
    }

    [Fact]
    public void StoragesGiveRoomAndFillOneAfterTheOther()
    {
        TownResources resources = run.Player.TownResources;
        resources[ResourceType.Water1] = 10;
        // No storage has been counted yet, so the capacity is 0 and the amount is cut down to it.
        Assert.Equal(0, resources[ResourceType.Water1]);

        Storage first = new(10, 5), second = new(10, 5);
        town.Rooms.AddRange([first, second]);
        town.Levels["b_masterHouse_sapphire"] = 2;
        // The capacities follow the rooms and levels only from here on; the amounts set next are
        // cut to 50 and 10.
        resources.UpdateStorages();
        Assert.Equal((50, 10), (resources.GetResourceStorageCapacity(ResourceType.Water1), resources.GetResourceStorageCapacity(ResourceType.Water3)));
        resources[ResourceType.Water1] = 80;
        resources[ResourceType.Water3] = 25;
        Assert.Equal((50, 10), (resources[ResourceType.Water1], resources[ResourceType.Water3]));
        resources.UpdateStorages();
        // The first storage reaches all of its 3 stages while the second shows just 1.
        Assert.Equal((3, 1), (first.Shown, second.Shown));
        Assert.Equal(("Blue3", 3, 1), (ResourceType.Water3.GetColorName(), ResourceType.Water1.GetMaxLevel(), ResourceType.Stone1.GetMaxLevel()));
        // Bare numbers cast to the type must give a level as well, and not throw.
        Assert.Equal((1, 1), (((ResourceType)5).GetMaxLevel(), ((ResourceType)55).GetMaxLevel()));
    }
}
