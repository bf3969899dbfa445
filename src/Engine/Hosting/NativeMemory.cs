using System.Runtime.InteropServices;

namespace Quarrowfall.Engine.Hosting;

/// <summary>What the drawing libraries take for pictures, outside .NET's own memory.</summary>
internal static partial class NativeMemory
{
    private const int LargestKept = 1 << 20;

    /// <summary>
    /// Large blocks go back to the system as soon as they are free. Left alone, Linux's usual C library learns from the first pictures
    /// to keep such blocks, some hundred megabytes in the end.
    /// </summary>
    public static void GiveBackLargeBlocks()
    {
        const int mapThreshold = -3;
        if (!OperatingSystem.IsLinux())
            return;
        try
        {
            SetOption(mapThreshold, LargestKept);
        }
        catch (Exception error) when (error is EntryPointNotFoundException or DllNotFoundException)
        {
            // Other C libraries don't have this habit.
        }
    }

    [LibraryImport("libc", EntryPoint = "mallopt")]
    private static partial int SetOption(int option, int value);
}
