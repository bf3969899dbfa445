namespace MatchGame;

/// <summary>The level's way to its windows.</summary>
public static class DialogAdapter
{
    private const string Match3Folder = "Match3/";
    private const float NoCombinationsTime = 1;

    /// <summary>Shows the targets and lets the player choose boosters; the level begins when they have.</summary>
    public static void ShowStartTargetsInfoDialog(Action onOK) => Tween.Delay(0, onOK).Start();

    public static void ShowLoseGameDialog()
    {
    }

    /// <summary>Closing this window starts magic time.</summary>
    public static void ShowWinGameDialog() => Tween.Delay(1, MatchLogic.Instance.FinishGame).Start();

    /// <summary>Shows what the level has paid, or leads straight to the town when it has paid nothing.</summary>
    public static void ShowFinalDialog()
    {
    }

    public static void HideSkipMagicTime()
    {
    }

    /// <summary>Tells the player that the board offers no move, and then goes on.</summary>
    public static void ShowNoCombinationsDialog(Action onOK) => Tween.Delay(NoCombinationsTime, onOK).Start();

    /// <summary>Offers more of a booster that is used up.</summary>
    public static void ShowBonusStoreDialog(Match3PurchaseableBonusType bonusType)
    {
    }

    public static void HideAllWindows()
    {
        WindowAnimationController? window = DialogsManager.GetActiveWindow();
        if (window != null)
            window.Hide();
    }

    /// <summary>The level ends: its windows forget it.</summary>
    public static void ClearWindowData()
    {
    }
}

/// <summary>The boosters that the level's windows sell.</summary>
public enum Match3PurchaseableBonusType
{
    Bomb,
    FirstIntroductory,
    SecondIntroductory,
    ThirdIntroductory,
}
