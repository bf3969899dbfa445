using MatchGame;
using Quarrowfall.Game.Ui.Hud;
using Quarrowfall.Game.Ui.Rewards;

namespace Quarrowfall.Game.LiveOps.Store;

/// <summary>Turns coins into magic dust.</summary>
internal static class DustTrade
{
    /// <param name="whenTooPoor">Runs after the player was told how many coins are missing.</param>
    public static bool Buy(int dust, int coins, Action whenTooPoor)
    {
        Reward reward = new(RewardName.dust, dust);
        if (!CoinPayment.TryPay(coins, reward.Give, whenTooPoor))
            return false;
        if (LguiHud.Current != null)
            FlyingPrize.FlyOverScreen(reward.Picture, FlyingPrize.Sky, LguiHud.Current.TargetOf(reward.Name), 0);
        return true;
    }
}
