using System.Globalization;

namespace Quarrowfall.Player.Publishing;

/// <summary>A count that begins anew when a day has passed.</summary>
public abstract class TimeInterval
{
    private const string TimeKey = "lastTotalDayVisit";

    private Prefs.Data timeprefs = new();
    private int current = 1;

    /// <summary>A day has passed since the count began, in this run of the game.</summary>
    public static bool Reset { get => Run.IsReset; private set => Run.IsReset = value; }

    protected virtual int GetCurrent => 1;

    private static Day Run => World.Current.Part<Day>();

    private sealed class Day
    {
        public bool IsReset;
    }

    /// <summary>Keeps the time of the last beginning in a store from now on.</summary>
    public virtual void SetPrefs(Prefs.Data store) => timeprefs = store;

    /// <summary>Nothing was counted yet.</summary>
    public virtual bool Check() => true;

    /// <summary>Takes up the count, or begins anew.</summary>
    public virtual void Load()
    {
        if (Check())
        {
            ResetParam();
            return;
        }
        current = GetCurrent;
        double days = (GameClock.Current.Now - DateTime.FromBinary(GetTime())).TotalDays;
        Log.Info(string.Create(CultureInfo.InvariantCulture, $"result.TotalDays = {days}"));
        if (days is >= 0 and < 1)
        {
            Log.Info("day did not pass");
            return;
        }
        Reset = true;
        ResetParam();
        ResetTime();
        current = GetCurrent;
    }

    /// <summary>When the count began. A time that can't be read would keep it from ever beginning anew, so it counts as none.</summary>
    public virtual long GetTime()
    {
        if (DeviceTime.Read(timeprefs.Get(TimeKey, "")) is null)
            ResetTime();
        return long.Parse(timeprefs.Get(TimeKey, ""), CultureInfo.InvariantCulture);
    }

    public virtual void ResetTime() => timeprefs.Set(TimeKey, DeviceTime.Write(GameClock.Current.Now));

    public virtual void ResetParam()
    {
    }

    public virtual void Save(int curr)
    {
    }

    public virtual bool IsReady() => true;

    public virtual void Clear()
    {
        ResetParam();
        ResetTime();
    }

    public virtual void PlusOneView() => Save(++current);
}
