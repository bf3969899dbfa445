namespace Game;

/// <summary>The player's lives. A missing one comes back after a while, also while the game is closed.</summary>
internal sealed class LifeEnergyState(Prefs.Data prefs, GameClock clock)
{
    private const string CountKey = "energy", SinceKey = "life_energy_time";

    public int Count => prefs.Get(CountKey, GameConfig.MaxLifeCount);

    /// <summary>Seconds that have gone towards the next life.</summary>
    public double Elapsed => Count >= GameConfig.MaxLifeCount ? 0 : clock.RealTime - prefs.Get(SinceKey, 0.0);

    /// <summary>Gives back the lives that are due.</summary>
    public void Update()
    {
        int due = (int)Math.Min(Elapsed / GameConfig.LifeRestoreTime, GameConfig.MaxLifeCount);
        if (due <= 0)
            return;
        prefs.Set(SinceKey, prefs.Get(SinceKey, 0.0) + due * GameConfig.LifeRestoreTime);
        Change(Count + due);
    }

    /// <summary>The first life that is missing starts the countdown; a running one goes on whatever happens.</summary>
    public void Change(int count)
    {
        count = Math.Clamp(count, 0, GameConfig.MaxLifeCount);
        if (count != Count)
        {
            if (Count >= GameConfig.MaxLifeCount)
                prefs.Set(SinceKey, clock.RealTime);
            prefs.Set(CountKey, count);
        }
        prefs.Save();
    }
}
