using Quarrowfall.Player.Publishing;

namespace Quarrowfall.Town.Ui.Social;

/// <summary>Shows the postcard that the player can send to others, and what it brings.</summary>
public sealed class ShareLumoUI : Component
{
    public const string WindowName = "ShareWindow";

    /// <summary>Of the card for each of the screen: it lies aslant, and would be blurred with one.</summary>
    private const float Pixels = 1.5f;

    [Setting] private Image postcard = null!;
    [Setting] private LumoUISimpleButton shareButton = null!;

    private Texture? picture;

    protected override void OnCreated() => shareButton.NotFsmAction = Share;

    /// <summary>The card is much larger than its place here, and would look coarse in it.</summary>
    protected override void OnEnabled()
    {
        using Texture card = Postcard.Draw();
        Vector2 size = postcard.Node.Rect!.Size * Screen.InterfaceScale * Pixels;
        postcard.Sprite = Sprite.From(picture = card.Resize((int)size.X, (int)size.Y));
    }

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
