namespace MatchGame;

/// <summary>What the board asks of the device.</summary>
public static class DeviceAdapter
{
    private const float ShortestPause = 0.2f;

    /// <summary>Older machines than those of this year draw fewer frames.</summary>
    private const int FirstFastYear = 2015;

    /// <summary>Heard when the device should shake; a desktop has nothing that could.</summary>
    public static event Action? Vibrating { add => World.Current.Part<Shaking>().Listeners += value; remove => World.Current.Part<Shaking>().Listeners -= value; }

    public static bool IsLowDevice() => Device.YearClass < FirstFastYear;

    /// <summary>Shakes the device, but not again within a moment.</summary>
    public static void Vibrate()
    {
        Shaking shaking = World.Current.Part<Shaking>();
        if (Time.Now - shaking.Last <= ShortestPause)
            return;
        shaking.Last = Time.Now;
        shaking.Listeners?.Invoke();
    }

    private sealed class Shaking
    {
        public Action? Listeners;
        public float Last = float.NegativeInfinity;
    }
}
