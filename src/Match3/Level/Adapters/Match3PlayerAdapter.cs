namespace MatchGame;

/// <summary>The window behind the board's pause button.</summary>
public static class Match3PlayerAdapter
{
    private const string ExitWindow = "ExitWindow";

    /// <summary>Only while the board rests and the level is undecided: nobody begins a won level anew.</summary>
    public static void OnSettingsButtonClick()
    {
        if (!MatchLogic.Instance.IsActive && !GameControllerBase.Instance.IsTurnFinish && !GameControllerBase.TargetController.IsLogicStatesTargetsCompleted())
            DialogsManager.GetWindowFSMLumoUI(ExitWindow).Show();
    }
}
