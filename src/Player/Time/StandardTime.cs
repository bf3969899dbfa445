using System.Globalization;

namespace Game;

/// <summary>
/// The time by which days are counted for all that comes once a day. Where the operator names an address for it, the web tells it. Else it follows
/// the device's clock as it was at the start, and never goes back: where the clock was set back since the last run, the days go on from where they were.
/// </summary>
public sealed class StandardTime
{
    private const string LatestKey = "latest_time", AheadKey = "days_ahead";

    private readonly double startedAt = World.Current.Clock.SteadySeconds;
    private DateTime start, latest;
    private bool isFromWeb;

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

    public static DateTime Now => Present.Read();

    /// <summary>Somebody answers for it: the web, or the game's own publisher where no address is named.</summary>
    public static bool IsServerTime => Present.isFromWeb || ServiceConfig.Current.Time == "" && Services.Publisher.IsThere;

    private static StandardTime Present => World.Current.Part<StandardTime>();

    /// <summary>The web has told the time, and knows better than the device.</summary>
    public static void Set(DateTime utc)
    {
        Clock clock = World.Current.Clock;
        StandardTime present = Present;
        DateTime now = utc + (clock.LocalNow - clock.UtcNow);
        present.start = now.AddSeconds(present.startedAt - clock.SteadySeconds);
        present.isFromWeb = true;
        Preferences.Delete(AheadKey);
        present.Note(now);
    }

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
