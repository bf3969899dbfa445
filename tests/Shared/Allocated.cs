namespace Quarrowfall.Tests;

/// <summary>What a piece of work takes from memory.</summary>
internal static class Allocated
{
    /// <summary>The least of up to five attempts: when garbage is collected meanwhile, .NET counts up to 8 KB too much.</summary>
    public static long By(Action work)
    {
        long least = long.MaxValue;
        for (int attempt = 0; attempt < 5 && least != 0; attempt++)
        {
            long before = GC.GetAllocatedBytesForCurrentThread();
            work();
            least = Math.Min(least, GC.GetAllocatedBytesForCurrentThread() - before);
        }
        return least;
    }
}
