namespace Quests;

/// <summary>The comics at a chapter's end, picture by picture; the library shows it again. When it is closed it is read.</summary>
public sealed class ComicsWindowLGUI : Component
{
    private const string WindowName = "ComicsWindow";

    private const string Pages = "Windows/LUI/comics/";

    /// <summary>A picture comes nearer as it appears: from this size, in so many seconds.</summary>
    private const float FirstScale = 0.93f, AppearTime = 0.25f;

    [Setting] private Node m_page = null!;

    /// <summary>On the button that turns the pages and, after the last, closes the window.</summary>
    [Setting] private Label on = null!;

    private Puzzle? puzzle;
    private Action? onRead;
    private SceneObject[] pictures = [];
    private int shown;

    public static void Show(Puzzle puzzle, Action? onRead = null)
    {
        ComicsWindowLGUI window = DialogsManager.GetWindowReference<ComicsWindowLGUI>(WindowName)!;
        (window.puzzle, window.onRead) = (puzzle, onRead);
        DialogsManager.GetWindowFSMLumoUI(WindowName).Show(0.8f);
    }

    /// <summary>The next picture, or the end.</summary>
    public void GoOn()
    {
        if (shown + 1 < pictures.Length)
            Turn(shown + 1);
        else
            DialogsManager.GetWindowFSMLumoUI(WindowName).Hide();
    }

    /// <summary>A chapter's page is made when it is read, and its large pictures are painted then.</summary>
    protected override void OnEnabled()
    {
        m_page.DestroyChildren();
        pictures = [];
        on.Term = "comics_end";
        if (puzzle is null || Resources.Load<SceneObject>(Pages + puzzle.CutsceneID) is not { } template)
            return;
        SceneObject page = template.Clone(m_page);
        pictures = [.. page.Node.Children.Select(static picture => picture.Object)];
        if (pictures.Length > 0)
            Turn(0);
        page.SetActive(true);
    }

    private void Turn(int picture)
    {
        shown = picture;
        for (int i = 0; i < pictures.Length; i++)
            pictures[i].SetActive(i == picture);
        on.Term = picture + 1 < pictures.Length ? "comics_on" : "comics_end";
        Node seen = pictures[picture].Node;
        seen.LocalScale = new(FirstScale, FirstScale, 1);
        Tween.Scale(seen, AppearTime).To(Vector3.One).Ease(Easing.EaseOutBack).RealTime().Start();
    }

    protected override void OnDisabled()
    {
        if (!World.Current.IsQuitting)
            onRead?.Invoke();
        (puzzle, onRead) = (null, null);
    }
}
