namespace Quarrowfall.Kit.Windows;

/// <summary>
/// Stands on top of every window's template: shows and hides the window with its animations, keeps touches from what lies behind it
/// and tells the window's own code when each begins and ends.
/// </summary>
public sealed class WindowAnimationController : Component, IScroll, ITouchFilter
{
    private const string ShowTrigger = "ShowWindow", HideTrigger = "HideWindow";

    /// <summary>How far apart, in interface units, the clicks of a double click are at most, also with a thumb.</summary>
    private const float Slip = 60;

    /// <summary>When the player can have read what he has come to; in real time.</summary>
    private sealed class Reading
    {
        public float End;

        /// <summary>The player may not have asked for it, and what he clicks elsewhere isn't meant for it either.</summary>
        public bool IsUnasked;
    }

    private enum AnimationState
    {
        Hide,
        StartHide,
        StartShow,
        Show,
    }

    /// <summary>What can be seen of the window; it is switched off while the window is hidden.</summary>
    [Setting] private SceneObject window = null!;

    /// <summary>The button that the Escape key presses, where the window has no cross.</summary>
    [Setting] public SceneObject? WayOut { get; private set; }

    /// <summary>One click in it pays, or passes over what it says, perhaps where the player has just clicked to get here.</summary>
    [Setting] private bool holdsUntilRead;

    /// <summary>It comes also when the player is about to click something else, like his next move, wherever that lies.</summary>
    [Setting] private bool comesByItself;

    private Animator animator = null!;
    private AnimationState state = AnimationState.Hide;

    /// <summary>What lies behind the window can't be touched while it shows, and the window itself while it comes or goes.</summary>
    private IDisposable? behind, itself;

    /// <summary>Runs before the window is there, and again with the first frame of its animation.</summary>
    public Action? OnStartShowWindow { get; set; }
    public Action? OnEndShowWindow { get; set; }

    /// <summary>Runs at once, and again with the first frame of the animation.</summary>
    public Action? OnStartHideWindow { get; set; }

    /// <summary>Runs while the window can still be seen.</summary>
    public Action? OnEndHideWindow { get; set; }

    public bool IsActiveWindow => window.IsActiveInScene;

    /// <summary>The player may still be about to complete a double click on what has led here.</summary>
    public static bool IsUnread => Time.RealNow < World.Current.Part<Reading>().End;

    /// <summary>Where a window's code puts things of its own.</summary>
    public Node GetWindowTransform() => window.Node;

    /// <summary>Shows the window and shades what lies behind it; a negative opacity keeps it as it is.</summary>
    public void Show(float fade = 0.43f)
    {
        if (state is AnimationState.StartShow or AnimationState.Show || !HasAnimator())
            return;
        state = AnimationState.StartShow;
        KeepTouchesOff(true);
        OnStartShowWindow?.Invoke();
        DialogsManager.OnSomeWindowOpened(Object);
        window.SetActive(true);

        // What it is about may be over, so that it has hidden itself at once. Then nobody needs to see it go.
        if (state != AnimationState.StartShow)
        {
            EndHideWindowAnimation();
            return;
        }
        animator.SetTrigger(ShowTrigger);
        Sound.Play("window_open");
        behind?.Dispose();
        behind = TouchLocker.Hold(fade);
        if (holdsUntilRead)
            HoldUntilRead(comesByItself);
        if (!animator.HasController)
            EndShowWindowAnimation();
    }

    /// <summary>Hides the window and gives its touch lock back, or all locks, or none until it shows again.</summary>
    public void Hide(bool unlockAll = false, bool unlock = true)
    {
        if (state is AnimationState.StartHide or AnimationState.Hide || !HasAnimator())
            return;
        state = AnimationState.StartHide;
        KeepTouchesOff(true);
        OnStartHideWindow?.Invoke();
        animator.SetTrigger(HideTrigger);
        Sound.Play("window_close");
        if (unlock && unlockAll)
            TouchLocker.Unlock(force: true);
        else if (unlock)
            behind?.Dispose();

        // Below it there may be a price where the player has just clicked.
        if (DialogsManager.Windows.Any(other => other != this && other.holdsUntilRead && other.IsActiveWindow))
            HoldUntilRead();
        if (!animator.HasController)
            EndHideWindowAnimation();
    }

