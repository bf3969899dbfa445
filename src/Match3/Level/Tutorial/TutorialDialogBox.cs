namespace MatchGame;

/// <summary>The speech bubble of the board's lessons.</summary>
public sealed class TutorialDialogBox : Component
{
    private const float OpeningTime = 0.35f, MarginX = 300, MarginY = 160;

    [Setting] private Label m_messageText = null!;
    [Setting] private Label m_citizenName = null!;

    /// <summary>The speaker and the words: mirrored together, while the words stay readable.</summary>
    [Setting] private Node m_window = null!;

    /// <summary>The words have just appeared, so that a tap can't be meant for them.</summary>
    public bool IsOpening { get; private set; }

    /// <param name="place">Fractions of the screen's width and height.</param>
    public void Show(string message, Vector2 place, bool flip)
    {
        Object.SetActive(true);
        m_messageText.Text = message;
        m_window.LocalScale = m_messageText.Node.LocalScale = m_citizenName.Node.LocalScale = new(flip ? -1 : 1, 1, 1);

        // The whole bubble stays on the screen, whatever the window's shape.
        UiRect screen = Node.Parent!.UseRect();
        Vector2 half = screen.Size / 2, most = Vector2.Max(half - new Vector2(MarginX, MarginY), Vector2.Zero);
        Node.LocalPosition = new(Vector2.Clamp((place - new Vector2(0.5f)) * screen.Size, -most, most), 0);
        Sound.Play("text");
        StopRoutines();
        Run(Open());
    }

    public void Hide()
    {
        IsOpening = false;
        Object.SetActive(false);
    }

    private IEnumerator<Wait> Open()
    {
        IsOpening = true;
        for (float time = 0; time < OpeningTime; time += Time.Delta)
        {
            float scale = Easing.EaseOutBack(time / OpeningTime);
            Node.LocalScale = new(scale, scale, 1);
            yield return Wait.Frame;
        }
        Node.LocalScale = Vector3.One;
        IsOpening = false;
    }
}
