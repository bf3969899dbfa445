namespace MatchGame;

/// <summary>The window behind the board's pause button.</summary>
public static class Match3PlayerAdapter
{
    private const string ExitWindow = "ExitWindow";

    /// <summary>Only while the board rests, and not between the winning move and the words about it: nobody begins a won level anew.</summary>
    public static void OnSettingsButtonClick()
    {
        if (!MatchLogic.Instance.IsActive && !GameControllerBase.TargetController.IsLogicStatesTargetsCompleted())
            DialogsManager.GetWindowFSMLumoUI(ExitWindow).Show();
    }

    public static void OffSettingWindow()
    {
        if (DialogsManager.IsWindowFSMInstantiated(ExitWindow))
            DialogsManager.GetWindowFSMLumoUI(ExitWindow).Hide();
    }
}
