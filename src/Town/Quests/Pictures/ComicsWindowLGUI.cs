using Quarrowfall.Town.Reports;
using Quarrowfall.Town.Ui.Hud;
namespace Quests;

/// <summary>The comics at a chapter's end. Whoever sees it has read it, and the story goes on.</summary>
public sealed class ComicsWindowLGUI : Component
{
    private const string WindowName = "ComicsWindow";

    /// <summary>A page for each comics, named by its id.</summary>
    [Setting] private SceneObject[] m_comics = [];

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

    protected override void OnEnabled()
    {
        foreach (SceneObject page in m_comics)
            page.SetActive(puzzle is not null && page.Name == puzzle.CutsceneID);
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
