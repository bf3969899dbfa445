namespace Quarrowfall.Town.Ui.Social;

/// <summary>Says what becomes of the player's data, and what the game asks of him. Whoever has closed it has read it.</summary>
public sealed class PrivacyPolicyWindow : Component
{
    public const string WindowName = "PrivacyPolicyWindow";

    [Setting] private Label privacy = null!;

    // They lead to the operator's own pages, if he has any.
    [Setting] private LumoUISimpleButton _policy = null!;
    [Setting] private LumoUISimpleButton _userPolicy = null!;

    protected override void OnCreated()
    {
        Lead(_policy, ServiceConfig.Current.PrivacyPolicy);
        Lead(_userPolicy, ServiceConfig.Current.Terms);
        Object.GetInParents<WindowAnimationController>()!.OnEndHideWindow += static () =>
        {
            State.Player.AcceptPolicy = true;
            State.Player.Save();
        };
    }

    protected override void OnEnabled() =>
        privacy.Term = Services.Server.IsThere || ServiceConfig.Current.Reports != "" ? "privacy_services" : "privacy_text";

    private static void Lead(LumoUISimpleButton button, string page)
    {
        button.NotFsmAction = () => Browser.Open(page);
        button.Object.SetActive(page != "");
    }
}
