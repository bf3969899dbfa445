namespace Game;

/// <summary>What it takes to play a level: a life, or a time in which lives don't count.</summary>
public sealed class EnergyState(Prefs.Data prefs, GameClock clock)
{
    private readonly LifeEnergyState lives = new(prefs, clock);
    private readonly InfinityLifeEnergyState unlimited = new(prefs, clock);

    /// <summary>Lives have become unlimited, for longer or no more.</summary>
    public event Action? InfinityChanged;

    public bool IsEnergyInfinity => unlimited.IsOn;
    public bool IsEnergyOver => GetCurrentEnergy() == 0;
    public bool IsEnergyFull => GetCurrentEnergy() == GameConfig.MaxLifeCount;
    public int ToMaxEnergyLeft => GameConfig.MaxLifeCount - GetCurrentEnergy();

    /// <summary>Seconds until the last missing life is back.</summary>
    public int TimeLeftForFullEnergy => IsEnergyFull ? 0 : GameConfig.LifeRestoreTime * ToMaxEnergyLeft - Whole(lives.Elapsed);

    /// <summary>The time of unlimited lives that is left, as the player reads it.</summary>
    public string InfinitySecond => TimeText.LeftTimeWithHourToString(TimeLeftToZero());

    public int GetCurrentEnergy() => unlimited.IsOn ? GameConfig.MaxLifeCount : lives.Count;

    /// <summary>Seconds of unlimited lives that are left, or else until the next life is back.</summary>
    public int TimeLeftToZero() => unlimited.IsOn ? Whole(unlimited.Left) : GameConfig.LifeRestoreTime - Whole(lives.Elapsed);

    /// <summary>Sets the number of lives. While they are unlimited only 0 has an effect: it ends that time.</summary>
    public void ChangeEnergy(int count)
    {
        if (!unlimited.IsOn)
            lives.Change(count);
        else if (count == 0)
            OffEnergyInfinity();
    }

    /// <summary>Fills the lives and makes them unlimited for some seconds more.</summary>
    public void OnEnergyInfinity(int seconds)
    {
        lives.Change(GameConfig.MaxLifeCount);
        unlimited.Grant(seconds);
        prefs.Save();
        InfinityChanged?.Invoke();
    }

    public void OffEnergyInfinity()
    {
        if (!unlimited.IsOn)
            return;
        unlimited.End();
        InfinityChanged?.Invoke();
    }

    /// <summary>Once a frame.</summary>
    public void DoUpdate()
    {
        bool wasUnlimited = unlimited.IsOn;
        unlimited.Update();
        lives.Update();
        if (wasUnlimited && !unlimited.IsOn)
            InfinityChanged?.Invoke();
    }

    /// <summary>Notes the time of unlimited lives before the game is left.</summary>
    public void SaveTimer() => unlimited.SaveTimer();

    private static int Whole(double seconds) => (int)Math.Round(seconds);
}
