using MatchGame;
using Quarrowfall.Game.LiveOps.Store;

namespace Quarrowfall.Game.Town;

/// <summary>Takes the town's prices from the player, and leads him to more money when he has too little.</summary>
internal static class Payment
{
    /// <param name="retry">Runs when the player has got what was missing.</param>
    public static bool CanPay(Currency price, Action retry)
    {
        bool isPremium = price.Type == CurrencyType.Premium;
        int missing = price.Cost - (isPremium ? State.Player.PremiumCurrency : State.Player.GameCurrency);
        if (missing <= 0)
            return true;
        if (isPremium)
            CoinPayment.TryPay(price.Cost, static () => { }, static () => { });
        else
            NoGameCurrencyWindow.Show(missing, retry);
        return false;
    }

    /// <param name="receive">Hands over what was paid; it comes to the disk together with the payment.</param>
    public static void Pay(Currency price, Action receive)
    {
        if (!CanPay(price, () => Pay(price, receive)))
            return;
        State.Player.SaveTogether(() =>
        {
            Give(price.Type, -price.Cost);
            receive();
        });
    }

    public static void Give(CurrencyType currency, int amount)
    {
        if (amount == 0)
            return;
        if (currency == CurrencyType.Premium)
            State.Player.PremiumCurrency += amount;
        else
            State.Player.GameCurrency += amount;
    }
}
