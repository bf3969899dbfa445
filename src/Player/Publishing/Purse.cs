namespace Quarrowfall.Player.Publishing;

/// <summary>
/// The player's pocket money, and what was paid from it. Both are one file, so that a payment is neither lost nor taken twice;
/// it belongs to the device, and a new town doesn't fill it.
/// </summary>
public sealed class Purse
{
    /// <summary>A player who comes every day can buy the smallest pack about once a week.</summary>
    public const int PerDay = 1;

    private const int First = 6, Most = 30, RememberedOrders = 100;
    private const string DayKey = "day", OrdersKey = "orders";

    private readonly Prefs.Data store = Prefs.Load("purse");
    private readonly ProtectedCount money;

    public Purse() => money = new(store, "money", missing: First);

    public int Money
    {
        get
        {
            Fill();
            return money.Value;
        }
    }

    private List<object?> Orders => store.Get<List<object?>>(OrdersKey, null) ?? [];

    /// <summary>False when the purse doesn't hold so much, or can't be written: then nothing was taken from it.</summary>
    public bool Pay(string orderNo, int price)
    {
        if (Money < price)
            return false;
        List<object?> before = Orders;
        money.Value -= price;
        store.Set(OrdersKey, before.Append(orderNo).TakeLast(RememberedOrders).ToList());
        if (store.Save())
            return true;
        money.Value += price;
        store.Set(OrdersKey, before);
        return false;
    }

    public bool IsPaid(string orderNo) => Orders.Contains(orderNo);

    private void Fill()
    {
        // Until the player first looks into it, it has filled since his first day.
        int today = (int)GameClock.Current.Today, last = store.Get(DayKey, today - State.Player.DaysSinceFirstRun());
        if (store.HasKey(DayKey) && last == today)
            return;

        // A day that is still to come was noted by a wrong clock. Nothing is paid for the days between.
        int days = Math.Clamp(today - last, 0, Most);
        money.Value = Math.Max(Math.Min(money.Value + days * PerDay, Most), money.Value);
        store.Set(DayKey, today);
        store.Save();
    }
}
