using Quarrowfall.Engine.Inputs;

namespace Quarrowfall.Kit.Windows;

/// <summary>
/// Stands on the object that holds the windows: Escape presses the close button of the topmost one. A window without that button stays;
/// where none is open the player is asked whether he wants to leave.
/// </summary>
public sealed class EscapeKey : Component
{
    private const string CloseButton = "close";

    protected override void OnUpdate()
    {
        if (!Input.WasPressed(Key.Escape) || WindowsLocker.Locked)
            return;

        // Their order is that in which they lie over one another.
        WindowAnimationController? top = Node.Children.Select(static child => child.Object.Get<WindowAnimationController>()).LastOrDefault(static window => window != null && window.IsActiveWindow);
        if (top == null)
        {
            if (!TouchLocker.Locked && !SarvikManagerHint.IsWaiting)
                AskToLeave();
            return;
        }
        SceneObject? close = top.Object.FindDeep(CloseButton);
        Button? button = close == null ? null : close.Get<Button>();
        if (button != null && button.Object.IsActiveInScene)
            button.Press();
    }

    private static void AskToLeave() => MessageBox.Show(
        "leave_game_title", "leave_game_text", "leave_game_leave", "leave_game_stay",
        World.Current.Leave, null, showExitButton: true, closeCallback: null, showFade: true);
}
