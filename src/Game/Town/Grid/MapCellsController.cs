namespace Quarrowfall.Game.Town;

/// <summary>Knows what stands on each cell of the town. Objects write themselves in when they are placed, and out when they leave.</summary>
public sealed class MapCellsController
{
    // The town is as wide and high on the screen as these bounds of x + y and x - y say.
    private const int LowestSum = 44, HighestSum = 129, LowestDifference = -40, HighestDifference = 60;

    private readonly Dictionary<Cell, MapObject> occupants = [];

    public static bool IsCellExisting(Cell cell) =>
        cell.X + cell.Y is >= LowestSum and <= HighestSum && cell.X - cell.Y is >= LowestDifference and <= HighestDifference;

    public MapObject? GetObject(Cell cell) => occupants.GetValueOrDefault(cell);

    public bool IsEmpty(Cell cell) => !occupants.ContainsKey(cell);

    /// <summary>People can stand there: free ground, or a road.</summary>
    public bool IsWalkable(Cell cell) => IsCellExisting(cell) && (!occupants.TryGetValue(cell, out MapObject? occupant) || occupant.IsFlat);

    public bool CanPlaceBuildInCell(Cell cell, int rows, int columns)
    {
        for (int x = 0; x < columns; x++)
            for (int y = 0; y < rows; y++)
                if (!IsCellExisting(cell.Plus(x, y)) || !IsEmpty(cell.Plus(x, y)))
                    return false;
        return true;
    }

    /// <summary>The free place that is nearest to a cell; false when the town is full.</summary>
    public bool GetSpaceAroundCell(int columns, int rows, int range, Cell centre, out Cell place)
    {
        for (int ring = 0; ring <= range; ring++)
            for (int y = -ring; y <= ring; y++)
                for (int x = -ring; x <= ring; x++)
                    if (Math.Max(Math.Abs(x), Math.Abs(y)) == ring && CanPlaceBuildInCell(centre.Plus(x, y), rows, columns))
                    {
                        place = centre.Plus(x, y);
                        return true;
                    }
        place = centre;
        return false;
    }

    internal void Set(Cell cell, MapObject occupant) => occupants.TryAdd(cell, occupant);

    internal void Clear(Cell cell, MapObject occupant)
    {
        if (occupants.TryGetValue(cell, out MapObject? known) && ReferenceEquals(known, occupant))
            occupants.Remove(cell);
    }
}
