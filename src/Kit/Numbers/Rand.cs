namespace Quarrowfall.Kit.Numbers;

/// <summary>
/// A seeded stream of random numbers that is the same on every machine and in every version, because recorded levels are replayed from it.
/// That is why it isn't built on <see cref="Random"/>, whose numbers .NET may change, and why every step is in single precision.
/// </summary>
public class Rand
{
    private const int Big = int.MaxValue;
    private const int FirstDifference = 161803398;
    private const float Below31Bits = 1f / (1u << 31);
    private const float Below32Bits = Below31Bits / 2;

    private static Rand? defaultRandom, logic;

    /// <summary>Entry 0 is never used.</summary>
    private readonly int[] table = new int[56];
    private int next, subtracted, lastSeed;

    public Rand() : this(Environment.TickCount)
    {
    }

    public Rand(int seed) => Fill(seed);

    /// <summary>For what isn't part of a replay.</summary>
    public static Rand Default => defaultRandom ??= new();

    /// <summary>Everything random on the board, in the order in which the rules ask for it.</summary>
    public static Rand Logic => logic ??= new();

    /// <summary>The seed last given; setting it starts the sequence anew.</summary>
    public int Seed { get => lastSeed; set => Fill(value); }

    /// <inheritdoc cref="Next(int, int)"/>
    public static int Range(int min, int max) => Default.Next(min, max);

    /// <summary>From 0 to 1, both included.</summary>
    protected virtual float Sample() => NextRaw() * Below31Bits;

    public float NextFloat() => Sample();

    public int Next() => NextRaw();

    public int Next(int max)
    {
        ArgumentOutOfRangeException.ThrowIfNegative(max);
        return (int)Below(max, Sample() * max);
    }

    /// <summary>From <paramref name="min"/> up to, but not including, <paramref name="max"/>; draws a number even when only one is possible.</summary>
    public int Next(int min, int max)
    {
        ArgumentOutOfRangeException.ThrowIfGreaterThan(min, max);
        long range = (long)max - min;
        float offset = range <= Big ? Sample() * range : SampleLargeRange() * range;
        return (int)(min + Below(range, offset));
    }

    public float Next(float min, float max)
    {
        ArgumentOutOfRangeException.ThrowIfGreaterThan(min, max);
        float range = max - min;
        return range * (range < Big ? Sample() : SampleLargeRange()) + min;
    }

    public void NextBytes(byte[] buffer)
    {
        for (int i = 0; i < buffer.Length; i++)
            buffer[i] = (byte)NextRaw();
    }

    /// <summary>A fraction can be rounded up to 1; the result must stay below the end of the range all the same, since callers use it as an index.</summary>
    private static long Below(long range, float offset) => Math.Min((long)offset, Math.Max(range - 1, 0));

    private float SampleLargeRange()
    {
        int value = NextRaw();
        if (NextRaw() % 2 == 0)
            value = -value;
        return (value + 2147483648f) * Below32Bits;
    }

    private int NextRaw()
    {
        next = next == 55 ? 1 : next + 1;
        subtracted = subtracted == 55 ? 1 : subtracted + 1;
        int value = table[next] - table[subtracted];
        if (value == Big)
            value--;
        else if (value < 0)
            value += Big;
        return table[next] = value;
    }

    private void Fill(int seed)
    {
        lastSeed = seed;
        int a = FirstDifference - (seed == int.MinValue ? Big : Math.Abs(seed)), b = 1;
        table[55] = a;
        for (int i = 1; i < 55; i++)
        {
            int place = 21 * i % 55;
            table[place] = b;
            b = a - b;
            if (b < 0)
                b += Big;
            a = table[place];
        }
        for (int round = 0; round < 4; round++)
            for (int i = 1; i < 56; i++)
            {
                table[i] -= table[1 + (i + 30) % 55];
                if (table[i] < 0)
                    table[i] += Big;
            }
        next = 0;
        subtracted = 21;
    }
}
