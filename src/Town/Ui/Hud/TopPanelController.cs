namespace Quarrowfall.Town.Ui.Hud;

/// <summary>The bar with the player's counters. Where it goes is decided by the screen as a whole; it only knows whether it is on its way.</summary>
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

    public UIPanelSate State { get; private set; }

    public void Init(LguiHud hud, HudElementSmoothSwitcher switcher)
    {
        m_Hud = hud;
        m_HudElementSmoothSwitcher = switcher;
        State = UIPanelSate.Show;
    }

    public void SwitchStatePanel()
    {
        bool hides = State is UIPanelSate.Show or UIPanelSate.Showing;
        m_Hud.Run(m_HudElementSmoothSwitcher.SmoothlySwitchHudElement(
            Object, HudSide.TopRoot, null, () => State = hides ? UIPanelSate.Hide : UIPanelSate.Show));

        // Only now: starting one way ends the other, which still tells its end.
        State = hides ? UIPanelSate.Hiding : UIPanelSate.Showing;
    }
}
