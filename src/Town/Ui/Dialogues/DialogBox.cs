namespace Quarrowfall.Town.Ui.Dialogues;

/// <summary>What one has said. It rises from below and takes the room that its text needs.</summary>
public sealed class DialogBox : Component
{
    private const float LeavingTime = 0.3f;

    [Setting] private Label m_dialogBoxText = null!;

    /// <summary>The plate behind words that the text puts into brackets together with a picture.</summary>
    [Setting] private Image _backGround = null!;
    [Setting] private Animator m_animator = null!;

    /// <summary>The room in the stack.</summary>
    [Setting] private LayoutItem m_rootLayoutElement = null!;
    [Setting] private Node m_contentRectTransform = null!;

    /// <summary>Between the text and the box's edges, above and below.</summary>
    [Setting] private float margins = 40;
    [Setting] private float leastHeight = 90;

    private bool isHidden;

    /// <summary>Whose words they are: those of the person on the left, or on the right.</summary>
    public bool IsLeft { get; private set; }

    public string Text
    {
        set
        {
            UiRect content = m_contentRectTransform.Rect!;
            m_dialogBoxText.Text = value;
            content.Height = MathF.Max(m_dialogBoxText.Measure(m_dialogBoxText.Node.Rect!.Width).Y + margins, leastHeight);
            HighlightedWords.Show(m_dialogBoxText, _backGround);
        }
    }

    public void Rise(bool isLeft, float time, float gap)
    {
        IsLeft = isLeft;
        m_rootLayoutElement.MinHeight = 0;
        Object.SetActive(true);
        Sound.Play("text");
        m_animator.SetTrigger(isLeft ? "LeftCharAppear" : "RightCharAppear");
        TakeRoom(m_contentRectTransform.Rect!.Height + gap, time);
    }

    public void Hide()
    {
        if (isHidden)
            return;
        isHidden = true;
        m_animator.SetTrigger(IsLeft ? "LeftCharDisappear" : "RightCharDisappear");
    }

    /// <summary>Hides it wherever it stands; older ones take its room.</summary>
    public void Leave()
    {
        if (isHidden)
            return;
        Hide();
        TakeRoom(0, LeavingTime);
    }

    private void TakeRoom(float height, float time) =>
        Tween.Number(() => m_rootLayoutElement.MinHeight, value => m_rootLayoutElement.MinHeight = value, time).To(height).Ease(Easing.EaseOutCubic).Target(this).Start();

    protected override void OnDestroyed() => Tween.Stop(this);
}
