/*
 * Writes a configuration with three packs, loads it and compares the price of various amounts of
 * dust.
 */
using Game;
using Quarrowfall.Player.Store;

namespace Quarrowfall.Player.Tests;

/// <summary>
/// 300 are charged at the rate of the pack of 100, and 600 at that of 500, which gives 48. 499
/// would come to 49.9 that way but cost no more than the 40 of the next pack. Below the smallest
/// and above the largest pack the plain rate doesn't hold: 50 cost 7 and not 5, 1200 cost 86 and
/// not 84.
/// </summary>
public sealed class DustPriceTests
{
    /// <summary>With packs of 100 for 10 coins, 500 for 40 and 1000 for 70.</summary>
    [Theory]
    [InlineData(0, 0)]
    [InlineData(50, 7)]
    [InlineData(100, 10)]
    [InlineData(300, 30)]
    [InlineData(499, 40)]
    [InlineData(600, 48)]
    [InlineData(1000, 70)]
    [InlineData(1200, 86)]
    public void AnAmountCostsWhatTheNextSmallerPackCosts(int dust, int coins)
    {
        using GameRun run = new();
        string file = ABTestingData.PathOfConfig("default-gamecurrency");
        // Writing a file does not create its folder, so that has to be there first.
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        // The packs are out of order on purpose of the check: prices must not depend on their
        // sequence in the file.
        File.WriteAllText(file, """{"data":[{"title":"b","amount":500,"cost":40},{"title":"a","amount":100,"cost":10},{"title":"c","amount":1000,"cost":70}]}""");
        GameCurrencyConfig config = new();
        config.LoadInGame();
        Assert.Equal(coins, config.GetPriceForDust(dust));
    }
}
