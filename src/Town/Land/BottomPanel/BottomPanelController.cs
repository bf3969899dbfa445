using Quarrowfall.Town.Land.Gardens;
using Quarrowfall.Town.Land.Locations;
using Quarrowfall.Town.Land.Masters;
using Tutorials;

namespace Quarrowfall.Town.Land.BottomPanel;

/// <summary>The bar along the bottom of the screen: what can be done with the selected thing of the town. What its buttons do stands in the other part.</summary>
public sealed partial class BottomPanelController : Component
{
    private const string Storehouse = "b_storage", WonderTower = "b_wonderTower", HeartPond = "d_heartPond";

    private const float LeaveTime = 0.12f;

    private static readonly Currency Free = new();

    [Setting] private LumoUIButtonWithPrice m_InfoButton = null!;
    [Setting] private LumoUIButtonWithPrice m_CollectionsButton = null!;
    [Setting] private LumoUIButtonWithPrice m_PuzzleButton = null!;
    [Setting] private LumoUIButtonWithPrice m_RotateButton = null!;
    [Setting] private LumoUIButtonWithPrice m_SpeedUpButton = null!;
    [Setting] private LumoUIButtonWithPrice m_CancelButton = null!;
    [Setting] private LumoUIButtonWithPrice m_DestroyButton = null!;
    [Setting] private LumoUIButtonWithPrice m_stockButton = null!;
    [Setting] private LumoUIButtonWithPrice m_openStockButton = null!;
    [Setting] private LumoUIButtonWithPrice m_decorationButton = null!;
    [Setting] private LumoUIButtonWithPrice m_DailyButton = null!;
    [Setting] private LumoUIButtonWithPrice m_elementSkinButton = null!;
    [Setting] private LumoUIButtonWithPrice m_GardenButton = null!;

    /// <summary>The selected building, while it makes something.</summary>
    private PrizeBuilding? working;

    /// <summary>The selected thing, while somebody builds it.</summary>
    private MapObject? site;

    private LumoUIButtonWithPrice[] Buttons =>
        [m_InfoButton, m_CollectionsButton, m_PuzzleButton, m_RotateButton, m_GardenButton, m_SpeedUpButton, m_CancelButton, m_DestroyButton, m_stockButton, m_openStockButton, m_decorationButton, m_DailyButton,
            m_elementSkinButton];

    /// <summary>Where the player sees the buttons that are offered, in pixels.</summary>
    internal Rect[] Places => [.. Buttons.Concat(forms.Select(static form => form.Button)).Where(static button => button.Object.IsActive).Select(static button => OnScreen.PlaceOf(button.Node))];

    internal void Init()
    {
        InitButtons();
        Clear();
    }

    /// <summary>Offers what makes sense for an object as it is now.</summary>
    internal void CheckButtonsOnBuildingSelected(MapObject mapObject)
    {
        Clear();
        if (!mapObject.isAppearing)
            Offer(m_InfoButton, Free);
        if (mapObject.Upgrade.Upgrading)
        {
            Offer(m_SpeedUpButton, SpeedUpPrice(mapObject));
            site = mapObject;
        }
        if (mapObject.IsBusy)
        {
            Offer(m_CancelButton, Free);
            return;
        }
        bool stands = mapObject.CurrentLevel.level > 0;
        if (stands && mapObject.Object.Get<CollectionerHouse>() != null)
            Offer(m_CollectionsButton, Free);
        if (mapObject.Object.Get<MapObjectPuzzle>() != null && GameQuestsSingleton.Instance.QuestsManager.HasPuzzleReward)
            Offer(m_PuzzleButton, Free);
        if (mapObject.m_ObjectRotation)
            Offer(m_RotateButton, Free);
        if (mapObject.identifier == HeartPond && Tutorial.IsTutorialPlayed(Tutorial.Type.DailyBonus))
            Offer(m_DailyButton, Free);
        if (stands && mapObject.Object.Get<MasterHouse>() != null)
            Offer(m_elementSkinButton, Free);

        // All else has to do with dust.
        if (!LguiHud.ShowDustArea(isAlien: false))
            return;
        if (mapObject.destroyable)
            Offer(m_DestroyButton, mapObject.CurrentLevel.DestroyCost.Currency);
        if (mapObject.storable && Tutorial.IsTutorialPlayed(Tutorial.Type.Stock))
            Offer(m_stockButton, mapObject.CurrentLevel.StockCost.Currency);
        OfferForms(mapObject);
        if (mapObject.identifier == Storehouse && stands)
            Offer(m_openStockButton, Free);
        if (mapObject.identifier == WonderTower && Tutorial.IsTutorialPlayed(Tutorial.Type.Decoration))
            Offer(m_decorationButton, Free);
        PrizeBuilding? garden = mapObject.Object.Get<PrizeBuilding>();
        if (garden != null && garden.IsWorking)
        {
            Offer(m_GardenButton, Free);
            working = garden;
        }
    }

    /// <summary>The player looks into a district in the dark, about which there is something to tell.</summary>
    internal void CheckButtonsOnLocationSelected(DarknessPart location)
    {
        Clear();
        if (Resources.Has<Sprite>(location.IconName))
            Offer(m_InfoButton, Free);
    }

    /// <summary>Shows what the building makes and how long it still works on it, and what the rest of the work on it costs.</summary>
    protected override void OnUpdate()
    {
        if (site != null)
            m_SpeedUpButton.m_PriceLabel.Text = CountText.Grouped(SpeedUpPrice(site).Cost);
        if (working == null)
            return;
        m_GardenButton.m_PriceBackground.Object.SetActive(!working.IsReadyToDrop);
        m_GardenButton.m_PriceLabel.Text = working.TimerText;
        m_GardenButton.ShowCurrency(working.CraftResourceType);
    }

    /// <summary>Lets the buttons go softly; others may come before they have left.</summary>
    internal void Hide()
    {
        (working, site) = (null, null);
        Get<OpacityGroup>()!.Leave(LeaveTime, Clear);
    }

    private void Clear()
    {
        (working, site) = (null, null);
        Get<OpacityGroup>()!.Return();
        foreach (LumoUIButtonWithPrice button in Buttons)
            button.Animator.Hide(destroy: false);
        RemoveForms();
    }

    private static void Offer(LumoUIButtonWithPrice button, Currency price)
    {
        button.m_PriceBackground.Object.SetActive(price.Cost > 0);
        button.m_PriceLabel.Text = CountText.Grouped(price.Cost);
        button.ShowCurrency(price.Type);
        button.Animator.Show();
    }
}
