using MatchGame;
using Quarrowfall.Player.Payments;
using Quarrowfall.Player.Rewards;

namespace Quarrowfall.Player.Store;

/// <summary>Turns coins into magic dust.</summary>
internal static class DustTrade
{
    /// <inheritdoc cref="PurchaseManager.TryBuy"/>
    public static bool Buy(int dust, int coins, Action again, WindowAnimationController window)
    {
        Reward reward = new(RewardName.dust, dust);
        if (!PurchaseManager.TryBuy(coins, reward.Give, again, window))
            return false;
        GameScreen.Current.Receive(reward);
        return true;
    }
}
