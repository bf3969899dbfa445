namespace Quarrowfall.Town.Land.Locations;

/// <summary>
/// The plan's lanes set out in the light and lead on into the dark districts. A town that is older than a lane lacks its beginning, so that comes
/// when the district opens: no house there would have a road otherwise.
/// </summary>
internal static class Lanes
{
    /// <summary>What the player has put in the way goes into his stock. Houses stay, and the lane ends before them.</summary>
    public static void LayTo(Map map, Func<MapCellInfo, bool> isInNewDistrict)
    {
        foreach (TownPlan.Street lane in TownPlan.First.Streets)
            if (lane.Cells.Any(cell => map.MapCellsController.GetCell(cell) is { } known && isInNewDistrict(known)))
                foreach (Cell cell in lane.Cells.Where(map.MapCellsController.IsOpen))
                    Lay(map, lane.Kind, cell);
    }

    public static void Lay(Map map, string road, Cell cell)
    {
        MapObject? standing = map.MapCellsController.GetObject(cell);
        if (map.MapCellsController.GetRoad(cell) != null || standing != null && !standing.isGroundObject && !standing.MakesWay)
            return;
        if (standing != null && standing.MakesWay)
            standing.Destroyable.MakeWay();
        map.MapObjectsController.AddObject(road, cell, level: 1);
    }
}
