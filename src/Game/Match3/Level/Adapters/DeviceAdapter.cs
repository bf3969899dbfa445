namespace MatchGame;

/// <summary>What the board asks of the device.</summary>
public static class DeviceAdapter
{
    private const float ShortestPause = 0.2f;

    private static float last;

    /// <summary>Heard when the device should shake; a desktop has nothing that could.</summary>
    public static event Action? Vibrating;

    /// <summary>Shakes the device, but not again within a moment.</summary>
    public static void Vibrate()
    {
        if (Math.Abs(Time.Now - last) <= ShortestPause)
            return;
        last = Time.Now;
        Vibrating?.Invoke();
    }
}
