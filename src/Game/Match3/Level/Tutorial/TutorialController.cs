namespace MatchGame;

/// <summary>
/// Teaches what is new in a level, on its board. A step darkens the screen but for what it speaks of and waits for a tap, or for the move that it asks for.
/// The component stands on the dark layer itself and decides which touches pass through it.
/// </summary>
public sealed class TutorialController : Component, ITouchFilter, IPointerClick
{
    /// <summary>The board shows itself before anybody explains it.</summary>
    private const float FirstStepDelay = 0.2f;

    [Setting] private CutoutFade fade = null!;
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

    /// <summary>Cells in which the player may act.</summary>
    private readonly HashSet<CellView> openCells = [];

    private readonly List<StarMonitorSettingsDescription> m_monitors = [];
    private readonly Queue<TutorialStepDescription> stepsOfTurn = [];

    private TutorialDescription m_description = new();
    private TutorialBonusActivityDescription[] activities = [];
    private float fadeStrength;
    private int turn = -1;
    private bool m_isClickable;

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
        IsActivate = m_isClickable = false;
        StepType = TutorialGameStepElementHighlightedObjectType.None;
        m_continueText.SetActive(false);
        ClearRegions();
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
        m_isClickable = step.m_PressToContinue;
        m_continueText.SetActive(m_isClickable);
        ShowFade(step.m_CreateFade);
        ShowCells(step.m_HighlightedCells ?? []);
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

    private void ShowCells(TutorialHighlightedCellDescription[] cells)
    {
        foreach (TutorialHighlightedCellDescription shown in cells)
        {
            CellView cell = CellAt(shown.m_CellRow, shown.m_CellColumn);
            if (cell == null)
                continue;
            fade.AddHole(cell.Node);
            GameControllerBase.BordersController.AddTutorialCell(cell);
            if (shown.m_CellType == HighlightedCellType.Active)
                openCells.Add(cell);
        }
        if (cells.Length > 0)
            GameControllerBase.BordersController.CreateBorders(BordersController.CellType.TutorialCell);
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
        fade.AddHole(element);

        // The panel stands at the left edge of the screen.
        pointers.PointAt(element, TutorialSingleArrowType.Right);
    }

    // Touches

    /// <summary>Whether the player may move this cell's element now.</summary>
    public bool IsClickAllowedForCell(CellView cell) => !IsActivate || openCells.Count == 0 || openCells.Contains(cell);

    /// <summary>The dark layer takes a touch unless it falls on what the player may use.</summary>
    bool ITouchFilter.IsRaycastLocationValid(Vector2 screenPoint, Camera eventCamera)
    {
        if (m_isClickable)
            return true;
        Vector3 point = eventCamera.ToWorld(screenPoint);
        bool isOpen = openCells.Any(cell => Covers(cell.Node, point));
        bool isHammer = (IsHammerShown || StepType == TutorialGameStepElementHighlightedObjectType.BombBonus) && Covers(m_bombBonus, point);
        return !isOpen && !isHammer;
    }

    /// <summary>A tap ends a step that asks for nothing else, once its words can be read.</summary>
    void IPointerClick.OnPointerClick(Touch touch)
    {
        if (m_isClickable && !dialog.IsOpening)
            FinishTutorialStep();
    }

    private static bool Covers(Node node, Vector3 worldPoint)
    {
        Vector3 local = node.ToLocal(worldPoint);
        return node.Rect!.Local.Contains(new Vector2(local.X, local.Y));
    }

    // The hammer

    /// <summary>The board is lit for the armed hammer, and all else is dark.</summary>
    private bool IsHammerShown { get; set; }

    /// <summary>The hammer is in hand: shows what it can strike, unless a step says where.</summary>
    public void ShowHammerTargets()
    {
        if (StepType == TutorialGameStepElementHighlightedObjectType.BombBonus)
            FinishTutorialStep();
        if (IsActivate)
            return;
        IsHammerShown = true;
        ShowFade(true);
        BordersController borders = GameControllerBase.BordersController;
        foreach (CellView cell in GameControllerBase.GameFieldController.FindCells(static cell => !cell.CellModel.IsHole() && (!cell.IsCellEmpty || cell.IsCellHasCarpet)))
        {
            fade.AddHole(cell.Node);
            openCells.Add(cell);
            borders.AddTutorialCell(cell);
        }
        borders.CreateBorders(BordersController.CellType.TutorialCell);
        fade.AddHole(m_bombBonus);
    }

    public void ClearBombEffect()
    {
        if (!IsHammerShown)
            return;
        IsHammerShown = false;
        ClearRegions();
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

    private void ShowFade(bool isDark)
    {
        if (fadeStrength == 0)
            fadeStrength = fade.Alpha;
        fade.Enabled = true;
        fade.Alpha = isDark ? fadeStrength : 0;
    }

    private void ClearRegions()
    {
        fade.ClearHoles();
        fade.Enabled = false;
        openCells.Clear();
        pointers.Clear();
        GameControllerBase.BordersController.ClearBorders(BordersController.CellType.TutorialCell);
    }

    private static CellView CellAt(int row, int column) => GameControllerBase.GameFieldController.GetCellView(row, column);
}
