namespace Tutorials;

/// <summary>
/// Something that the player is told in passing. It knows whether he still has to hear it: for how long he could read it, over all stays and starts, on which day,
/// and how often. Whoever has read it and goes another way hears it once more on another day; then, or when its matter is dealt with, it is over.
/// </summary>
/// <param name="Term">Its words. Saves know it by them.</param>
public readonly record struct Hint(string Term)
{
    /// <summary>Seconds after which the player knows what it says.</summary>
    public const float ReadingTime = 2.5f;

    private const int MostTimesADay = 3, MostDays = 2;

    private const string DayKey = "day", DaysKey = "days", TimesKey = "times", ReadKey = "read";

    private static int Today => (int)GameClock.Current.Today;

    /// <summary>Somebody has begun to tell it.</summary>
    public bool IsKnown => Record.Count > 0;

    /// <summary>It may be said now: not too often, and on no third day.</summary>
    public bool MayBeSaid => Record is var record && IsOfToday(record) ? record.Int(TimesKey) < MostTimesADay : record.Int(DaysKey) < MostDays;

    /// <summary>It may be said, and the player hasn't read it today.</summary>
    public bool IsDue => MayBeSaid && !(IsOfToday(Record) && IsRead);

    public bool IsRead => Record.Float(ReadKey) >= ReadingTime;

    private Table Record => State.Player.Hints.Inner(Term) ?? [];

    /// <summary>Somebody says it.</summary>
    public void Begin()
    {
        Table record = Record;
        bool isOfToday = IsOfToday(record);
        Write(isOfToday ? record.Int(DaysKey) : record.Int(DaysKey) + 1, isOfToday ? record.Int(TimesKey) + 1 : 1, isOfToday || !IsRead ? record.Float(ReadKey) : 0);
    }

    /// <summary>The player could read it for so many seconds more.</summary>
    public void Read(float seconds)
    {
        Table record = Record;
        record[ReadKey] = record.Float(ReadKey) + seconds;
        Write(record);
    }

    /// <summary>That was enough of it for today.</summary>
    public void PassBy() => Read(ReadingTime);

    /// <summary>The player has done what it says. If he slips then, he may hear it again.</summary>
    public void Follow() => Write(Record.Int(DaysKey), Record.Int(TimesKey), 0);

    /// <summary>Its matter is dealt with, one way or the other.</summary>
    public void Settle() => Write(MostDays, MostTimesADay, ReadingTime);

    private static bool IsOfToday(Table record) => record.Int(DayKey) == Today;

    private void Write(int days, int times, float read) => Write(new() { [DayKey] = Today, [DaysKey] = days, [TimesKey] = times, [ReadKey] = read });

    private void Write(Table record)
    {
        Table hints = State.Player.Hints;
        hints[Term] = record;
        State.Player.Hints = hints;
    }
}
