using Quarrowfall.Town.Land.Objects;

namespace Quarrowfall.Town.Land.Grid;

/// <summary>Where the town has room for something new.</summary>
public sealed partial class MapCellsController
{
    private const int RangeAroundView = 20;

    /// <summary>So many cells behind a house are hidden by it.</summary>
    private const int HiddenByHouse = 4;

    /// <summary>A free place near what the player looks at, or else anywhere in the open districts, the newest first. A full town gives a place that is taken.</summary>
    public Cell FindFreeSpaceAroundCameraViewCenter(int columns, int rows)
    {
        Cell centre = Cell.At(map.mapPanZoom.Position);
        if (GetSpaceAroundCell(columns, rows, RangeAroundView, centre, out Cell place, isInView: true)
            || GetSpaceAroundCell(columns, rows, RangeAroundView, centre, out place))
            return place;
        foreach (MapCellInfo cell in cells.Values.OrderByDescending(static cell => cell.LocationId))
            if (CanPlaceBuildInCell(cell.Cell, columns, rows))
                return cell.Cell;
        return centre;
    }

    /// <summary>Looks in ever larger squares around a cell.</summary>
    /// <param name="isInView">No house may stand before the place.</param>
    public bool GetSpaceAroundCell(int columns, int rows, int range, Cell centre, out Cell place, bool isInView = false)
    {
        for (int ring = 0; ring <= range / 2; ring++)
            for (int y = -ring; y <= ring; y++)
                for (int x = -ring; x <= ring; x++)
                    if (Math.Max(Math.Abs(x), Math.Abs(y)) == ring && CanPlaceBuildInCell(centre.Plus(x, y), columns, rows)
                        && !(isInView && IsBehindHouse(centre.Plus(x, y))))
                    {
                        place = centre.Plus(x, y);
                        return true;
                    }
        place = centre;
        return false;
    }

    private bool IsBehindHouse(Cell cell)
    {
        for (int step = 1; step <= HiddenByHouse; step++)
        {
            MapObject? before = GetObject(cell.Plus(-step, -step));
            if (before != null && !before.IsFlat && !before.isDecoration && !before.isGroundObject)
                return true;
        }
        return false;
    }
}
