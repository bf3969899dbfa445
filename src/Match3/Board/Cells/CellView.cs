namespace MatchGame;

/// <summary>
/// A cell of the board: it takes the finger's presses, turns a hit on what it holds into tasks, and swaps its element with a neighbour's.
/// Hits of a blast wait in it as visual states until the blast's wave reaches the cell.
/// </summary>
public sealed partial class CellView : CellViewBase
{
    /// <summary>The cell's own picture.</summary>
    public Image Background => Get<Image>()!;

    /// <summary>The cell so many rows above and columns to the right; none outside the board.</summary>
    public CellView? Beside(int up, int right) => GameControllerBase.GameFieldController.GetCellView(CellModel.m_row + up, CellModel.m_column + right);

    /// <summary>What lies above, below, to the right and to the left, as far as the board goes.</summary>
    public IEnumerable<CellView> Neighbours() => new[] { Beside(1, 0), Beside(-1, 0), Beside(0, 1), Beside(0, -1) }.OfType<CellView>();

    /// <summary>The cell's element takes an ordinary hit, and the carpet under it too when the element gives way.</summary>
    public void EmptyCell(KillBy killType, bool isSaveVisualStates)
    {
        if (CellModel.IsHole())
            return;
        KillEnemyParams request = NewRequest(killType, isSaveVisualStates);
        GameElementBaseView? view = ElementView;
        if (view == null)
        {
            TryKillCarpet(request);
        }
        else if (view.TryKill(request))
        {
            TryKillCarpet(request);
            ElementView = null;
            view.Kill(request);
            request.VisualState?.Add(view.KillTask);
        }
        else if (view.ElementModel.CanDestroyElementUnder())
        {
            TryKillCarpet(request);
        }
        FinishRecording(request.VisualState);
    }

    /// <summary>The carpet takes the hit; the cell forgets it when that was its last.</summary>
    public void TryKillCarpet(KillEnemyParams request)
    {
        if (CarpetView != null && CarpetView.TryKill(request))
            CarpetView = null;
    }

    /// <summary>Takes an element off the board that nothing but its goal can destroy; it flies to its target.</summary>
    public void UnlockAndRemove()
    {
        GameElementBaseView view = ElementView!;
        ((LockedElement)view.ElementModel).Unlock();
        KillEnemyParams request = new(CellModel.m_row, CellModel.m_column);
        if (!view.TryKill(request))
            return;
        ElementView = null;
        view.Kill(request);
    }

    public void OnSelect()
    {
        Log.Info($"Cell: {Name} celected");
        if (!CellModel.IsHole())
            GameControllerBase.SelectElementController.Select(this);
    }

    public void OnDeselect()
    {
        if (CellModel.IsHole())
            return;
        GameControllerBase.SelectElementController.Deselect();
        Log.Info($"Cell: {Name} deselected");
    }

    private KillEnemyParams NewRequest(KillBy killType, bool isSaveVisualStates)
    {
        VisualState? state = null;
        if (isSaveVisualStates)
            VisualStates.Add(state = new());
        return new(CellModel.m_row, CellModel.m_column, state, killType);
    }

    /// <summary>An element's tasks are shown before its carpet's, and a hit that showed nothing is forgotten.</summary>
    private void FinishRecording(VisualState? state)
    {
        if (state is null)
            return;
        SetCarpetTaskLastInVisualState(state);
        if (state.Tasks.Count == 0)
            VisualStates.Remove(state);
    }

    public void SetCarpetTaskLastInVisualState(VisualState state)
    {
        if (state.Tasks.Find(static task => task is KillCarpetTask) is not { } carpetTask)
            return;
        state.Tasks.Remove(carpetTask);
        state.Tasks.Add(carpetTask);
    }
}
