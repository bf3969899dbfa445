namespace Game;

/// <summary>The orders of one building that makes bonuses. Only the first is worked on, also while the game is closed.</summary>
public sealed class BonusesCrafting
{
    private const int UsualQueueSize = 2;

    /// <summary>A building offers no new kind of bonus once so many orders wait.</summary>
    private const int MostOrders = 9;

    private readonly Prefs.Data prefs;
    private readonly GameClock clock;
    private readonly Action<int, int> addCount;
    private readonly string ordersKey, queueSizeKey;
    private readonly List<Craft> orders;

    /// <param name="addCount">Gets the type and number of what is done.</param>
    internal BonusesCrafting(Prefs.Data prefs, GameClock clock, string id, Action<int, int> addCount)
    {
        this.prefs = prefs;
        this.clock = clock;
        this.addCount = addCount;
        ordersKey = $"bonuses-craftings-{id}";
        queueSizeKey = $"bonuses-queue-size-{id}";
        orders = [.. prefs.Get<List<object?>>(ordersKey, []).OfType<Table>().Select(data => new Craft(clock, data)).Where(static order => order.Count > 0)];
    }

    /// <summary>A piece of the order is done.</summary>
    public event Action<Craft>? BonusCrafted;

    public IReadOnlyList<Craft> Craftings => orders;

    /// <summary>How many orders the building takes.</summary>
    public int QueueSize { get => prefs.Get(queueSizeKey, UsualQueueSize); set => prefs.Set(queueSizeKey, value); }

    public bool CanCraft => orders.Count < QueueSize;

    public bool IsCrafting() => orders.Count > 0 && orders[0].IsStarted;

    public bool IsCrafting(int type) => orders.Exists(order => order.BonusType == type);

    public bool IsMaxCrafting(int type) => orders.Count >= MostOrders && !IsCrafting(type);

    /// <summary>Seconds until nothing is left to do.</summary>
    public int GetCraftTotalTime() => (int)MathF.Round(orders.Sum(static order => order.TotalTime));

    public void Add(int bonusType, int craftTime)
    {
        orders.Add(new(clock, bonusType, craftTime));
        Write();
    }

    /// <summary>Takes back one piece of a kind.</summary>
    public void Cancel(int bonusType)
    {
        if (orders.Find(order => order.BonusType == bonusType) is not { } order)
            return;
        if (--order.Count == 0)
            orders.Remove(order);
        Write();
    }

    /// <summary>While the building is rebuilt; the order keeps what is done of it.</summary>
    public void PauseCraft()
    {
        if (orders.Count == 0 || orders[0].IsPaused)
            return;
        orders[0].Pause();
        Write();
    }

    /// <param name="at">When the work went on, if that was earlier.</param>
    public void ResuseCarft(double at = double.MaxValue)
    {
        if (orders.Count == 0 || !orders[0].IsPaused)
            return;
        orders[0].Resume(Math.Min(at, clock.RealTime));
        Write();
    }

    /// <summary>Makes all pieces of the first order at once. Whoever sells that has taken the money before.</summary>
    public void FinishFirst()
    {
        if (orders.Count == 0)
            return;
        Craft order = orders[0];
        orders.RemoveAt(0);
        addCount(order.BonusType, order.Count);
        Write();
    }

    public void FinishAll()
    {
        while (orders.Count > 0)
            FinishFirst();
    }

    /// <summary>Once a frame; after a long absence the player sees one piece after the other come in.</summary>
    internal void Update()
    {
        if (orders.Count == 0 || orders[0].IsPaused)
            return;
        Craft order = orders[0];
        if (!order.IsStarted)
        {
            order.Start(clock.RealTime);
            Write();
        }
        double end = order.End;
        if (clock.RealTime < end)
            return;

        addCount(order.BonusType, 1);
        order.Count--;
        if (order.Count == 0)
            orders.RemoveAt(0);

        // The next piece or order has been under way since then.
        if (orders.Count > 0)
            orders[0].Start(end);
        Write();
        BonusCrafted?.Invoke(order);
    }

    private void Write() => prefs.Set(ordersKey, orders.ConvertAll<object?>(static order => order.ToTable()));
}
