using Quarrowfall.Player.Publishing;
using Quarrowfall.Player.Rewards;
using Quarrowfall.Player.Store;
using Quarrowfall.Town.Land;
using Quarrowfall.Town.LiveOps.Daily;
using Quarrowfall.Town.LiveOps.Events;
using Quarrowfall.Town.Ui.Dialogues;
using Quests;
using Tutorials;

namespace Quarrowfall.Town.LiveOps;

/// <summary>
/// Stands on the town's root. What the game shows of itself when the player comes to the town: purchases that were paid, but not handed over,
/// then the chests of events that are over, then the daily bonus, and once in each run of the game an offer. One comes after the other,
/// whenever the player has nothing else to do.
/// </summary>
public sealed class StartPopups : Component
{
    /// <summary>Seconds without anything else on the screen, and for which the publisher is asked about an order.</summary>
    private const float Quiet = 1.5f, LongestQuestion = 10;

    private sealed class Offers
    {
        public bool AreMade;
    }

    private static bool IsQuiet => GameScreen.Current is { IsShown: true, IsMoving: false } && !CutSceneManager.Instance.IsDialogPlaying
        && !DialogsManager.IsAnyWindowActive() && !TouchLocker.Locked
        && Map.Instance!.MapObjectsController.MovingObject == null && !GameQuestsSingleton.Instance.QuestsManager.IsRewardDue;

    private Routine? showing;

    protected override void OnEnabled() => Begin();

    /// <summary>Also when a new day begins while the town is open.</summary>
    internal void Begin()
    {
        if (!State.Current.IsAlien && showing is not { IsRunning: true })
            showing = Run(ShowAll());
    }

    private static IEnumerator<Wait> ShowAll()
    {
        // The goods are the player's at once; that he sees them can wait.
        List<Coins.Item> delivered = [];
        if (Services.Publisher.ChecksOrders)
            foreach (UncheckPayOrder order in new UserBehavior(State.Player).Info.UncheckPayOrders.Reverse())
            {
                Task<Coins.Item?> answer = SarvikAdapter.CheckPay(order);
                yield return Wait.Until(() => answer.IsCompleted, LongestQuestion);
                if (answer is { IsCompletedSuccessfully: true, Result: { } product })
                    delivered.Add(product);
            }
        if (delivered.Count > 0)
            yield return Wait.For(WaitForQuiet(evenInLessons: true));
        foreach (Coins.Item product in delivered)
            CommonRewardWindow.SetReward(product.Rewards, string.Format(Localization.Translate("payment_delivered"), Localization.Translate(product.Name)));

        yield return Wait.For(WaitForQuiet());
        GameEventController events = GameQuestsSingleton.Instance.QuestsManager.Events;
        foreach (GameEventModel won in events.LeftPrizes.ToList())
        {
            events.FinishEvent(won);
            yield return Wait.For(WaitForQuiet());
        }

        // The first bonus comes with a lesson.
        if (Tutorial.IsTutorialPlayed(Tutorial.Type.DailyBonus) && new DailyController(State.Player).IsDue)
        {
            DialogsManager.GetWindowFSMLumoUI(DailyBonusWindow.WindowName).Show();
            yield return Wait.For(WaitForQuiet());
        }

        Offers offers = World.Current.Part<Offers>();
        if (offers.AreMade || OfferChain.GetCurrentOffer(IAPLinkFileType.Icon1) is null)
            yield break;
        offers.AreMade = true;
        CoinsIconLumoUI.Open(IAPLinkFileType.Icon1);
    }

    internal static IEnumerator<Wait> WaitForQuiet(bool evenInLessons = false)
    {
        for (float quiet = 0; quiet < Quiet; quiet = IsQuiet && (evenInLessons || !Services.IsTutorialActive()) ? quiet + Time.Delta : 0)
            yield return Wait.Frame;
    }
}
