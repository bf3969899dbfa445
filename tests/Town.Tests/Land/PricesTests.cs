using Game;
using Quarrowfall.Town.Land.Prestige;
using Quarrowfall.Town.Land.Prices;

namespace Quarrowfall.Town.Tests.Land;

public sealed class PricesTests : IDisposable
{
    private readonly GameRun run = new();

    public void Dispose() => run.Dispose();

    /// <summary>The town must never be without prices, whatever was downloaded.</summary>
    [Theory]
    [InlineData("""{"b_townHall": {"1": {"BuildCost": {"rul": 1}}}}""")]
    [InlineData("""{"b_townHall": {"first": {}}}""")]
    [InlineData("""{"b_townHall": 7}""")]
    [InlineData("<html>")]
    public void DamagedPricesGiveWayToTheGamesOwn(string downloaded)
    {
        Download("default-mapobjects", downloaded);
        GameMapObjectsConfig prices = new();
        prices.LoadInGame();
        Assert.Equal(50, prices.GetCost("b_townHall", 1, CostType.Build)!.Prestige.Val);
        Assert.Null(prices.GetCost("b_townHall", 9, CostType.Build));
    }

    /// <summary>A test may change one price and say nothing of the others.</summary>
    [Fact]
    public void WhatATestLeavesOutKeepsItsPrice()
    {
        const string free = """{"rul": 1, "bcl": [], "dc": false, "nuwe": false, "ct": 0, "sucs": 0, "p": 7}""";
        Download("default-mapobjects", $$"""{"d_well": {"1": {"BuildCost": {{free}}, "DestroyCost": {{free}}, "StoreCost": {{free}} } } }""");
        GameMapObjectsConfig prices = new();
        prices.LoadInGame();
        Assert.Equal((7, 50), (prices.GetCost("d_well", 1, CostType.Build)!.Prestige.Val, prices.GetCost("b_townHall", 1, CostType.Build)!.Prestige.Val));
    }

    [Fact]
    public void ManyOfAKindStayDearer()
    {
        GameMapObjectsConfig prices = new();
        prices.LoadInGame();
        Assert.Equal([60, 90, 90, 90], ((int[])[4, 5, 99, 100]).Select(count => prices.GetCost("d_flowerpot", 1, CostType.Build)!.GetCoinsCost(count)));
    }

    /// <summary>Without two ranks, each above the one before, no prestige could be counted; and each says what it pays.</summary>
    [Theory]
    [InlineData("""{"data": [{"rank": 1, "prestige": 0, PAY}]}""")]
    [InlineData("""{"data": [{"rank": 1, "prestige": 50, PAY}, {"rank": 2, "prestige": 70}]}""")]
    [InlineData("""{"data": [{"rank": 1, "prestige": 50, PAY}, {"rank": 2, "prestige": 20, PAY}]}""")]
    [InlineData("[]")]
    public void DamagedRanksGiveWayToTheGamesOwn(string downloaded)
    {
        Download("default-prestige_ranks", downloaded.Replace("PAY", """
            "currtype": 0, "curramount": 5, "decorid": "", "decorcount": 0
            """));
        PrestigeRanksConfig ranks = new();
        ranks.LoadInGame();
        Assert.Equal((1, 2, 10), (ranks.ComputeRank(3419), ranks.ComputeRank(3420), ranks.ComputeRank(1_000_000)));
        Assert.Equal((2.5f, (100, 200), null), (ranks.GetRankProgress(3520), ranks.GetWayToNextRank(3520), ranks.GetWayToNextRank(1_000_000)));
    }

    private static void Download(string name, string text)
    {
        string path = ABTestingData.PathOfConfig(name);
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        File.WriteAllText(path, text);
    }
}
