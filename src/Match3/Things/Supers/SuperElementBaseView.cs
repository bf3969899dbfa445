namespace MatchGame;

/// <summary>
/// What all blasts share. A blast changes the board at once: its hits are recorded, then landed cell by cell, and super elements among them explode in turn.
/// Only the showing waits: each hit is a visual state of its cell until the explosion's wave reaches it.
/// </summary>
public abstract class SuperElementBaseView : GameElementBaseView
{
    private readonly List<CellView> hitCells = [];
    private readonly List<CellView> hitSupers = [];

    /// <summary>Where the blast lights up cells, in the board's own coordinates.</summary>
    private readonly List<Vector2> flashes = [];

    /// <summary>The task that plays this view's last blast.</summary>
    public BlowUpSuperCellTask? BlowUpTask { get; protected set; }

    /// <summary>What the element is worth to the star bonus.</summary>
    public abstract int GetStarBonusPoints();

    /// <summary>Shows the player what the element's blast would reach.</summary>
    public virtual void GetExplosionArea(CellView cell)
    {
    }

    /// <summary>Hides what <see cref="GetExplosionArea"/> has shown.</summary>
    public void ClearArea() => BlastPreview.Hide();

    /// <summary>Whether the blast hits a cell's element; a fence between two such cells breaks.</summary>
    public bool ContaineDeleteCell(CellView cell) => hitCells.Contains(cell);

    /// <summary>Forgets the last blast and begins the next.</summary>
    protected void BeginBlast(CellView.KillEnemyParams request)
    {
        hitCells.Clear();
        hitSupers.Clear();
        flashes.Clear();
        GameControllerBase.FenceController.AddEpicenter(CellOf(request));
    }

    /// <summary>Records one hit of the blast; a cell reached twice is hit once.</summary>
    protected void PrepareToKill(int row, int column)
    {
        CellView? cell = GameControllerBase.GameFieldController.GetCellView(row, column);
        if (cell == null || hitSupers.Contains(cell) || hitCells.Contains(cell))
            return;

        // A chain takes the hit for a super element, but not for a gun.
        bool isGun = cell.Holds(ElementType.Gun);
        bool isSuper = cell.Holds(ElementType.Super) && !GameControllerBase.BlockerController.IsCellUnderBlocker(cell);
        (isGun || isSuper ? hitSupers : hitCells).Add(cell);
        if (!isSuper && !cell.IsCellEmpty && !cell.CellModel.IsHole())
            flashes.Add(GameControllerBase.GameObjectsFactory.FromCellPosToXYpos(row, column));
    }

    /// <summary>Kills this view; its death is shown when the explosion reaches its cell.</summary>
    protected void DeleteSelf(ExplosionEffectType type, CellView.KillEnemyParams request)
    {
        CreateBlowUpTask(type, request);
        base.Kill(request);
        if (request.VisualState is not null)
            KillTask!.Suspend();
    }

    /// <summary>Adds the explosion to the next batch.</summary>
    protected void CreateBlowUpTask(ExplosionEffectType type, CellView.KillEnemyParams request)
    {
        ClearArea();
        BlowUpTask = new(this, request, type, flashes);
        GameControllerBase.TaskManager.AddTask(BlowUpTask);
    }

    /// <summary>Lands all recorded hits; the super elements come last, each with its own blast.</summary>
    protected void LandHits()
    {
        DeleteElements();
        DeleteSuperCells();
    }

    private void DeleteElements()
    {
        BlockerController blockers = GameControllerBase.BlockerController;
        FenceController fences = GameControllerBase.FenceController;
        for (int i = 0; i < hitCells.Count; i++)
        {
            CellView cell = hitCells[i];
            GameElementBaseView view = cell.ElementView!;
            ChainView? chain = blockers.ChainController.GetChain(cell);
            if (chain != null)
            {
                // A chain over two cells of the blast takes one hit, not two.
                CellView other = blockers.ChainController.GetAnotherCell(chain, cell);
                fences.DestroyFence(other, this);
                fences.DestroyFence(cell, this);
                hitCells.RemoveAll(hit => hit == cell || hit == other);
                i--;
            }
            blockers.ChangeBlockersLevels(cell, KillBy.Super, true);
            fences.DestroyFence(cell, this);
            if (view != null)
                view.KillTask?.TryChangeType(KillGameElementTaskType.DestroyByExplosion);
            foreach (VisualState state in cell.VisualStates)
                state.Tasks.ForEach(static task => task.Suspend());
        }
        fences.Clear();
    }

    private void DeleteSuperCells()
    {
        foreach (CellView cell in hitSupers)
        {
            SuperElementBaseView? super = cell.ElementView as SuperElementBaseView;

            // The second hit finds the cell empty and reaches what lies below. A gun stays in its cell and takes one hit.
            if (super != null && super.ElementModel is GameElementSuper model && model.EmptyCellAfterRemove())
                cell.EmptyCell(KillBy.Super, true);
            cell.EmptyCell(KillBy.Super, true);

            // The chained explosion begins together with the element's own end, when the wave that hit it arrives.
            if (super == null || super.KillTask is not { } killTask || super.BlowUpTask is not { } blowUp)
                continue;
            if (cell.VisualStates.Find(state => state.Tasks.Contains(killTask)) is not { } shown)
                continue;
            blowUp.Suspend();
            GameControllerBase.StarBonusController.CalculateReward(cell, shown);
            shown.Tasks.Add(blowUp);
        }
    }
}
