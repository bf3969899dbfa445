namespace MatchGame;

/// <summary>What the board asks of the device.</summary>
public static class DeviceAdapter
{
    private const float ShortestPause = 0.2f;

    /// <summary>Older machines than those of this year draw fewer frames.</summary>
    private const int FirstFastYear = 2015;

    private static float last;

    /// <summary>Heard when the device should shake; a desktop has nothing that could.</summary>
    public static event Action? Vibrating;

    public static bool IsLowDevice() => Device.YearClass < FirstFastYear;

    /// <summary>Shakes the device, but not again within a moment.</summary>
    public static void Vibrate()
    {
        if (Math.Abs(Time.Now - last) <= ShortestPause)
            return;
        last = Time.Now;
        Vibrating?.Invoke();
    }
}
