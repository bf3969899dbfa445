namespace Game;

/// <summary>
/// The time by which everything runs that goes on while the game is closed. It follows the device's clock as it was when the state
/// was loaded, and from then on only the time that really passes, also while the window is minimised or the machine sleeps, so that setting the clock during play changes nothing.
/// </summary>
public sealed class GameClock
{
    private readonly double loadedAt;
    private readonly double secondsAhead;

    /// <param name="time">The moment of loading, in seconds since 1970.</param>
    public GameClock(double time)
    {
        loadedAt = World.Current.Clock.SteadySeconds;
        Loaded = time;
        Clock clock = World.Current.Clock;
        secondsAhead = Math.Round((clock.LocalNow - clock.UtcNow).TotalMinutes) * 60;
    }

    public double Loaded { get; }

    /// <summary>Seconds since 1970.</summary>
    public double RealTime => Loaded + (World.Current.Clock.SteadySeconds - loadedAt);

    /// <summary>The local day since 1970, with its fraction.</summary>
    public double Today => (RealTime + secondsAhead) / 86400;
}
