using System.Text.Json;
using MatchGame;

namespace Quarrowfall.Player.Store;

/// <summary>Where the game makes offers, one at a time: on two buttons in the town, beside a lost level, and beside the lives.</summary>
public enum IAPLinkFileType
{
    Icon1,
    Icon2,
    LostWin,
    HealthWin,
}

/// <summary>The offers of one place, which follow one another as the player buys them.</summary>
public static class OfferChain
{
    private const int LastLevelWithout = 13;

    /// <param name="Interval">For so many days after the offer before it was bought, this one is made; then the one before it may come back.</param>
    private sealed record IAPLinkNode(Coins.Item Product, int Interval);

    /// <summary>Players who have only begun aren't bothered in the town and after lost levels.</summary>
    public static bool IsPlayerKnown => Services.Quests.GetFirstUncompletedLevel() > LastLevelWithout;

    /// <summary>The offer that is made to the player now; null when there is none.</summary>
    public static Coins.Item? GetCurrentOffer(IAPLinkFileType place)
    {
        if (!SaveDataAtapter.Player.HasPublisher || place != IAPLinkFileType.HealthWin && !IsPlayerKnown)
            return null;
        IAPLinkNode[] chain = [.. Load(place)];
        PurchaseRecords bought = new(State.Player);
        if (chain.All(node => bought.AmountOf(node.Product.Id) > 0))
            BeginAnew(chain, bought);
        int next = Array.FindIndex(chain, node => bought.AmountOf(node.Product.Id) == 0);
        if (next <= 0)
            return next < 0 ? null : chain[0].Product;
        Coins.Item before = chain[next - 1].Product;
        return bought.DaysSince(before.Id) >= chain[next].Interval && bought.IsForSale(before) ? before : chain[next].Product;
    }

    /// <summary>Everything has been bought. What can be had only now and then doesn't count as new again.</summary>
    private static void BeginAnew(IAPLinkNode[] chain, PurchaseRecords bought) => State.Player.SaveTogether(() =>
    {
        foreach (IAPLinkNode node in chain)
            if (node.Product.Limitation == 0)
                bought.Forget(node.Product.Id);
    });

    private static IEnumerable<IAPLinkNode> Load(IAPLinkFileType place)
    {
        string path = $"configs/LinkNodes{place}";
        List<object?> nodes = Resources.LoadVersions<string>(path).Select(json => Read(json, path)).FirstOrDefault(static read => read is not null) ?? [];
        return from node in nodes.OfType<Table>()
               let product = CoinsSettings.Instance.GetModelById(node.Text("id"))
               where product is not null
               select new IAPLinkNode(product, node.Int("interval"));
    }

    /// <summary>Null for a damaged one; then an older one counts, if there is any.</summary>
    private static List<object?>? Read(string json, string path)
    {
        try
        {
            return JsonHelper.Parse(json) as List<object?>;
        }
        catch (JsonException error)
        {
            Log.Error($"{path} can't be read: {error.Message}");
            return null;
        }
    }
}
