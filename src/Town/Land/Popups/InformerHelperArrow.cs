namespace Quarrowfall.Town.Land.Popups;

/// <summary>Swings over a thing of the town that the player should tap.</summary>
public sealed class InformerHelperArrow : Popup
{
    private const float FadeTime = 0.3f, Delay = 0.1f, SwingTime = 1, Height = 38, Swing = 30;

    private static readonly Vector3 Raised = new(1, 1, 1), Lowered = new(0.8f, 1.2f, 1);

    /// <summary>Points down.</summary>
    [Setting] private Image m_Arrow = null!;

    protected override int Order => PopupOrder.Placing;

    protected override void OnEnabled()
    {
        m_Arrow.Alpha = 0;
        Tween.Opacity(m_Arrow, FadeTime, Delay).To(1).RealTime().Start();
        Tween.Value(SwingTime, Delay).Target(m_Arrow).Ease(Easing.EaseInOutSine).PingPong().OnUpdate(progress =>
        {
            m_Arrow.Node.Rect!.AnchoredPosition = new(0, Height + Swing * (1 - progress));
            m_Arrow.Node.LocalScale = Vector3.Lerp(Raised, Lowered, progress);
        }).Start();
    }

    protected override void OnDisabled() => Tween.Stop(m_Arrow);
}
