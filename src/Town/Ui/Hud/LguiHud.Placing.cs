using Quarrowfall.Town.Land;

namespace Quarrowfall.Town.Ui.Hud;

/// <summary>While something new waits for its place, the buttons make way for it. The counters stay, but only to be looked at: a tap beside the thing must not lose it.</summary>
public sealed partial class LguiHud
{
    private bool makesWay;

    /// <summary>The part of the screen's height that the counters take.</summary>
    public float CountersShare => m_TopPanelController.Node.Rect!.Height / Node.Rect!.Height;

    protected override void OnUpdate()
    {
        bool isPlacing = Map.Instance != null && Map.Instance.IsPlacing;

        // Again and again: the counters may be on their way, and take touches when they have come.
        if (makesWay || isPlacing)
            m_TopPanelController.Object.Get<OpacityGroup>()!.TakesTouches = !isPlacing;
        if (makesWay == isPlacing)
            return;
        makesWay = isPlacing;

        // A hidden screen is without its buttons anyway, and brings them when it comes.
        if (!IsHudShown)
            return;
        if (!IsHudMoving)
            SwitchHUDButtons(!makesWay);
        foreach ((SceneObject element, HudSide side) in Sliding)
            Run(makesWay ? SmoothlyHideHudElement(element, side) : SmoothlyRevealHudElement(element, side, despiteHud: true));
    }
}
