using MatchGame;

namespace Quarrowfall.Player.Payments;

/// <summary>
/// The one place where coins are spent on things of the game. Who has too few is led to the coin shop. When he has bought some there,
/// what he wanted is tried once more by itself; whoever leaves before is back where he began.
/// </summary>
public static class PurchaseManager
{
    private sealed class Cycle
    {
        public bool IsRepeating;
    }

    /// <summary>Answers whether it was bought now.</summary>
    /// <param name="receive">Hands over what was bought; it comes to the disk together with the payment.</param>
    /// <param name="again">The whole purchase from its beginning, for the second try.</param>
    /// <param name="window">The one that sells.</param>
    public static bool TryBuy(int price, Action receive, Action again, WindowAnimationController? window = null)
    {
        ILevelPlayer player = SaveDataAtapter.Player;
        if (player.Coins < price)
        {
            LeadToCoins(price - player.Coins, again, window);
            return false;
        }
        player.SaveTogether(() =>
        {
            player.Coins -= price;
            receive();
        });
        Sound.Play("map_coins_use");
        return true;
    }

    /// <inheritdoc cref="TryBuy"/>
    public static void LeadToCoins(int missing, Action again, WindowAnimationController? window = null)
    {
        Cycle cycle = World.Current.Part<Cycle>();
        if (cycle.IsRepeating)
        {
            // Even the coins that were bought are too few: it is for the player to try again.
            GoBack();
            return;
        }
        if (window != null)
            window.Hide();
        NoCoins.ShowWindow(missing, Repeat, GoBack);

        void Repeat()
        {
            cycle.IsRepeating = true;
            try
            {
                again();
            }
            finally
            {
                cycle.IsRepeating = false;
            }
        }

        void GoBack()
        {
            if (window != null)
                window.Show();
        }
    }
}
