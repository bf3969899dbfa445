namespace Game;

/// <summary>
/// The great case that closes over the screen between town and level. Its six movements come in pairs: one covers the screen,
/// the game changes what lies below, the other opens it again. From the first to the second the windows stay locked.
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

    // Each calls back when the longer of its two animations has ended, and then after the delay.

    public void CaseOpen(Action? onComplete, float delay = 0) =>
        Play(new(CaseState.ShowIn, "ShowIn", m_caseShowInClip, "TransitionHide", m_cloudsHideClip, Covers: true), onComplete, delay);

    public void CaseShow(Action? onComplete, float delay = 0) =>
        Play(new(CaseState.ShowOut, "ShowOut", m_caseShowOutClip, "TransitionShow_openCase", m_cloudsShowInCaseClip, Covers: false), onComplete, delay);

    public void CaseHide(Action? onComplete, float delay = 0) =>
        Play(new(CaseState.HideOut, "HideOut", m_caseHideOutClip, "TransitionShow", m_cloudsShowClip, Covers: false), onComplete, delay);

    public void CaseClose(Action? onComplete, float delay = 0) =>
        Play(new(CaseState.HideIn, "HideIn", m_caseHideInClip, "TransitionHide", m_cloudsHideClip, Covers: true), onComplete, delay);

    public void CaseRestartOpen(Action? onComplete, float delay = 0) =>
        Play(new(CaseState.RestartStart, "CaseRestartIn", m_restartInClip, "TransitionHide_restart", m_cloudsRestartHideInCaseClip, Covers: true), onComplete, delay);

    public void CaseRestartClose(Action? onComplete, float delay = 0) =>
        Play(new(CaseState.RestartEnd, "CaseRestartOut", m_restartOutClip, "TransitionShow_restart", m_cloudsRestartShowInCaseClip, Covers: false), onComplete, delay);

    private void Play(Movement movement, Action? onComplete, float delay)
    {
        if (IsRunning)
        {
            Log.Error($"An attempt to start the synchronization animation when it is already running: {movement.Start} during {State}");
            return;
        }
        m_root.SetActive(true);
        m_caseAnimator.SetTrigger(movement.Trigger);
        State = movement.Start;
        m_cloudsAnimator.SetTrigger(movement.CloudsTrigger);
        float cloudsTime = movement.CloudsClip.Length;
        if (movement.Covers)
        {
            Map.Instance!.mapPanZoom.ZoomOut(cloudsTime);
            WindowsLocker.Lock();
        }
        else if (movement.Start == CaseState.HideOut)
        {
            Map.Instance!.mapPanZoom.FlyToQuest(cloudsTime);
        }
        Tween.Delay(Math.Max(movement.Clip.Length, cloudsTime) + delay, () => Finish(movement.Covers, onComplete)).Start();
    }

    private void Finish(bool covers, Action? onComplete)
    {
        if (!covers)
        {
            m_root.SetActive(false);
            WindowsLocker.Unlock();
        }
        State = covers ? CaseState.Visible : CaseState.Hidden;
        onComplete?.Invoke();
    }
}
