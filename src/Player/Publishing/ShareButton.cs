namespace Quarrowfall.Player.Publishing;

/// <summary>Stands around a button that sends greetings at once, and shows it until today's are on their way.</summary>
public sealed class ShareButton : Component
{
    [Setting] private LumoUISimpleButton button = null!;

    protected override void OnCreated() => button.NotFsmAction = Share;

    protected override void OnEnabled() => button.Object.SetActive(ShareHelper.IsOffered);

    private async void Share()
    {
        button.Object.SetActive(false);
        if (await ShareHelper.Share())
            GiftShow.Open(this, ShareHelper.Reward, "share_reward");
    }
}
