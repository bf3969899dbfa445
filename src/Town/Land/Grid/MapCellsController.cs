namespace Quarrowfall.Town.Land.Grid;

/// <summary>The town's grid: what stands where, and where something may be built.</summary>
public sealed partial class MapCellsController
{
    private const int LeastSquare = 3;

    private readonly Dictionary<Cell, MapCellInfo> cells = [];
    private readonly Map map;

    public MapCellsController(Map map, IEnumerable<MapCellInfo> townCells)
    {
        this.map = map;
        foreach (MapCellInfo cell in townCells)
            cells[cell.Cell] = cell;
    }

    public IReadOnlyCollection<MapCellInfo> Cells => cells.Values;

    /// <summary>Null outside the town.</summary>
    public MapCellInfo? GetCell(Cell cell) => cells.GetValueOrDefault(cell);

    public MapObject? GetObject(Cell cell) => GetCell(cell)?.MapObject;

    /// <summary>The piece of road in a cell, whatever stands on it.</summary>
    public MapObject? GetRoad(Cell cell) => GetCell(cell)?.Road;

    public bool IsCellExisting(Cell cell) => cells.ContainsKey(cell);

    public bool IsEmpty(Cell cell) => GetCell(cell) is { IsEmpty: true };

    /// <summary>Out of the darkness.</summary>
    public bool IsOpen(Cell cell) => GetCell(cell) is { } known && known.LocationId <= map.LocationsManager.CurrentLocationId;

    /// <summary>People can go there: it is free ground, a road, or overgrown.</summary>
    public bool IsWalkable(Cell cell) => GetCell(cell) is { } known && (known.CanBeCovered || known.MapObject != null && known.MapObject.IsFlat);

    /// <summary>Decorations can stand there on the road: it is a square, at least three cells wide, and no street.</summary>
    public bool IsFreeOnSquare(Cell cell)
    {
        MapObject? there = GetObject(cell);
        if (there == null || !there.IsFlat)
            return false;
        for (int x = 1 - LeastSquare; x <= 0; x++)
            for (int y = 1 - LeastSquare; y <= 0; y++)
                if (IsPaved(cell.Plus(x, y)))
                    return true;
        return false;
    }

    private bool IsPaved(Cell corner)
    {
        for (int x = 0; x < LeastSquare; x++)
            for (int y = 0; y < LeastSquare; y++)
                if (GetRoad(corner.Plus(x, y)) == null)
                    return false;
        return true;
    }

    /// <summary>Whether something of a template has room, with this as its nearest cell.</summary>
    public bool CanPlaceBuildInCell(Cell cell, MapObject template) => template.CellsAt(cell).All(CanBuildOn);

    public bool CanBuildOn(Cell cell) => GetCell(cell) is { CanBeCovered: true } && IsOpen(cell);
}
