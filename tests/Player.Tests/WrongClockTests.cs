using Game;
using Quarrowfall.Kit.Storage;
using Quarrowfall.Player.Publishing;
using Quarrowfall.Player.Store;

namespace Quarrowfall.Player.Tests;

/// <summary>A clock was wrong for a while, as an honest player's may be. Nothing may stay away for it when it is right again.</summary>
public sealed class WrongClockTests : IDisposable
{
    private const int Hour = 3600, Day = 24 * Hour, Year = 365 * Day, Bomb = (int)BonusType.BombCross;

    private readonly GameRun run = new();

    public void Dispose() => run.Dispose();

    private BonusesCrafting Queue => run.Player.Bonuses.Craftings[0];
    private UserBehavior Behavior => new(run.Player);

    [Theory]
    [InlineData(2 * Hour)]
    [InlineData(Year)]
    public void WhatWasBegunWithAClockThatIsAheadGoesOnWhenItIsRight(int ahead)
    {
        run.Leave(ahead);
        run.Player.Energy.ChangeEnergy(3);
        Queue.Add(Bomb, 1200);
        run.Play(600);
        run.Leave(60 - ahead);
        Assert.InRange(run.Player.Energy.TimeLeftToZero(), 890, 910);
        Assert.InRange(Queue.GetCraftTotalTime(), 590, 610);
        run.Play(610);
        Assert.Equal(1, run.Player.Bonuses[BonusType.BombCross]);
    }

    [Fact]
    public void UnlimitedLivesDontGoByHowLongTheLastOnesHadLasted()
    {
        run.Player.Energy.OnEnergyInfinity(2 * Hour);
        run.Play(2 * Hour - 100);
        run.Leave(200);
        Assert.False(run.Player.Energy.IsEnergyInfinity);
        run.Player.Energy.OnEnergyInfinity(2 * Hour);
        run.LosePower(-Hour);
        Assert.InRange(run.Player.Energy.TimeLeftToZero(), 2 * Hour - 10, 2 * Hour);
    }

    /// <summary>The game was only opened and closed; hours by which the clock was wrong.</summary>
    [Theory]
    [InlineData(-2)]
    [InlineData(3)]
    [InlineData(-24 * 365 * 50)]
    public void AStartWithAWrongClockTakesNoUnlimitedLives(int wrong)
    {
        run.Player.Energy.OnEnergyInfinity(Hour);
        run.Play(100);
        run.Leave(wrong * Hour + 100);
        run.Play(100);
        run.Leave(100 - wrong * Hour);
        Assert.InRange(run.Player.Energy.TimeLeftToZero(), Hour - 410, Hour - 390);
        run.Leave(Hour);
        Assert.False(run.Player.Energy.IsEnergyInfinity);

        // What is over isn't brought back by a clock that is set back later, and doesn't count for the next.
        run.Leave(-10 * Hour);
        Assert.False(run.Player.Energy.IsEnergyInfinity);
        run.Player.Energy.OnEnergyInfinity(Hour);
        Assert.InRange(run.Player.Energy.TimeLeftToZero(), Hour - 10, Hour);
    }

    /// <summary>The save has the right time again, but what an earlier version noted in it still lies in the future.</summary>
    [Fact]
    public void NotesOfAnOldMistakeWaitForTheirWholeTimeAtMost()
    {
        Queue.Add(Bomb, 1200);
        run.Play(10);
        ((Table)run.Player.Get<List<object?>>("bonuses-craftings-0", [])[0]!)["starttime"] = run.Player.RealTime + Year;
        run.Leave(60);
        Assert.InRange(Queue.GetCraftTotalTime(), 1190, 1200);
    }

    /// <summary>The machine forgets the time whenever it is off, and the player never plays for long.</summary>
    [Fact]
    public void AClockThatBeginsIn1970AtEachStartKeepsNothingWaitingForever()
    {
        run.Player.Energy.ChangeEnergy(3);
        Queue.Add(Bomb, 1200);
        for (int start = 0; start < 3; start++)
        {
            run.Leave(DateTime.UnixEpoch.AddSeconds(50 - start));
            run.Play(600);
        }
        Assert.Equal((4, 1), (run.Player.Energy.GetCurrentEnergy(), run.Player.Bonuses[BonusType.BombCross]));
        run.Leave(new DateTime(2026, 3, 1, 12, 0, 0, DateTimeKind.Utc));
        Assert.True(run.Player.Energy.IsEnergyFull);
    }

