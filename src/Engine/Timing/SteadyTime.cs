using System.Runtime.InteropServices;

namespace Quarrowfall.Engine.Timing;

/// <summary>The seconds of a clock that nobody can set and that goes on while the machine sleeps. On Linux and macOS .NET's own clocks stand still then.</summary>
internal static partial class SteadyTime
{
    private const int LinuxBootTime = 7, MacMonotonic = 6;

    public static double Seconds
    {
        get
        {
            if (OperatingSystem.IsWindows() || GetTime(OperatingSystem.IsMacOS() ? MacMonotonic : LinuxBootTime, out Moment now) != 0)
                return Environment.TickCount64 / 1000.0;
            return now.Seconds + now.Nanoseconds / 1e9;
        }
    }

    [LibraryImport("libc", EntryPoint = "clock_gettime")]
    private static partial int GetTime(int clock, out Moment now);

    [StructLayout(LayoutKind.Sequential)]
    private struct Moment
    {
        public nint Seconds, Nanoseconds;
    }
}
