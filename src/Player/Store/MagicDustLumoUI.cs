/*
 * Builds its rows anew from GameCurrencyConfig whenever it is enabled, and leaves each purchase to
 * DustTrade, whose result goes into the report.
 */
using Quarrowfall.Player.Reports;

namespace Quarrowfall.Player.Store;

/// <summary>Sells magic dust for coins.</summary>
public sealed class MagicDustLumoUI : Component
{
    public const string WindowName = "CurrencyShopWindow";

    [Setting] private Node packs = null!;
    [Setting] private MagicDustItemLumoUI packTemplate = null!;

    protected override void OnEnabled()
    {
        packs.DestroyChildren();
        foreach (DustPack pack in GameCurrencyConfig.Instance.Packs)
            packTemplate.Object.Clone(packs).Get<MagicDustItemLumoUI>()!.Show(pack, () => BuyGameCurrency(pack));
    }

    private static void BuyGameCurrency(DustPack pack)
    {
        WindowAnimationController window = DialogsManager.GetWindowFSMLumoUI(WindowName);
        window.Hide();
        // The retry runs this whole method again, so it hides the window once more and makes a
        // report of its own.
        CityReports.DustBought(pack, DustTrade.Buy(pack.Amount, pack.Cost, () => BuyGameCurrency(pack), window));
    }
}
