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

    /// <summary>Changes as soon as something stands somewhere else, or is gone.</summary>
    public int Version { get; internal set; }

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
    private bool IsFreeOnSquare(Cell cell)
    {
        MapObject? there = GetObject(cell);
        return there != null && there.IsFlat && IsOnSquare(cell);
    }

    private bool IsOnSquare(Cell cell) => cell.Plus(1 - LeastSquare, 1 - LeastSquare).To(cell).Any(IsPaved);

    private bool IsPaved(Cell corner) => corner.To(corner.Plus(LeastSquare - 1, LeastSquare - 1)).All(cell => GetRoad(cell) != null);

    /// <summary>Whether something of a template has room, with this as its nearest cell.</summary>
    public bool CanPlaceBuildInCell(Cell cell, MapObject template) => template.CellsAt(cell).All(CanBuildOn);

    /// <summary>The same for what the player puts down himself.</summary>
    public bool CanPutDown(Cell cell, MapObject held) => held.CellsAt(cell).All(own => IsFreeFor(own, held));

    /// <summary>Decorations have room on squares, too.</summary>
    public bool IsFreeFor(Cell cell, MapObject held) => CanBuildOn(cell) || held.isDecoration && !held.IsFlat && IsOpen(cell) && IsFreeOnSquare(cell);

    public bool CanBuildOn(Cell cell) => GetCell(cell) is { CanBeCovered: true } && IsOpen(cell);

    private static Cell[] Around(Cell middle) => [middle.Plus(1, 0), middle.Plus(-1, 0), middle.Plus(0, 1), middle.Plus(0, -1)];
}
