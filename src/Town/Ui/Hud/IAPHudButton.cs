/*
 * Shows a store offer's picture and name on a button, or hides the button; nothing here watches
 * for changes, so LguiHud.UpdateEvents has to call Refresh.
 */
using Quarrowfall.Player.Store;

namespace Quarrowfall.Town.Ui.Hud;

/// <summary>Leads to the present offer of a place, as long as there is one.</summary>
public sealed class IAPHudButton : Component
{
    [Setting] private IAPLinkFileType place;
    [Setting] public LumoUISimpleButton Button = null!;
    [Setting] private Image m_IAPButton_icon = null!;
    [Setting] private Label m_IAPButton_title = null!;

    public void Refresh()
    {
        // In another player's town no offer is looked up, so the button is hidden there.
        Coins.Item? offer = State.Current.IsAlien ? null : OfferChain.GetCurrentOffer(place);
        Object.SetActive(offer is not null);
        if (offer is null)
            return;
        m_IAPButton_icon.Sprite = Resources.Load<Sprite>(offer.IconPicture);
        m_IAPButton_title.Term = offer.Name;
        // The tap hands on the place, not the offer found above.
        Button.NotFsmAction = () =>
        {
            LguiHud.StopMapInteractions();
            CoinsIconLumoUI.Open(place);
        };
    }
}
