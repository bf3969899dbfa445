/*
 * Checks that wins bring gifts when the configuration has no calendar, with the day given by hand
 * as the server would.
 */
using Game;
using Quarrowfall.Player.Publishing;

namespace Quarrowfall.Player.Tests;

public sealed class WinCounterTests : IDisposable
{
    private readonly GameRun run = new();

    public void Dispose() => run.Dispose();

    /// <summary>The operator names the days by his server; his configuration holds only the gifts.</summary>
    [Fact]
    public void GiftsWithoutACalendarCountOnTheServersDays()
    {
        using MemoryAssets gifts = new(new() { ["configs/CfgWinCounterEvent.json"] = """{"2": {"coin_icon": 1}, "10": {"coin_icon": 2}, "20": {"coin_icon": 3}}""" });
        Assert.Null(WinCounterEvent.Current);
        DateTime today = GameClock.Current.Now.Date;
        WinCounterEvent days = new(today, today.AddDays(1));
        // Win 1 brings nothing, then the gifts of 1, 2 and 3 appear in this order within twenty
        // wins.
        Assert.Equal([0, 1, 2, 3], Enumerable.Range(1, 20).Select(_ => days.WinCounterSuccess().Rewards.Sum(static reward => reward.Quantity)).Distinct());
    }
}
