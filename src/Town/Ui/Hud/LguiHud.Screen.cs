using Quarrowfall.Player.Rewards;

namespace Quarrowfall.Town.Ui.Hud;

/// <summary>What the board and the store may ask of the town's screen.</summary>
public sealed partial class LguiHud : IGameScreen
{
    void IGameScreen.Say(string term) => ShowAlert(term);

    void IGameScreen.Receive(string kind, string picture) => FlyingPrize.FlyOverScreen(picture, FlyingPrize.Sky, TargetOf(Enum.Parse<RewardName>(kind)), 0);
}