    /// <summary>Films, greetings, pocket money, and offers that come once a day.</summary>
    [Fact]
    public void WhatComesOnceADayComesAgainOnTheRightDay()
    {
        Coins.Item daily = CoinsSettings.Instance.Products.First(static product => product.IsSoldDaily);
        Assert.Equal(6, new Purse().Money);
        run.Leave(Year);
        Assert.Equal(30, new Purse().Money);
        for (int film = 0; film < 3; film++)
        {
            Behavior.CountVideo(AdsHelper.Life);
            AdsController.Instance.CountFilm();
        }
        Behavior.CountShare();
        new PurchaseRecords(run.Player).Add(daily.Id);
        Assert.Equal((false, 3, 1, false), (AdsHelper.IsOffered(AdsHelper.Life), AdsController.Instance.WatchedToday, Behavior.Info.DailyShareAmount, new PurchaseRecords(run.Player).IsForSale(daily)));

        run.Leave(2 * Day - Year);
        AdsController.Instance.Load();
        Assert.Equal((true, 0, 0, true), (AdsHelper.IsOffered(AdsHelper.Life), AdsController.Instance.WatchedToday, Behavior.Info.DailyShareAmount, new PurchaseRecords(run.Player).IsForSale(daily)));
        Assert.True(new Purse().Pay("1", 30));
        run.Leave(3 * Day);
        Assert.Equal(3, new Purse().Money);
    }

    [Fact]
    public void WhatComesOnceAWeekDoesntWaitForTheWrongDate()
    {
        const string gift = "gift";
        Assert.Null(run.Player.Days.DaysSince(gift));
        run.Player.Days.UpdateEventTime(gift);
        run.Leave(6 * Day);
        Assert.Equal(6, run.Player.Days.DaysSince(gift));
        run.Leave(Year);
        run.Player.Days.UpdateEventTime(gift);
        run.Leave(Day - Year);
        Assert.Null(run.Player.Days.DaysSince(gift));
    }

    /// <summary>An answer that can't be is no answer; one that can be is believed rather than the device.</summary>
    [Fact]
    public void AMadAnswerOfTheWebChangesNothing()
    {
        DateTime right = new(2026, 3, 1, 12, 0, 0, DateTimeKind.Utc);
        run.Leave(right, told: new DateTime(9999, 12, 31, 23, 0, 0, DateTimeKind.Utc));
        Assert.Equal(right, GameClock.Current.Now, TimeSpan.FromSeconds(1));
        run.Leave(right.AddDays(3));
        Assert.Equal(right.AddDays(3), GameClock.Current.Now, TimeSpan.FromSeconds(1));
        run.Leave(right.AddYears(1), told: right.AddDays(5));
        Assert.Equal(right.AddDays(5), GameClock.Current.Now, TimeSpan.FromSeconds(1));
        Assert.Equal(run.Player.RealTime, (right.AddDays(5) - DateTime.UnixEpoch).TotalSeconds, 1.0);
    }

    /// <summary>The device's own clock is wrong at each start, and the web puts it right before the play begins.</summary>
    [Theory]
    [InlineData(Year)]
    [InlineData(-Year)]
    public void WhereTheWebTellsTheTimeTheDevicesClockDoesntMatter(int wrong)
    {
        DateTime right = new(2026, 3, 1, 12, 0, 0, DateTimeKind.Utc);
        run.Leave(right.AddSeconds(wrong), told: right);
        run.Player.Energy.OnEnergyInfinity(2 * Hour);
        Queue.Add(Bomb, Hour);
        run.Play(10);
        run.Leave(right.AddSeconds(wrong + 600), told: right.AddSeconds(600));
        Assert.InRange(run.Player.Energy.TimeLeftToZero(), 2 * Hour - 610, 2 * Hour - 590);
        Assert.InRange(Queue.GetCraftTotalTime(), Hour - 610, Hour - 580);
    }
}
