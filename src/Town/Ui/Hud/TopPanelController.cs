namespace Quarrowfall.Town.Ui.Hud;

/// <summary>The bar with the player's counters. It comes and goes with the screen as a whole.</summary>
public sealed class TopPanelController : Component
{
    public enum UIPanelSate
    {
        Show,
        Hide,
        Showing,
        Hiding,
    }

    private LguiHud m_Hud = null!;
    private HudElementSmoothSwitcher m_HudElementSmoothSwitcher = null!;

    public UIPanelSate State => m_Hud.IsHudShown
        ? m_Hud.IsHudMoving ? UIPanelSate.Showing : UIPanelSate.Show
        : m_Hud.IsHudMoving ? UIPanelSate.Hiding : UIPanelSate.Hide;

    public void Init(LguiHud hud, HudElementSmoothSwitcher switcher)
    {
        m_Hud = hud;
        m_HudElementSmoothSwitcher = switcher;
    }

    public void SwitchStatePanel() => m_Hud.Run(m_HudElementSmoothSwitcher.SmoothlySwitchHudElement(Object, HudSide.TopRoot));
}
