namespace MatchGame;

/// <summary>The speech bubble of the board's lessons. It covers nothing of what it speaks of.</summary>
public sealed class TutorialDialogBox : Component
{
    private const float OpeningTime = 0.35f, Around = 16;

    [Setting] private Label m_messageText = null!;
    [Setting] private Label m_citizenName = null!;

    /// <summary>The speaker and the words: mirrored together, while the words stay readable.</summary>
    [Setting] private Node m_window = null!;

    [Setting] private Node speaker = null!;

    [Setting] private OpacityGroup group = null!;

    /// <summary>The words have just appeared, so that a tap can't be meant for them.</summary>
    public bool IsOpening { get; private set; }

    /// <param name="place">Where it stands if nothing is in its way, in fractions of the screen's width and height.</param>
    /// <param name="subjects">What has to be seen.</param>
    public void Show(string message, Vector2 place, bool flip, IEnumerable<Node> subjects)
    {
        group.Return();
        Object.SetActive(true);
        m_messageText.Text = message;
        m_window.LocalScale = m_messageText.Node.LocalScale = m_citizenName.Node.LocalScale = new(flip ? -1 : 1, 1, 1);

        // The rest of the screen lies in the dark.
        FreeRoom room = new(Node.Parent!);
        foreach (Node subject in subjects)
            room.Keep(subject, Around);
        (Node.LocalPosition, Node.LocalScale) = (new(room.Whole.Min + place * room.Whole.Size, 0), Vector3.One);
        Rect wished = OnScreen.PlaceOf(m_window, Node.Parent!).Union(OnScreen.PlaceOf(speaker, Node.Parent!));
        Node.LocalPosition += new Vector3(room.Choose(room.PlacesNear(wished), static place => [place]).Min - wished.Min, 0);
        Sound.Play("text");
        StopRoutines();
        Run(Open());
    }

    public void Hide()
    {
        IsOpening = false;
        group.ShowSoftly(false);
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
