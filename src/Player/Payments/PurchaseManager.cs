namespace Quarrowfall.Player.Payments;

/// <summary>
/// Leads whoever has too few coins to the coin shop. When he has bought some there, what he wanted is tried once more by itself;
/// whoever leaves before is back where he began.
/// </summary>
public static class PurchaseManager
{
    private sealed class Cycle
    {
        public bool IsRepeating;
    }

    /// <inheritdoc cref="Payment.Pay(Currency, Action, Action, WindowAnimationController)"/>
    public static bool TryBuy(int price, Action receive, Action again, WindowAnimationController? window = null) =>
        Payment.Pay(new() { Type = CurrencyType.Premium, Cost = price }, receive, again, window);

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
