using Quarrowfall.Player.Store;

namespace Game;

/// <summary>
/// Whoever gives the game to its players: knows them, takes their payments, shows films, passes pictures on and hears the reports.
/// What a publisher can't do now it refuses; no call throws, and none waits for ever.
/// </summary>
public interface IPublisher
{
    /// <summary>"NULL" where nobody publishes the game officially.</summary>
    string Channel { get; }

    /// <summary>Something can be bought, shown and shared at all; else the game hides what leads there.</summary>
    bool IsThere { get; }

    /// <summary>Orders without a result can be asked for later.</summary>
    bool ChecksOrders { get; }

    Task<bool> Login();

    /// <param name="numbered">
    /// Gets the order's number before anything is taken, so that the game can note it. Answers whether the note is on the disk: without it nothing
    /// should be taken, as the game would forget the order.
    /// </param>
    /// <returns>One of the <see cref="PaymentCode"/>s.</returns>
    Task<int> Pay(Coins.Item product, Func<string, bool> numbered);

    /// <returns>One of the <see cref="PaymentCode"/>s.</returns>
    Task<int> CheckPay(string orderNo);

    /// <returns>Whether the film was watched to its end.</returns>
    Task<bool> PlayVideo(string place);

    Task<bool> Share(string text, string picture);

    void Report(string name, Table values);
}

/// <summary>How a payment stands. Whatever isn't named here has failed.</summary>
public static class PaymentCode
{
    public const int Paid = 31, PaidLater = 32, Failed = 33, Waiting = 41, Cancelled = 42, StillOpen = 103;

    public static bool IsPaid(int code) => code is Paid or PaidLater;

    public static bool IsOpen(int code) => code is Waiting or StillOpen;
}

/// <summary>A game that nobody publishes: nothing is sold, shown or reported.</summary>
public sealed class NoPublisher : IPublisher
{
    public string Channel => "NULL";

    public bool IsThere => false;

    public bool ChecksOrders => false;

    public Task<bool> Login() => Task.FromResult(true);

    public Task<int> Pay(Coins.Item product, Func<string, bool> numbered) => Task.FromResult(PaymentCode.Failed);

    public Task<int> CheckPay(string orderNo) => Task.FromResult(PaymentCode.StillOpen);

    public Task<bool> PlayVideo(string place) => Task.FromResult(false);

    public Task<bool> Share(string text, string picture) => Task.FromResult(false);

    public void Report(string name, Table values)
    {
    }
}
