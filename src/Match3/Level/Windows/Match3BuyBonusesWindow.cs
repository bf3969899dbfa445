namespace MatchGame;

/// <summary>Sells a pack of the booster that the player has just missed.</summary>
public sealed class Match3BuyBonusesWindow : Component
{
    [Setting] private Image m_BonusIcon = null!;
    [Setting] private Label m_BonusName = null!;
    [Setting] private Label m_BonusCountLabel = null!;
    [Setting] private Label m_BonusPriceLabel = null!;
    [Setting] private LumoUISimpleButton m_BuyButton = null!;
    [Setting] private LumoUISimpleButton m_CloseButton = null!;
    [Setting] private Label _coinsText = null!;

    /// <summary>One offer for each kind.</summary>
    [Setting] private List<Match3PurchaseableBonusItem> m_AllGoods = [];

    private Match3PurchaseableBonusItem? m_CurrentPurchase;

    public void SetBonusType(Match3PurchaseableBonusType type)
    {
        m_CurrentPurchase = m_AllGoods.Find(item => item.Type == type);
        m_BuyButton.AttachedButton.Interactable = m_CurrentPurchase is not null;
        if (m_CurrentPurchase is not { } offer)
        {
            Log.Error($"Tried to buy an unknown bonus: {type}");
            return;
        }
        m_BonusIcon.Sprite = offer.Icon;
        m_BonusName.Term = offer.Term;
        m_BonusCountLabel.Text = CountText.Times(offer.CountInPack);
        m_BonusPriceLabel.Text = offer.Price.ToString();
    }

    protected override void OnCreated()
    {
        m_BuyButton.NotFsmAction = Buy;
        m_CloseButton.NotFsmAction = ReturnToStart;
    }

    protected override void OnEnabled() => _coinsText.Text = CountText.Grouped(SaveDataAtapter.Player.Coins);

    private void Buy()
    {
        if (m_CurrentPurchase is { } offer && offer.TryBuy(DialogAdapter.StoreWindow, Buy) && offer.ShouldReturnToTaskWindow)
            ReturnToStart();
    }

    /// <summary>Before the play the player comes from the start window, which comes back as it was.</summary>
    private static void ReturnToStart()
    {
        if (GameControllerBase.Instance.State != GameController.GameState.Playing)
            DialogAdapter.Show(DialogAdapter.TaskWindow);
    }
}
