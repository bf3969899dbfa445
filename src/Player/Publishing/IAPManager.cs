using Quarrowfall.Player.Store;

namespace Quarrowfall.Player.Publishing;

/// <summary>
/// How editions that sell through the store of their platform ask for its products. This one sells through its publisher and never initialises it,
/// so it has nothing to sell; developers can, by the console.
/// </summary>
public static class IAPManager
{
    private sealed class Store
    {
        public bool IsInitialized;
    }

    public static bool IsInitialized => World.Current.Part<Store>().IsInitialized;

    public static void InitializePurchasing() => World.Current.Part<Store>().IsInitialized = Services.Publisher.IsThere;

    public static bool AvailableToPurchase(string productId) => IsInitialized && CoinsSettings.Instance.GetModelById(productId) is { } product && new PurchaseRecords(State.Player).IsForSale(product);

    /// <summary>"---" for what can't be bought.</summary>
    public static string GetFormattedPrice(string productId) => AvailableToPurchase(productId) ? $"{CoinsSettings.Instance.GetModelById(productId)!.Price}" : "---";

    public static async Task<bool> BuyProduct(string productId)
    {
        if (AvailableToPurchase(productId))
            return await SarvikAdapter.Pay(CoinsSettings.Instance.GetModelById(productId)!);
        Log.Error(IsInitialized ? $"IAPManager: {productId} isn't for sale." : "IAPManager: BuyProductID FAIL. Not initialized.");
        return false;
    }
}
