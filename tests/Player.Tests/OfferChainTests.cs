/*
 * Checks which offer of a chain the player sees as purchases are noted and days go by. Describe
 * lays two small configuration files over the game's own, Records notes a purchase for the current
 * player, and Offered asks the chain anew each time. Time passes only through Leave, which also
 * restarts the game.
 */
using Quarrowfall.Player.Store;

namespace Quarrowfall.Player.Tests;

public sealed class OfferChainTests : IDisposable
{
    private const int Day = 24 * 3600;

    private readonly GameRun run = new();
    private MemoryAssets? assets;

    private static string? Offered => OfferChain.GetCurrentOffer(IAPLinkFileType.HealthWin)?.Id;

    /// <summary>
    /// Built at each use, because Leave replaces the player.
    /// </summary>
    private PurchaseRecords Records => new(run.Player);

    public void Dispose()
    {
        assets?.Dispose();
        run.Dispose();
    }

    /// <summary>Two offers, the second of which is made for three days.</summary>
    private void Describe(int limitation, int restore = 0)
    {
        // With two dollar signs only doubled braces are filled in. The space before the last brace
        // keeps two closing ones from being read as such a mark.
        string Product(string id) =>
            $$"""{"index":1,"type":3,"name":"n","pellp":5,"dest":"{{id}}","limitation":{{limitation}},"restore":"{{restore}}","rewards":{"coin_icon":10} }""";
        // The product without details and the node without a product must both be passed over,
        // leaving a chain of "first" and "second".
        assets = new(new()
        {
            ["configs/default-coinssettings.json"] = $$"""{"data":[{{Product("first")}},{"dest":"wrong"},{{Product("second")}}]}""",
            ["configs/LinkNodesHealthWin.json"] = """[{"id":"first","interval":0},{"id":"unknown"},{"id":"second","interval":3}]""",
        });
    }

    /// <param name="limitation">0 for a product that is always for sale, -1 for one that is sold once, 1 for one that comes back.</param>
    [Theory]
    [InlineData(0, 0, 2, "second")]
    [InlineData(0, 0, 3, "first")]
    [InlineData(-1, 0, 9, "second")]
    [InlineData(1, 5, 4, "second")]
    [InlineData(1, 5, 5, "first")]
    public void TheNextOfferIsMadeForSomeDaysAndThenTheLastMayComeBack(int limitation, int restore, int daysLater, string expected)
    {
        Describe(limitation, restore);
        Assert.Equal("first", Offered);
        Records.Add("first");
        Assert.Equal("second", Offered);
        // The second offer stands for three days: after 2 it is still there, after 3 the first
        // returns. A first that restores after 5 days leaves the second standing on day 4, and one
        // that is sold once never returns.
        run.Leave(daysLater * Day);
        Assert.Equal(expected, Offered);
    }

    [Theory]
    [InlineData(0, "first")]
    [InlineData(-1, null)]
    public void OffersThatAreAllBoughtBeginAnewUnlessTheyAreSoldOnce(int limitation, string? expected)
    {
        Describe(limitation);
        Records.Add("first");
        Records.Add("second");
        Assert.Equal(expected, Offered);
    }

    /// <summary>They came with a download, and the operator has made a mistake in them.</summary>
    [Fact]
    public void DamagedConfigurationsGiveWayToTheGamesOwn()
    {
        string? own = Offered;
        run.Leave(0);
        assets = new(new() { ["configs/default-coinssettings.json"] = "{ broken", ["configs/LinkNodesHealthWin.json"] = "[{ broken" });
        // Otherwise two missing offers would count as equal.
        Assert.NotNull(own);
        Assert.Equal(own, Offered);
    }
}
