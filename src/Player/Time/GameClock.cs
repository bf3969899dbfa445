namespace Game;

/// <summary>
/// Tells what time it is and whether another day has begun, for all that the game does by the calendar and all that goes on while it is closed.
/// It follows the device's clock as it was when the player's state was loaded, or the web's where the operator names an address for it. From then on only the time
/// counts that really passes, also while the window is minimised or the machine sleeps: setting the clock during play changes nothing. A wrong date leaves nothing behind.
/// </summary>
public sealed class GameClock
{
    // What the web tells beyond these is a mistake.
    private static readonly DateTime Earliest = new(2025, 1, 1), Latest = new(2100, 12, 31);

    private readonly Clock clock = World.Current.Clock;
    private double start, startedAt;

    public GameClock() => FollowDevice();

    /// <summary>A clock of its own, for another player's town.</summary>
    /// <param name="time">Seconds since 1970.</param>
    public GameClock(double time) => Set(time);

    /// <summary>The player's.</summary>
    public static GameClock Current => World.Current.Part<GameClock>();

    /// <summary>The web has told the time in this run.</summary>
    public bool IsFromWeb { get; private set; }

    /// <summary>Somebody answers for it: the web, or the game's own publisher where no address is named.</summary>
    public bool IsServerTime => IsFromWeb || ServiceConfig.Current.Time == "" && Services.Publisher.IsThere;

    /// <summary>Seconds since 1970.</summary>
    public double RealTime => start + (clock.SteadySeconds - startedAt);

    /// <summary>Where the player is.</summary>
    public DateTime Now => clock.ToLocal(DateTime.UnixEpoch.AddSeconds(RealTime));

    /// <summary>The local day since 1970, with its fraction.</summary>
    public double Today => (Now - DateTime.UnixEpoch).TotalDays;

    /// <summary>The calendar days since a local time; the hours don't count. Null for a day that is still to come: the clock was wrong when it was noted, and whatever comes once a day is due again.</summary>
    public int? DaysSince(DateTime noted) => (Now.Date - noted.Date).Days is >= 0 and int days ? days : null;

    /// <summary>The state is being loaded: whoever has put the device's clock right meanwhile is heard.</summary>
    public void FollowDevice()
    {
        if (!IsFromWeb)
            Set((clock.UtcNow - DateTime.UnixEpoch).TotalSeconds);
    }

    /// <summary>The web has told the time, and knows better than the device.</summary>
    public void FollowWeb(DateTime utc)
    {
        if (utc < Earliest || utc > Latest)
        {
            Log.Warning($"The web tells a time that can't be: {utc:u}");
            return;
        }
        Set((utc - DateTime.UnixEpoch).TotalSeconds);
        IsFromWeb = true;
    }

    private void Set(double time) => (start, startedAt) = (time, clock.SteadySeconds);
}
