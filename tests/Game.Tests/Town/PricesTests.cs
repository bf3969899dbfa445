/*
 * Puts a damaged price file where a downloaded one would lie and checks that the built-in prices
 * are used instead.
 */
using Game;
using Quarrowfall.Engine.Assets;
using Quarrowfall.Game.Tests.Foundation;
using Quarrowfall.Game.Town;

namespace Quarrowfall.Game.Tests.Town;

public sealed class PricesTests : IDisposable
{
    private readonly DataFolder folder = new();

    /// <summary>
    /// The prices to fall back on come from the built-in resources, so these must be there before
    /// LoadInGame runs.
    /// </summary>
    public PricesTests() => Resources.AddBuiltIn();

    public void Dispose() => folder.Dispose();

    /// <summary>The town must never be without prices, whatever was downloaded.</summary>
    [Theory]
    [InlineData("""{"b_townHall": {"1": {"BuildCost": {"rul": 1}}}}""")]
    [InlineData("""{"b_townHall": {"first": {}}}""")]
    [InlineData("""{"b_townHall": 7}""")]
    [InlineData("<html>")]
    public void DamagedPricesGiveWayToTheGamesOwn(string downloaded)
    {
        string path = ABTestingData.PathOfConfig("default-mapobjects");
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        File.WriteAllText(path, downloaded);
        GameMapObjectsConfig prices = new();
        prices.LoadInGame();
        Assert.Equal(50, prices.GetCost("b_townHall", 1, CostType.Build)!.Prestige.Val);
        // A level without a price gives null and no error.
        Assert.Null(prices.GetCost("b_townHall", 9, CostType.Build));
    }
}
