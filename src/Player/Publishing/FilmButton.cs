namespace Quarrowfall.Player.Publishing;

/// <summary>Stands around a button that offers a film for coins, and shows it as long as the day has a film left for its place.</summary>
public sealed class FilmButton : Component
{
    /// <summary>Seconds after which it looks again; films are given back at midnight, and developers change their minds.</summary>
    private const float Interval = 2;

    [Setting] private string place = "";
    [Setting] private int coins;
    [Setting] private LumoUISimpleButton button = null!;

    protected override void OnCreated() => button.NotFsmAction = Watch;

    protected override void OnEnabled() => Run(Look());

    private IEnumerator<Wait> Look()
    {
        while (true)
        {
            button.Object.SetActive(AdsHelper.IsOffered(place));
            yield return Wait.Seconds(Interval);
        }
    }

    private async void Watch()
    {
        Reward[] reward = [new(RewardName.coin, coins)];
        if (await AdsHelper.ShowAndroidRewardAd(place, reward))
            GiftShow.Open(this, reward, "film_reward");
        else
            GameScreen.Current.Say("film_failed");
        if (Exists(this))
            button.Object.SetActive(AdsHelper.IsOffered(place));
    }
}
