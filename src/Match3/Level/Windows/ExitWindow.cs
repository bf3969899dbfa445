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

    /// <summary>What the warning asks, and its two answers.</summary>
    [Setting] private Label m_question = null!;
    [Setting] private Label m_confirm = null!;
    [Setting] private Label m_stay = null!;

    private Action chosen = static () => { };

    private WindowAnimationController Window => Object.GetInParents<WindowAnimationController>()!;

    private static bool IsLifeAtStake => GameControllerBase.Instance.IsLifeAtStake;

    protected override void OnCreated()
    {
        m_exitButton.NotFsmAction = () => Choose(Leave, "match3.exit.text_life", "match3.leave.leave", "match3.leave.stay");
        m_replayButton.NotFsmAction = () => Choose(Replay, "match3.replay.text_life", "match3.replay.again", "match3.replay.go_on");
        m_confirmButton.NotFsmAction = () => Go(chosen);
    }

    protected override void OnEnabled()
    {
        ShowWarning(false);
        OnUpdate();
    }

    /// <summary>A life may come back while the player pauses.</summary>
    protected override void OnUpdate()
    {
        bool hasLives = !IsLifeAtStake || SaveDataAtapter.GetGameLife() > 0;
        m_replayButton.Object.SetActive(hasLives && (LevelExit.IsFreeToLeave || GameControllerBase.Instance.IsZeroTurn));
        m_notEnoughtLifes.SetActive(!hasLives);
    }

    /// <summary>Where a whole chain of levels is at stake, leaving has a warning of its own.</summary>
    private void Choose(Action action, string question, string confirm, string stay)
    {
        chosen = action;
        (m_question.Term, m_confirm.Term, m_stay.Term) = (question, confirm, stay);
        if (!IsLifeAtStake || !LevelExit.IsFreeToLeave)
        {
            Go(action);
            return;
        }
        ShowWarning(true);
        WindowAnimationController.HoldUntilRead();
    }

    private void ShowWarning(bool isShown)
    {
        m_choice.SetActive(!isShown);
        m_warning.SetActive(isShown);
    }

    private void Go(Action action)
    {
        Window.Hide();

        // Else a warning comes first, and whoever stays plays on.
        if (LevelExit.IsFreeToLeave)
            StarBonusController.StopEffectOnStarts();
        action();
    }

    private static void Leave()
    {
        if (IsLifeAtStake)
            LevelExit.LeaveAndPay();
        else
            LevelExit.Leave();
    }

    private static void Replay()
    {
        if (IsLifeAtStake)
            GameControllerBase.Instance.DecrementPlayerEnergy();
        GameControllerBase.Instance.PlayOn(GameController.Level);
    }
}
