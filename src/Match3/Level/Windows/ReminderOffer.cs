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
        ILevelPlayer player = SaveDataAtapter.Player;
        if (player.Reminders is not { } wishes || !IsTimeToAsk(wishes))
        {
            onComplete();
            return;
        }
        player.SaveTogether(() =>
        {
            if (wishes.NumberOfTimesShowPushSettingsWindow++ == 0)
                wishes.GetLastTimeToShowPushSettingsWindow = Now;
        });
        M3LocalPushWindow window = DialogAdapter.Find<M3LocalPushWindow>(M3LocalPushWindow.WindowName);
        window.OnCompleteButtonClick = onComplete;
        window.OnExitButtonClick = () =>
        {
            player.SaveTogether(() => wishes.GetLastTimeToShowPushSettingsWindow = Now);
            onComplete();
        };
        DialogAdapter.Show(M3LocalPushWindow.WindowName);
    }

    private static bool IsTimeToAsk(GamePushState wishes)
    {
        if (GameController.MatchParams is not { QuestType: QuestType.PlayLine, Number: >= FirstLevel })
            return false;
        int asked = wishes.NumberOfTimesShowPushSettingsWindow;
        return !wishes.IsSettingsOn && asked < Pauses.Length && (asked == 0 || (Now - wishes.GetLastTimeToShowPushSettingsWindow).Days is var days && (days < 0 || days >= Pauses[asked]));
    }
}
