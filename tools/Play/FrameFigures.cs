namespace Quarrowfall.Play;

/// <summary>How long the frames took and what they allocated.</summary>
internal sealed class FrameFigures
{
    private readonly List<double> updates = [], drawings = [];
    private readonly int oldCollections = GC.CollectionCount(2);
    private long bytes;

    public void Add(TimeSpan update, long allocated)
    {
        updates.Add(update.TotalMilliseconds);
        bytes += allocated;
    }

    public void AddDrawing(TimeSpan drawing) => drawings.Add(drawing.TotalMilliseconds);

    public override string ToString() => updates.Count == 0
        ? "no frames"
        : FormattableString.Invariant($"{updates.Count} frames; update {Spread(updates)}; queueing the drawing {Spread(drawings)}; {bytes / updates.Count} bytes a frame, {GC.CollectionCount(2) - oldCollections} full collections");

    private static string Spread(List<double> times)
    {
        if (times.Count == 0)
            return "never";
        double[] sorted = [.. times.Order()];
        return FormattableString.Invariant($"{sorted[sorted.Length / 2]:0.00} ms, 99 % under {sorted[(int)(sorted.Length * 0.99)]:0.00} ms, at most {sorted[^1]:0.00} ms");
    }
}
