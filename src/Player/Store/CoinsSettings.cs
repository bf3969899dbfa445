using System.Text.Json;
using System.Text.Json.Serialization;
using Quarrowfall.Player.Reports;

namespace Quarrowfall.Player.Store;

/// <summary>All products that are sold for the publisher's money, in the order of the shop.</summary>
public sealed class CoinsSettings : BaseGameConfig
{
    public static CoinsSettings Instance => Load<CoinsSettings>();

    public IReadOnlyList<Coins.Item> Products { get; private set; } = [];

    public Coins.Item? GetModelById(string id) => Products.FirstOrDefault(product => product.Id == id);

    /// <summary>The player has paid: gives him what he has bought, and notes the purchase.</summary>
    public static void OnPurchaseDone(Coins.Item product) => State.Player.SaveTogether(() =>
    {
        product.Rewards.Give();
        new PurchaseRecords(State.Player).Add(product.Id);
        State.Player.PurchasesCount++;
    });

    /// <summary>Reports a purchase that was made, or has failed.</summary>
    /// <param name="isLate">How it had ended was known only at a later start.</param>
    public static void Report(Coins.Item product, bool isDone, bool isLate)
    {
        Table data = new() { ["AppPurchaseSKU"] = product.Id, ["Quest"] = Services.Quests.CurrentQuestId, ["Status"] = isDone ? "Success" : "Fail" };
        if (isDone || isLate)
        {
            data["AppPurchasePrice"] = product.Price;
            data["premiumCoin"] = State.Player.PremiumCurrency;
        }
        else
            data["Reason"] = "Unknown";
        if (isDone)
            ABTestingData.AddBuyPremiumCoin();
        if (Services.RunningLevel() is { Length: > 0 } level)
            Analytics.SendMatch3Analytic(level, new() { ["BuyPremiumCoinM3"] = data });
        else
            Analytics.SendCityAnalytic(Analytics.CityEventCategory.BuyPremiumCoin, data);
    }

    protected override string GetName() => "default-coinssettings";

    private sealed record Form([property: JsonPropertyName("data")] IReadOnlyList<Table> Products);

    /// <summary>A product that is described wrongly is left out; the others are sold all the same.</summary>
    protected override void ParseJsonData(string json)
    {
        List<Coins.Item> products = [];
        foreach (Table product in ConfigReader.Read<Form>(json).Products)
            if (Read(product) is { } item && products.TrueForAll(known => known.Id != item.Id))
                products.Add(item);
            else
                Log.Error($"The shop can't sell \"{product.Text("dest")}\": its description is wrong.");
        Products = [.. products.OrderBy(static product => product.Index)];
    }

    private static Coins.Item? Read(Table product)
    {
        try
        {
            Coins.Item item = ConfigReader.Read<Coins.Item>(product);
            if (item.IsFacebookLike && item.Rewards.All.Count == 0)
                item = item with { Rewards = new() { coin_icon = item.PresentCoins } };
            return item.Id != "" && Enum.IsDefined(item.Type) && item.Rewards.All.Count > 0 && (item.Price > 0 || item.IsFacebookLike) ? item : null;
        }
        catch (JsonException)
        {
            return null;
        }
    }
}
