using Quarrowfall.Player.Publishing;
using Quarrowfall.Town.Ui.Social;

namespace Quarrowfall.Town.Ui.Lives;

/// <summary>The ways to lives that cost no coins: a film, and greetings to others.</summary>
public sealed class LivesGifts : Component
{
    /// <summary>Seconds after which it looks again: lives come back, and the greetings promise several.</summary>
    private const float Interval = 2;

    [Setting] private LumoUISimpleButton film = null!;
    [Setting] private LumoUISimpleButton postcard = null!;

    protected override void OnCreated()
    {
        film.NotFsmAction = static () => DialogsManager.GetWindowFSMLumoUI(AdsRewardLiveWindow.WindowName).Show();
        postcard.NotFsmAction = static () => DialogsManager.GetWindowFSMLumoUI(ShareLumoUI.WindowName).Show();
    }

    protected override void OnEnabled() => Run(Look());

    private IEnumerator<Wait> Look()
    {
        while (true)
        {
            film.Object.SetActive(AdsHelper.IsOffered(AdsHelper.Life));
            postcard.Object.SetActive(ShareHelper.IsOffered);
            yield return Wait.Seconds(Interval);
        }
    }
}
