using Quarrowfall.Engine.Audio;

namespace MatchGame;

/// <summary>The level's way to its windows.</summary>
public static class DialogAdapter
{
    public const string Match3Folder = "Match3/";

    private const float NoCombinationsTime = 1;

    /// <summary>A board may run where nothing can be shown over it; then nobody is asked.</summary>
    private static bool HasWindows => World.Current.Find("LumoGUI/Canvas/Windows") != null;

    /// <summary>Shows the targets and lets the player choose boosters; the level begins when they have.</summary>
    public static void ShowStartTargetsInfoDialog(Action onOK)
    {
        if (!HasWindows || ReplayManager.Playing is not null)
        {
            Tween.Delay(0, onOK).Start();
            return;
        }
        Find<Match3GameTaskWindow>("M3GameTaskWindow").InitializeWindow(onOK);
        Show("M3GameTaskWindow");
    }

    /// <summary>The start window comes back as it was, from the store.</summary>
    public static void ShowTaskWindowAgain() => Show("M3GameTaskWindow");

    public static void ShowLoseGameDialog() => Show("SarvikM3GameLostWindow");

    /// <summary>Closing this window starts magic time.</summary>
    public static void ShowWinGameDialog()
    {
        if (HasWindows)
            Show("SarvikM3GameCompleteWindow");
        else
            Tween.Delay(1, MatchLogic.Instance.FinishGame).Start();
    }

    /// <summary>Shows what the level has paid, or leads straight to the town when it has paid nothing.</summary>
    public static void ShowFinalDialog(int dust, int stars)
    {
        if (!HasWindows)
            return;
        if (stars < 0 || (dust <= 0 && stars == 0))
        {
            GameControllerBase.Instance.OnBackToTownClick();
            return;
        }
        Find<M3RewardGameWindow>("SarvikM3RewardGameWindow").Initialize(Math.Max(dust, 0), stars);
        Show("SarvikM3RewardGameWindow");
    }

    /// <summary>Offers to cut magic time short.</summary>
    public static void ShowSkipMagicTime(Action forceFinishMagicTime)
    {
        Find<M3SkipMagicTimeWindow>("M3SkipMagicTimeWindow").Init(forceFinishMagicTime);
        DialogsManager.GetWindowFSMLumoUI("M3SkipMagicTimeWindow", Match3Folder).Show(0);
    }

    public static void HideSkipMagicTime()
    {
        if (DialogsManager.IsWindowActive("M3SkipMagicTimeWindow"))
            DialogsManager.GetWindowFSMLumoUI("M3SkipMagicTimeWindow", Match3Folder).Hide();
    }

    /// <summary>Tells the player that the board offers no move, and then goes on.</summary>
    public static void ShowNoCombinationsDialog(Action onOK)
    {
        if (HasWindows)
            Show("HelpTitle");
        Tween.Delay(NoCombinationsTime, () =>
        {
            if (HasWindows)
                DialogsManager.GetWindowFSMLumoUI("HelpTitle", Match3Folder).Hide();
            Tween.Delay(0, onOK).Start();
        }).Start();
    }

    /// <summary>Offers more of a booster that is used up.</summary>
    public static void ShowBonusStoreDialog(Match3PurchaseableBonusType bonusType)
    {
        if (!HasWindows)
            return;
        if (DialogsManager.IsWindowActive("M3GameTaskWindow"))
            DialogsManager.GetWindowFSMLumoUI("M3GameTaskWindow", Match3Folder).Hide();
        Find<Match3BuyBonusesWindow>("M3BuyBonusesWindow").SetBonusType(bonusType);
        Show("M3BuyBonusesWindow");
    }

    public static void ShowLeaveWarning() => Show("M3LeaveWarningWindow");

    public static void HideAllWindows()
    {
        WindowAnimationController? window = DialogsManager.GetActiveWindow();
        if (window != null)
            window.Hide();
    }

    /// <summary>The level ends: its windows forget it.</summary>
    public static void ClearWindowData()
    {
        if (HasWindows && DialogsManager.IsWindowFSMInstantiated("SarvikM3GameLostWindow"))
            Find<Match3GameLostWindow>("SarvikM3GameLostWindow").Clear();
    }

    internal static T Find<T>(string window) where T : Component => DialogsManager.GetWindowReference<T>(window, Match3Folder)!;

    internal static void Show(string window) => DialogsManager.GetWindowFSMLumoUI(window, Match3Folder).Show();
}
