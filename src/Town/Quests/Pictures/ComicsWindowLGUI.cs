using Quarrowfall.Town.Reports;
using Quarrowfall.Town.Ui.Hud;
namespace Quests;

/// <summary>The comics at a chapter's end. Whoever sees it has read it, and the story goes on.</summary>
public sealed class ComicsWindowLGUI : Component
{
    private const string WindowName = "ComicsWindow";

    private const string Pages = "Windows/LUI/comics/";

    [Setting] private Node m_page = null!;

    private Puzzle? puzzle;

    public static void Show(Puzzle puzzle)
    {
        DialogsManager.GetWindowReference<ComicsWindowLGUI>(WindowName)!.puzzle = puzzle;
        DialogsManager.GetWindowFSMLumoUI(WindowName).Show(0.8f);
    }

    /// <summary>Ends the chapter, also one without comics.</summary>
    public static void FinishReading()
    {
        GameScreen.Current.IsHeld = false;
        GameScreen.Current.Show();
        GameQuestsManager story = GameQuestsSingleton.Instance.QuestsManager;
        story.ReadComics();
        story.CompleteRecipe();
    }

    /// <summary>A chapter's page is made when it is read, and its large pictures are painted then.</summary>
    protected override void OnEnabled()
    {
        m_page.DestroyChildren();
        if (puzzle is not null && Resources.Load<SceneObject>(Pages + puzzle.CutsceneID) is { } page)
            page.Clone(m_page).SetActive(true);
    }

    /// <summary>Read when it is closed, so that nobody speaks behind it. A game that ends before shows it again. An old one changes nothing.</summary>
    protected override void OnDisabled()
    {
        if (World.Current.IsQuitting || puzzle is null)
            return;
        bool isNew = puzzle.ID == GameQuestsSingleton.Instance.QuestsManager.CurrentPuzzle?.ID;
        TownReports.Picture(puzzle.ID, "comics");
        puzzle = null;
        if (isNew)
            FinishReading();
    }
}
