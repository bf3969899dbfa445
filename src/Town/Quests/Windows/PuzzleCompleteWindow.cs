using Quarrowfall.Town.Reports;

namespace Quests;

/// <summary>A chapter is over: its scroll says what it was about, and leads to its comics.</summary>
public sealed class PuzzleCompleteWindow : Component
{
    public const string WindowName = "PuzzleCompleteWindow";

    [Setting] private Label over = null!;
    [Setting] private Label m_scrollName = null!;
    [Setting] private Label m_scrollDescription = null!;
    [Setting] private LumoUISimpleButton m_ReadScrollButton = null!;
    private Puzzle m_puzzle = null!;

    public static void Show(Puzzle chapter)
    {
        PuzzleCompleteWindow window = DialogsManager.GetWindowReference<PuzzleCompleteWindow>(WindowName)!;
        window.m_puzzle = chapter;
        window.over.Term = chapter.ID == GameQuestsSingleton.Instance.QuestsManager.Config.Puzzles[^1].ID ? "story_over" : "chapter_over";
        window.m_scrollName.Term = chapter.Scroll.Name;
        window.m_scrollDescription.Term = chapter.Scroll.Description;
        DialogsManager.GetWindowFSMLumoUI(WindowName).Show();
    }

    protected override void OnCreated() => m_ReadScrollButton.NotFsmAction = ReadScroll;

    /// <summary>There is no other way: the story goes on behind the comics.</summary>
    public void ReadScroll()
    {
        TownReports.Picture(m_puzzle.ID, "read");
        DialogsManager.GetWindowFSMLumoUI(WindowName).Hide();
        ComicsWindowLGUI.Show(m_puzzle, () => TownReports.Picture(m_puzzle.ID, "comics"));
    }
}
