using Quarrowfall.Player.Publishing;
using Quarrowfall.Town.Ui.Lives;

namespace Quarrowfall.Town.Ui.Social;

/// <summary>Shows the postcard that the player can send to others, and what it brings.</summary>
public sealed class ShareLumoUI : Component
{
    public const string WindowName = "ShareWindow";

    [Setting] private Image postcard = null!;
    [Setting] private LumoUISimpleButton shareButton = null!;

    private Texture? picture;

    protected override void OnCreated() => shareButton.NotFsmAction = Share;

    protected override void OnEnabled() => postcard.Sprite = Sprite.From(picture = Postcard.Draw());

    protected override void OnDisabled()
    {
        postcard.Sprite = null;
        picture?.Dispose();
    }

    private static async void Share()
    {
        // The missing lives have come back while the window was open, and the greetings bring some only once a day.
        if (State.Player.Energy.IsEnergyFull)
        {
            DialogsManager.GetWindowFSMLumoUI(WindowName).Hide();
            DialogsManager.GetWindowFSMLumoUI(HealthCompleteWindow.WindowName).Show();
            return;
        }
        if (!await ShareHelper.Share())
        {
            GameScreen.Current.Say("share_failed");
            return;
        }
        DialogsManager.GetWindowFSMLumoUI(WindowName).Hide();
        CommonRewardWindow.SetReward(ShareHelper.Reward, Localization.Translate("share_reward"));
    }
}
