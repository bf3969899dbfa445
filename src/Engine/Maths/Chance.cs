namespace Quarrowfall.Engine.Maths;

/// <summary>Random numbers for everything that is only seen or heard. The board has a reproducible stream of its own.</summary>
public static class Chance
{
    private static Random random = new();

    /// <summary>Makes the numbers that follow the same in every run.</summary>
    public static void Seed(int seed) => random = new(seed);

    /// <summary>From 0 to 1.</summary>
    public static float Value => random.NextSingle();

    /// <summary>The upper end never comes.</summary>
    public static int Range(int from, int to) => to <= from ? from : random.Next(from, to);

    public static float Range(float from, float to) => from + (to - from) * random.NextSingle();

    /// <summary>One of the list's items; the default value for an empty list.</summary>
    public static T? Pick<T>(IReadOnlyList<T> items) => items.Count == 0 ? default : items[Range(0, items.Count)];
}
