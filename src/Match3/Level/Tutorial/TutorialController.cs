namespace MatchGame;

/// <summary>
/// Teaches what is new in a level, on its board. A step darkens the screen but for what it speaks of and waits for a tap, or for the move that it asks for.
/// </summary>
public sealed class TutorialController : Component, IPointerClick
{
    /// <summary>The board shows itself before anybody explains it.</summary>
    private const float FirstStepDelay = 0.2f;

    [Setting] private TutorialSpotlight spotlight = null!;
    [Setting] private TutorialDialogBox dialog = null!;
    [Setting] private TutorialPointers pointers = null!;

    /// <summary>"Tap to go on".</summary>
    [Setting] private SceneObject m_continueText = null!;

    // What steps can speak of on the board's panel.
    [Setting] private Node m_targets = null!;
    [Setting] private Node m_turnsTimer = null!;
    [Setting] private Node m_bombBonus = null!;
    [Setting] private Node m_swapBonus = null!;
    [Setting] private Node m_bonusStar = null!;
    [Setting] private Node m_points = null!;

    private readonly List<StarMonitorSettingsDescription> m_monitors = [];
    private readonly Queue<TutorialStepDescription> stepsOfTurn = [];

    private TutorialDescription m_description = new();
    private TutorialBonusActivityDescription[] activities = [];
    private int turn = -1;

    /// <summary>The board is lit for the armed hammer.</summary>
    private bool isHammerShown;

    /// <summary>A step is being shown; the player can only do what it asks for.</summary>
    public bool IsActivate { get; private set; }

    /// <summary>What the showing step points at on the panel.</summary>
    public TutorialGameStepElementHighlightedObjectType StepType { get; private set; } = TutorialGameStepElementHighlightedObjectType.None;

    /// <summary>The level pays magic dust.</summary>
    public bool IsCalculatePoints => Find(BonusActivityModel.BonusType.Points)?.m_IsActive ?? true;

    // What the player has in this level

    public bool IsBonusAvailable(BonusActivityModel.BonusType kind) => Find(kind)?.m_IsActive ?? false;

    public bool IsRestoringBonusEveryLaunch(BonusActivityModel.BonusType kind) => Find(kind)?.m_RestoreEveryLaunch ?? false;

    public bool IsStartingBonusInTutorial(BonusActivityModel.BonusType kind) => Find(kind)?.m_ShowTutorial ?? false;

    public string GetStartingBonusTutorialTerm(BonusActivityModel.BonusType kind) => Find(kind)?.m_TutorialLocalizationKey ?? "";

    private TutorialBonusActivityDescription? Find(BonusActivityModel.BonusType kind) => Array.Find(activities, entry => entry.m_BonusType == kind);

    // The level begins

    public void Prepare(TutorialDescription? tutorial)
    {
        m_description = tutorial ?? new();
        activities = m_description.m_GlobalSettings?.m_BonusesActivity ?? [];
        m_monitors.Clear();
        m_monitors.AddRange(m_description.m_Monitors ?? []);
    }

    /// <summary>Gives the level the rewards and boosters that the player knows by now.</summary>
    public void InitActiveBonuses()
    {
        PatternsDescription.PreparePatterns(activities);
        GameControllerBase.BonusController.Prepare();
        GameControllerBase.StarBonusController.Init(Find(BonusActivityModel.BonusType.Star)?.m_IsActive ?? true);
        m_points.Object.SetActive(IsCalculatePoints);
    }

    /// <summary>Play begins; the first step comes a moment later.</summary>
    public void Init()
    {
        UiController.Instance.m_TutorialBordersView.Node.WorldPosition = UiController.Instance.m_GameFieldView.Node.WorldPosition;
        GameControllerBase.SwapElementsController.Lock();
        Run(Begin());

        IEnumerator<Wait> Begin()
        {
            yield return Wait.Seconds(FirstStepDelay);
            TryUpdate();
            GameControllerBase.SwapElementsController.Unlock();
        }
    }

    // Steps

    /// <summary>The board rests after a turn: the next steps may begin. A star that can be used comes before what was planned for the turn.</summary>
    public void TryUpdate()
    {
        turn++;
        GameControllerBase.SwapElementsController.CancelClick();
        if (IsActivate)
            return;
        foreach (StarMonitorSettingsDescription monitor in m_monitors)
            if (monitor.m_GameStepId <= turn && StarMonitor.FindStep(monitor) is { } step)
            {
                m_monitors.Remove(monitor);
                Show(step);
                return;
            }
        stepsOfTurn.Clear();
        foreach (TutorialStepDescription step in m_description.m_Steps ?? [])
            if (step.m_GameStepId == turn.ToString())
                stepsOfTurn.Enqueue(step);
        ShowNext();
    }

