/*
 * Wires one button to a reward film. A click first looks whether the lives are full already, then
 * waits for the film, and ends with the window for full lives, a message of failure, or the
 * reward.
 */
using Quarrowfall.Player.Publishing;

namespace Quarrowfall.Town.Ui.Lives;

/// <summary>Offers a film for a life.</summary>
public sealed class AdsRewardLiveWindow : Component
{
    public const string WindowName = "AdsRewardLiveWindow";

    private static readonly Reward[] Reward = [new(RewardName.heart, 1)];

    [Setting] private LumoUISimpleButton _adsButton = null!;

    protected override void OnCreated() => _adsButton.NotFsmAction = OnClickRewardAds;

    private static async void OnClickRewardAds()
    {
        // The missing life has come back while the window was open.
        if (State.Player.Energy.IsEnergyFull)
        {
            DialogsManager.GetWindowFSMLumoUI(WindowName).Hide();
            DialogsManager.GetWindowFSMLumoUI(HealthCompleteWindow.WindowName).Show();
            return;
        }
        if (!await AdsHelper.ShowAndroidRewardAd(AdsHelper.Life, Reward))
        {
            // This window stays open here, so the button can be clicked again.
            GameScreen.Current.Say("film_failed");
            return;
        }
        DialogsManager.GetWindowFSMLumoUI(WindowName).Hide();
        CommonRewardWindow.SetReward(Reward, Localization.Translate("film_life_reward"));
    }
}
