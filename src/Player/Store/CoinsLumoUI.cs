using Quarrowfall.Player.Publishing;

namespace Quarrowfall.Player.Store;

/// <summary>The coin shop: everything that can be bought for the publisher's money now.</summary>
public sealed class CoinsLumoUI : WindowLumoUI
{
    public const string WindowName = "SarvikCoinsShopWindow";

    /// <summary>The present for those who like the game is given once.</summary>
    private const string LikedAction = "facebook-liked";

    private static readonly Reward FilmReward = new(RewardName.coin, 20);

    [Setting] private ScrollView m_scroll = null!;
    [Setting] private LumoUISimpleButton m_closeButton = null!;

    private Action? bought, left;

    private static WindowAnimationController Window => DialogsManager.GetWindowFSMLumoUI(WindowName);

    /// <summary>For a player who needs coins for something.</summary>
    /// <param name="bought">Runs when he has bought anything; the shop is closed then.</param>
    /// <param name="left">Runs when he has closed the shop himself.</param>
    public static void Open(Action bought, Action left)
    {
        CoinsLumoUI shop = DialogsManager.GetWindowReference<CoinsLumoUI>(WindowName)!;
        (shop.bought, shop.left) = (bought, left);
        Window.Show();
    }

    protected override void OnCreated() => m_closeButton.NotFsmAction = Leave;

    protected override void OnEnabled()
    {
        PurchaseRecords records = new(State.Player);
        ScrollContent!.Node.DestroyChildren();
        foreach (Coins.Item product in CoinsSettings.Instance.Products)
            if (product.Type != Coins.Row.None && (product.IsFacebookLike ? !State.Player.GotRewardForAction(LikedAction) : records.IsForSale(product)))
                CreateItem().Get<CoinItemLumoUI>()!.Show(product, () => Buy(product));
        m_scroll.Position = Vector2.Zero;
    }

    private async void Buy(Coins.Item product)
    {
        if (product.IsFacebookLike)
            State.Player.SaveTogether(() =>
            {
                if (State.Player.GiveRewardForAction(LikedAction))
                    product.Rewards.Give();
            });
        else if (!await SarvikAdapter.Pay(product))
            return;
        Window.Hide();
        foreach (Reward reward in product.Rewards.All)
            reward.Fly();
        End(bought);
    }

    /// <summary>Whoever leaves without coins may get some for a film, where that is offered.</summary>
    private void Leave()
    {
        if (!AdsHelper.IsOffered(AdsHelper.LeftShop))
        {
            End(left);
            return;
        }
        MessageBox.Show(new("film_life_title", "store_film")
        {
            Values = [FilmReward.Quantity],
            Answers = [new("payment_later", () => End(left)), new("film_watch", WatchFilm)],
        });
    }

    private async void WatchFilm()
    {
        if (await AdsHelper.ShowAndroidRewardAd(AdsHelper.LeftShop, [FilmReward]))
            CommonRewardWindow.SetReward([FilmReward], Localization.Translate("film_reward"), () => End(bought));
        else
            End(left);
    }

    private void End(Action? next)
    {
        bought = left = null;
        next?.Invoke();
    }
}
