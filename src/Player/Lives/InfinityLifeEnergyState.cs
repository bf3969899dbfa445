namespace Game;

/// <summary>A time in which lives don't count. It also passes while the game is closed.</summary>
internal sealed class InfinityLifeEnergyState(Prefs.Data prefs, GameClock clock)
{
    private const string IsOnKey = "is_infinity_energy", GrantedKey = "infinity_timer", SinceKey = "infinity_energy_time", PausedKey = "TimeEnd";

    public bool IsOn => prefs.Get(IsOnKey, false);

    public double Left => prefs.Get(GrantedKey, 0) - Elapsed;

    private double Elapsed => clock.RealTime - prefs.Get(SinceKey, 0.0);

    public void Update()
    {
        // With the device's clock set back it goes on from where it was when the game was last left.
        if (IsOn && Elapsed < 0)
            prefs.Set(SinceKey, clock.RealTime - prefs.Get(PausedKey, 0f));
        if (IsOn && Left < 0)
            End();
    }

    /// <summary>Further seconds are added to those that are left.</summary>
    public void Grant(int seconds)
    {
        if (!IsOn)
        {
            prefs.Set(SinceKey, clock.RealTime);
            prefs.Set(PausedKey, 0f);
        }
        prefs.Set(GrantedKey, prefs.Get(GrantedKey, 0).Plus(seconds));
        prefs.Set(IsOnKey, true);
    }

    public void End()
    {
        prefs.Set(IsOnKey, false);
        prefs.Set(GrantedKey, 0);
    }

    public void SaveTimer()
    {
        if (IsOn)
            prefs.Set(PausedKey, (float)Elapsed);
    }
}
