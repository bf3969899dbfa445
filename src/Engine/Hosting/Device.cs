using System.Numerics;

namespace Quarrowfall.Engine.Hosting;

/// <summary>What the game may know of the machine it runs on.</summary>
public static class Device
{
    /// <summary>Made once on this device and kept.</summary>
    public static string Id => "";
    public static string Model => "";
    public static string Platform => "";

    /// <summary>The year whose usual machines are as strong as this one.</summary>
    public static int YearClass { get; set; } = 2020;
    public static string GameVersion => "";
    public static bool IsNetworkReachable => true;
    public static Vector2 ScreenSize => default;

    /// <summary>Where the game keeps what must last.</summary>
    public static string DataFolder { get; internal set; } = "";

    /// <summary>Where the game keeps what it can make anew.</summary>
    public static string CacheFolder { get; internal set; } = "";
}
