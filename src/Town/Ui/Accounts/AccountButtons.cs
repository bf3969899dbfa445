using MatchGame;
using Quarrowfall.Town.Server;
using Quarrowfall.Town.Server.Social;

namespace Quarrowfall.Town.Ui.Accounts;

/// <summary>What the settings offer to those whose game has a server: gift codes and, with a social service, the account.</summary>
public sealed class AccountButtons : Component
{
    [Setting] private LumoUISimpleButton coupon = null!;
    [Setting] private LumoUISimpleButton account = null!;
    [Setting] private Label caption = null!;

    /// <summary>Whoever signs in leaves the window that offered it: his account may have another town, or a present.</summary>
    public static async Task ComeOrGo()
    {
        SocialServiceBase service = SocialService.CurrentSocial;
        bool wasThere = service.IsLoggedIn;
        if (!wasThere)
            DialogAdapter.HideAllWindows();
        Task work = wasThere ? SocialService.Disconnect() : SocialService.Connect();
        await SarvikManagerHint.WaitFor(work);
        await work;
        if (service.IsLoggedIn != wasThere)
            GameScreen.Current.Say(wasThere ? "account_left" : "account_entered", RichText.Escape(service.UserName));
    }

    protected override void OnCreated()
    {
        coupon.NotFsmAction = static () => DialogsManager.GetWindowFSMLumoUI(CouponLumoUI.WindowName).Show();
        account.NotFsmAction = async () =>
        {
            // The same button signs in again.
            WindowAnimationController.HoldUntilRead();
            await ComeOrGo();
            UpdateCaption();
        };
    }

    protected override void OnEnabled()
    {
        coupon.Object.SetActive(ServerIO.Current != null);
        account.Object.SetActive(SocialService.IsThere);
        UpdateCaption();
    }

    private void UpdateCaption() => caption.Term = SocialService.CurrentSocial.IsLoggedIn ? "account_disconnect" : "account_connect";
}
