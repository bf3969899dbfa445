using Quarrowfall.Town.Reports;

namespace Quarrowfall.Town.LiveOps.Daily;

/// <summary>
/// Pays the player for coming back on successive days. The next bonus is due on another day and some hours after the last;
/// who stays away for too long begins with the first day again.
/// </summary>
public sealed class DailyController(GameState player)
{
    private const string Key = "dailyBonus", DayKey = "day", TimeKey = "time", DateKey = "date";

    private const int Pause = 18 * 3600, Day = 24 * 3600, SecondsToEnd = 28 * 3600;

    /// <summary>The day whose bonus comes next, from 0.</summary>
    public int CurrentDay
    {
        get
        {
            int day = Record.Int(DayKey);
            return IsLaterBy(SecondsToEnd, days: 2) || day >= DailyBonusConfig.Instance.Days.Count ? 0 : day;
        }
    }

    /// <summary>Today's bonus waits to be taken.</summary>
    public bool IsDue => Record.Count == 0 || IsLaterBy(Pause, days: 1);

    /// <summary>Until the next one is due: some hours after the last, but not before the next day.</summary>
    public double SecondsToNext => Record.Count == 0 ? 0
        : Math.Max(Record.Get(TimeKey, 0.0) + Pause - player.RealTime, (Record.Int(DateKey) + 1 - player.Clock.Today) * 86400);

    /// <summary>A day that is still to come was noted by a wrong clock; it counts as yesterday, so that the next bonus is due and the row goes on.</summary>
    private Table Record
    {
        get
        {
            Table record = player.Get(Key, new Table());
            if (record.Int(DateKey) > Date)
                player.Set(Key, record = new(record) { [TimeKey] = player.RealTime - Day, [DateKey] = Date - 1 });
            return record;
        }
    }

    /// <summary>Pays the bonus and notes it in one save.</summary>
    /// <param name="times">So many times as much as usual.</param>
    public void TakeReward(int times = 1)
    {
        if (!IsDue)
            return;
        int day = CurrentDay;
        TownReports.DailyBonusTaken(day, DailyBonusConfig.Instance.Days[day]);
        DailyBonusConfig.Instance.Days[day].Select(reward => reward with { Quantity = reward.Quantity * times }).Give(() => player.Set(Key, new Table
        {
            [DayKey] = (day + 1) % DailyBonusConfig.Instance.Days.Count,
            [TimeKey] = player.RealTime,
            [DateKey] = Date,
        }));
    }

    /// <summary>For developers: the first bonus is due again.</summary>
    public void Clear() => player.Set(Key, new Table());

    private int Date => (int)player.Clock.Today;

    private bool IsLaterBy(int seconds, int days) => player.RealTime - Record.Get(TimeKey, player.RealTime) > seconds && Date - Record.Int(DateKey) >= days;
}
