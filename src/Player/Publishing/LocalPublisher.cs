using Quarrowfall.Player.Store;

namespace Quarrowfall.Player.Publishing;

/// <summary>The game publishes itself: the player is whoever owns this device, and pays with pocket money that costs nothing.</summary>
public sealed partial class LocalPublisher : IPublisher
{
    /// <summary>How it answers when something is to be paid; for tests and developers.</summary>
    public enum Answer
    {
        AskPlayer,
        Accept,
        Refuse,

        /// <summary>Takes the money, and is never heard of again.</summary>
        Vanish,
    }

    private readonly Lazy<Purse> purse = new();

    public Answer Answers { get; set; }

    /// <summary>Somebody else than the device's owner sits before it.</summary>
    public bool RefusesLogin { get; set; }

    public string Channel => ServiceConfig.Current.Channel is { Length: > 0 } channel ? channel : "local";

    public bool IsThere => true;

    public bool ChecksOrders => true;

    public Task<bool> Login() => Task.FromResult(!RefusesLogin);

    public async Task<int> Pay(Coins.Item product, Func<string, bool> numbered)
    {
        bool isAccepted = Answers == Answer.AskPlayer ? await PaymentWindow.Ask(product, purse.Value) : Answers != Answer.Refuse;
        if (!isAccepted)
            return PaymentCode.Cancelled;
        string orderNo = Guid.NewGuid().ToString("n");
        if (purse.Value.Money < product.Price || !numbered(orderNo))
            return PaymentCode.Failed;
        if (!purse.Value.Pay(orderNo, product.Price))
        {
            GameScreen.Current.Say("nothing_saved");
            return PaymentCode.Failed;
        }
        return Answers == Answer.Vanish ? await new TaskCompletionSource<int>().Task : PaymentCode.Paid;
    }

    public Task<int> CheckPay(string orderNo) => Task.FromResult(purse.Value.IsPaid(orderNo) ? PaymentCode.PaidLater : PaymentCode.Failed);

    public Task<bool> PlayVideo(string place) => FilmTheatre.Play();

    public void Report(string name, Table values)
    {
    }
}
