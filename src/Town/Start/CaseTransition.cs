namespace Game;

/// <summary>
/// The great case that closes over the screen between town and level. Its six movements come in pairs: one covers the screen,
/// the game changes what lies below, the other opens it again.
/// </summary>
public sealed class CaseTransition : Component
{
    public enum CaseState
    {
        ShowIn,
        ShowOut,
        HideIn,
        HideOut,

        /// <summary>It covers the screen.</summary>
        Visible,

        /// <summary>It is gone.</summary>
        Hidden,
        RestartStart,
        RestartEnd,
        None,
    }

    [Setting] private SceneObject m_root = null!;
    [Setting] private Animator m_caseAnimator = null!;
    [Setting] private Clip m_caseHideInClip = null!;
    [Setting] private Clip m_caseHideOutClip = null!;
    [Setting] private Clip m_caseShowInClip = null!;
    [Setting] private Clip m_caseShowOutClip = null!;
    [Setting] private Clip m_restartInClip = null!;
    [Setting] private Clip m_restartOutClip = null!;
    [Setting] private Animator m_cloudsAnimator = null!;
    [Setting] private Clip m_cloudsHideClip = null!;
    [Setting] private Clip m_cloudsShowClip = null!;
    [Setting] private Clip m_cloudsShowInCaseClip = null!;
    [Setting] private Clip m_cloudsRestartShowInCaseClip = null!;
    [Setting] private Clip m_cloudsRestartHideInCaseClip = null!;

    /// <summary>One way of the case and of the clouds that go with it.</summary>
    private sealed record Movement(CaseState Start, string Trigger, Clip Clip, string CloudsTrigger, Clip CloudsClip, bool Covers);

    public CaseState State { get; private set; } = CaseState.Hidden;

    public bool IsRunning => State is not (CaseState.Visible or CaseState.Hidden or CaseState.None);

    // Each is over when the longer of its two animations has ended, and then after the delay.

    public IEnumerator<Wait> CaseOpen(float delay = 0) =>
        Move(new(CaseState.ShowIn, "ShowIn", m_caseShowInClip, "TransitionHide", m_cloudsHideClip, Covers: true), delay);

    public IEnumerator<Wait> CaseShow(float delay = 0) =>
        Move(new(CaseState.ShowOut, "ShowOut", m_caseShowOutClip, "TransitionShow_openCase", m_cloudsShowInCaseClip, Covers: false), delay);

    public IEnumerator<Wait> CaseHide(float delay = 0) =>
        Move(new(CaseState.HideOut, "HideOut", m_caseHideOutClip, "TransitionShow", m_cloudsShowClip, Covers: false), delay);

    public IEnumerator<Wait> CaseClose(float delay = 0) =>
        Move(new(CaseState.HideIn, "HideIn", m_caseHideInClip, "TransitionHide", m_cloudsHideClip, Covers: true), delay);

    public IEnumerator<Wait> CaseRestartOpen(float delay = 0) =>
        Move(new(CaseState.RestartStart, "CaseRestartIn", m_restartInClip, "TransitionHide_restart", m_cloudsRestartHideInCaseClip, Covers: true), delay);

    public IEnumerator<Wait> CaseRestartClose(float delay = 0) =>
        Move(new(CaseState.RestartEnd, "CaseRestartOut", m_restartOutClip, "TransitionShow_restart", m_cloudsRestartShowInCaseClip, Covers: false), delay);

    /// <summary>It is gone at once, wherever it was.</summary>
    public void TakeAway()
    {
        m_root.SetActive(false);
        State = CaseState.Hidden;
    }

    private IEnumerator<Wait> Move(Movement movement, float delay)
    {
        if (IsRunning)
            throw new InvalidOperationException($"An attempt to start the synchronization animation when it is already running: {movement.Start} during {State}");
        float cloudsTime = movement.CloudsClip.Length, time = Math.Max(movement.Clip.Length, cloudsTime) + delay;
        if (movement.Covers)
            Map.Instance!.mapPanZoom.ZoomOut(cloudsTime);
        else if (movement.Start == CaseState.HideOut)
            Map.Instance!.mapPanZoom.FlyToQuest(cloudsTime);
        m_root.SetActive(true);
        m_caseAnimator.SetTrigger(movement.Trigger);
        m_cloudsAnimator.SetTrigger(movement.CloudsTrigger);
        State = movement.Start;
        yield return Wait.Seconds(time);
        if (movement.Covers)
            State = CaseState.Visible;
        else
            TakeAway();
    }
}
