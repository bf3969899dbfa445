using Citizens;
using Quarrowfall.Town.Land.Colours;
using Quarrowfall.Town.Land.Ground;

namespace Quarrowfall.Town.Land.Roads;

/// <summary>Leads a road that touches a building up to its door: straight, or along the wall from the corner that the road comes to.</summary>
public sealed class MapObjectRoadConnection : Component
{
    private const float FadeTime = 0.2f;

    private MapObject building = null!;
    private SceneObject? paving;

    /// <summary>From the road to the door; the first cell is the road's. Empty when none comes.</summary>
    private List<Cell> way = [];

    /// <summary>Where the door is along the wall that looks to the lower left.</summary>
    private int DoorRow => building.Get<MapObjectNavigationGrid>() is { } place ? place.DoorRow : building.rows / 2;

    /// <summary>It has to be there before the building gets its light, of which this takes its share.</summary>
    internal static MapObjectRoadConnection? AddTo(MapObject building)
    {
        if (!building.isNeedRoadConnect)
            return null;
        SceneObject added = new("way_to_door", building.Node);
        added.Add<MapObjectSharedLevels>();
        MapObjectRoadConnection made = added.Add<MapObjectRoadConnection>();
        made.building = building;
        return made;
    }

    /// <summary>Whether the road on one cell leads on into the building on another.</summary>
    internal bool Joins(Cell road, Cell house) => way is [var from, var first, ..] && from == road && first == house;

    /// <summary>The roads around the building are others now, or it has risen from its ruins.</summary>
    internal void LeadToDoor()
    {
        List<Cell> next = building.CurrentLevel.level > 0 && !building.newCreated ? FindWay() : [];
        if (next.SequenceEqual(way))
            return;
        List<Cell> before = way;
        way = next;
        foreach (Road road in before.Take(1).Concat(next.Take(1)).Select(end => Road.At(building.Map, end)).OfType<Road>())
            road.Join();
        Pave();
    }

    /// <summary>The shortest: the roads at the door's wall come first, then those at its ends.</summary>
    private List<Cell> FindWay()
    {
        int door = DoorRow;
        return Enumerable.Range(0, building.rows).Select(row => (From: building.Cell.Plus(-1, row), Row: row))
            .Append((From: building.Cell.Plus(0, -1), Row: 0)).Append((From: building.Cell.Plus(0, building.rows), Row: building.rows - 1))
            .Where(start => Road.At(building.Map, start.From) != null)
            .OrderBy(start => Math.Abs(start.Row - door))
            .Select(start => (List<Cell>)[start.From, .. Along(start.Row, door).Select(row => building.Cell.Plus(0, row))])
            .FirstOrDefault([]);
    }

    private static IEnumerable<int> Along(int from, int to) => Enumerable.Range(0, Math.Abs(to - from) + 1).Select(step => from + step * Math.Sign(to - from));

    private void Pave()
    {
        if (paving != null)
            Fade(paving, 1, 0);
        paving = null;
        if (way.Count == 0)
            return;
        paving = new("paving", Node);

        // On the ground, behind everything that stands there.
        paving.Node.LocalPosition = new(0, 0, -building.Node.LocalPosition.Z);
        string prefix = Road.At(building.Map, way[0])!.Prefix;
        foreach (Cell cell in way.Skip(1))
        {
            SceneObject piece = new("piece", paving.Node);
            piece.Node.LocalPosition = new(cell.Position - building.Cell.Position, 0);
            TownPicture picture = piece.Add<TownPicture>();
            picture.LiesOnGround = true;
            picture.Sprite = Resources.Load<Sprite>(TileJoins.NameOf(prefix, cell, way.Contains));
        }
        if (building.Map.IsSeen)
            Fade(paving, 0, 1);
    }

    private static void Fade(SceneObject paving, float from, float to)
    {
        TownPicture[] pieces = [.. paving.GetAllInChildren<TownPicture>()];
        Tween.Stop(paving);
        Tween.Value(FadeTime).From(from).To(to).Target(paving).OnUpdate(alpha => Array.ForEach(pieces, piece => piece.Alpha = alpha)).OnComplete(() =>
        {
            if (to == 0)
                paving.Destroy();
        }).Start();
    }
}