    public void HideWindowOnScene()
    {
        window.SetActive(false);
        DialogsManager.OnSomeWindowClosed(Name);
    }

    /// <summary>
    /// What a click does in the window can't always be undone, and the player may just have clicked there: until a double click is over no window
    /// takes a second one at that place. Whoever knows the window goes on elsewhere as fast as he can.
    /// </summary>
    /// <param name="isUnasked">Until then no window takes any click.</param>
    public static void HoldUntilRead(bool isUnasked = false)
    {
        Reading reading = World.Current.Part<Reading>();
        (reading.End, reading.IsUnasked) = (Time.RealNow + Touch.DoubleClick, isUnasked);
    }

    // Events of the window's animation clips.

    public void StartShowWindowAnimation()
    {
        if (state == AnimationState.StartShow)
            OnStartShowWindow?.Invoke();
    }

    public void EndShowWindowAnimation()
    {
        if (state != AnimationState.StartShow)
            return;
        state = AnimationState.Show;
        KeepTouchesOff(false);
        TakeKeys();
        OnEndShowWindow?.Invoke();
    }

    public void StartHideWindowAnimation()
    {
        if (state == AnimationState.StartHide)
            OnStartHideWindow?.Invoke();
    }

    public void EndHideWindowAnimation()
    {
        if (state != AnimationState.StartHide)
            return;
        state = AnimationState.Hide;
        KeepTouchesOff(false);
        OnEndHideWindow?.Invoke();
        HideWindowOnScene();
    }

    protected override void OnCreated()
    {
        animator = Get<Animator>()!;
        window.SetActive(false);
    }

    /// <summary>The whole interface may have been switched off in the middle of an animation, which then never tells its end.</summary>
    protected override void OnEnabled()
    {
        if (state == AnimationState.StartHide)
            EndHideWindowAnimation();
        else if (state == AnimationState.StartShow)
            animator.SetTrigger(ShowTrigger);
    }

    /// <summary>A window that goes while it shows gives its touch lock back, as if it had been hidden.</summary>
    protected override void OnDestroyed()
    {
        KeepTouchesOff(false);
        behind?.Dispose();
    }

    /// <summary>The wheel moves the window's list wherever the mouse is, as on the tab or the arrow that the player has just pressed.</summary>
    public void OnScroll(Touch touch, Vector2 notches)
    {
        if (Object.GetAllInChildren<ScrollView>(false) is [IScroll list])
            list.OnScroll(touch, notches);
    }

    /// <summary>
    /// While the window comes or goes it can't be touched: nobody chooses what can't be seen yet, and a double click doesn't buy twice.
    /// </summary>
    private void KeepTouchesOff(bool on)
    {
        itself?.Dispose();
        itself = on ? WindowsLocker.Hold() : null;
    }

    /// <summary>The lock lies over the others, but below windows that are drawn over everything.</summary>
    bool ITouchFilter.IsRaycastLocationValid(Vector2 screenPoint, Camera eventCamera) => itself is null && !(IsUnread && IsForSomethingElse(screenPoint));

    private static bool IsForSomethingElse(Vector2 click) =>
        World.Current.Part<Reading>().IsUnasked || Vector2.Distance(click, Input.LastClick) < Slip * Screen.InterfaceScale;

    /// <summary>Whoever is asked for a word can type it at once. Not before the window stands there: the second press of a double click takes the keys away.</summary>
    private void TakeKeys()
    {
        InputField? field = window.GetInChildren<InputField>();
        if (field != null)
            field.Press();
    }

    private bool HasAnimator()
    {
        if (animator == null)
            Log.Error($"Аниматор не найден на окне {Name}.");
        return animator != null;
    }
}
