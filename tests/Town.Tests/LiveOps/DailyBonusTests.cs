using Quarrowfall.Player.Rewards;
using Quarrowfall.Town.LiveOps.Daily;

namespace Quarrowfall.Town.Tests.LiveOps;

public sealed class DailyBonusTests : IDisposable
{
    private const int Hour = 3600;

    private readonly GameRun run = new();

    public void Dispose() => run.Dispose();

    private DailyController Daily => new(run.Player);

    /// <summary>The first bonus is taken at an hour of a day, and the player comes back so many hours later.</summary>
    [Theory]
    [InlineData(23, 18.5, true, 1)]
    [InlineData(23, 10, true, 1)]
    [InlineData(1, 22, false, 1)]
    [InlineData(1, 46, true, 1)]
    [InlineData(1, 47.5, true, 0)]
    [InlineData(20, 27, true, 1)]
    [InlineData(20, 29, true, 0)]
    public void TheNextBonusComesOnAnotherDayAndAPauseEndsTheRow(int hour, double later, bool isDue, int day)
    {
        double today = run.Player.Clock.Today;
        run.Leave((int)((Math.Ceiling(today) - today) * 86400) + hour * Hour);
        Daily.TakeReward();
        run.Leave((int)(later * Hour));
        Assert.Equal((isDue, day), (Daily.IsDue, Daily.CurrentDay));
    }

    /// <summary>Late on some evenings, then early on each morning, as the window says.</summary>
    [Fact]
    public void WhoComesOnEachDayKeepsHisRow()
    {
        double today = run.Player.Clock.Today;
        run.Leave((int)((Math.Ceiling(today) - today) * 86400) + 23 * Hour);
        foreach ((int day, int later) in ((int, int)[])[(0, 24), (1, 10), (2, 24), (3, 24)])
        {
            Assert.Equal((true, day), (Daily.IsDue, Daily.CurrentDay));
            Daily.TakeReward();
            run.Leave(later * Hour);
        }
    }

    /// <summary>Once the game starts by a clock that is wrong by some hours, and nothing is taken. The bonus was taken shortly after midnight.</summary>
    [Theory]
    [InlineData(-24)]
    [InlineData(-3)]
    [InlineData(-24 * 365 * 50)]
    [InlineData(24 * 30)]
    public void AStartWithAWrongClockKeepsTheRow(int wrong)
    {
        double today = run.Player.Clock.Today;
        run.Leave((int)((Math.Ceiling(today) - today) * 86400) + Hour);
        for (int day = 0; day < 3; day++)
        {
            Daily.TakeReward();
            run.Leave(24 * Hour);
        }
        Daily.TakeReward();
        run.Leave((wrong + 1) * Hour);
        _ = (Daily.IsDue, Daily.CurrentDay);
        run.Leave((1 - wrong) * Hour);
        Assert.Equal((false, 4), (Daily.IsDue, Daily.CurrentDay));
        run.Leave(24 * Hour);
        Assert.Equal((true, 4), (Daily.IsDue, Daily.CurrentDay));
    }

    [Fact]
    public void ABonusIsPaidOnceAndAfterTheLastDayComesTheFirst()
    {
        int days = DailyBonusConfig.Instance.Days.Count;
        for (int day = 0; day < days; day++)
        {
            Assert.Equal((true, day), (Daily.IsDue, Daily.CurrentDay));
            int dust = run.Player.GameCurrency;
            Daily.TakeReward();
            int paid = run.Player.GameCurrency;
            Assert.Equal(DailyBonusConfig.Instance.Days[day].Where(static reward => reward.Name == RewardName.dust).Sum(static reward => reward.Quantity), paid - dust);
            Daily.TakeReward();
            Assert.Equal(paid, run.Player.GameCurrency);
            run.Leave(24 * Hour);
        }
        Assert.Equal((true, 0), (Daily.IsDue, Daily.CurrentDay));
    }

    [Fact]
    public void ADayMayPayPrestige()
    {
        using MemoryAssets days = new(new() { ["configs/default-Dailysettings.json"] = """{"data": [{"Rewards": [{"RewardName": 8, "countS": 5}]}]}""" });
        int before = run.Player.Prestige;
        Daily.TakeReward();
        Assert.Equal(before + 5, run.Player.Prestige);
    }
}
