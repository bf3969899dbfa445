using Quarrowfall.Player.Rewards;

namespace Quarrowfall.Town.Ui.Hud;

/// <summary>What the board and the store may ask of the town's screen.</summary>
public sealed partial class LguiHud : IGameScreen
{
    void IGameScreen.Say(string term) => ShowAlert(term);

    /// <summary>In a level there are no counters to fly to.</summary>
    void IGameScreen.Receive(string kind, string picture, Node? from)
    {
        if (Object.IsActiveInScene)
            FlyingPrize.FlyOverScreen(picture, from == null ? FlyingPrize.Sky : from, TargetOf(Enum.Parse<RewardName>(kind)), 0);
    }
}
