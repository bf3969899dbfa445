/*
 * Follows a purchase from the question to the publisher, through the noted order, to the goods.
 * Buy tells the LocalPublisher how to answer and then pays through SarvikAdapter. An order without
 * an answer stays in UncheckPayOrders until CheckPay settles it, usually after a restart by Leave.
 * Purse, behavior and records are built anew at each use, so the tests see the present state and
 * not an old copy.
 */
using Game;
using MatchGame;
using Quarrowfall.Engine.Hosting;
using Quarrowfall.Kit.Storage;
using Quarrowfall.Player.Publishing;
using Quarrowfall.Player.Store;
using static Quarrowfall.Player.Publishing.LocalPublisher;

namespace Quarrowfall.Player.Tests;

/// <summary>Pocket money, and what is bought for it.</summary>
public sealed class PurchaseTests : IDisposable
{
    private const int Day = 24 * 3600;

    private readonly GameRun run = new();

    public void Dispose() => run.Dispose();

    /// <summary>
    /// Costs all 6 coins of a new purse and brings 100 of the premium currency, as the first test
    /// shows.
    /// </summary>
    private static Coins.Item Small => CoinsSettings.Instance.GetModelById("coins_1")!;

    private static int Money => new Purse().Money;

    private UserBehavior Behavior => new(run.Player);

    private static Task<bool> Buy(Answer answer)
    {
        ((LocalPublisher)Services.Publisher).Answers = answer;
        return SarvikAdapter.Pay(Small);
    }

    [Fact]
    public async Task WhatIsPaidIsGivenAndWhatThePurseDoesntHoldIsRefused()
    {
        Assert.False(await Buy(Answer.Refuse));
        Assert.Equal((6, 250), (Money, run.Player.PremiumCurrency));
        Assert.True(await Buy(Answer.Accept));
        Assert.Equal((0, 350, 1), (Money, run.Player.PremiumCurrency, new PurchaseRecords(run.Player).AmountOf(Small.Id)));
        Assert.Equal(Small.Id, run.Player.Get("IAPUserData", new Table()).Inner(Small.Id)!.Text("iapId"));
        // The publisher would accept, but the purse is empty. No open order may stay behind
        // either.
        Assert.False(await Buy(Answer.Accept));
        Assert.Equal((0, 350, 0), (Money, run.Player.PremiumCurrency, Behavior.Info.UncheckPayOrders.Count));
    }

    [Fact]
    public async Task APaymentWithoutAnswerIsHandedOverOnceAtALaterStart()
    {
        // Not awaited, because this task doesn't complete: the money is gone, the goods haven't
        // come, and awaiting it would hang the test.
        Task<bool> first = Buy(Answer.Vanish);
        Assert.False(await Buy(Answer.Accept));
        Assert.Equal((false, 0, 250), (first.IsCompleted, Money, run.Player.PremiumCurrency));

        run.Leave(60);
        UncheckPayOrder order = Assert.Single(Behavior.Info.UncheckPayOrders);
        // The first check hands over the goods and names the item. The second, with the same
        // order, must find nothing more to give.
        Assert.Equal(Small, await SarvikAdapter.CheckPay(order));
        Assert.Null(await SarvikAdapter.CheckPay(order));
        run.Leave(60);
        Assert.Equal((350, 0), (run.Player.PremiumCurrency, Behavior.Info.UncheckPayOrders.Count));
    }

    /// <summary>The game ended between the order's number and the payment.</summary>
    [Fact]
    public async Task AnOrderThatWasNeverPaidGoes()
    {
        // The publisher has no payment under this number, so the check gives nothing and drops the
        // order.
        Behavior.AddUncheckOrder(new("12", Small.Id, GameClock.Current.Now));
        Assert.Null(await SarvikAdapter.CheckPay(Behavior.Info.UncheckPayOrders[0]));
        Assert.Equal((250, 0), (run.Player.PremiumCurrency, Behavior.Info.UncheckPayOrders.Count));
    }

