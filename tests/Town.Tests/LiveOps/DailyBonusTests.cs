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
    [InlineData(23, 17, false, 1)]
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
}
