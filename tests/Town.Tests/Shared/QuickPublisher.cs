using Game;
using Quarrowfall.Kit.Storage;
using Quarrowfall.Player.Store;

namespace Quarrowfall.Town.Tests;

/// <summary>Sells nothing; its films are over as soon as they have begun, unless a test ends them itself.</summary>
internal sealed class QuickPublisher : IPublisher
{
    public TaskCompletionSource<bool>? Film { get; init; }

    /// <summary>What he has heard of the play.</summary>
    public List<string> Reports { get; } = [];

    public string Channel => "test";
    public bool IsThere => true;
    public bool ChecksOrders => false;

    public Task<bool> Login() => Task.FromResult(true);

    public Task<int> Pay(Coins.Item product, Func<string, bool> numbered) => Task.FromResult(PaymentCode.Failed);

    public Task<int> CheckPay(string orderNo) => Task.FromResult(PaymentCode.Failed);

    public Task<bool> PlayVideo(string place) => Film?.Task ?? Task.FromResult(true);

    public Task<bool> Share(string text, string picture) => Task.FromResult(true);

    public void Report(string name, Table values) => Reports.Add($"{name} {JsonHelper.Write(values)}");
}
