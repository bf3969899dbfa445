using Quarrowfall.Player.Reports;

namespace Quarrowfall.Player.Store;

/// <summary>Offers the dust that the player lacks for something, for coins.</summary>
public sealed class NoGameCurrencyWindow : Component
{
    private const string WindowName = "NoGameCurrencyWindow";

    [Setting] private Label m_notEnoughDust = null!;
    [Setting] private Label m_needCoins = null!;
    [Setting] private LumoUISimpleButton m_closeButton = null!;

    /// <summary>So much dust the player wants to have.</summary>
    private int wanted;
    private Action? bought;
    private WindowAnimationController? seller;

    private int Missing => wanted - State.Player.GameCurrency;

    /// <param name="whenBought">The player has the dust now and may try again.</param>
    /// <param name="seller">The window that wants the dust; it makes way until the player has decided.</param>
    public static void Show(int missingDust, Action? whenBought = null, WindowAnimationController? seller = null)
    {
        if (seller != null)
            seller.Hide();
        NoGameCurrencyWindow window = DialogsManager.GetWindowReference<NoGameCurrencyWindow>(WindowName)!;
        (window.wanted, window.bought, window.seller) = (State.Player.GameCurrency + missingDust, whenBought, seller);
        window.m_closeButton.NotFsmAction = () =>
        {
            if (seller != null)
                seller.Show();
        };
        window.ShowPrice();
        Sound.Play("not_enought_resources");
        DialogsManager.GetWindowFSMLumoUI(WindowName).Show();
    }

    public void OnBuyBtnClick() => Buy(DialogsManager.GetWindowFSMLumoUI(WindowName));

    /// <param name="wayBack">Where a player is who doesn't get the coins for it. After too small a purchase that is the seller.</param>
    private void Buy(WindowAnimationController? wayBack)
    {
        DialogsManager.GetWindowFSMLumoUI(WindowName).Hide();

        // Whoever had to buy coins for it may have got dust with them.
        if (Missing is > 0 and int amount)
        {
            int price = GameCurrencyConfig.Instance.GetPriceForDust(amount);
            if (!DustTrade.Buy(amount, price, () => Buy(seller), wayBack))
                return;
            CityReports.MissingDustBought(amount, price);
        }
        bought?.Invoke();
    }

    /// <summary>The player comes back from the coin shop, where he may have got some dust.</summary>
    protected override void OnEnabled() => ShowPrice();

    private void ShowPrice()
    {
        int amount = Missing;
        m_notEnoughDust.OnTranslating = text => string.Format(text, CountText.Grouped(amount));
        m_notEnoughDust.Term = "no_dust_text";
        m_needCoins.Text = $"{GameCurrencyConfig.Instance.GetPriceForDust(amount)}";
    }
}
