namespace Citizens;

/// <summary>
/// Where people meet at a building: two stand face to face on free ground near its door, each coming from his side.
/// </summary>
public sealed class MapObjectMeetingNavigationGrid(MapObjectNavigationGrid building, MapMinionNavigation ground)
{
    /// <summary>Cells that one comes walking, where the ground allows it.</summary>
    private const int LongestWay = 5;

    /// <summary>Cells from the door to the best middle between the two, and how far the middle may be from there.</summary>
    private const int BeforeDoor = 3, Farthest = 16;

    public enum MeetingNavCellType
    {
        NonPath = 0,

        /// <summary>From the upper left; ends on the left.</summary>
        Path1 = 1,

        /// <summary>From the lower right; ends on the right.</summary>
        Path2 = 2,
    }

    public Vector2 BuildingPosition => building.Place.Cell.Position + building.Place.Middle;

    /// <summary>The middle between the two: as near to the door as there is room for them and nothing hides them from the player. Null when there is no such place.</summary>
    public NavCell? Middle => building.Door.Plus(0, -BeforeDoor).Around(Farthest)
        .Where(middle => ground.IsInSight(LeftOf(middle)) && ground.IsInSight(RightOf(middle)))
        .Select(static middle => (NavCell?)middle).FirstOrDefault();

    /// <summary>Empty where there is no room.</summary>
    public IReadOnlyList<NavCell> GetPath(MeetingNavCellType path) => Middle is not { } middle ? [] : path switch
    {
        MeetingNavCellType.Path1 => WayTo(LeftOf(middle), 1),
        MeetingNavCellType.Path2 => WayTo(RightOf(middle), -1),
        _ => [],
    };

    private static NavCell LeftOf(NavCell middle) => middle.Plus(1, -1);

    private static NavCell RightOf(NavCell middle) => middle.Plus(-1, 1);

    private List<NavCell> WayTo(NavCell end, int side)
    {
        List<NavCell> way = [end];
        while (way.Count < LongestWay && way[0].Plus(side, 0) is var before && ground.IsGround(before))
            way.Insert(0, before);
        return way;
    }
}
