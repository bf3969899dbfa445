using Quarrowfall.Engine.Inputs;

namespace Quarrowfall.Kit.Windows;

/// <summary>Stands on the object that holds the windows: Escape presses the close button of the topmost one. A window without that button stays.</summary>
public sealed class EscapeKey : Component
{
    private const string CloseButton = "close";

    protected override void OnUpdate()
    {
        if (!Input.WasPressed(Key.Escape) || WindowsLocker.Locked)
            return;

        // Their order is that in which they lie over one another.
        WindowAnimationController? top = Node.Children.Select(static child => child.Object.Get<WindowAnimationController>()).LastOrDefault(static window => window != null && window.IsActiveWindow);
        SceneObject? close = top == null ? null : top.Object.FindDeep(CloseButton);
        Button? button = close == null ? null : close.Get<Button>();
        if (button != null && button.Object.IsActiveInScene)
            button.Press();
    }
}
