namespace Quarrowfall.Kit.Transitions;

/// <summary>Clouds that cover the town and open on it again. They cover the screen from the first frame on, behind the splash screen.</summary>
public sealed class CloudsTransition : Component
{
    [Setting] private Animator m_transitionAnimator = null!;

    /// <summary>The clips that cover and that open; their lengths time the camera's flight.</summary>
    [Setting] private Clip m_transitionHideAnimation = null!;
    [Setting] private Clip m_transitionShowAnimation = null!;
    [Setting] private SceneObject m_clouds = null!;

    private bool visible = true;

    public bool AreMovingIn { get; private set; }
    public bool AreMovingOut { get; private set; }

    /// <summary>They cover the town or are on their way.</summary>
    public bool AreMoving => visible || AreMovingIn || AreMovingOut;

    /// <summary>Covers the town. If another flight of the camera stops this one, the locks are given back but the callback doesn't come.</summary>
    public void CloudsIn(Action? onComplete, bool applyTouchLocker, bool applyWindowsLocker)
    {
        if (visible)
        {
            onComplete?.Invoke();
            return;
        }
        visible = AreMovingIn = true;
        Action unlock = Move("TransitionHide", applyTouchLocker, applyWindowsLocker);
        TownView.Current.ZoomOut(m_transitionHideAnimation.Length, () =>
        {
            AreMovingIn = false;
            unlock();
        }, onComplete);
    }

    /// <summary>Opens the town; nothing happens, also no callback, when it isn't covered.</summary>
    public void CloudsOut(Action? onComplete, bool applyTouchLocker, bool applyWindowsLocker)
    {
        if (!visible)
            return;
        visible = false;
        AreMovingOut = true;
        Action unlock = Move("TransitionShow", applyTouchLocker, applyWindowsLocker);
        TownView.Current.FlyToQuest(m_transitionShowAnimation.Length, () =>
        {
            AreMovingOut = false;
            unlock();
        }, () =>
        {
            m_clouds.SetActive(false);
            onComplete?.Invoke();
        });
    }

    /// <summary>Starts the clouds and takes the locks; answers with what gives them back.</summary>
    private Action Move(string trigger, bool locksTouch, bool locksWindows)
    {
        if (locksTouch)
            TouchLocker.Lock();
        if (locksWindows)
            WindowsLocker.Lock();
        m_clouds.SetActive(true);
        m_transitionAnimator.SetTrigger(trigger);
        return () =>
        {
            if (locksTouch)
                TouchLocker.Unlock();
            if (locksWindows)
                WindowsLocker.Unlock();
        };
    }
}
