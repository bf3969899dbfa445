using System.Runtime.CompilerServices;

namespace Game;

/// <summary>How many the player has of each kind of bonus, and the queues of the buildings that make them.</summary>
public sealed class BonusStock<T> where T : struct, Enum
{
    private readonly Prefs.Data prefs;
    private readonly string key;
    private readonly int most;
    private readonly Table counts;
    private readonly BonusesCrafting[] craftings;

    /// <param name="queueSuffix">Keeps the queues of one stock apart from another's in the save.</param>
    internal BonusStock(Prefs.Data prefs, GameClock clock, string key, int queueCount, string queueSuffix = "", int most = int.MaxValue)
    {
        this.prefs = prefs;
        this.key = key;
        this.most = most;
        counts = prefs.Get<Table>(key, null) ?? [];
        craftings = [.. Enumerable.Range(0, queueCount).Select(queue => new BonusesCrafting(prefs, clock, $"{queue}{queueSuffix}", AddCount))];
    }

    /// <summary>By the number of the building among those of its kind.</summary>
    public IReadOnlyList<BonusesCrafting> Craftings => craftings;

    public int this[T type]
    {
        get => counts.Get(Number(type), 0);
        set
        {
            counts[Number(type)] = Math.Clamp(value, 0, most);
            prefs.Set(key, counts);
        }
    }

    internal void Update()
    {
        foreach (BonusesCrafting crafting in craftings)
            crafting.Update();
    }

    private void AddCount(int type, int count) => this[Unsafe.BitCast<int, T>(type)] += count;

    private static int Number(T type) => Unsafe.BitCast<T, int>(type);
}
