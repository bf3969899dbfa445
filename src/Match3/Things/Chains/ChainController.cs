/*
 * Finds chains by comparing a cell's row and column with both ends stored in each ChainModel.
 * Chains enter through AddChain and stay listed until RemoveChain or Clear. The list is searched
 * in order, so the first chain added over a cell is the one found.
 */
namespace MatchGame;

/// <summary>The chains of the level, each over two neighbouring cells.</summary>
public sealed class ChainController
{
    private readonly List<ChainView> m_Chains = [];

    public void AddChain(ChainView chain) => m_Chains.Add(chain);

    /// <summary>The chain over a cell, or none.</summary>
    public ChainView? GetChain(CellView cell) => cell == null ? null : m_Chains.Find(chain => IsFirst(chain, cell) || IsSecond(chain, cell));

    /// <summary>The cell that a chain holds beside this one.</summary>
    public CellView GetAnotherCell(ChainView chain, CellView cell)
    {
        ChainModel model = chain.ChainModel;
        GameFieldController board = GameControllerBase.GameFieldController;
        // The cell must be one of the chain's two: any cell that isn't the first end gets the
        // first end as its answer.
        return IsFirst(chain, cell)
            ? board[model.SecondElementRow, model.SecondElementColumn]
            : board[model.FirstElementRow, model.FirstElementColumn];
    }

    /// <summary>
    /// Only takes the chain off the list; its scene object stays until KillChainTask has shown the
    /// break.
    /// </summary>
    public void RemoveChain(ChainView chain) => m_Chains.Remove(chain);

    public void PlayShakeChainAnimation(CellView cell)
    {
        ChainView? chain = GetChain(cell);
        if (chain != null)
            chain.PlayShakeAnimation();
    }

    public void Clear()
    {
        m_Chains.ForEach(static chain => chain.Object.Destroy());
        m_Chains.Clear();
    }

    private static bool IsFirst(ChainView chain, CellView cell) =>
        chain.ChainModel.FirstElementRow == cell.CellModel.m_row && chain.ChainModel.FirstElementColumn == cell.CellModel.m_column;

    private static bool IsSecond(ChainView chain, CellView cell) =>
        chain.ChainModel.SecondElementRow == cell.CellModel.m_row && chain.ChainModel.SecondElementColumn == cell.CellModel.m_column;
}
