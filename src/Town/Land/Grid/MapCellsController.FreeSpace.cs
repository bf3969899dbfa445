namespace Quarrowfall.Town.Land.Grid;

/// <summary>Where the town has room for something new.</summary>
public sealed partial class MapCellsController
{
    /// <summary>So much of a thing has to be seen for its place to count as free.</summary>
    private const float LeastInSight = 0.8f;

    /// <summary>
    /// The free place nearest to what the player looks at, in plain sight and before no house; where there is none, the one where most is seen.
    /// A full town gives a place that is taken.
    /// </summary>
    public Cell FindFreeSpaceAroundCameraViewCenter(MapObject template) => FindFreeSpaceAround(map.mapPanZoom.Position, template);

    /// <inheritdoc cref="FindFreeSpaceAroundCameraViewCenter"/>
    public Cell FindFreeSpaceAround(Vector2 centre, MapObject template)
    {
        (Cell Place, float InSight) best = (Cell.At(centre), -1);
        foreach (Cell cell in cells.Keys.Where(cell => CanPlaceBuildInCell(cell, template))
            .OrderBy(cell => Vector2.DistanceSquared(cell.Position + template.Middle, centre)))
        {
            float inSight = map.Sight.ShareInSight(template, cell);
            if (inSight >= LeastInSight && !map.Sight.WouldHideHouse(template, cell))
                return cell;
            if (inSight > best.InSight)
                best = (cell, inSight);
        }
        return best.Place;
    }
}
