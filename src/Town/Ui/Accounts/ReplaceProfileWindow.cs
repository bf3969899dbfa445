/*
 * Puts two progress numbers side by side and lets the player choose between them; what either
 * choice does is up to the actions that the caller of ShowWindow hands over.
 */
namespace Quarrowfall.Town.Ui.Accounts;

/// <summary>Shows how far the player is on this device, and how far with his account.</summary>
public sealed class ReplaceProfileWindow : Component
{
    private const string WindowName = nameof(ReplaceProfileWindow);

    [Setting] private Label m_CurrentProgressLabel = null!;
    [Setting] private Label m_FacebookProgressLabel = null!;
    [Setting] private LumoUISimpleButton m_LeaveCurrentProgressButton = null!;
    [Setting] private LumoUISimpleButton m_LoadFacebookProgressButton = null!;

    public static void ShowWindow(int currentProgress, int socialProgress, Action leaveCurrent, Action loadNew)
    {
        ReplaceProfileWindow window = DialogsManager.GetWindowReference<ReplaceProfileWindow>(WindowName)!;
        window.m_CurrentProgressLabel.Text = $"{currentProgress}";
        window.m_FacebookProgressLabel.Text = $"{socialProgress}";
        // Both actions are assigned anew at each call and before the window is shown, so a button
        // can't run what an earlier caller gave it.
        window.m_LeaveCurrentProgressButton.NotFsmAction = leaveCurrent;
        window.m_LoadFacebookProgressButton.NotFsmAction = loadNew;
        DialogsManager.GetWindowFSMLumoUI(WindowName).Show();
    }
}
