using Quarrowfall.Player.Payments;

namespace Quarrowfall.Player.Store;

/// <summary>Turns coins into magic dust.</summary>
internal static class DustTrade
{
    /// <inheritdoc cref="PurchaseManager.TryBuy"/>
    public static bool Buy(int dust, int coins, Action again, WindowAnimationController? window) =>
        PurchaseManager.TryBuy(coins, () => new Reward(RewardName.dust, dust).Give(from: null), again, window);
}
