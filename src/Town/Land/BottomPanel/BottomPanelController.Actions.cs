using Quarrowfall.Player.Payments;
using Quarrowfall.Town.Land.Gardens;
using Quarrowfall.Town.Land.Masters;
using Quarrowfall.Town.Land.Shop;
using Quarrowfall.Town.LiveOps.Daily;
using Quarrowfall.Town.Reports;

namespace Quarrowfall.Town.Land.BottomPanel;

/// <summary>What the buttons of the bottom panel do with the selected object.</summary>
public sealed partial class BottomPanelController
{
    private void InitButtons()
    {
        m_InfoButton.NotFsmAction = ShowInformation;
        Lead(m_CollectionsButton, static _ => CollectionerHouse.OpenAlbum());
        Lead(m_PuzzleButton, static _ => DialogsManager.GetWindowFSMLumoUI(PuzzleWindowLGUI.WindowName).Show());
        Lead(m_RotateButton, static mapObject => mapObject.Rotate());
        Lead(m_SpeedUpButton, SpeedUp);
        Lead(m_CancelButton, Cancel);
        Lead(m_DestroyButton, Clear);
        Lead(m_stockButton, PutIntoStock);
        Lead(m_elementSkinButton, static mapObject =>
        {
            mapObject.Object.Get<MasterHouse>()!.SetNewElement();
            DialogsManager.GetWindowFSMLumoUI(SelectElementSkinWindow.WindowName).Show();
        });
        Lead(m_GardenButton, static mapObject => mapObject.Object.Get<PrizeBuilding>()!.DropPrize());
        Lead(m_openStockButton, static _ => DecorationsWindow.Open(ShopTab.Stock));
        Lead(m_decorationButton, static _ => DecorationsWindow.Open(ShopTab.Trees));
        Lead(m_DailyButton, static _ => ShowDailyBonus());
    }

    private static void Lead(LumoUIButtonWithPrice button, Action<MapObject> action) => button.NotFsmAction = () =>
    {
        MapObject? selected = Map.Instance!.MapObjectsController.SelectedObject;
        if (selected != null)
            action(selected);
    };

    private static void ShowInformation()
    {
        Map map = Map.Instance!;
        if (map.MapObjectsController.SelectedObject != null)
            DialogsManager.GetWindowFSMLumoUI(BuildInformationLUI.WindowName).Show();
        else if (map.LocationsManager.SelectedLocation != null)
            DialogsManager.GetWindowFSMLumoUI(LocationInfoLUI.WindowName).Show();
    }

    private static void ShowDailyBonus()
    {
        if (new DailyController(State.Player).IsDue)
            DialogsManager.GetWindowFSMLumoUI(DailyBonusWindow.WindowName).Show();
        else
            GameScreen.Current.Say("daily_text");
    }

    /// <summary>Nothing when the work is done.</summary>
    internal static Currency SpeedUpPrice(MapObject mapObject)
    {
        if (!mapObject.Upgrade.Upgrading)
            return Free;
        double left = Math.Max(mapObject.Upgrade.EndTime - State.Player.RealTime, 0);
        return new() { Type = CurrencyType.Premium, Cost = mapObject.GetNextLevel()!.Cost.LastTimeToCoins((int)Math.Round(left)) };
    }

    /// <summary>While the player looks for coins the work goes on, and gets cheaper.</summary>
    internal static void SpeedUp(MapObject mapObject) => Payment.Pay(SpeedUpPrice(mapObject), mapObject.Upgrade.FinishNow, () => SpeedUp(mapObject));

    /// <summary>What was paid comes back.</summary>
    private static void Cancel(MapObject mapObject) => State.Player.SaveTogether(() =>
    {
        if (mapObject.Upgrade.Upgrading)
        {
            mapObject.Upgrade.Cancel();
            return;
        }
        Currency paid = mapObject.CurrentLevel.DestroyCost.Currency;
        mapObject.Destroyable.Cancel();
        Reward.Money(paid.Type, paid.Cost).Give();
    });

    private static void Clear(MapObject mapObject) => Payment.Pay(mapObject.CurrentLevel.DestroyCost.Currency, () =>
    {
        TownReports.Removed(mapObject, mapObject.CurrentLevel.DestroyCost.Currency);
        mapObject.Destroyable.DestroyObject();
    });

    private static void PutIntoStock(MapObject mapObject)
    {
        bool isPaid = false;
        Payment.Pay(mapObject.CurrentLevel.StockCost.Currency, () =>
        {
            isPaid = true;
            mapObject.Destroyable.StoreObject();
        });
        TownReports.PutIntoStock(mapObject, isPaid);
    }
}
