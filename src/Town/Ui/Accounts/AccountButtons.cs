using Quarrowfall.Town.Server;
using Quarrowfall.Town.Server.Social;

namespace Quarrowfall.Town.Ui.Accounts;

/// <summary>What the settings offer to those whose game has a server: gift codes and, with a social service, the account.</summary>
public sealed class AccountButtons : Component
{
    [Setting] private LumoUISimpleButton coupon = null!;
    [Setting] private LumoUISimpleButton account = null!;
    [Setting] private Label caption = null!;

    private WindowAnimationController Window => Object.GetInParents<WindowAnimationController>()!;

    protected override void OnCreated()
    {
        coupon.NotFsmAction = () => Window.GiveWayTo(CouponLumoUI.WindowName);
        account.NotFsmAction = () =>
        {
            Window.Hide();
            ComeOrGo();
        };
    }

    protected override void OnEnabled()
    {
        coupon.Object.SetActive(ServerIO.Current != null);
        account.Object.SetActive(SocialService.IsThere);
        caption.Term = SocialService.CurrentSocial.IsLoggedIn ? "account_disconnect" : "account_connect";
    }

    private static async void ComeOrGo()
    {
        SocialServiceBase service = SocialService.CurrentSocial;
        bool wasThere = service.IsLoggedIn;
        await (wasThere ? SocialService.Disconnect() : SocialService.Connect());
        if (service.IsLoggedIn != wasThere)
            GameScreen.Current.Say(wasThere ? "account_left" : "account_entered", RichText.Escape(service.UserName));
    }
}
