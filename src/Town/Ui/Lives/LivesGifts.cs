using Quarrowfall.Player.Publishing;
using Quarrowfall.Town.Ui.Social;

namespace Quarrowfall.Town.Ui.Lives;

/// <summary>The ways to lives that cost no coins: a film, and greetings to others.</summary>
public sealed class LivesGifts : Component
{
    [Setting] private LumoUISimpleButton film = null!;
    [Setting] private LumoUISimpleButton postcard = null!;

    protected override void OnCreated()
    {
        film.NotFsmAction = static () => DialogsManager.GetWindowFSMLumoUI(AdsRewardLiveWindow.WindowName).Show();
        postcard.NotFsmAction = static () => DialogsManager.GetWindowFSMLumoUI(ShareLumoUI.WindowName).Show();
    }

    /// <summary>Lives come back while the window is open, and the greetings promise several.</summary>
    protected override void OnUpdate()
    {
        film.Object.SetActive(AdsHelper.IsOffered(AdsHelper.Life));
        postcard.Object.SetActive(ShareHelper.IsOffered);
    }
}
