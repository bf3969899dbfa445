using MatchGame;
using Quarrowfall.Player.Store;

namespace Quarrowfall.Player.Payments;

/// <summary>The one place that takes coins and dust from the player. Who has too little is led to more, and what he wanted is tried once more then.</summary>
public static class Payment
{
    /// <param name="retry">Runs when the player has got what was missing.</param>
    /// <param name="window">The one that sells; it makes way, and comes back when the player leaves without having bought what he lacks.</param>
    public static bool CanPay(Currency price, Action retry, WindowAnimationController? window = null)
    {
        ILevelPlayer player = SaveDataAtapter.Player;
        int missing = price.Cost - (price.Type == CurrencyType.Premium ? player.Coins : player.MagicDust);
        if (missing <= 0)
            return true;
        if (price.Type == CurrencyType.Premium)
            PurchaseManager.LeadToCoins(missing, retry, window);
        else
            NoGameCurrencyWindow.Show(missing, retry, window);
        return false;
    }

    /// <summary>Answers whether it was bought now.</summary>
    /// <param name="receive">Hands over what was paid; it comes to the disk together with the payment.</param>
    /// <param name="again">The whole purchase from its beginning, for the second try.</param>
    /// <inheritdoc cref="CanPay"/>
    public static bool Pay(Currency price, Action receive, Action again, WindowAnimationController? window = null)
    {
        if (!CanPay(price, again, window))
            return false;
        ILevelPlayer player = SaveDataAtapter.Player;
        player.SaveTogether(() =>
        {
            if (price.Type == CurrencyType.Premium)
                player.Coins -= price.Cost;
            else
                player.MagicDust -= price.Cost;
            receive();
        });
        if (price.Type == CurrencyType.Premium && price.Cost > 0)
            Sound.Play("map_coins_use");
        return true;
    }

    /// <inheritdoc cref="Pay(Currency, Action, Action, WindowAnimationController)"/>
    public static void Pay(Currency price, Action receive) => Pay(price, receive, () => Pay(price, receive));
}
