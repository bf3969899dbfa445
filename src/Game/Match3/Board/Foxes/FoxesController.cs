/*
 * Init resolves the carpet's rows and columns to cell views, and later lookups ask that set.
 */
namespace MatchGame;

/// <summary>Keeps the carpet on which the foxes walk.</summary>
public sealed class FoxesController : Component
{
    private HashSet<CellView> _carpets = [];

    public void Init(FoxCarpetCell[]? carpets)
    {
        // Null gives an empty set; another call replaces the set instead of adding to it.
        _carpets = [.. (carpets ?? []).Select(static cell => GameControllerBase.GameFieldController.GetCellView(cell.Row, cell.Column))];
        GameControllerBase.BordersController.CreateBorders(BordersController.CellType.FoxCarpet);
    }

    public bool IsCellContainCarpet(CellView cell) => _carpets.Contains(cell);
}
