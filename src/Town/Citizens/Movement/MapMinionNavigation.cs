namespace Citizens;

/// <summary>Where people can walk, and where they might want to go.</summary>
public sealed class MapMinionNavigation(Map map)
{
    private const float MiddleOfBody = 0.3f;

    /// <summary>So far around people look for a way out who are shut in.</summary>
    private const int FarthestWayOut = 16;

    private static readonly (int Rows, int Columns)[] Steps = [(1, 0), (0, 1), (-1, 0), (0, -1)];

    /// <summary>Under somebody's feet, or about to be.</summary>
    private readonly HashSet<NavCell> taken = [];

    /// <summary>The largest piece of ground that hangs together, and of which town it is.</summary>
    private HashSet<Cell> mainland = [];
    private (int Version, byte District) known = (-1, 0);

    public void Take(NavCell cell) => taken.Add(cell);

    public void Leave(NavCell cell) => taken.Remove(cell);

    public bool IsFree(NavCell cell) => !taken.Contains(cell) && IsGround(cell);

    /// <summary>Somebody can stand there, or stands there already.</summary>
    public bool IsGround(NavCell cell) => IsGround(cell.Cell);

    /// <summary>People get about the town from there. From anywhere else they would only see a yard.</summary>
    public bool IsMainland(NavCell cell)
    {
        (int, byte) now = (map.MapCellsController.Version, map.LocationsManager.CurrentLocationId);
        if (known != now)
            (known, mainland) = (now, FindMainland());
        return mainland.Contains(cell.Cell);
    }

    /// <summary>The player sees who stands there: nothing of the town covers him.</summary>
    public bool IsInSight(NavCell cell)
    {
        Vector2 feet = cell.Position;
        return IsGround(cell) && map.Sight.IsLit(cell.Cell) && !map.Sight.IsHidden(Cell.LayerAt(feet), feet, feet + new Vector2(0, MiddleOfBody));
    }

    /// <summary>A place by chance, but nothing that the player still has in the hand; null when there is none.</summary>
    public MapObjectNavigationGrid? FindDestination(bool withDoor, MapObjectNavigationGrid? except)
    {
        List<MapObjectNavigationGrid> places = [];
        foreach (MapObject mapObject in map.MapObjectsController.Objects)
            if (mapObject.Object.Get<MapObjectNavigationGrid>() is { } place && place != except && !mapObject.newCreated && (place.HasDoor || !withDoor) && !mapObject.Upgrade.Upgrading
                && map.MapCellsController.IsOpen(mapObject.Cell))
                places.Add(place);
        return places.Count == 0 ? null : places[Chance.Range(0, places.Count)];
    }

    /// <summary>The door; at a place without one a free cell beside its middle.</summary>
    public NavCell? GetTarget(MapObjectNavigationGrid place)
    {
        if (place.HasDoor)
            return place.Door;
        NavCell corner = NavCell.Of(place.Place.Cell);
        int rows = 2 * place.Place.rows, columns = 2 * place.Place.columns;
        NavCell[] sides = [corner.Plus(rows / 2, -1), corner.Plus(-1, columns / 2), corner.Plus(rows / 2, columns), corner.Plus(rows, columns / 2)];
        return Array.FindIndex(sides, IsFree) is >= 0 and int side ? sides[side] : null;
    }

    /// <summary>The free ground nearest to somebody who is shut in from which he gets about; where the player sees him appear, if there is such ground.</summary>
    public NavCell? FindWayOut(NavCell from)
    {
        NavCell[] free = [.. from.Around(FarthestWayOut).Where(cell => IsFree(cell) && IsMainland(cell))];
        return free.Length == 0 ? null : free[Math.Max(Array.FindIndex(free, IsInSight), 0)];
    }

    /// <summary>
    /// The neighbour that is nearest to the target; of several the one that chance likes. The target itself counts also when nobody can stand there,
    /// and no cell of the same way comes twice.
    /// </summary>
    public NavCell? FindStep(NavCell from, NavCell target, HashSet<NavCell>? way = null)
    {
        NavCell? best = null;
        float bestScore = float.MaxValue;
        foreach ((int rows, int columns) in Steps)
        {
            NavCell next = from.Plus(rows, columns);
            if (next == target)
                return next;
            float score = next.SquaredDistance(target) + Chance.Range(0, 0.1f);
            if (score < bestScore && way?.Contains(next) != true && IsFree(next))
                (best, bestScore) = (next, score);
        }
        return best;
    }

    private bool IsGround(Cell cell) => map.MapCellsController.IsWalkable(cell) && map.MapCellsController.IsOpen(cell);

    private HashSet<Cell> FindMainland()
    {
        HashSet<Cell> left = [.. map.MapCellsController.Cells.Select(static info => info.Cell).Where(IsGround)];
        List<Cell> largest = [];
        while (left.Count > largest.Count)
        {
            List<Cell> piece = [left.First()];
            left.Remove(piece[0]);
            for (int i = 0; i < piece.Count; i++)
                piece.AddRange(Steps.Select(step => piece[i].Plus(step.Columns, step.Rows)).Where(left.Remove));
            if (piece.Count > largest.Count)
                largest = piece;
        }
        return [.. largest];
    }
}
