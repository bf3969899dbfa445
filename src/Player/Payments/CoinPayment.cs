using MatchGame;

namespace Quarrowfall.Player.Payments;

/// <summary>Takes coins from the player for what windows sell.</summary>
public static class CoinPayment
{
    /// <summary>
    /// Pays and hands over what was bought, or tells the player how many coins are missing and then goes back to the window that asked.
    /// </summary>
    public static bool TryPay(int price, Action receive, Action whenTooPoor)
    {
        ILevelPlayer player = SaveDataAtapter.Player;
        if (player.Coins < price)
        {
            TellMissing(price - player.Coins, whenTooPoor);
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

    public static void TellMissing(int coins, Action? onClose = null)
    {
        Sound.Play("not_enought_resources");
        string text = string.Format(Localization.Translate("match3.no_coins.text"), coins);
        MessageBox.Show(text, Localization.Translate("match3.no_coins.title"), showExitButton: true, onClose, showFade: true);
    }
}
