namespace Quarrowfall.Kit.Controls;

/// <summary>Pages side by side in a scroll view, with a dot for each: the dots lead to the pages, and follow when the player turns them himself.</summary>
public sealed class ContentPaging : Component
{
    /// <summary>Seconds between two looks at the page that is shown.</summary>
    private const float LookTime = 0.1f;

    [Setting] private ScrollView m_Scroll = null!;
    [Setting] private ContentPagingDot m_Dot = null!;
    [Setting] private Node m_DotsContent = null!;

    /// <summary>Seconds from one page to the next.</summary>
    [Setting] private float m_OnePageScrollingTime = 0.2f;

    private readonly List<ContentPagingDot> m_Dots = [];
    private readonly List<SceneObject> m_Pages = [];
    private float m_Time;
    private int m_SelectedPageNumber;

    private float PageWidth => m_Pages.Count > 0 ? m_Pages[0].Node.Rect!.Width : 1;

    public void AddPage(SceneObject page)
    {
        m_Pages.Add(page);
        ContentPagingDot dot = m_Dot.Object.Clone(m_DotsContent).Get<ContentPagingDot>()!;
        dot.m_Button.NotFsmAction = () => OpenPage(m_Dots.IndexOf(dot));
        m_Dots.Add(dot);

        // A single page needs no dots.
        m_DotsContent.Object.SetActive(m_Pages.Count > 1);
        SetSelected(m_SelectedPageNumber);
    }

    /// <summary>Answers the seconds that it takes.</summary>
    public float OpenPage(int pageToOpenNumber)
    {
        float time = m_OnePageScrollingTime * Math.Abs(m_SelectedPageNumber - pageToOpenNumber);
        SetSelected(pageToOpenNumber);
        m_Scroll.GlideTo(m_Scroll.Destination with { X = -pageToOpenNumber * PageWidth }, time);
        return time;
    }

    /// <summary>What comes next is seen from its first page.</summary>
    public void Clear()
    {
        m_Dots.ForEach(static dot => dot.Object.DestroyNow());
        m_Pages.ForEach(static page => page.DestroyNow());
        m_Dots.Clear();
        m_Pages.Clear();
        m_Scroll.Position = Vector2.Zero;
        SetSelected(0);
    }

    protected override void OnUpdate()
    {
        m_Time += Time.RealDelta;
        if (m_Time <= LookTime || m_Dots.Count == 0)
            return;
        m_Time = 0;
        SetSelected(Math.Clamp((int)MathF.Round(-m_Scroll.Destination.X / PageWidth), 0, m_Dots.Count - 1));
    }

    private void SetSelected(int number)
    {
        m_SelectedPageNumber = number;
        for (int i = 0; i < m_Dots.Count; i++)
            m_Dots[i].m_SelectedSprite.SetActive(i == number);
    }
}
