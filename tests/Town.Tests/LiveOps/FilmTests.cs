using Game;
using Quarrowfall.Engine.Audio;
using Quarrowfall.Engine.Hosting;
using Quarrowfall.Engine.Scenes;
using Quarrowfall.Engine.Ui;
using Quarrowfall.Kit.Windows;
using Quarrowfall.Player.Publishing;

namespace Quarrowfall.Town.Tests.LiveOps;

/// <summary>Films that pay something, and greetings to others.</summary>
public sealed class FilmTests : PlayedTown
{
    private int paid;

    /// <summary>How the last film or greetings ended; null as long as they go on.</summary>
    private bool? result;

    private void Watch() => Ask(() => AdsHelper.ShowAndroidRewardAd(AdsHelper.Life, () => paid++));

    private void Ask(Func<Task<bool>> question)
    {
        result = null;
        Host.World.Post(async () => result = await question());
        Host.Run(0.5);
    }

    private static void Close() => DialogsManager.GetWindowFSMLumoUI("FilmWindow").Hide();

    /// <summary>Its sound goes off while it runs, and afterwards is as the player has set it.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void OnlyWhoStaysToTheEndIsPaid(bool stays)
    {
        SoundController.IsMusicMuted = true;
        Watch();
        Assert.Equal((true, true, true), (DialogsManager.IsWindowActive("FilmWindow"), Sound.IsMusicMuted, Sound.AreEffectsMuted));
        Host.Run(stays ? 20 : 8);
        Assert.Equal(stays ? true : null, result);
        if (!stays)
            Close();
        Host.Run(1);
        Assert.Equal((stays, stays ? 1 : 0), (result, paid));
        Assert.Equal((true, false), (Sound.IsMusicMuted, Sound.AreEffectsMuted));
    }

    [Fact]
    public void NoFilmComesTwiceInARow()
    {
        string last = "";
        for (int i = 0; i < 40; i++)
        {
            Watch();
            string film = Preferences.GetText("last_film");
            Assert.NotEqual(last, film);
            last = film;
            Close();
            Host.Run(0.5);
        }
        Assert.InRange(FilmTheatre.Films.Count(), 6, 100);
    }

    [Fact]
    public void EachPlaceHasThreeADay()
    {
        QuickPublisher publisher = new();
        Services.Publisher = publisher;
        for (int i = 0; i < 4; i++)
        {
            Watch();
            Assert.Equal(i < 3, result);
        }
        Assert.Equal(["""AndroidAds {"RewardLive":"Play","Channel":"test"}""", """AndroidAds {"RewardLive":"Success","Channel":"test"}"""], publisher.Reports[..2]);
        Assert.Equal((3, false, true), (paid, AdsHelper.IsOffered(AdsHelper.Life), AdsHelper.IsOffered(AdsHelper.LevelWon)));
        Assert.False(AdsHelper.IsOffered(AdsHelper.DoubleDust));
        Assert.Equal(3, AdsController.Instance.WatchedToday);
        Host.World.Clock.Rest(86400);
        Assert.True(AdsHelper.IsOffered(AdsHelper.Life));
        Watch();
        Assert.Equal(1, AdsController.Instance.WatchedToday);
    }

    /// <summary>A publisher who never answers keeps nobody from going on; his late answer pays nothing.</summary>
    [Fact]
    public void AFilmThatDoesntComeWasntWatched()
    {
        QuickPublisher publisher = new() { Film = new() };
        Services.Publisher = publisher;
        Watch();
        Host.Run(8);
        Host.World.Find("go_on")!.Get<Button>()!.Press();
        Host.Run(0.1);
        Assert.False(result);
        publisher.Film.SetResult(true);
        Host.Run(1);
        Assert.Equal((0, false), (paid, Sound.AreEffectsMuted));
    }

    [Fact]
    public void GreetingsBringLivesOnceADayToWhoeverNeedsThem()
    {
        Assert.False(ShareHelper.IsOffered);

        // They promise two.
        State.Player.Energy.ChangeEnergy(GameConfig.MaxLifeCount - 1);
        Assert.False(ShareHelper.IsOffered);
        State.Player.Energy.ChangeEnergy(1);
        Assert.True(ShareHelper.IsOffered);

        // The town has had no name of its own since the player spoke another language.
        State.Player.Name = "夸罗镇";
        Ask(ShareHelper.Share);
        Assert.Equal((true, 3), (result, State.Player.Energy.GetCurrentEnergy()));
        Ask(ShareHelper.Share);
        Assert.Equal((false, 3), (result, State.Player.Energy.GetCurrentEnergy()));
        Assert.StartsWith("Greetings from Quarrowfall!", Clipboard.Text);
        Assert.InRange(new FileInfo(Assert.Single(Directory.GetFiles(Device.PicturesFolder))).Length, 50_000, 5_000_000);
    }

    /// <summary>The window stays open until one life is missing, and they promise two.</summary>
    [Fact]
    public void GreetingsPromiseNoMoreThanTheyBring()
    {
        State.Player.Energy.ChangeEnergy(1);
        DialogsManager.GetWindowFSMLumoUI("SarvikHealthInProgressWindow").Show();
        Host.Run(1);
        SceneObject offer = DialogsManager.GetActiveWindow()!.Object.FindDeep("postcard")!;
        Assert.True(offer.IsActive);
        Host.World.Clock.Rest(3 * GameConfig.LifeRestoreTime);
        Host.Step();
        Assert.Equal((1, false), (State.Player.Energy.ToMaxEnergyLeft, offer.IsActive));
    }

    /// <summary>Lives come back while the offer stands there, so that only one is missing, and he presses at once. More may be missing on the same day.</summary>
    [Theory]
    [InlineData("", "ShareWindow", "share")]
    [InlineData("Match3/", "SarvikM3GameCompleteWindow", "postcard")]
    public void GreetingsAreNotUsedUpForLessThanTheyPromise(string folder, string window, string button)
    {
        State.Player.Energy.ChangeEnergy(1);
        DialogsManager.GetWindowFSMLumoUI(window, folder).Show();
        Host.Run(3);
        SceneObject send = DialogsManager.GetActiveWindow()!.Object.FindDeep(button)!;
        Assert.True(send.IsActiveInScene);
        Host.World.Clock.Rest(3 * GameConfig.LifeRestoreTime);
        Host.Step();
        Host.World.Post(send.Get<Button>()!.Press);
        Host.Run(1);
        Assert.Equal((1, false), (State.Player.Energy.ToMaxEnergyLeft, send.IsActiveInScene));
        State.Player.Energy.ChangeEnergy(1);
        Assert.True(ShareHelper.IsOffered);
    }
}
