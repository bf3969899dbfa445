using Quarrowfall.Player.Store;

namespace Quarrowfall.Player.Publishing;

/// <summary>
/// The game's side of its publisher. It sees to it that whatever was paid is handed over once, whenever the game ends:
/// the order is in the save before anything is taken, and goes from there together with the arrival of the goods.
/// </summary>
public static class SarvikAdapter
{
    private sealed class Payments
    {
        public bool IsPaying;
        public string LastOrderNo = "";
    }

    /// <summary>Of the payment that was settled last; for the records of it.</summary>
    public static string LastOrderNo => World.Current.Part<Payments>().LastOrderNo;

    /// <summary>Sells a product. Answers whether the player has it now; a second payment during the first is refused.</summary>
    public static async Task<bool> Pay(Coins.Item product)
    {
        if (!Services.Publisher.IsThere)
        {
            MessageBox.Show(MessageBox.Error.ConnectionProblem, null);
            return false;
        }
        Payments payments = World.Current.Part<Payments>();

        // The order gets its number only when the publisher is asked: whether it could be kept shows before that.
        if (payments.IsPaying || !IsSaved(State.Player.Save(force: true)))
            return false;
        payments.IsPaying = true;
        string orderNo = "";
        try
        {
            Task<int> answer = Services.Publisher.Pay(product, number =>
            {
                orderNo = number;
                return IsSaved(new UserBehavior(State.Player).AddUncheckOrder(new(number, product.Id, GameClock.Current.Now)));
            });
            if (await SarvikManagerHint.WaitFor(answer))
                return Settle(orderNo, product, await answer);
            ReceiveLater(answer);
            return false;
        }
        finally
        {
            payments.IsPaying = false;
        }

        // Tells the player why nothing is sold to him.
        static bool IsSaved(bool isOnDisk)
        {
            if (!isOnDisk)
                GameScreen.Current.Say("nothing_saved");
            return isOnDisk;
        }

        // The player didn't want to wait; what was paid comes when the publisher answers.
        async void ReceiveLater(Task<int> answer)
        {
            if (Settle(orderNo, product, await answer))
                GameScreen.Current.Say("payment_arrived");
        }
    }

    /// <summary>Asks how an order stands that had no result when the game was left. Answers what the player has got by it, if anything.</summary>
    public static async Task<Coins.Item?> CheckPay(UncheckPayOrder order)
    {
        if (CoinsSettings.Instance.GetModelById(order.IapID) is { } product)
            return Settle(order.OrderNo, product, await Services.Publisher.CheckPay(order.OrderNo), isLate: true) ? product : null;
        Log.Error($"The shop doesn't know {order.IapID} any more; the order {order.OrderNo} waits.");
        return null;
    }

    /// <summary>An order that isn't decided stays. One that has gone from the save was settled before.</summary>
    private static bool Settle(string orderNo, Coins.Item product, int code, bool isLate = false)
    {
        UserBehavior behavior = new(State.Player);
        if (PaymentCode.IsOpen(code) || orderNo != "" && !behavior.HasUncheckOrder(orderNo))
            return false;
        World.Current.Part<Payments>().LastOrderNo = orderNo;
        State.Player.SaveTogether(() =>
        {
            behavior.RemoveUncheckOrder(orderNo);
            if (PaymentCode.IsPaid(code))
                CoinsSettings.OnPurchaseDone(product);
        });
        CoinsSettings.Report(product, PaymentCode.IsPaid(code), isLate);
        return PaymentCode.IsPaid(code);
    }
}
