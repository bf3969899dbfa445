using MatchGame;
using Quarrowfall.Player.Store;

namespace Quarrowfall.Player.Payments;

/// <summary>Says how many coins the player lacks, and leads to the coin shop.</summary>
public sealed class NoCoins : Component
{
    private const string WindowName = "NoCoinsWindow";

    [Setting] private Label m_notEnoughCoins = null!;
    [Setting] private LumoUISimpleButton m_buyButton = null!;
    [Setting] private LumoUISimpleButton m_closeButton = null!;

    /// <param name="bought">Runs when the player has bought coins.</param>
    /// <param name="left">Runs when he hasn't.</param>
    public static void ShowWindow(int missing, Action bought, Action left)
    {
        NoCoins window = DialogsManager.GetWindowReference<NoCoins>(WindowName)!;
        window.m_notEnoughCoins.OnTranslating = text => string.Format(text, CountText.Grouped(missing));
        window.m_notEnoughCoins.Term = "match3.no_coins.text";
        window.m_buyButton.Object.SetActive(SaveDataAtapter.Player.HasPublisher);
        window.m_buyButton.NotFsmAction = () => CoinsLumoUI.Open(bought, left);
        window.m_closeButton.NotFsmAction = left;
        Sound.Play("not_enought_resources");
        DialogsManager.GetWindowFSMLumoUI(WindowName).Show();
    }
}
