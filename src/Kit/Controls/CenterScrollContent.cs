namespace Quarrowfall.Kit.Controls;

/// <summary>Beside a scroll view with pages as wide as itself: when the player lets go, the nearest page comes to its place.</summary>
public sealed class CenterScrollContent : Component, IDragBegin, IDragEnd
{
    [Setting] private float m_ElasticTime = 0.3f;

    private ScrollView m_ScrollRect = null!;
    private Tween? centering;

    protected override void OnCreated() => m_ScrollRect = Get<ScrollView>()!;

    protected override void OnDisabled() => centering?.Stop();

    void IDragBegin.OnDragBegin(Touch touch) => centering?.Stop();

    void IDragEnd.OnDragEnd(Touch touch)
    {
        UiRect row = m_ScrollRect.Content!.Rect!;
        float place = row.AnchoredPosition.X, page = Node.Rect!.Width;

        // Beyond the ends the scroll view brings its content back itself.
        if (place > 0 || place < page - row.Width)
            return;
        centering = Tween.Scroll(m_ScrollRect, MathF.Round(place / page) * page, m_ElasticTime).Target(this).Tags("Centering").Start();
    }
}
