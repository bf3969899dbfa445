namespace Quarrowfall.Player.Store;

/// <summary>The window of a single offer, of those that have a button in the town.</summary>
public sealed class CoinsIconLumoUI : Component
{
    public const string WindowName = "IAPDetailWindow";

    [Setting] private OfferCard offer = null!;

    private static WindowAnimationController Window => DialogsManager.GetWindowFSMLumoUI(WindowName);

    public static void Open(IAPLinkFileType place)
    {
        DialogsManager.GetWindowReference<CoinsIconLumoUI>(WindowName)!.offer.Show(place);
        Window.Show();
    }

    protected override void OnCreated() => offer.SoldOut = static () => Window.Hide();
}
