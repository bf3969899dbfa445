using Quarrowfall.Player.Reports;

namespace Quarrowfall.Player.Store;

/// <summary>Offers the dust that the player lacks for something, for coins.</summary>
public sealed class NoGameCurrencyWindow : Component
{
    private const string WindowName = "NoGameCurrencyWindow";

    [Setting] private Label m_notEnoughDust = null!;
    [Setting] private Label m_needCoins = null!;

    private int m_amount, m_coinsAmount;
    private Action? bought;

    /// <param name="whenBought">The player has the dust now and may try again.</param>
    public static void Show(int missingDust, Action? whenBought = null)
    {
        NoGameCurrencyWindow window = DialogsManager.GetWindowReference<NoGameCurrencyWindow>(WindowName)!;
        (window.m_amount, window.m_coinsAmount, window.bought) = (missingDust, GameCurrencyConfig.Instance.GetPriceForDust(missingDust), whenBought);
        window.m_notEnoughDust.OnTranslating = text => string.Format(text, missingDust);
        window.m_notEnoughDust.Term = "no_dust_text";
        window.m_needCoins.Text = $"{window.m_coinsAmount}";
        Sound.Play("not_enought_resources");
        DialogsManager.GetWindowFSMLumoUI(WindowName).Show();
    }

    public void OnBuyBtnClick()
    {
        WindowAnimationController window = DialogsManager.GetWindowFSMLumoUI(WindowName);
        window.Hide();
        if (!DustTrade.Buy(m_amount, m_coinsAmount, OnBuyBtnClick, window))
            return;
        CityReports.MissingDustBought(m_amount, m_coinsAmount);
        bought?.Invoke();
    }
}
