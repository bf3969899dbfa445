using MatchGame;
using Quarrowfall.Player.Store;

namespace Quarrowfall.Player.Payments;

/// <summary>Takes the town's prices from the player, and leads him to more money when he has too little.</summary>
public static class Payment
{
    /// <param name="retry">Runs when the player has got what was missing.</param>
    public static bool CanPay(Currency price, Action retry)
    {
        int missing = price.Cost - State.Player.GetMoney(price.Type);
        if (missing <= 0)
            return true;
        if (price.Type == CurrencyType.Premium)
            PurchaseManager.LeadToCoins(missing, retry);
        else
            NoGameCurrencyWindow.Show(missing, retry);
        return false;
    }

    /// <param name="receive">Hands over what was paid; it comes to the disk together with the payment.</param>
    public static void Pay(Currency price, Action receive) => PayCurrentPrice(() => price, receive);

    /// <param name="priceNow">Asked anew when the player comes back from the shop, for what gets cheaper with time.</param>
    /// <inheritdoc cref="Pay(Currency, Action)"/>
    public static void PayCurrentPrice(Func<Currency> priceNow, Action receive)
    {
        Currency price = priceNow();
        if (!CanPay(price, () => PayCurrentPrice(priceNow, receive)))
            return;
        State.Player.SaveTogether(() =>
        {
            State.Player.AddMoney(price.Type, -price.Cost);
            receive();
        });
    }
}
