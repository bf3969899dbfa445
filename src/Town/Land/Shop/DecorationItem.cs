using Quarrowfall.Player.Payments;
using Quarrowfall.Town.Land.Prices;
using Quarrowfall.Town.Reports;
using Tutorials;

namespace Quarrowfall.Town.Land.Shop;

/// <summary>A decoration in the shop: its picture, what it brings and costs, and the button that puts it into the player's hand.</summary>
public sealed class DecorationItem : Component
{
    private const float LockedAlpha = 0.4f;

    [Setting] private Label m_title = null!;
    [Setting] private Image m_Icon = null!;
    [Setting] private Label m_PrestigeCount = null!;
    [Setting] private SceneObject m_PrestigeBadge = null!;
    [Setting] private Label m_amount = null!;
    [Setting] private LumoUISimpleButton m_BuyButtonGreen = null!;
    [Setting] private LumoUISimpleButton m_BuyButtonGrey = null!;

    /// <summary>On the buttons: the price, or the word for what is the player's already.</summary>
    [Setting] private SceneObject[] m_CostGO = [];
    [Setting] private Label[] m_costText = [];
    [Setting] private Image[] m_currency = [];
    [Setting] private Label m_build = null!;

    /// <summary>Says that the town has as many as it may have.</summary>
    [Setting] private SceneObject m_AllBuildedGO = null!;

    /// <summary>Says what the player has to do before he may have it.</summary>
    [Setting] private Label m_LockedBy = null!;

    /// <summary>Tells about the thing, before the player has paid for it.</summary>
    [Setting] private LumoUISimpleButton m_InfoButton = null!;

    /// <summary>Behind the picture.</summary>
    [Setting] private SceneObject m_Light = null!;

    private DecorationDescription description = null!;

    public string DecorationId => description.Id;

    public void LightUp() => m_Light.SetActive(true);

    /// <summary>Hidden while the player can't pay.</summary>
    public Node BuyButton => m_BuyButtonGreen.Node;

    public void Show(DecorationDescription shown)
    {
        description = shown;
        int prestige = shown.MapObject.FirstLevel.Prestige;
        Currency price = shown.Price;
        string? locked = shown.From is null ? PriceLock.ReasonOf(shown.Cost, isShort: true) : null;
        bool isSoldOut = shown.Count == 0, isPremium = price.Type == CurrencyType.Premium;
        bool canPay = price.Cost <= State.Player.GetMoney(price.Type);
        m_title.Term = $"obj_{shown.Id}_name";
        MapObjectIcon.Show(m_Icon, shown.MapObject);
        m_PrestigeBadge.SetActive(prestige > 0);
        m_PrestigeCount.Text = $"+{prestige}";
        m_amount.Object.SetActive(shown.Count > 0);
        m_amount.Text = CountText.Times(shown.Count);
        m_BuyButtonGreen.Object.SetActive(locked is null && !isSoldOut && canPay);
        m_BuyButtonGrey.Object.SetActive(locked is null && !isSoldOut && !canPay);
        m_AllBuildedGO.SetActive(locked is null && isSoldOut);
        m_LockedBy.Text = locked ?? "";
        m_Icon.Alpha = locked is null ? 1 : LockedAlpha;
        m_build.Object.SetActive(price.Cost <= 0);
        foreach (SceneObject cost in m_CostGO)
            cost.SetActive(price.Cost > 0);
        foreach (Label text in m_costText)
            text.Text = CountText.Grouped(price.Cost);
        foreach (Image currency in m_currency)
            currency.Sprite = Resources.Load<Sprite>(isPremium ? "ui/icon_coin" : "ui/icon_dust");
        m_InfoButton.NotFsmAction = () => MessageBox.Show(new(m_title.Term, $"obj_{shown.Id}_description") { HasCross = true });
        m_BuyButtonGreen.NotFsmAction = Buy;
        m_BuyButtonGrey.NotFsmAction = () =>
        {
            TownReports.DecorationChosen(shown.Id, shown.From, canPay: false);
            Payment.CanPay(price, retry: Buy, DialogsManager.GetWindowFSMLumoUI(DecorationsWindow.WindowName));
        };
    }

    /// <summary>It is paid when it stands.</summary>
    private void Buy()
    {
        TownReports.DecorationChosen(description.Id, description.From, canPay: true);
        DialogsManager.GetWindowFSMLumoUI(DecorationsWindow.WindowName).Hide();
        Map.Instance!.MapBuildingProcessController.Start(description.Id, description.From);
        Decoration.GoOn();
    }
}
