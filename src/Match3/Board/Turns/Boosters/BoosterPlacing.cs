using static MatchGame.BoardSteps;

namespace MatchGame;

/// <summary>Puts the elements of boosters on the board, each in a cell of its own.</summary>
public abstract class BoosterPlacing : BasePartLogic
{
    private readonly List<(CellView Cell, SuperElementType Type)> supers = [];

    /// <summary>Cells that one of the boosters has taken.</summary>
    protected List<CellView> UsedCells { get; } = [];

    public override IEnumerator<Wait> Play()
    {
        ChoosePlaces();
        foreach ((CellView cell, SuperElementType type) in supers)
        {
            cell.EmptyCell(KillBy.None, false);
            SuperCells.CreateSuperCell(cell, type);
        }
        yield return ChangesShown();
    }

    protected abstract void ChoosePlaces();

    /// <summary>On a random plain element, as long as there is one.</summary>
    protected void PlaceSuper(SuperElementType type)
    {
        if (TryTake(SuperCells.GetCellsToPlaceSuperCell(UsedCells), out CellView cell))
            supers.Add((cell, type));
    }

    protected void PlaceStar(List<CellView>? victims)
    {
        if (TryTake(victims ?? [], out CellView cell))
            GameControllerBase.StarBonusController.PlaceOnField(cell);
    }

    private bool TryTake(List<CellView> cells, out CellView cell)
    {
        cell = cells.TakeRandom()!;
        if (cell == null)
            return false;
        UsedCells.Add(cell);
        return true;
    }
}
