using System.Globalization;
using Quarrowfall.Player.Publishing;

namespace Quarrowfall.Player.Store;

/// <summary>An offer with all that it holds and what it costs, beside another window or in one of its own. After a purchase the next offer takes its place.</summary>
public sealed class OfferCard : Component
{
    private const int MostRewards = 6;

    [Setting] private Label title = null!;
    [Setting] private Image decorate = null!;
    [Setting] private Node rewards = null!;
    [Setting] private RewardParams rewardTemplate = null!;
    [Setting] private Label price = null!;
    [Setting] private SceneObject discountBadge = null!;
    [Setting] private Label discount = null!;
    [Setting] private LumoUISimpleButton m_IAPButton = null!;

    /// <summary>There is nothing more to offer.</summary>
    public Action? SoldOut { get; set; }

    /// <summary>Shows what is offered at a place; without an offer it isn't there.</summary>
    public void Show(IAPLinkFileType place)
    {
        Coins.Item? offer = OfferChain.GetCurrentOffer(place);
        Object.SetActive(offer is not null);
        if (offer is null)
        {
            SoldOut?.Invoke();
            return;
        }
        title.Term = offer.Name;
        decorate.Sprite = Resources.Load<Sprite>(place switch
        {
            IAPLinkFileType.LostWin => offer.LostWindowPicture,
            IAPLinkFileType.HealthWin => offer.HealthWindowPicture,
            _ => offer.DetailPicture,
        });
        rewardTemplate.Fill(rewards, offer.Rewards.All.Take(MostRewards));
        price.Text = $"{offer.Price}";
        discountBadge.SetActive(offer.RegularPrice > offer.Price);

        // Some languages name what is saved, others what is still paid.
        float paid = (float)offer.Price / Math.Max(offer.RegularPrice, 1);
        discount.OnTranslating = text => string.Format(CultureInfo.InvariantCulture, text, MathF.Round(100 - 100 * paid), MathF.Round(10 * paid, 1));
        discount.Term = "offer_discount";
        m_IAPButton.NotFsmAction = () => Buy(offer, place);
    }

    private async void Buy(Coins.Item offer, IAPLinkFileType place)
    {
        if (!await SarvikAdapter.Pay(offer))
            return;
        GiftShow.Open(this, offer.Rewards.All, offer.Name);
        if (Exists(this))
            Show(place);
    }
}
