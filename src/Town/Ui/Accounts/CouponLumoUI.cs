using Quarrowfall.Player.Store;
using Quarrowfall.Town.Server;

namespace Quarrowfall.Town.Ui.Accounts;

/// <summary>Takes a gift code and gives what it brings.</summary>
public sealed class CouponLumoUI : Component
{
    public const string WindowName = "CouponWindow";

    [Setting] private InputField inputField = null!;
    [Setting] private LumoUISimpleButton redeemButton = null!;

    private static WindowAnimationController Window => DialogsManager.GetWindowFSMLumoUI(WindowName);

    /// <summary>Of the field and the button. The code goes to the server as it was typed.</summary>
    public async void Redeem()
    {
        if (inputField.Text == "")
        {
            GameScreen.Current.Say("coupon_empty");
            return;
        }

        // Who doesn't want to wait so long reads why, and after that hears only of a gift.
        bool isWaiting = true;
        try
        {
            Task<Coins.Item.Reward?> asked = ServerIO.Current!.Redeem(inputField.Text);
            isWaiting = await SarvikManagerHint.WaitFor(asked);
            if (!isWaiting)
                GameScreen.Current.Say("coupon_no_network");
            if (await asked is { } reward)
                Show(reward);
            else if (isWaiting)
                GameScreen.Current.Say("coupon_wrong");
        }
        catch (ServerException error)
        {
            Log.Warning($"The code can't be redeemed: {error.Message}");
            if (isWaiting)
                GameScreen.Current.Say(error is NothingSavedException ? "nothing_saved" : "coupon_no_network");
        }
    }

    protected override void OnCreated() => redeemButton.NotFsmAction = Redeem;

    protected override void OnEnabled()
    {
        Window.OnEndHideWindow = null;
        inputField.Text = "";
    }

    /// <summary>The player has it already. The chest comes when the window has gone; who has closed it long ago is only told.</summary>
    private static void Show(Coins.Item.Reward reward)
    {
        if (!DialogsManager.IsWindowActive(WindowName))
        {
            GameScreen.Current.Say("coupon_done");
            return;
        }
        Window.OnEndHideWindow = () => CommonRewardWindow.SetReward(reward.All, Localization.Translate("coupon_done"));
        Window.Hide();
    }
}
