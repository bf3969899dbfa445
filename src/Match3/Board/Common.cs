namespace MatchGame;

/// <summary>What the rules do with lists by chance. It is the board's own, so that a recorded game goes the same way again.</summary>
public static class Common
{
    /// <summary>Shuffles a list in place.</summary>
    public static void ShuffleList<T>(IList<T> list)
    {
        for (int i = 0; i < list.Count; i++)
        {
            int other = Rand.Logic.Next(i, list.Count);
            (list[i], list[other]) = (list[other], list[i]);
        }
    }

    /// <summary>Takes a random item out of a list; the default value when there is none.</summary>
    public static T? TakeRandom<T>(this IList<T> list)
    {
        if (list.Count == 0)
            return default;
        int index = Rand.Logic.Next(0, list.Count);
        T item = list[index];
        list.RemoveAt(index);
        return item;
    }

    /// <summary>Draws an item, the more often the more it weighs; the default value when nothing weighs anything.</summary>
    public static T? DrawByWeight<T>(IReadOnlyList<T> items, Func<T, int> weigh)
    {
        int[] weights = [.. items.Select(weigh)];
        int total = weights.Sum();
        if (total == 0)
            return default;
        int drawn = Rand.Logic.Next(0, total), chosen = 0;
        while (drawn >= weights[chosen])
            drawn -= weights[chosen++];
        return items[chosen];
    }
}
