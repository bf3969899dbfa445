namespace MatchGame;

/// <summary>The window behind the board's pause button.</summary>
public static class Match3PlayerAdapter
{
    private const string ExitWindow = "ExitWindow";

    /// <summary>Only while the board rests.</summary>
    public static void OnSettingsButtonClick()
    {
        if (!MatchLogic.Instance.IsActive)
            DialogsManager.GetWindowFSMLumoUI(ExitWindow).Show();
    }

    public static void OffSettingWindow()
    {
        if (DialogsManager.IsWindowFSMInstantiated(ExitWindow))
            DialogsManager.GetWindowFSMLumoUI(ExitWindow).Hide();
    }
}
