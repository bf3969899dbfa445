/*
 * Extends the animated button with a price label, currency icons and a background that other code
 * fills in directly.
 */
namespace Quarrowfall.Town.Land.BottomPanel;

/// <summary>A button that shows what it costs, in magic dust or in coins.</summary>
public sealed class LumoUIButtonWithPrice : LumoUIAnimatedButton
{
    [Setting] public Label m_PriceLabel = null!;
    [Setting] public Image m_GameCurrencyIcon = null!;
    [Setting] public Image m_PremiumCurrencyIcon = null!;
    [Setting] public Image m_PriceBackground = null!;
    [Setting] private Node _iconContainer = null!;

    public Node IconContainer => _iconContainer;

    internal void ShowCurrency(CurrencyType currency)
    {
        // Both icons are set each time, so a reused button doesn't keep the previous currency's
        // icon.
        m_GameCurrencyIcon.Object.SetActive(currency == CurrencyType.Game);
        m_PremiumCurrencyIcon.Object.SetActive(currency == CurrencyType.Premium);
    }
}
