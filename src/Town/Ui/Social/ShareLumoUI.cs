using Quarrowfall.Player.Publishing;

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

    /// <summary>The greetings are on their way, or so many lives have come back meanwhile that there is no room for what they promise.</summary>
    protected override void OnUpdate()
    {
        if (!ShareHelper.IsOffered)
            DialogsManager.GetWindowFSMLumoUI(WindowName).Hide();
    }

    private static async void Share()
    {
        if (await ShareHelper.Share())
            CommonRewardWindow.SetReward(ShareHelper.Reward, Localization.Translate("share_reward"));
        else
            GameScreen.Current.Say("share_failed");
    }
}
