using Quests;

namespace Quarrowfall.Town.Land.Grid;

/// <summary>Where the town has room for something new.</summary>
public sealed partial class MapCellsController
{
    /// <summary>So much of a thing has to be seen for its place to count as free.</summary>
    private const float LeastInSight = 0.8f;

    /// <summary>So much farther off a place may lie where nothing has to go for a thing; and twice as far one that it won't have to leave for the story, and where it is in nobody's way.</summary>
    private const float Detour = 6;

    /// <summary>
    /// The free place nearest to what the player looks at, in plain sight and before no house; where there is none, the one where most is seen.
    /// A full town gives one that is taken only by what the player has bought and can keep: a reward sends that into the stock.
    /// </summary>
    public Cell FindFreeSpaceAroundCameraViewCenter(MapObject template) => FindFreeSpaceAround(map.mapPanZoom.Position, template);

    /// <inheritdoc cref="FindFreeSpaceAroundCameraViewCenter"/>
    /// <param name="isHeld">The player puts it down himself, and may do so on a square, too.</param>
    public Cell FindFreeSpaceAround(Vector2 centre, MapObject template, bool isHeld = false)
    {
        HashSet<Cell> claimed = StoryGround.Find(map, GameQuestsSingleton.Instance.QuestsManager);
        Cell[] places = [.. cells.Keys.Where(cell => isHeld ? CanPutDown(cell, template) : CanPlaceBuildInCell(cell, template))];
        bool isFull = places.Length == 0;
        if (isFull)
            places = [.. cells.Keys.Where(cell => template.CellsAt(cell).All(CanBeCleared))];
        (Cell Place, float InSight) best = (Cell.At(centre), -1);
        foreach (Cell cell in places.OrderBy(cell => Vector2.Distance(cell.Position + template.Middle, centre) + template.CellsAt(cell).Max(DetourFrom)))
        {
            float inSight = map.Sight.ShareInSight(template, cell);
            if (inSight >= LeastInSight && !map.Sight.WouldHideHouse(template, cell))
                return cell;
            if (inSight > best.InSight)
                best = (cell, inSight);
        }
        return best.Place;

        float DetourFrom(Cell own) => claimed.Contains(own) ? 2 * Detour : isFull || IsEmpty(own) ? 0 : IsMouth(own) ? 2 * Detour : Detour;
    }

    /// <summary>A street comes into a square there: whatever stood in its way would send people round the houses.</summary>
    private bool IsMouth(Cell cell) => IsOnSquare(cell) && Around(cell).Any(next => GetRoad(next) != null && !IsOnSquare(next));

    /// <summary>What no shop sells stays: the player has won it, and would look for it in vain where it came.</summary>
    private bool CanBeCleared(Cell cell)
    {
        (MapObject? standing, MapObject? road) = (GetObject(cell), GetRoad(cell));
        return CanBuildOn(cell) || IsOpen(cell) && standing != null && standing.storable && standing.FirstLevel.Cost.ShowInStore && (road == null || road.storable);
    }
}
