using Kavri;
using Kavri.iOS;
using Quarrowfall.Town.LiveOps.Daily;

namespace Quarrowfall.Town.Reminders;

/// <summary>
/// When the player leaves, plans what to remind him of, as far as he wishes; when he comes back, nothing of it is needed any more.
/// What came due while the game was closed is said once in the town.
/// </summary>
public sealed class LocalPushNotificationController : Component, IKavriNotificationCenterLocalDelegate
{
    /// <summary>What comes sooner isn't worth a message; what comes later will have been forgotten.</summary>
    private const int ShortestDelay = 5, LongestDelay = 3 * 86400;

    private const int MostNotifications = 11;

    /// <summary>Switches all of them off.</summary>
    [Setting] private bool isOffLocalNotifications;

    /// <summary>For tests: all come after ten seconds.</summary>
    [Setting] private bool isReduceTimeTo10Sec;

    /// <summary>A message asks for attention only between the hours after the first and before the second.</summary>
    [Setting] private int _minPushSendingTime = 6;
    [Setting] private int _maxPushSendingTime = 24;

    /// <summary>Seconds for which nothing else covers what came due while the game was closed.</summary>
    private const float NewsTime = 2.5f;

    private int registered;
    private bool _isPushesCreated, isAway;
    private double lastLook;

    /// <summary>What to say as soon as the player can read it.</summary>
    private string news = "";

    /// <summary>The scene has switched all of them off, whatever the player wishes.</summary>
    public bool IsOff => isOffLocalNotifications;

    private static double Now => World.Current.Clock.RealSeconds;

    /// <summary>Refuses what would come too soon or too late, and more than a player would read.</summary>
    public void SendLocalPush(int delaySec, string title, string message)
    {
        if (delaySec is < ShortestDelay or > LongestDelay || registered >= MostNotifications || title == "" || message == "")
            return;
        int hour = GameClock.Current.Now.AddSeconds(delaySec).Hour;
        Services.Notifications.Send($"{++registered}", isReduceTimeTo10Sec ? 10 : delaySec, title, message, isSilent: hour <= _minPushSendingTime || hour >= _maxPushSendingTime);
    }

    void IKavriNotificationCenterLocalDelegate.OnLocalNotificationReceive(KavriNotification notification)
    {
        if (isAway)
            DesktopNotice.Show(notification.Title ?? "", notification.Body ?? "", isSilent: notification.Sound == null);
        else
            GameScreen.Current.Tell($"{notification.Title}: {notification.Body}");
    }

    protected override void OnCreated()
    {
        KavriNotificationCenter.CurrentCenter.LocalDelegate = this;
        Services.Notifications = KavriNotificationCenter.CurrentCenter;
        World.Current.Idling += KavriNotificationCenter.CurrentCenter.Look;
        news = Services.Notifications.Delivered.FirstOrDefault() ?? "";
        ClearAllNotifications();
    }

    protected override void OnDestroyed() => World.Current.Idling -= KavriNotificationCenter.CurrentCenter.Look;

    protected override void OnPaused(bool paused)
    {
        isAway = paused;
        if (paused)
        {
            RegisterAllNotifications();
            return;
        }
        ClearAllNotifications();
        DesktopNotice.Clear();
    }

    protected override void OnQuit() => RegisterAllNotifications();

    protected override void OnUpdate()
    {
        if (Now - lastLook < 1)
            return;
        lastLook = Now;
        KavriNotificationCenter.CurrentCenter.Look();
        if (news == "")
            return;
        Run(Tell(news));
        news = "";
    }

    /// <summary>A line over the town, for as long as it takes to read it. The gift has come first, and whoever has taken it looks for no other.</summary>
    private static IEnumerator<Wait> Tell(string line)
    {
        using Turn turn = Stage.Current.Ask(Act.News);
        turn.ClearsScreen = turn.CatchesTouches = false;
        yield return turn.Begin;
        if (Localization.IsTextOf("reminder_gift_text", line) && !new DailyController(State.Player).IsDue)
            yield break;
        GameScreen.Current.Tell(line);
        yield return Wait.Seconds(NewsTime);
    }

    private void RegisterAllNotifications()
    {
        if (isOffLocalNotifications || _isPushesCreated || !State.Player.Synchronized)
            return;
        foreach (Reminder reminder in ReminderPlan.Of(State.Player))
            SendLocalPush(reminder.Delay, reminder.Title, reminder.Message);
        _isPushesCreated = true;
    }

    private void ClearAllNotifications()
    {
        Services.Notifications.Clear();
        registered = 0;
        _isPushesCreated = false;
    }
}
