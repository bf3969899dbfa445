using Game;
using Game.Cutscenes;
using Quarrowfall.Town.Land.Objects;
using Quarrowfall.Town.Land.Prizes;
using Tutorial = Tutorials.Tutorial;

namespace Quarrowfall.Town.Tests.Tutorials;

/// <summary>Lessons that only developers start.</summary>
public sealed class OlderLessonTests : PlayedTown
{
    /// <summary>Nothing is taught any more by itself.</summary>
    public OlderLessonTests() => StartAfterStory();

    private void Start(Tutorial.Type lesson)
    {
        Tutorial.CancelTutorial();
        Assert.True(Tutorial.StartInfinityTutorial(lesson));
    }

    /// <summary>Taps wherever a lesson waits for it.</summary>
    private void TapThrough(Tutorial.Type lesson, double longest = 25)
    {
        for (; Tutorial.IsTutorialActive(lesson); longest--)
        {
            Assert.True(longest > 0, "The lesson doesn't end.");
            Host.Run(1);
            if (Tutorial.Instance.tapCatcher.Object.IsActiveInScene)
                Tutorial.Instance.tapCatcher.Press();
        }
    }

    [Fact]
    public void TheGoddessDisguisesHerselfForGood()
    {
        int prestige = State.Player.Prestige;
        Start(Tutorial.Type.GoddessHide);
        TapThrough(Tutorial.Type.GoddessHide);
        ComeBack();
        Assert.Equal((2, prestige), (Place.HighestLevelOf("goddess"), State.Player.Prestige));
    }

    [Theory]
    [InlineData(Tutorial.Type.GoddessHide)]
    [InlineData(Tutorial.Type.Watermill)]
    public void NothingIsOnTheScreenBesideWhoeverShowsSomething(Tutorial.Type lesson)
    {
        Start(lesson);
        for (int left = 10; !Tutorial.WaitsForTap && left > 0; left--)
            Host.Run(0.5);
        Assert.Equal((true, false), (Tutorial.WaitsForTap, GameScreen.Current.IsShown));
        TapThrough(lesson);
        Host.Run(1);
        Assert.True(GameScreen.Current.IsShown);
    }

    [Fact]
    public void CoinsFallOnceAndLieUntilTheyAreTapped()
    {
        Start(Tutorial.Type.Coins);
        TapThrough(Tutorial.Type.Coins);
        Host.Run(8);
        Prize? coins = Place.Prizes.FindPrizeOnMap("coins");
        Start(Tutorial.Type.Coins);
        TapThrough(Tutorial.Type.Coins);
        int before = State.Player.PremiumCurrency;
        coins!.Collect();
        Assert.Equal((before + 200, false), (State.Player.PremiumCurrency, Place.Prizes.HasPrizeOnMap("coins")));
    }

    [Fact]
    public void SomethingBrokenStandsInTheLightUntilItIsWhole()
    {
        foreach (MapObject other in Place.MapObjectsController.Objects.Where(static thing => thing.broken).ToList())
            Place.MapObjectsController.Remove(other);
        MapObject bench = Place.AddObject("d_bench_broken")!;
        int benches = Place.GetBuildingCount("d_bench");
        Start(Tutorial.Type.Restoration);
        for (int i = 0; i < 8 && !Tutorial.Instance.fade.Object.IsActive; i++)
        {
            Host.Run(1);
            if (Tutorial.Instance.tapCatcher.Object.IsActiveInScene)
                Tutorial.Instance.tapCatcher.Press();
        }
        Assert.True(Tutorial.Instance.fade.Object.IsActive);
        Place.MapObjectsController.Select(bench);
        Host.Run(2);
        Assert.Equal((false, true), (Tutorial.Instance.fade.Object.IsActive, Tutorial.Instance.arrow.Object.IsActive));
        CutsceneCaller.Run(Place, "d_bench", bench, 0);
        Host.Run(4);
        Assert.Equal((benches + 1, false), (Place.GetBuildingCount("d_bench"), Tutorial.IsTutorialActive(Tutorial.Type.Restoration)));
    }
}
