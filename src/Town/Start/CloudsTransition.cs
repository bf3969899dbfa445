namespace Game;

/// <summary>Clouds that cover the town and open on it again. They cover the screen from the first frame on, behind the splash screen.</summary>
public sealed class CloudsTransition : Component
{
    [Setting] private Animator m_transitionAnimator = null!;

    /// <summary>What is left of the opening clouds in their last moments hides nothing any more, and fades.</summary>
    private const float LastWisps = 0.4f;

    /// <summary>The clips that cover and that open. Only their lengths say when the way is over, wherever the camera is led meanwhile.</summary>
    [Setting] private Clip m_transitionHideAnimation = null!;
    [Setting] private Clip m_transitionShowAnimation = null!;
    [Setting] private OpacityGroup m_clouds = null!;

    private bool visible = true;

    public bool AreMovingIn { get; private set; }
    public bool AreMovingOut { get; private set; }

    /// <summary>They cover the town or are on their way.</summary>
    public bool AreMoving => visible || AreMovingIn || AreMovingOut;

    /// <summary>Covers the town.</summary>
    public void CloudsIn(Action? onComplete, bool applyTouchLocker, bool applyWindowsLocker)
    {
        if (visible)
        {
            onComplete?.Invoke();
            return;
        }
        float time = m_transitionHideAnimation.Length;
        Map.Instance!.mapPanZoom.ZoomOut(time);
        visible = AreMovingIn = true;
        Move("TransitionHide", time, applyTouchLocker, applyWindowsLocker, () =>
        {
            AreMovingIn = false;
            onComplete?.Invoke();
        });
    }

    /// <summary>Opens the town; nothing happens, also no callback, when it isn't covered.</summary>
    public void CloudsOut(Action? onComplete, bool applyTouchLocker, bool applyWindowsLocker)
    {
        if (!visible)
            return;
        float time = m_transitionShowAnimation.Length;
        Map.Instance!.mapPanZoom.FlyToQuest(time);
        visible = false;
        AreMovingOut = true;
        Move("TransitionShow", Math.Max(time - LastWisps, 0), applyTouchLocker, applyWindowsLocker, () =>
        {
            AreMovingOut = false;
            m_clouds.Leave(LastWisps, () => m_clouds.Object.SetActive(false));
            onComplete?.Invoke();
        });
    }

    /// <summary>Starts the clouds and holds the locks for as long as they are on their way.</summary>
    private void Move(string trigger, float time, bool locksTouch, bool locksWindows, Action arrived)
    {
        IDisposable? touches = locksTouch ? TouchLocker.Hold() : null, windows = locksWindows ? WindowsLocker.Hold() : null;
        m_clouds.Return();
        m_clouds.Object.SetActive(true);
        m_transitionAnimator.SetTrigger(trigger);
        Tween.Delay(time, () =>
        {
            touches?.Dispose();
            windows?.Dispose();
            arrived();
        }).RealTime().Start();
    }
}
