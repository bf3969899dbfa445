using lGui.M3;

namespace MatchGame;

/// <summary>After a level of the story, asks the player now and then whether the game may remind him of things, until he says yes.</summary>
public static class ReminderOffer
{
    /// <summary>Nobody is asked before this level.</summary>
    private const int FirstLevel = 6;

    /// <summary>Whole days until he is asked again, after the first time, the second, and so on; then never.</summary>
    private static readonly int[] Pauses = [0, 1, 2, 4, 7];

    private static DateTime Now => GameClock.Current.Now;

    /// <summary>Asks, if it is time to, and then goes on in any case.</summary>
    public static void ShowLocalPushWindow(Action onComplete)
    {
        if (!NeedShowPushNotificationWindow())
        {
            onComplete();
            return;
        }
        GamePushState wishes = State.Player.GamePush;
        State.Player.SaveTogether(() =>
        {
            if (wishes.NumberOfTimesShowPushSettingsWindow++ == 0)
                wishes.GetLastTimeToShowPushSettingsWindow = Now;
        });
        WindowAnimationController controller = DialogsManager.GetWindowFSMLumoUI(M3LocalPushWindow.WindowName, DialogAdapter.Match3Folder);
        M3LocalPushWindow window = DialogsManager.GetWindowReference<M3LocalPushWindow>(M3LocalPushWindow.WindowName, DialogAdapter.Match3Folder)!;
        window.OnCompleteButtonClick = onComplete;
        window.OnExitButtonClick = () =>
        {
            State.Player.SaveTogether(() => wishes.GetLastTimeToShowPushSettingsWindow = Now);
            onComplete();
        };
        controller.Show();
    }

    private static bool NeedShowPushNotificationWindow()
    {
        // A level that runs by itself has no player who could be reminded.
        if (SaveDataAtapter.Player is TrialPlayer || GameController.MatchParams is not { QuestType: QuestType.PlayLine, Number: >= FirstLevel })
            return false;
        GamePushState wishes = State.Player.GamePush;
        int asked = wishes.NumberOfTimesShowPushSettingsWindow;
        return !wishes.IsSettingsOn && asked < Pauses.Length && (asked == 0 || (Now - wishes.GetLastTimeToShowPushSettingsWindow).Days is var days && (days < 0 || days >= Pauses[asked]));
    }
}
