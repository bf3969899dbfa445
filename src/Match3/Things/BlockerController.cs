namespace MatchGame;

/// <summary>The way by which matches, blasts and boosters hit a cell: what blocks it takes the hit for its element.</summary>
public sealed class BlockerController : Component
{
    public ChainController ChainController { get; } = new();

    public bool IsCellUnderBlocker(CellView cell) => ChainController.GetChain(cell) != null;

    public void ChangeBlockersLevels(CellView cell, KillBy killType, bool isSaveVisualStates)
    {
        if (!cell.CellModel.IsHole() && !TryChangeAllBlockersLevels(cell, Request(cell, isSaveVisualStates)))
            cell.EmptyCell(killType, isSaveVisualStates);
    }

    /// <summary>Lets a cell feel the hammer, which spares less than other hits.</summary>
    public void ChangeBlockersLevelsByBomb(CellView cell, bool isSaveVisualStates)
    {
        if (!cell.CellModel.IsHole() && !TryChangeAllBlockersLevels(cell, Request(cell, isSaveVisualStates)))
            cell.BombEmptyCell(isSaveVisualStates);
    }

    public void Clear() => ChainController.Clear();

    /// <summary>Offers a hit to the cell's chain; false when there is none.</summary>
    public bool TryChangeAllBlockersLevels(CellView cell, CellView.KillEnemyParams request)
    {
        ChainView? chain = ChainController.GetChain(cell);
        if (chain == null)
            return false;
        if (chain.TryKill(request))
            ChainController.RemoveChain(chain);
        if (request.VisualState is { } state)
            cell.VisualStates.Add(state);
        return true;
    }

    private static CellView.KillEnemyParams Request(CellView cell, bool isSaveVisualStates) =>
        new(cell.CellModel.m_row, cell.CellModel.m_column, isSaveVisualStates ? new() : null);
}
