using Quarrowfall.Player.Publishing;

namespace MatchGame;

/// <summary>The level's way to its windows.</summary>
public static class DialogAdapter
{
    public const string Match3Folder = "Match3/";

    // The windows to which others lead back.
    internal const string TaskWindow = "M3GameTaskWindow", StoreWindow = "M3BuyBonusesWindow";
    internal const string LostWindow = "SarvikM3GameLostWindow", ReplayOfferWindow = "M3UseIntroBonusOnReplayWindow";

    private const string WonWindow = "SarvikM3GameCompleteWindow", SkipMagicTimeWindow = "M3SkipMagicTimeWindow", RewardWindow = "SarvikM3RewardGameWindow", NoCombinationsTitle = "HelpTitle";

    private const float NoCombinationsTime = 1;

    /// <summary>A board may run where nothing can be shown over it; then nobody is asked.</summary>
    private static bool HasWindows => World.Current.Find("LumoGUI/Canvas/Windows") != null;

    /// <summary>Shows the targets and lets the player choose boosters; the level begins when they have.</summary>
    public static void ShowStartTargetsInfoDialog(Action onOK)
    {
        if (ReplayManager.Playing is not null)
        {
            Tween.Delay(0, onOK).Start();
            return;
        }
        Find<Match3GameTaskWindow>(TaskWindow).InitializeWindow(onOK);
        Show(TaskWindow);
    }

    /// <summary>Offers more turns to a player who has none left.</summary>
    public static void ShowLoseGameDialog(Action giveUp)
    {
        Find<Match3GameLostWindow>(LostWindow).GivenUp = giveUp;
        Show(LostWindow);
    }

    public static void HideLoseGameDialog() => Hide(LostWindow);

    /// <param name="counted">What the win has counted for.</param>
    public static void ShowWinGameDialog(WinCounterEvent.Win? counted, Action goOn)
    {
        Find<GameCompleteLumoUI>(WonWindow).Initialize(counted, goOn);
        Show(WonWindow);
    }

    /// <summary>Shows what the level has paid.</summary>
    /// <param name="goOn">Hears with which level the player wants to go on; null for the town.</param>
    public static void ShowFinalDialog(int dust, int stars, Action<LoadMatch3Game?> goOn)
    {
        Find<M3RewardGameWindow>(RewardWindow).Initialize(Math.Max(dust, 0), stars, goOn);
        Show(RewardWindow);
    }

    /// <summary>Offers to cut magic time short.</summary>
    public static void ShowSkipMagicTime(Action forceFinishMagicTime)
    {
        Find<M3SkipMagicTimeWindow>(SkipMagicTimeWindow).Init(forceFinishMagicTime);
        Get(SkipMagicTimeWindow).Show(0);
    }

    public static void HideSkipMagicTime() => Hide(SkipMagicTimeWindow);

    /// <summary>Tells the player that the board offers no move, and then goes on.</summary>
    public static void ShowNoCombinationsDialog(Action onOK)
    {
        if (HasWindows)
            Show(NoCombinationsTitle);
        Tween.Delay(NoCombinationsTime, () =>
        {
            Hide(NoCombinationsTitle);
            Tween.Delay(0, onOK).Start();
        }).Start();
    }

    /// <summary>Offers more of a booster that is used up.</summary>
    public static void ShowBonusStoreDialog(Match3PurchaseableBonusType bonusType)
    {
        if (!HasWindows)
            return;
        Hide(TaskWindow);
        Find<Match3BuyBonusesWindow>(StoreWindow).SetBonusType(bonusType);
        Show(StoreWindow);
    }

    public static void ShowLeaveWarning() => Show("M3LeaveWarningWindow");

    /// <summary>Hides the window that shows; of several only the one that was made first.</summary>
    public static void HideAllWindows()
    {
        WindowAnimationController? window = DialogsManager.GetActiveWindow();
        if (window != null)
            window.Hide();
    }

    /// <summary>The level ends: its windows forget it.</summary>
    public static void ClearWindowData()
    {
        if (HasWindows && DialogsManager.IsWindowFSMInstantiated(LostWindow))
            Find<Match3GameLostWindow>(LostWindow).Clear();
    }

    internal static T Find<T>(string window) where T : Component => DialogsManager.GetWindowReference<T>(window, Match3Folder)!;

    internal static WindowAnimationController Get(string window) => DialogsManager.GetWindowFSMLumoUI(window, Match3Folder);

    internal static void Show(string window) => Get(window).Show();

    private static void Hide(string window)
    {
        if (DialogsManager.IsWindowActive(window))
            Get(window).Hide();
    }
}
