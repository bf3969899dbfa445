namespace Quarrowfall.Town.Land.Roads;

/// <summary>Knows where the town's roads lead from the player's house.</summary>
public sealed class MapRoadPathFinder(Map map)
{
    public const string Home = "b_playerHouse";

    private readonly HashSet<Cell> reached = [];

    public bool LeadSomewhere => reached.Count > 0;

    /// <summary>Follows all roads anew. They lead nowhere while the house is a ruin.</summary>
    public void Search()
    {
        reached.Clear();
        MapObject? home = map.MapObjectsController.FindExistingObject(Home);
        if (home == null || home.CurrentLevel.level == 0)
            return;
        Stack<Cell> ahead = new(RoadsAround(home.Cell, home.columns, home.rows));
        while (ahead.TryPop(out Cell cell))
            if (reached.Add(cell))
                foreach (Cell next in RoadsAround(cell, 1, 1))
                    ahead.Push(next);
    }

    public bool IsConnected(MapObject building) => RoadsAround(building.Cell, building.columns, building.rows).Any(reached.Contains);

    private IEnumerable<Cell> RoadsAround(Cell corner, int columns, int rows) => Around(corner, columns, rows).Where(cell => map.MapCellsController.GetRoad(cell) != null);

    /// <summary>The cells along the four sides of a rectangle.</summary>
    private static IEnumerable<Cell> Around(Cell corner, int columns, int rows)
    {
        for (int x = 0; x < columns; x++)
        {
            yield return corner.Plus(x, -1);
            yield return corner.Plus(x, rows);
        }
        for (int y = 0; y < rows; y++)
        {
            yield return corner.Plus(-1, y);
            yield return corner.Plus(columns, y);
        }
    }
}
