namespace MatchGame;

/// <summary>
/// Teaches what is new in a level, on its board. A step darkens the screen but for what it speaks of and waits for a tap, or for the move that it asks for;
/// one that neither darkens nor asks for anything is a note, and play goes on.
/// </summary>
public sealed partial class TutorialController : Component, IPointerClick
{
    /// <summary>The board shows itself before anybody explains it.</summary>
    private const float FirstStepDelay = 0.2f;

    /// <summary>When all rests and what was collected has landed, nothing happens for so long before anybody speaks.</summary>
    private const float Silence = 0.5f;

    /// <summary>What doesn't land by then got lost and must not hold up the level.</summary>
    private const float LongestFlight = 4;

    [Setting] private TutorialSpotlight spotlight = null!;
    [Setting] private TutorialDialogBox dialog = null!;
    [Setting] private TutorialPointers pointers = null!;
    [Setting] private TutorialNote note = null!;
    [Setting] private TutorialPanel panel = null!;

    /// <summary>"Tap to go on".</summary>
    [Setting] private OpacityGroup m_continueText = null!;

    private readonly List<StarMonitorSettingsDescription> m_monitors = [];
    private readonly Queue<TutorialStepDescription> stepsOfTurn = [];

    private TutorialDescription m_description = new();
    private int turn = -1;

    /// <summary>What this turn teaches instead of its planned steps, because a bonus star can be used.</summary>
    private TutorialStepDescription? starStep;

    /// <summary>Waits for the moment to show the steps of the turn.</summary>
    private Routine? coming;

    private Routine? beginning;

    /// <summary>The cells between which the showing step asks for a move; none when a tap ends it.</summary>
    private CellView[] moveCells = [];

    /// <summary>The board is lit for the armed hammer.</summary>
    private bool isHammerShown;

    /// <summary>A step is being shown; the player can only do what it asks for.</summary>
    public bool IsActivate { get; private set; }

    /// <summary>The board shows itself before the first step, and no move may be made yet.</summary>
    public bool IsBeginning => beginning is { IsRunning: true };

    /// <summary>What the showing step points at on the panel.</summary>
    public TutorialGameStepElementHighlightedObjectType StepType { get; private set; } = TutorialGameStepElementHighlightedObjectType.None;

    /// <summary>The swap or double tap that this turn's lesson asks for, shown or about to be: who plays by machine makes it too.</summary>
    public (CellView From, CellView To)? WantedMove => (starStep is null ? StepsOf(GameControllerBase.Instance.CurrentTurn) : [starStep])
        .Select(StepOnBoard.MoveOf).FirstOrDefault(static move => move is not null);

    // The level begins

    public void Prepare(TutorialDescription? tutorial)
    {
        m_description = tutorial ?? new();
        activities = m_description.m_GlobalSettings?.m_BonusesActivity ?? [];
        m_monitors.Clear();
        m_monitors.AddRange(m_description.m_Monitors ?? []);
    }

