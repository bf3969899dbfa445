using Quarrowfall.Player.Publishing;
using Quarrowfall.Player.Store;
using Quarrowfall.Town.LiveOps.Daily;
using Quarrowfall.Town.LiveOps.Events;
using Tutorials;

namespace Quarrowfall.Town.LiveOps;

/// <summary>
/// Stands on the town's root. What the game shows of itself when the player comes to the town: purchases that were paid, but not handed over,
/// the chests of events that are over, the daily bonus, and once in each run of the game an offer.
/// </summary>
public sealed class StartPopups : Component
{
    /// <summary>Seconds for which the publisher is asked about an order.</summary>
    private const float LongestQuestion = 10;

    private const string FirstChapter = "loc00";

    /// <summary>Of one run of the game.</summary>
    private sealed class Shown
    {
        /// <summary>Purchases that the player has, but hasn't seen yet.</summary>
        public readonly Queue<Coins.Item> Delivered = [];
        public bool IsOfferMade;

        /// <summary>The last day on which the player was asked whether he wants the daily bonus.</summary>
        public int DayOfBonus;
    }

    private static bool IsTime => !GameQuestsSingleton.Instance.QuestsManager.IsRewardDue;

    private static int Today => (int)GameClock.Current.Today;

    private List<Routine> showing = [];

    protected override void OnEnabled() => Begin();

    /// <summary>Asks for the player's attention for all that is to be shown: when he comes to the town, and when a new day begins there.</summary>
    internal void Begin()
    {
        showing.ForEach(static routine => routine.Stop());
        showing = State.Current.IsAlien ? [] : [Run(HandOverPurchases()), Run(HandOverLeftPrizes()), Run(OfferDailyBonus())];
        if (!State.Current.IsAlien && !World.Current.Part<Shown>().IsOfferMade)
            showing.Add(Run(MakeOffer()));
    }

    /// <summary>The goods are the player's at once; that he sees them can wait.</summary>
    private static IEnumerator<Wait> HandOverPurchases()
    {
        Queue<Coins.Item> delivered = World.Current.Part<Shown>().Delivered;
        if (Services.Publisher.ChecksOrders)
            foreach (UncheckPayOrder order in new UserBehavior(State.Player).Info.UncheckPayOrders.Reverse())
            {
                Task<Coins.Item?> answer = SarvikAdapter.CheckPay(order);
                yield return Wait.Until(() => answer.IsCompleted, LongestQuestion);
                if (answer is { IsCompletedSuccessfully: true, Result: { } product })
                    delivered.Enqueue(product);
            }
        while (delivered.Count > 0)
            yield return Wait.For(Stage.Current.Show(Act.Purchase, () =>
            {
                if (delivered.TryDequeue(out Coins.Item? product))
                    CommonRewardWindow.SetReward(product.Rewards.All, string.Format(Localization.Translate("payment_delivered"), Localization.TranslateOrShow(product.Name)));
            }, static () => IsTime));
    }

    private static IEnumerator<Wait> HandOverLeftPrizes()
    {
        // The last level may have been won on the board, and the game closed there: the town takes that in when it opens.
        GameQuestsManager story = GameQuestsSingleton.Instance.QuestsManager;
        yield return Wait.Until(() => Stage.Current.IsOpen && story.M3State == Match3State.InTown);
        foreach (GameEventModel won in story.Events.LeftPrizes.ToList())
            story.Events.FinishEvent(won, Act.Purchase, static () => IsTime);
    }

    /// <summary>The first bonus comes with a lesson. Whoever closes the window without taking it finds it at his house, and is asked again on another day.</summary>
    private static IEnumerator<Wait> OfferDailyBonus()
    {
        Shown run = World.Current.Part<Shown>();
        int day = 0;
        yield return Wait.For(Stage.Current.Show(Act.DailyBonus, () =>
        {
            day = Today;
            DialogsManager.GetWindowFSMLumoUI(DailyBonusWindow.WindowName).Show();
        }, () => IsTime && run.DayOfBonus != Today && Tutorial.IsTutorialPlayed(Tutorial.Type.DailyBonus) && new DailyController(State.Player).IsDue));
        run.DayOfBonus = day;
    }

    /// <summary>No player has asked for it, so it lets everybody else speak first. Not in the first chapter, and not right after a rank or a bonus: then it waits for the next stay.</summary>
    private static IEnumerator<Wait> MakeOffer() => Stage.Current.Show(Act.Offer, static () =>
    {
        World.Current.Part<Shown>().IsOfferMade = true;
        CoinsIconLumoUI.Open(IAPLinkFileType.Icon1);
    }, static () => IsTime && !Tutorial.IsTutorialActive() && GameQuestsSingleton.Instance.QuestsManager.IsPuzzleComplete(FirstChapter) && !Stage.Current.HasHad(Act.Rank) && !Stage.Current.HasHad(Act.DailyBonus) && OfferChain.GetCurrentOffer(IAPLinkFileType.Icon1) is not null);
}
