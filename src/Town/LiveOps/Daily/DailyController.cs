using Quarrowfall.Town.Reports;

namespace Quarrowfall.Town.LiveOps.Daily;

/// <summary>
/// Pays the player for coming back on successive days. The next bonus is due on the next day, however early;
/// who stays away for too long begins with the first day again.
/// </summary>
public sealed class DailyController(GameState player)
{
    private const string Key = "dailyBonus", DayKey = "day", TimeKey = "time", DateKey = "date";

    private const int PauseToReminder = 18 * 3600, Day = 24 * 3600, SecondsToEnd = 28 * 3600;

    /// <summary>The day whose bonus comes next, from 0.</summary>
    public int CurrentDay
    {
        get
        {
            Table record = Record;
            bool isRowOver = player.RealTime - record.Get(TimeKey, player.RealTime) > SecondsToEnd && Date - record.Int(DateKey) >= 2;
            int day = record.Int(DayKey);
            return isRowOver || day >= DailyBonusConfig.Instance.Days.Count ? 0 : day;
        }
    }

    /// <summary>Today's bonus waits to be taken.</summary>
    public bool IsDue => Record.Count == 0 || Date > Record.Int(DateKey);

    /// <summary>Until the player may be reminded of the next one: some hours after the last, as midnight is no time to call him.</summary>
    public double SecondsToReminder => Record.Count == 0 ? 0
        : Math.Max(Record.Get(TimeKey, 0.0) + PauseToReminder - player.RealTime, (Record.Int(DateKey) + 1 - player.Clock.Today) * Day);

    /// <summary>
    /// A day that is still to come counts as yesterday, so that the next bonus is due and the row goes on. Only the next bonus writes that down:
    /// it may be today's clock that is wrong.
    /// </summary>
    private Table Record
    {
        get
        {
            Table record = player.Get(Key, new Table());
            return record.Int(DateKey) > Date ? new(record) { [TimeKey] = player.RealTime - Day, [DateKey] = Date - 1 } : record;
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
}
