using System.Collections.Concurrent;
using System.Diagnostics.CodeAnalysis;
using System.Runtime.InteropServices;
using SkiaSharp;

namespace Quarrowfall.Engine.Graphics.Pictures;

/// <summary>Paints vector sprites on all processors: first those that the screen lacks, then better pictures of the others.</summary>
internal sealed class PicturePainter
{
    private readonly ConcurrentQueue<SpritePicture> missing = new(), better = new(), finished = new();
    private readonly Lock gate = new();
    private int workers, missingLeft, allLeft;

    /// <summary>Pictures that nobody has wanted since this frame come back unpainted.</summary>
    public int OldestWanted { get; set; }

    public void Add(SpritePicture picture)
    {
        if (picture.IsMissing)
            Interlocked.Increment(ref missingLeft);
        Interlocked.Increment(ref allLeft);
        (picture.IsMissing ? missing : better).Enqueue(picture);
        lock (gate)
        {
            if (workers >= Math.Max(1, Environment.ProcessorCount - 1))
                return;
            workers++;
        }
        ThreadPool.UnsafeQueueUserWorkItem(static painter => painter.Work(), this, preferLocal: false);
    }

    public bool TryTake([MaybeNullWhen(false)] out SpritePicture picture) => finished.TryDequeue(out picture);

    /// <summary>Helps with the missing pictures, or with all, until they are done or the time is over.</summary>
    public void Finish(bool all, TimeSpan atMost)
    {
        long end = atMost < TimeSpan.Zero ? long.MaxValue : Environment.TickCount64 + (long)atMost.TotalMilliseconds;
        while (Volatile.Read(ref all ? ref allLeft : ref missingLeft) > 0 && Environment.TickCount64 < end)
            if (!PaintNext())
                Thread.Yield();
    }

    private void Work()
    {
        while (true)
        {
            while (PaintNext())
            {
            }
            lock (gate)
            {
                // Whoever adds a picture after this sees that the worker has gone.
                if (!missing.IsEmpty || !better.IsEmpty)
                    continue;
                workers--;
                return;
            }
        }
    }

    private bool PaintNext()
    {
        if (!missing.TryDequeue(out SpritePicture? picture) && !better.TryDequeue(out picture))
            return false;
        try
        {
            if (picture.LastWanted >= OldestWanted)
            {
                picture.Painted = PictureCache.LoadOrPaint(picture.Sprite.Svg!, picture.Width, picture.Height, edge: 1);
                RepeatEdge(picture.Painted);
            }
        }
        catch (Exception error)
        {
            picture.Fault = error.Message;
        }

        // Whoever takes the picture over may ask for it anew at once.
        bool wasMissing = picture.IsMissing;
        finished.Enqueue(picture);
        if (wasMissing)
            Interlocked.Decrement(ref missingLeft);
        Interlocked.Decrement(ref allLeft);
        return true;
    }

    /// <summary>Repeats the picture's outermost pixels in the edge around it, so that smoothing never mixes in its neighbour on the page.</summary>
    private static void RepeatEdge(SKBitmap painted)
    {
        Span<uint> pixels = MemoryMarshal.Cast<byte, uint>(painted.GetPixelSpan());
        int width = painted.Width, last = (painted.Height - 1) * width;
        for (int row = width; row < last; row += width)
        {
            pixels[row] = pixels[row + 1];
            pixels[row + width - 1] = pixels[row + width - 2];
        }
        pixels.Slice(width, width).CopyTo(pixels);
        pixels.Slice(last - width, width).CopyTo(pixels[last..]);
    }
}
