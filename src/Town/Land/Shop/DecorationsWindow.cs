namespace Quarrowfall.Town.Land.Shop;

/// <summary>The decorations shop: what can be bought for the town, by kinds, and what the player has in stock.</summary>
public sealed class DecorationsWindow : WindowLumoUI
{
    public const string WindowName = "DecorShopWindow";

    /// <summary>In the order of <see cref="ShopTab"/>.</summary>
    [Setting] private Toggle[] m_tabs = [];
    [Setting] private ScrollView m_scroll = null!;
    [Setting] private CardScroll m_cards = null!;

    /// <summary>Shown on a page without anything.</summary>
    [Setting] private Label m_empty = null!;

    /// <summary>On the gifts' tab: how many wait to be placed.</summary>
    [Setting] private SceneObject m_waitingGifts = null!;

    /// <summary>Seconds in which the window comes.</summary>
    private const float OpeningTime = 0.5f;

    /// <summary>The button of the first thing that the player can pay: if possible one that he sees where he has left the page. Null when there is none.</summary>
    public Node? FirstToBuy => Cards.Select(static card => card.BuyButton).Where(static button => button.Object.IsActive)
        .MaxBy(button => OnScreen.PlaceOf(m_scroll.Node).Contains(OnScreen.PlaceOf(button).Center));

    private IEnumerable<DecorationItem> Cards => ScrollContent!.Node.Children.Select(static card => card.Object.Get<DecorationItem>()!);

    public Toggle GetTab(ShopTab tab) => m_tabs[(int)tab];

    public static DecorationsWindow Open(ShopTab tab)
    {
        WindowAnimationController window = DialogsManager.GetWindowFSMLumoUI(WindowName);
        window.Show();
        DecorationsWindow shop = window.Object.GetInChildren<DecorationsWindow>()!;
        shop.GetTab(tab).IsOn = true;
        return shop;
    }

    /// <summary>Opens the gifts and lights one of them up.</summary>
    public static void ShowEventItem(string decoration)
    {
        DecorationsWindow shop = Open(ShopTab.Event);
        shop.m_scroll.Position = Vector2.Zero;
        foreach (DecorationItem card in shop.Cards.Where(card => card.DecorationId == decoration).ToArray())
        {
            card.LightUp();
            card.Node.MoveToBack();
        }
    }

    /// <summary>Opens a page and brings something of it before the player's eyes.</summary>
    public static void ScrollToDecoration(string decoration, ShopTab tab)
    {
        DecorationsWindow shop = Open(tab);
        DecorationItem[] cards = [.. shop.Cards];
        int wanted = Array.FindIndex(cards, card => card.DecorationId == decoration);
        if (wanted < 0)
            return;
        cards[wanted].LightUp();
        Tween.Delay(OpeningTime, () => shop.m_cards.ShowCard(wanted)).RealTime().Target(cards[wanted]).Start();
    }

    protected override void OnCreated()
    {
        foreach (Toggle tab in m_tabs)
            tab.Changed.Add(isOn =>
            {
                if (!isOn)
                    return;
                ShowTab();
                m_scroll.Position = Vector2.Zero;
            });
    }

    /// <summary>The page is where the player has left it: who plants a row of trees comes back for each.</summary>
    protected override void OnEnabled()
    {
        ShowTab();
        Run(Map.Instance!.Sight.GetReady());
    }

    private void ShowTab()
    {
        ShopTab tab = (ShopTab)Math.Max(Array.FindIndex(m_tabs, static toggle => toggle.IsOn), 0);
        ScrollContent!.Node.DestroyChildren();
        foreach (DecorationDescription decoration in Offers(tab))
            CreateItem().Get<DecorationItem>()!.Show(decoration);
        m_empty.Object.SetActive(ScrollContent.Node.ChildCount == 0);
        m_empty.Term = tab == ShopTab.Event ? "shop_no_gifts" : "shop_nothing";
        int waiting = State.Player.DecorationsInStore.GetDecorations(DecorationsInStore.StoreType.Gift).Values.Sum();
        m_waitingGifts.SetActive(waiting > 0);
        m_waitingGifts.GetInChildren<Label>()!.Text = $"{waiting}";
    }

    private static IEnumerable<DecorationDescription> Offers(ShopTab tab) => tab switch
    {
        ShopTab.Trees => DecorationDescription.ForSale(ShopGroup.Bushes_Trees),
        ShopTab.Lanterns => DecorationDescription.ForSale(ShopGroup.Lanterns_Benches),
        ShopTab.Statues => DecorationDescription.ForSale(ShopGroup.Statues_Fountains),
        ShopTab.Stock => DecorationDescription.Owned(DecorationsInStore.StoreType.Stock),
        _ => DecorationDescription.Owned(DecorationsInStore.StoreType.Gift),
    };
}
