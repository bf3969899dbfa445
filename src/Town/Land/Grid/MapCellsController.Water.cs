namespace Quarrowfall.Town.Land.Grid;

/// <summary>The town's ponds.</summary>
public sealed partial class MapCellsController
{
    /// <summary>The cells away from the banks, and from what stands in the water, in the pond that lies nearest to a place.</summary>
    public IReadOnlyList<Cell> FindDeepWater(Vector2 place)
    {
        HashSet<Cell> water = [.. Cells.Where(static info => info.IsUnavailable).Select(static info => info.Cell)];
        water.ExceptWith(map.MapObjectsController.Objects.Where(static thing => !thing.IsFlat).SelectMany(static thing => thing.Footprint));
        if (water.Count == 0)
            return [];
        List<Cell> pond = [water.MinBy(cell => Vector2.DistanceSquared(cell.Position, place))];
        HashSet<Cell> known = [.. pond];
        for (int i = 0; i < pond.Count; i++)
            pond.AddRange(Around(pond[i]).Where(next => water.Contains(next) && known.Add(next)));
        return [.. pond.Where(cell => Around(cell).All(water.Contains))];
    }
}
