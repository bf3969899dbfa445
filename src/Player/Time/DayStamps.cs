namespace Game;

/// <summary>Remembers on which day something happened last, for all that comes once a day.</summary>
public sealed class DayStamps(Prefs.Data prefs, GameClock clock)
{
    private const string Key = "times";

    private Table Times
    {
        get
        {
            if (prefs.Get<Table>(Key, null) is not { } times)
                prefs.Set(Key, times = []);
            return times;
        }
    }

    /// <summary>Notes that it happens now.</summary>
    public void UpdateEventTime(string id)
    {
        Table times = Times;
        float today = (float)clock.Today;

        // So short a number can be rounded up to the next day in the last minutes of this one.
        times[IdHash.Of(id)] = MathF.Floor(today) > clock.Today ? MathF.BitDecrement(today) : today;
        prefs.Set(Key, times);
    }

    public void ResetEventTime(string id) => Times.Remove(IdHash.Of(id));

    /// <summary>The calendar days since it happened last. Null for never, and for a day that is still to come: a clock was wrong then, and whatever waits for this is due.</summary>
    public int? DaysSince(string id)
    {
        float last = GetEventTime(id);
        double days = Math.Floor(clock.Today) - Math.Floor(last);
        return last == 0 || days < 0 ? null : (int)days;
    }

    /// <summary>It hasn't happened today.</summary>
    public bool IsNewDate(string id) => DaysSince(id) != 0;

    /// <summary>It happened yesterday.</summary>
    public bool IsNextDay(string id) => DaysSince(id) == 1;

    /// <summary>Seconds until midnight if it has happened today, else 0.</summary>
    public int TimeLeftForNextDay(string id) => IsNewDate(id) ? 0 : (int)Math.Round((1 - clock.Today % 1) * 86400);

    /// <summary>The day, with its fraction, on which it happened last; 0 for never.</summary>
    private float GetEventTime(string id) => Times.Get(IdHash.Of(id), 0f);
}