    /// <summary>Play begins; the first step comes a moment later.</summary>
    public void Init()
    {
        UiController.Instance.m_TutorialBordersView.Node.WorldPosition = UiController.Instance.m_GameFieldView.Node.WorldPosition;
        beginning = Run(Begin());

        IEnumerator<Wait> Begin()
        {
            yield return Wait.Seconds(FirstStepDelay);
            TryUpdate();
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
        stepsOfTurn.Clear();
        starStep = TakeStarStep();
        foreach (TutorialStepDescription step in starStep is null ? StepsOf(turn) : [starStep])
            stepsOfTurn.Enqueue(step);
        coming?.Stop();
        if (stepsOfTurn.Count > 0)
            coming = Run(BeginWhenAllRests());
    }

    /// <summary>The player has done what the step asked for.</summary>
    public void FinishTutorialStep()
    {
        note.LetGo();
        if (coming is { IsRunning: true })
        {
            // Whoever moves before the words come knows the move; notes are shown all the same.
            coming.Stop();
            TutorialStepDescription[] notes = [.. stepsOfTurn.Where(IsNote)];
            stepsOfTurn.Clear();
            ClearHighlights();
            Array.ForEach(notes, step => ShowNote(step, []));
            return;
        }
        if (!IsActivate)
        {
            // What a note has pointed at; the armed hammer shows its own.
            if (!isHammerShown)
                ClearHighlights();
            return;
        }
        IsActivate = false;
        moveCells = [];
        StepType = TutorialGameStepElementHighlightedObjectType.None;
        m_continueText.ShowSoftly(false);
        ClearHighlights();
        ShowNext();
    }

    /// <summary>The board has changed, or refused a move: a step whose move can't be made any more must not hold up the level.</summary>
    public void EndImpossibleStep()
    {
        if (IsActivate && !StepOnBoard.CanMoveBetween(moveCells))
            FinishTutorialStep();
    }

    private static bool IsNote(TutorialStepDescription step) => !step.m_CreateFade && !step.m_PressToContinue
        && !Array.Exists(step.m_HighlightedCells ?? [], static cell => cell.m_CellType == HighlightedCellType.Active);

    private IEnumerable<TutorialStepDescription> StepsOf(int someTurn) =>
        GameController.Level.IsFamiliar ? [] : (m_description.m_Steps ?? []).Where(step => step.m_GameStepId == someTurn.ToString());

    private TutorialStepDescription? TakeStarStep()
    {
        foreach (StarMonitorSettingsDescription monitor in m_monitors)
            if (monitor.m_GameStepId <= turn && StarMonitor.FindStep(monitor) is { } step)
            {
                m_monitors.Remove(monitor);
                return step;
            }
        return null;
    }

    private IEnumerator<Wait> BeginWhenAllRests()
    {
        bool stopsPlay = !stepsOfTurn.All(IsNote);
        if (stopsPlay)
        {
            // No move may spoil what the steps speak of.
            spotlight.Begin(isDark: false);
            spotlight.TakesAllTouches = true;
        }
        for (float time = 0; time < LongestFlight && !GameControllerBase.TargetController.AreVisualStatesUpdated(); time += Time.Delta)
            yield return Wait.Frame;
        yield return Wait.Seconds(Silence);
        if (stopsPlay)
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
        List<(CellView Cell, bool IsOpen)> shown = StepOnBoard.FindCells(step);
        CellView[] open = step.m_PressToContinue ? [] : [.. shown.Where(static cell => cell.IsOpen).Select(static cell => cell.Cell)];
        if (!StepOnBoard.CanMoveBetween(open) || shown.Count == 0 && step.m_HighlightedCells is { Length: > 0 })
        {
            ShowNext();
            return;
        }
        if (IsNote(step))
        {
            ShowNote(step, [.. shown.Select(static cell => cell.Cell)]);
            ShowNext();
            return;
        }
        note.Hide();
        IsActivate = true;
        moveCells = open;
        m_continueText.ShowSoftly(step.m_PressToContinue);
        spotlight.Begin(step.m_CreateFade);
        spotlight.TakesAllTouches = step.m_PressToContinue;
        if (shown.Count > 0)
            spotlight.Show(shown);
        Node[] parts = [.. (step.m_HighlightedObjects ?? []).Select(Highlight).OfType<Node>()];
        foreach (TutorialSingleArrowDescription arrow in step.m_SingleArrows ?? [])
            pointers.PointAt(StepOnBoard.CellAt(arrow.m_RowToPoint, arrow.m_ColumnToPoint), arrow.m_Side, arrow.m_ClickFinger);
        foreach (TutorialDoubleArrowDescription arrow in step.m_DoubleArrows ?? [])
            pointers.ShowMove(StepOnBoard.CellAt(arrow.m_FirstElementY, arrow.m_FirstElementX), StepOnBoard.CellAt(arrow.m_SecondElementY, arrow.m_SecondElementX));
        if (StepOnBoard.MoveOf(step) is var (charged, same) && charged == same)
            pointers.ShowDoubleTap(charged);
        if (step.m_Dialog is { m_PreviewText: not "" } words)
            dialog.Show(TextOf(words), new(words.m_PercentX, words.m_PercentY), words.m_flip, shown.Select(static cell => cell.Cell.Node).Concat(parts).Append(m_continueText.Node));
        else
            dialog.Hide();
    }

    private void ShowNote(TutorialStepDescription step, CellView[] cells)
    {
        ClearHighlights();
        if (cells.Length > 0)
            spotlight.Frame(cells);
        Node[] parts = [.. (step.m_HighlightedObjects ?? []).Select(panel.Find).OfType<Node>()];
        Array.ForEach(parts, PointAt);

        // A line about the panel has little room near it, and the exits matter less then.
        Node[] kept = parts.Length > 0 ? panel.KeptInSight(null) : [.. panel.KeptInSight(null), .. GameControllerBase.CatchersController.Pictures];
        note.Show(TextOf(step.m_Dialog ?? new()), [.. cells.Select(static cell => cell.Node), .. parts], kept);
    }

    private static string TextOf(TutorialStepDialogDescription words) => LocalizationAdapter.GetTutorialString(words.m_LocalizationId, words.m_PreviewText);

    /// <returns>What is shown; null when the level doesn't have it.</returns>
    private Node? Highlight(TutorialGameStepElementHighlightedObjectType kind)
    {
        Node? element = panel.Find(kind);
        if (element == null)
            return null;
        StepType = kind;
        if (!element.Object.IsActiveInScene)
            return null;
        spotlight.Show(element, isOpen: kind == TutorialGameStepElementHighlightedObjectType.BombBonus);
        PointAt(element);
        return element;
    }

    private void PointAt(Node? partOfPanel)
    {
        if (partOfPanel != null && partOfPanel.Object.IsActiveInScene)
            pointers.PointAt(partOfPanel, panel.KeptInSight(partOfPanel));
    }

    /// <summary>Whether the player may move this cell's element now.</summary>
    public bool IsClickAllowedForCell(CellView cell) => !IsActivate || spotlight.IsOpen(cell);

    /// <summary>A tap ends a step that asks for nothing else, once its words can be read.</summary>
    void IPointerClick.OnPointerClick(Touch touch)
    {
        if (!IsActivate || !spotlight.TakesAllTouches || dialog.IsOpening)
            touch.ForgoClick();
        else if (!touch.IsSecondClick)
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
        note.LetGo();
        ClearHighlights();
        spotlight.Begin(isDark: true);
        spotlight.Show(GameControllerBase.GameFieldController
            .FindCells(static cell => cell.FeelsHammer()).Select(static cell => (cell, true)));
        spotlight.Show(panel.Find(TutorialGameStepElementHighlightedObjectType.BombBonus)!, isOpen: true);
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
        starStep = null;
        turn = -1;
        FinishTutorialStep();
        ClearBombEffect();
        dialog.Hide();
        note.Object.SetActive(false);
    }

    private void ClearHighlights()
    {
        spotlight.End();
        pointers.Clear();
    }
}