    /// <summary>A virus scanner holds a file that has to be written; a full disk refuses in the same way.</summary>
    [Theory]
    [InlineData("gamestate")]
    [InlineData("purse")]
    public async Task WhatCantBeSavedIsntPaid(string store)
    {
        string held = Path.Combine(Device.DataFolder, $"prefs-{store}.txt.new");
        // A folder of this name makes writing a file there fail.
        Directory.CreateDirectory(held);
        Assert.False(await Buy(Answer.Accept));
        // That this returns at all shows that the payment was never reached; otherwise Vanish
        // would leave it waiting.
        Assert.False(await Buy(Answer.Vanish));
        Assert.Equal((6, 250, 0), (Money, run.Player.PremiumCurrency, Behavior.Info.UncheckPayOrders.Count));

        Directory.Delete(held);
        // A restart must not bring up a half-made purchase, and with the folder gone the same
        // purchase succeeds.
        run.Leave(60);
        Assert.Equal((6, 250, 0), (Money, run.Player.PremiumCurrency, Behavior.Info.UncheckPayOrders.Count));
        Assert.True(await Buy(Answer.Accept));
    }

    /// <summary>The disk is full between the question to the publisher and the order's number.</summary>
    [Fact]
    public async Task AnOrderThatIsntOnTheDiskIsntPaid()
    {
        string held = Path.Combine(Device.DataFolder, "prefs-gamestate.txt.new");
        Directory.CreateDirectory(held);
        // Asks the publisher directly, so that noting the order is the first thing to fail. The
        // payment must then end as Failed with the purse untouched.
        Assert.Equal(PaymentCode.Failed, await new LocalPublisher { Answers = Answer.Accept }.Pay(Small, number => Behavior.AddUncheckOrder(new(number, Small.Id, GameClock.Current.Now))));
        Assert.Equal(6, Money);
    }

    /// <summary>Ending the game in a lost level doesn't bring it back.</summary>
    [Fact]
    public void AUsedHammerIsGoneWheneverTheGameEnds()
    {
        SaveDataAtapter.Player.Hammers = 3;
        SaveDataAtapter.Player.Hammers--;
        // Losing power skips Quit, so only what was written at the moment of use survives: 3 - 1 =
        // 2.
        run.LosePower(60);
        Assert.Equal(2, run.Player.BombBonusCount);
    }

    /// <summary>A new town doesn't fill the purse, and neither does a clock that is put back.</summary>
    [Fact]
    public async Task ThePurseFillsALittleEachDay()
    {
        await Buy(Answer.Accept);
        run.Player.Reset();
        run.Leave(Day);
        Assert.Equal(1, Money);
        // Going back ten days neither takes nor gives. The day after that counts from the earlier
        // date, which makes 2.
        run.Leave(-10 * Day);
        Assert.Equal(1, Money);
        run.Leave(Day);
        Assert.Equal(2, Money);
        run.Leave(400 * Day);
        // The purse holds 30 at most, however many days have passed.
        Assert.Equal(30, Money);
    }

    [Fact]
    public void ThePurseFillsBeforeThePlayerLooksIntoIt()
    {
        run.Leave(21 * Day);
        // 6 + 21 days, though nobody opened the purse in between. It stays below 30, so the limit
        // can't hide a wrong count.
        Assert.Equal(27, Money);
        run.Leave(Day);
        Assert.Equal(28, Money);
    }

    [Fact]
    public void DailyCountsBeginAnewOnAnotherDay()
    {
        Behavior.CountStart();
        Behavior.CountVideo("life");
        Behavior.CountVideo("life");
        Behavior.CountShare();
        run.Leave(3600);
        Behavior.CountStart();
        // Two starts on one day make two daily logins but raise the total only once.
        Assert.Equal((2, 0, 1, 2, 1), Counts());
        // Leads from 13:00 past midnight. The daily counts must read 0 without a new start, while
        // the total stays.
        run.Play(12 * 3600);
        Assert.Equal((0, 0, 0, 0, 1), Counts());
        Behavior.CountStart();
        Assert.Equal((0, 0, 0, 1, 2), Counts());

        // Notes that can't be read count as none, the total included.
        run.Player.Set("UserBehaviorInfo", "{ damaged");
        Assert.Equal((0, 0, 0, 0, 0), Counts());

        (int, int, int, int, int) Counts() =>
            (Behavior.VideosToday("life"), Behavior.VideosToday("turns"), Behavior.Info.DailyShareAmount, Behavior.Info.DailyLoginAmount, Behavior.Info.TotalLoginAmount);
    }
}
