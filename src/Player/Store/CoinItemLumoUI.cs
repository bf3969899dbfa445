namespace Quarrowfall.Player.Store;

/// <summary>A product in the coin shop.</summary>
public sealed class CoinItemLumoUI : Component
{
    [Setting] private Label Title = null!;
    [Setting] private Image Icon = null!;

    /// <summary>The coins alone, as the main thing.</summary>
    [Setting] private SceneObject coins = null!;
    [Setting] private Label Amount = null!;

    /// <summary>Everything else that the product holds.</summary>
    [Setting] private Node props = null!;
    [Setting] private RewardParams propTemplate = null!;

    /// <summary>Says how often the product can be bought.</summary>
    [Setting] private SceneObject limit = null!;
    [Setting] private Label decorateTips = null!;

    [Setting] private SceneObject regular = null!;
    [Setting] private Label regularCost = null!;
    [Setting] private LumoUISimpleButton AcceptButton = null!;
    [Setting] private SceneObject price = null!;
    [Setting] private Label Cost = null!;

    /// <summary>On the button of a present.</summary>
    [Setting] private SceneObject LikeIcon = null!;

    // The button's colour tells how often it can be pressed.
    [Setting] private Sprite btnSpriteGreen = null!;
    [Setting] private Sprite btnSpriteBlue = null!;
    [Setting] private Sprite btnSpriteRed = null!;

    public void Show(Coins.Item product, Action buy)
    {
        bool areCoinsMain = product.Type != Coins.Row.PropPack;
        Title.Term = product.Name;
        Icon.Sprite = Resources.Load<Sprite>(product.MallPicture);
        coins.SetActive(areCoinsMain);
        Amount.Text = CountText.Grouped(product.Rewards.coin_icon);
        propTemplate.Fill(props, product.Rewards.All.Where(reward => !areCoinsMain || reward.Name != RewardName.coin));
        limit.SetActive(product.Limitation != 0);
        decorateTips.Term = product.IsSoldOnce ? "store_once" : "store_daily";
        regular.SetActive(product.RegularPrice > 0);
        regularCost.Text = $"{product.RegularPrice}";
        price.SetActive(!product.IsFacebookLike);
        LikeIcon.SetActive(product.IsFacebookLike);
        Cost.Text = $"{product.Price}";
        AcceptButton.Get<Image>()!.Sprite = product.IsSoldOnce ? btnSpriteRed : product.IsSoldDaily ? btnSpriteBlue : btnSpriteGreen;
        AcceptButton.Object.Name = $"buy_{product.Id}";
        AcceptButton.NotFsmAction = buy;
    }
}
