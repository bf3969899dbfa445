namespace MatchGame;

/// <summary>
/// The pause menu of a level: go on, leave or replay. Once a turn was made, the last two cost the life that the level took;
/// then the window says so and asks again.
/// </summary>
public sealed class ExitWindow : Component
{
    /// <summary>What can be chosen, and the warning that takes its place.</summary>
    [Setting] private SceneObject m_choice = null!;
    [Setting] private SceneObject m_warning = null!;
    [Setting] private LumoUISimpleButton m_exitButton = null!;
    [Setting] private LumoUISimpleButton m_replayButton = null!;
    [Setting] private LumoUISimpleButton m_confirmButton = null!;
    [Setting] private SceneObject m_notEnoughtLifes = null!;

    private Action chosen = static () => { };

    private static bool IsLifeAtStake => GameControllerBase.Instance.HasTakenLife;

    protected override void OnCreated()
    {
        m_exitButton.NotFsmAction = () => Choose(Leave);
        m_replayButton.NotFsmAction = () => Choose(Replay);
        m_confirmButton.NotFsmAction = () => Go(chosen);
    }

    protected override void OnEnabled()
    {
        bool hasLives = !IsLifeAtStake || SaveDataAtapter.GetGameLife() > 0;
        m_replayButton.Object.SetActive(hasLives && (LevelExit.IsFreeToLeave || GameControllerBase.Instance.IsZeroTurn));
        m_notEnoughtLifes.SetActive(!hasLives);
        ShowWarning(false);
    }

    /// <summary>Where a whole chain of levels is at stake, leaving has a warning of its own.</summary>
    private void Choose(Action action)
    {
        chosen = action;
        if (IsLifeAtStake && LevelExit.IsFreeToLeave)
            ShowWarning(true);
        else
            Go(action);
    }

    private void ShowWarning(bool isShown)
    {
        m_choice.SetActive(!isShown);
        m_warning.SetActive(isShown);
    }

    private void Go(Action action)
    {
        Object.GetInParents<WindowAnimationController>()!.Hide();
        StarBonusController.StopEffectOnStarts();
        action();
    }

    private static void Leave()
    {
        if (IsLifeAtStake)
            LevelExit.LeaveAndPay();
        else
            LevelExit.LeaveFromStart();
    }

    private static void Replay()
    {
        if (IsLifeAtStake)
        {
            GameControllerBase.Instance.DecrementPlayerEnergy();
            GameControllerBase.Instance.SendLevelResult();
        }
        BoardScene.Current.RestartMatchGame();
    }
}
