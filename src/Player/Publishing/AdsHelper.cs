using MatchGame;

namespace Quarrowfall.Player.Publishing;

/// <summary>Films that pay something to whoever watches them to the end, a few times a day in each place.</summary>
public static class AdsHelper
{
    // The places; their names stand in saves and reports.
    public const string Life = "RewardLive", LevelWon = "guanka_shipin", MoreTurns = "guankajiabushu_shipin";
    public const string DoubleDust = "RewardDoubleMagicDust", DailyBonus = "RewardDailyBonus", Town = "RewardHUD", LeftShop = "RewardExitShop";

    private const int MostADay = 3;

    private static readonly string[] HiddenPlaces = [DoubleDust, DailyBonus, Town, LeftShop];

    private sealed class Cinema
    {
        public bool IsPlaying, ShowsHidden;
    }

    /// <summary>Some places are ready, but this edition doesn't offer them; developers can have them shown.</summary>
    public static bool ShowsHidden { get => Present.ShowsHidden; set => Present.ShowsHidden = value; }

    private static Cinema Present => World.Current.Part<Cinema>();

    public static bool IsOffered(string place) =>
        SaveDataAtapter.Player.HasPublisher && (ShowsHidden || !HiddenPlaces.Contains(place)) && new UserBehavior(State.Player).VideosToday(place) < MostADay;

    /// <summary>Shows a film in silence. Answers whether it was watched to the end; one that doesn't come, or comes too late, wasn't.</summary>
    /// <param name="rewards">What the film pays. It comes to the disk together with the day's count.</param>
    public static Task<bool> ShowAndroidRewardAd(string place, IReadOnlyList<Reward> rewards) => ShowAndroidRewardAd(place, () => rewards.Give());

    /// <param name="give">Gives what the film pays. It comes to the disk together with the day's count.</param>
    /// <inheritdoc cref="ShowAndroidRewardAd(string, IReadOnlyList{Reward})"/>
    public static async Task<bool> ShowAndroidRewardAd(string place, Action give)
    {
        if (Present.IsPlaying || !IsOffered(place))
            return false;
        Present.IsPlaying = true;
        Report(place, "Play");
        bool isWatched = false;
        try
        {
            Sound.IsMusicMuted = Sound.AreEffectsMuted = true;
            Task<bool> film = Services.Publisher.PlayVideo(place);
            isWatched = await SarvikManagerHint.WaitFor(film) && await film;
        }
        finally
        {
            SoundController.Apply();
            Present.IsPlaying = false;
        }
        if (isWatched)
            State.Player.SaveTogether(() =>
            {
                new UserBehavior(State.Player).CountVideo(place);
                AdsController.Instance.CountFilm();
                give();
                State.Player.Save();
            });
        Report(place, isWatched ? "Success" : "Fail");
        return isWatched;
    }

    private static void Report(string place, string happened) => Services.Publisher.Report("AndroidAds", new() { [place] = happened, ["Channel"] = Services.Publisher.Channel });
}