    /// <summary>The player has done what the step asked for.</summary>
    public void FinishTutorialStep()
    {
        if (!IsActivate)
            return;
        IsActivate = false;
        StepType = TutorialGameStepElementHighlightedObjectType.None;
        m_continueText.SetActive(false);
        ClearHighlights();
        ShowNext();
    }

    private void ShowNext()
    {
        if (stepsOfTurn.TryDequeue(out TutorialStepDescription? step))
            Show(step);
        else
            dialog.Hide();
    }

    private void Show(TutorialStepDescription step)
    {
        IsActivate = true;
        m_continueText.SetActive(step.m_PressToContinue);
        spotlight.Begin(step.m_CreateFade);
        spotlight.TakesAllTouches = step.m_PressToContinue;
        if (step.m_HighlightedCells is { Length: > 0 } cells)
            spotlight.Show(
                from shown in cells
                let cell = CellAt(shown.m_CellRow, shown.m_CellColumn)
                where cell != null
                select (cell, shown.m_CellType == HighlightedCellType.Active));
        foreach (TutorialGameStepElementHighlightedObjectType kind in step.m_HighlightedObjects ?? [])
            Highlight(kind);
        foreach (TutorialSingleArrowDescription arrow in step.m_SingleArrows ?? [])
            pointers.PointAt(CellAt(arrow.m_RowToPoint, arrow.m_ColumnToPoint), arrow.m_Side, arrow.m_ClickFinger);
        foreach (TutorialDoubleArrowDescription arrow in step.m_DoubleArrows ?? [])
            pointers.ShowMove(CellAt(arrow.m_FirstElementY, arrow.m_FirstElementX), CellAt(arrow.m_SecondElementY, arrow.m_SecondElementX));
        if (step.m_Dialog is { m_PreviewText: not "" } words)
            dialog.Show(LocalizationAdapter.GetTutorialString(words.m_LocalizationId, words.m_PreviewText), new(words.m_PercentX, words.m_PercentY), words.m_flip);
        else
            dialog.Hide();
    }

    private void Highlight(TutorialGameStepElementHighlightedObjectType kind)
    {
        Node? element = kind switch
        {
            TutorialGameStepElementHighlightedObjectType.Goal => m_targets,
            TutorialGameStepElementHighlightedObjectType.BombBonus => m_bombBonus,
            TutorialGameStepElementHighlightedObjectType.SwapBonus => m_swapBonus,
            TutorialGameStepElementHighlightedObjectType.Star => m_bonusStar,
            TutorialGameStepElementHighlightedObjectType.Steps => m_turnsTimer,
            TutorialGameStepElementHighlightedObjectType.Points => m_points,
            _ => null,
        };
        if (element == null)
            return;
        StepType = kind;
        if (!element.Object.IsActiveInScene)
            return;
        spotlight.Show(element, isOpen: kind == TutorialGameStepElementHighlightedObjectType.BombBonus);

        // The panel stands at the left edge of the screen.
        pointers.PointAt(element, TutorialSingleArrowType.Right);
    }

    /// <summary>Whether the player may move this cell's element now.</summary>
    public bool IsClickAllowedForCell(CellView cell) => !IsActivate || spotlight.IsOpen(cell);

    /// <summary>A tap ends a step that asks for nothing else, once its words can be read.</summary>
    void IPointerClick.OnPointerClick(Touch touch)
    {
        if (spotlight.TakesAllTouches && !dialog.IsOpening)
            FinishTutorialStep();
    }

    // The hammer

    /// <summary>The hammer is in hand: shows what it can strike, unless a step says where.</summary>
    public void ShowHammerTargets()
    {
        if (StepType == TutorialGameStepElementHighlightedObjectType.BombBonus)
            FinishTutorialStep();
        if (IsActivate)
            return;
        isHammerShown = true;
        spotlight.Begin(isDark: true);
        spotlight.Show(GameControllerBase.GameFieldController
            .FindCells(static cell => !cell.CellModel.IsHole() && (!cell.IsCellEmpty || cell.IsCellHasCarpet)).Select(static cell => (cell, true)));
        spotlight.Show(m_bombBonus, isOpen: true);
    }

    public void ClearBombEffect()
    {
        if (!isHammerShown)
            return;
        isHammerShown = false;
        ClearHighlights();
    }

    // The end

    /// <summary>The level ends, whatever is being shown.</summary>
    public void Clear()
    {
        StopRoutines();
        stepsOfTurn.Clear();
        m_monitors.Clear();
        m_description = new();
        turn = -1;
        FinishTutorialStep();
        ClearBombEffect();
        dialog.Hide();
    }

    private void ClearHighlights()
    {
        spotlight.End();
        pointers.Clear();
    }

    private static CellView CellAt(int row, int column) => GameControllerBase.GameFieldController.GetCellView(row, column);
}
