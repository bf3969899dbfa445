using Citizens;

namespace Quarrowfall.Town.Land.Popups;

/// <summary>A bubble over a thing of the town that the player taps.</summary>
public abstract class TouchPopup : Popup, IPointerClick, IMouseRest
{
    private const float AppearTime = 0.35f, DisappearTime = 0.2f;

    /// <summary>How far it rises while the mouse rests on it, as buttons do.</summary>
    private const float Rise = 4;

    private static readonly Vector3 ClickSwelling = new(0.15f, 0.15f, 0);

    /// <summary>The part that swells and shrinks.</summary>
    [Setting] private Node m_scaleAnimation = null!;

    /// <summary>Shown at the screen's edge while the bubble itself can't be seen; none for bubbles that aren't so important.</summary>
    public virtual string? FollowSign => null;

    /// <summary>Stands there with the sign.</summary>
    public virtual string FollowText => "";

    private Action? clickCallback;

    /// <summary>It shrinks, and comes no more.</summary>
    protected bool IsLeaving { get; private set; }

    public event Action? OnPopupShown;
    public event Action? OnPopupHidden;

    public void SetCallback(Action? callback) => clickCallback = callback;

    /// <summary>Answers a tap, for which whoever speaks in the town falls silent.</summary>
    public void AnimateClick(bool withSound = true)
    {
        Map.Instance!.Get<SpecialCitizensController>()!.MuteTalkingCitizen();
        if (withSound)
            Sound.Play("click");
        Tween.PunchScale(m_scaleAnimation, ClickSwelling).Start();
    }

    /// <summary>Shrinks away; hiding it is up to the caller.</summary>
    public void AnimateDisappear()
    {
        IsLeaving = true;
        Tween.Scale(m_scaleAnimation, DisappearTime).To(0, 0).Ease(Easing.EaseInBack).Start();
    }

    protected void Grow(float time)
    {
        IsLeaving = false;
        m_scaleAnimation.LocalScale = new(0, 0, 1);
        Tween.Scale(m_scaleAnimation, time).To(1, 1).Ease(Easing.EaseOutBack).Start();
    }

    public override void Hide()
    {
        base.Hide();
        OnPopupHidden?.Invoke();
    }

    void IPointerClick.OnPointerClick(Touch touch) => clickCallback?.Invoke();

    void IMouseRest.OnMouseRest(bool isThere) => m_scaleAnimation.Rect!.Lift = isThere ? Rise : 0;

    protected override void OnEnabled()
    {
        if (FollowSign is not null && FollowButtonLogic.Current != null)
            FollowButtonLogic.Current.StartFollowing(this);
        Grow(AppearTime);
        OnPopupShown?.Invoke();
    }

    protected override void OnDisabled() => Tween.Stop(m_scaleAnimation);
}
