using System.Globalization;

namespace Game;

/// <summary>
/// The time by which days are counted for all that comes once a day. It follows the device's clock as it was at the start, and never goes back:
/// where the clock was set back since the last run, the days go on from where they were.
/// </summary>
public sealed class StandardTime
{
    private const string LatestKey = "latest_time", AheadKey = "days_ahead";

    private readonly double startedAt = World.Current.Clock.SteadySeconds;
    private readonly DateTime start;
    private DateTime latest;

    public StandardTime()
    {
        int ahead = Preferences.GetInt(AheadKey);
        latest = RegionalTime.Read(Preferences.GetText(LatestKey));
        DateTime now = World.Current.Clock.LocalNow.AddDays(ahead);

        // Whole days are made up for, so that midnight stays at midnight; for less the clock only stands still.
        int back = Math.Max((int)(latest - now).TotalDays, 0);
        if (back > 0)
            Preferences.Set(AheadKey, ahead + back);
        now = now.AddDays(back);
        start = now < latest ? latest : now;
        Note(start);
    }

    public static DateTime Now => World.Current.Part<StandardTime>().Read();

    private DateTime Read()
    {
        DateTime now = start.AddSeconds(World.Current.Clock.SteadySeconds - startedAt);
        if (now.Date > latest.Date)
            Note(now);
        return now;
    }

    private void Note(DateTime now)
    {
        latest = now;
        Preferences.Set(LatestKey, RegionalTime.Write(now));
    }
}

/// <summary>Times as saves and the publisher's records hold them: "12/31/2026 23:59:59".</summary>
public static class RegionalTime
{
    private const string Format = "MM/dd/yyyy HH:mm:ss";

    public static string Write(DateTime time) => time.ToString(Format, CultureInfo.InvariantCulture);

    /// <summary>The first moment of 1970 for what is no time.</summary>
    public static DateTime Read(string? text) => DateTime.TryParseExact(text, Format, CultureInfo.InvariantCulture, DateTimeStyles.None, out DateTime time) ? time : DateTime.UnixEpoch;

    /// <summary>Calendar days from one time to another; the hours don't count.</summary>
    public static int DaysTo(this DateTime from, DateTime to) => (to.Date - from.Date).Days;
}
