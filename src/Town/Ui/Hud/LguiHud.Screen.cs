using Quarrowfall.Player.Rewards;

namespace Quarrowfall.Town.Ui.Hud;

/// <summary>What all others may ask of the town's screen.</summary>
public sealed partial class LguiHud : IGameScreen
{
    bool IGameScreen.IsShown => IsHudShown;
    bool IGameScreen.IsMoving => IsHudMoving;
    bool IGameScreen.IsCovered => Main.Instance.synchronizer.IsTownCovered;
    bool IGameScreen.TakesTouches => m_QuestsButton.AttachedButton.Enabled;
    bool IGameScreen.IsHeld { get => ForceBlockHud; set => ForceBlockHud = value; }

    Wait IGameScreen.Show() => Slide(isShown: true);

    Wait IGameScreen.Hide() => Slide(isShown: false);

    void IGameScreen.Say(string term, params string[] values) => ShowAlertTranslate(term, strs: values);

    Node? IGameScreen.PlaceOf(string kind) => TargetOf(Enum.Parse<RewardName>(kind));

    /// <summary>In a level there are no counters to fly to.</summary>
    void IGameScreen.Receive(string kind, string picture, Node? from, int pieces, float delay)
    {
        if (!Object.IsActiveInScene)
            return;
        Node to = TargetOf(Enum.Parse<RewardName>(kind));
        if (from != null && from.IsChildOf(Main.Instance.map.Node))
            FlyingPrize.Fly(picture, from.WorldPosition, to, pieces, delay);
        else
            FlyingPrize.FlyOverScreen(picture, from == null ? FlyingPrize.Sky : from, to, delay);
    }

    private Wait Slide(bool isShown) => Object.IsActiveInScene ? Run(SmoothSwitchAllHUDButtons(isShown)) : Wait.Frame;
}
