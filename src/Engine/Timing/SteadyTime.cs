using System.Runtime.InteropServices;

namespace Quarrowfall.Engine.Timing;

/// <summary>The seconds of a clock that nobody can set and that goes on while the machine sleeps. .NET's own clocks stand still then, on Windows from .NET 11 on.</summary>
internal static partial class SteadyTime
{
    private const int LinuxBootTime = 7, MacMonotonic = 6;

    public static double Seconds
    {
        get
        {
            if (OperatingSystem.IsWindows())
                return GetTickCount64() / 1000.0;
            if (GetTime(OperatingSystem.IsMacOS() ? MacMonotonic : LinuxBootTime, out Moment now) != 0)
                return Environment.TickCount64 / 1000.0;
            return now.Seconds + now.Nanoseconds / 1e9;
        }
    }

    [LibraryImport("libc", EntryPoint = "clock_gettime")]
    private static partial int GetTime(int clock, out Moment now);

    [LibraryImport("kernel32")]
    private static partial ulong GetTickCount64();

    [StructLayout(LayoutKind.Sequential)]
    private struct Moment
    {
        public nint Seconds, Nanoseconds;
    }
}
