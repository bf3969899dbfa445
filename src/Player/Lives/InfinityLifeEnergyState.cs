namespace Game;

/// <summary>
/// A time in which lives don't count. It also passes while the game is closed. The save keeps when it began and how long it is, whatever the clock shows
/// at a start: under the right one it goes on as if there had never been a wrong one.
/// </summary>
internal sealed class InfinityLifeEnergyState
{
    private const string IsOnKey = "is_infinity_energy", GrantedKey = "infinity_timer", SinceKey = "infinity_energy_time", PausedKey = "TimeEnd";

    private readonly Prefs.Data prefs;
    private readonly GameClock clock;

    /// <summary>When it began, as this run's clock has it.</summary>
    private double since;

    public InfinityLifeEnergyState(Prefs.Data prefs, GameClock clock)
    {
        (this.prefs, this.clock) = (prefs, clock);
        since = prefs.Get(SinceKey, 0.0);

        // By a clock that was set back it is still to come: then it goes on from where it was when the game was last left.
        if (since > clock.RealTime)
            since = prefs.Get(SaveKeys.LastSaveTime, clock.RealTime) - prefs.Get(PausedKey, 0f);
        IsOn = prefs.Get(IsOnKey, false) && Left >= 0;
    }

    public bool IsOn { get; private set; }

    public double Left => prefs.Get(GrantedKey, 0) - Elapsed;

    private double Elapsed => clock.RealTime - since;

    public void Update()
    {
        if (IsOn && Left < 0)
            End();
    }

    /// <summary>Further seconds are added to those that are left.</summary>
    public void Grant(int seconds)
    {
        if (!IsOn)
        {
            since = clock.RealTime;
            prefs.Set(SinceKey, since);
            prefs.Set(PausedKey, 0f);
            prefs.Set(GrantedKey, 0);
        }
        prefs.Set(GrantedKey, prefs.Get(GrantedKey, 0).Plus(seconds));
        prefs.Set(IsOnKey, true);
        IsOn = true;
    }

    public void End()
    {
        IsOn = false;
        prefs.Set(IsOnKey, false);
        prefs.Set(GrantedKey, 0);
    }

    public void SaveTimer()
    {
        if (prefs.Get(IsOnKey, false))
            prefs.Set(PausedKey, (float)Elapsed);
    }
}
