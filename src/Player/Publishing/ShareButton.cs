namespace Quarrowfall.Player.Publishing;

/// <summary>Stands around a button that sends greetings at once, and shows it until today's are on their way.</summary>
public sealed class ShareButton : Component
{
    /// <summary>Seconds after which it looks again whether lives are still missing.</summary>
    private const float Interval = 2;

    [Setting] private LumoUISimpleButton button = null!;

    protected override void OnCreated() => button.NotFsmAction = Share;

    protected override void OnEnabled() => Run(Offer());

    private IEnumerator<Wait> Offer()
    {
        button.Object.SetActive(true);
        while (ShareHelper.IsOffered)
            yield return Wait.Seconds(Interval);
        button.Object.SetActive(false);
    }

    private async void Share()
    {
        button.Object.SetActive(false);
        if (await ShareHelper.Share())
            GiftShow.Open(this, ShareHelper.Reward, "share_reward");
        else if (ShareHelper.IsOffered)
        {
            GameScreen.Current.Say("share_failed");
            if (Exists(this))
                button.Object.SetActive(true);
        }
    }
}
