namespace Quarrowfall.Kit.Controls;

/// <summary>Beside a scroll view with pages as wide as itself: a notch of the wheel turns one, and when the player lets go the nearest page comes to its place.</summary>
public sealed class CenterScrollContent : Component
{
    private const float Close = 0.5f;

    [Setting] private float m_ElasticTime = 0.3f;

    private ScrollView m_ScrollRect = null!;

    protected override void OnCreated() => m_ScrollRect = Get<ScrollView>()!;

    protected override void OnLateUpdate()
    {
        float page = m_ScrollRect.WheelStep = Node.Rect!.Width;
        if (m_ScrollRect.IsInHand)
            return;
        Vector2 place = m_ScrollRect.Destination;
        float whole = MathF.Round(place.X / page) * page;
        if (Math.Abs(whole - place.X) > Close)
            m_ScrollRect.GlideTo(place with { X = whole }, m_ElasticTime);
    }
}
