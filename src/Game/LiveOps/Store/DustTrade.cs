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
        GameState player = State.Player;
        bool isPaid = false;

        // Coins and dust change in one save.
        player.SaveTogether(() =>
        {
            isPaid = CoinPayment.TryPay(coins, whenTooPoor);
            if (isPaid)
                player.GameCurrency += dust;
        });
        if (isPaid && LguiHud.Current != null)
            FlyingPrize.FlyOverScreen(new Reward(RewardName.dust, dust).Picture, FlyingPrize.Sky, LguiHud.Current.TargetOf(RewardName.dust), 0);
        return isPaid;
    }
}
