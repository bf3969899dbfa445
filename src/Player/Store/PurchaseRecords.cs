namespace Quarrowfall.Player.Store;

/// <summary>How often the player has bought each product, and when last. What is sold once or once a day, and which offer comes next, depends on it.</summary>
public sealed class PurchaseRecords(GameState player)
{
    private const string Key = "IAPUserData", IdKey = "iapId", AmountKey = "amount", TimeKey = "lastPayTime";

    private Table Records => player.Get(Key, new Table());

    public int AmountOf(string productId) => Records.Inner(productId)?.Int(AmountKey) ?? 0;

    /// <summary>Calendar days since it was bought last; very many when a wrong clock has noted that.</summary>
    public int DaysSince(string productId) => GameClock.Current.DaysSince(RegionalTime.Read(Records.Inner(productId)?.Text(TimeKey))) ?? int.MaxValue;

    /// <summary>Whether the player may buy it now.</summary>
    public bool IsForSale(Coins.Item product) => AmountOf(product.Id) == 0 || !product.IsSoldOnce && (!product.IsSoldDaily || DaysSince(product.Id) >= product.Restore);

    public void Add(string productId) => Write(productId, AmountOf(productId) + 1, RegionalTime.Write(GameClock.Current.Now));

    /// <summary>As if it had never been bought; when that was is still known.</summary>
    public void Forget(string productId) => Write(productId, 0, Records.Inner(productId)?.Text(TimeKey) ?? "");

    private void Write(string productId, int amount, string time)
    {
        player.Set(Key, new Table(Records) { [productId] = new Table { [IdKey] = productId, [AmountKey] = amount, [TimeKey] = time } });
        player.Save();
    }
}
