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

    void IGameScreen.Tell(string text, bool isAlone) => ShowAlertTranslate(text, translate: false, clearOldAlerts: isAlone);

    Node? IGameScreen.PlaceOf(string kindOrPart) =>
        Enum.TryParse(kindOrPart, out RewardName kind) ? TargetOf(kind)
        : kindOrPart == HudPart.FirstForm ? GetFirstUpgradeButton()
        : Object.FindDeep(kindOrPart) is var part && part != null ? part.Node : null;

    Wait IGameScreen.Slide(string part, bool isShown)
    {
        (SceneObject element, HudSide side) = Array.Find(Sliding, sliding => sliding.Element.Name == part);
        return Run(isShown ? SmoothlyRevealHudElement(element, side) : SmoothlyHideHudElement(element, side));
    }

    Wait IGameScreen.SlideCounters(bool isShown) => Run(isShown ? ShowCoinsIndicator() : HideCoinsIndicator());

    void IGameScreen.ShowCounters()
    {
        Run(ShowCoinsIndicator());
        Tween.Delay(m_CoinsIndicatorAnimationTime, () => Run(HideCoinsIndicator())).Target(this).Start();
    }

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
