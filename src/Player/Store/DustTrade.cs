using MatchGame;
using Quarrowfall.Player.Payments;
using Quarrowfall.Player.Rewards;

namespace Quarrowfall.Player.Store;

/// <summary>Turns coins into magic dust.</summary>
internal static class DustTrade
{
    /// <param name="whenTooPoor">Runs after the player was told how many coins are missing.</param>
    public static bool Buy(int dust, int coins, Action whenTooPoor)
    {
        Reward reward = new(RewardName.dust, dust);
        if (!CoinPayment.TryPay(coins, reward.Give, whenTooPoor))
            return false;
        GameScreen.Current.Receive(reward);
        return true;
    }
}
