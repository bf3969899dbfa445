namespace Quarrowfall.Kit.Windows;

/// <summary>
/// Stands on the object that holds the windows. Escape goes to whoever is on top: what lies over the windows, the topmost window, which is closed if
/// it has a button for that, or what lies below them; there it first puts down what the player has in his hand or selected. Where nobody takes it the
/// player is asked whether he wants to leave.
/// </summary>
public sealed class EscapeKey : Component
{
    private const string CloseButton = "close";

    /// <summary>Who may take the key in one run of the game. Each answers whether he has.</summary>
    private sealed class Takers
    {
        public readonly List<Func<bool>> Over = [], Below = [];
    }

    /// <summary>Asked before the windows.</summary>
    public static List<Func<bool>> OverWindows => World.Current.Part<Takers>().Over;

    /// <summary>Asked when no window is open.</summary>
    public static List<Func<bool>> BelowWindows => World.Current.Part<Takers>().Below;

    protected override void OnUpdate()
    {
        if (!Input.WasPressed(Key.Escape) || OverWindows.Exists(static taker => taker()) || WindowsLocker.Locked || WindowAnimationController.IsUnread || SarvikManagerHint.IsWaiting)
            return;

        // Nobody goes on with what is put down or covered now.
        Input.ReleaseTouches();

        // Their order is that in which they lie over one another.
        WindowAnimationController? top = Node.Children.Select(static child => child.Object.Get<WindowAnimationController>()).LastOrDefault(static window => window != null && window.IsActiveWindow);
        if (top == null)
        {
            if (!TouchLocker.Locked && !BelowWindows.Exists(static taker => taker()))
                AskToLeave();
            return;
        }
        SceneObject? close = top.WayOut != null ? top.WayOut : top.Object.FindDeep(CloseButton);
        Button? button = close == null ? null : close.Get<Button>();
        if (button != null && button.Object.IsActiveInScene)
            button.Press();
    }

    private static void AskToLeave() => MessageBox.Show(new("leave_game_title", "leave_game_text")
    {
        Answers = [new("leave_game_leave", World.Current.Leave), new("leave_game_stay")],
        HasCross = true,
    });
}
