namespace Quarrowfall.Town.Land.View;

/// <summary>What the player can see of the town's ground: parts of it lie behind houses and trees, or under the clouds.</summary>
public sealed class Sight(Map map)
{
    /// <summary>Cells over which the darkness hangs beyond its own ground, before whatever stands behind it.</summary>
    private const int DarknessReach = 3;

    /// <summary>Looked at of a thing: so many points across and upwards, as far as it is painted there.</summary>
    private const int Across = 5, Upwards = 6;

    /// <summary>Whoever stands this many cells away is too far to hide anything.</summary>
    private const int FarAway = 9;

    /// <summary>So much of a house may be covered.</summary>
    private const float MostHidden = 0.2f;

    /// <summary>The cell itself, and the way to those who stand before it.</summary>
    private static readonly (int X, int Y)[] Sides = [(0, 0), (-1, 0), (0, -1)];

    /// <summary>Where each picture of the town is painted takes some milliseconds to find out. Whoever will ask soon lets it be done before, one in each frame.</summary>
    public IEnumerator<Wait> GetReady()
    {
        foreach (Sprite picture in map.MapObjectsController.Objects.Select(static thing => thing.CurrentLevel.Picture.Sprite!).Distinct().ToArray())
        {
            SpriteShape.Of(picture);
            yield return Wait.Frame;
        }
    }

    /// <summary>No cloud hangs before the cell.</summary>
    public bool IsLit(Cell cell) => Sides.All(side => map.MapCellsController.IsOpen(cell.Plus(side.X * DarknessReach, side.Y * DarknessReach)));

    /// <summary>Something that stands further in front covers one of the points.</summary>
    public bool IsHidden(float depth, params Vector2[] points) => map.MapObjectsController.Objects.Any(thing => thing.Node.LocalPosition.Z < depth && points.Any(point => Covers(thing, point)));

    /// <summary>Tells of points of something whether nothing covers them that stands further in front.</summary>
    public Predicate<Vector2> PastAllBefore(MapObject seen)
    {
        MapObject[] before = [.. WhatStandsBefore(seen, seen.Cell)];
        return point => !Array.Exists(before, thing => Covers(thing, point));
    }

    /// <summary>How much of something would be seen if it stood on a cell, from 0 to 1.</summary>
    public float ShareInSight(MapObject seen, Cell cell)
    {
        if (!IsLit(cell) || !IsLit(cell.Plus(seen.columns - 1, seen.rows - 1)))
            return 0;
        List<Vector2> points = [.. PointsOf(seen, cell)];
        int all = points.Count;
        foreach (MapObject thing in WhatStandsBefore(seen, cell))
            points.RemoveAll(point => Covers(thing, point));
        return points.Count / (float)all;
    }

    /// <summary>Whether something on a cell would stand before a house and take much of it from the player's eyes.</summary>
    public bool WouldHideHouse(MapObject template, Cell cell)
    {
        float depth = template.DepthAt(cell);
        return map.MapObjectsController.Objects.Any(house => house != template && house.selectable && !house.isDecoration && !house.IsFlat
            && house.Node.LocalPosition.Z > depth && IsNear(house, cell)
            && PointsOf(house, house.Cell).Average(point => Covers(template, cell, point) ? 1f : 0) > MostHidden);
    }

    /// <summary>What would hide something that stands on a cell, or a part of it.</summary>
    public IEnumerable<MapObject> WhatHides(MapObject hidden, Cell cell)
    {
        Vector2[] points = [.. PointsOf(hidden, cell)];
        return WhatStandsBefore(hidden, cell).Where(thing => points.Any(point => Covers(thing, point)));
    }

    private IEnumerable<MapObject> WhatStandsBefore(MapObject one, Cell cell)
    {
        float depth = one.DepthAt(cell);
        return map.MapObjectsController.Objects.Where(thing => thing != one && thing.Node.LocalPosition.Z < depth && IsNear(thing, cell));
    }

    private static bool IsNear(MapObject thing, Cell cell) => Math.Abs(thing.Cell.X - cell.X) < FarAway && Math.Abs(thing.Cell.Y - cell.Y) < FarAway;

    private static SpriteShape ShapeOf(MapObject thing) => SpriteShape.Of((thing.CurrentLevel != null ? thing.CurrentLevel : thing.FirstLevel).Picture.Sprite!);

    private static IEnumerable<Vector2> PointsOf(MapObject thing, Cell cell)
    {
        Rect picture = thing.PictureAt(cell);
        SpriteShape shape = ShapeOf(thing);
        for (int x = 1; x <= Across; x++)
            for (int y = 1; y <= Upwards; y++)
                if (new Vector2(x / (Across + 1f), y / (Upwards + 1f)) is var part && shape.Contains(part))
                    yield return picture.Min + picture.Size * part;
    }

    private static bool Covers(MapObject thing, Vector2 point) => Covers(thing, thing.Cell, point);

    /// <summary>Whether its picture would lie there if it stood on a cell.</summary>
    private static bool Covers(MapObject thing, Cell cell, Vector2 point)
    {
        Rect picture = thing.PictureAt(cell);
        return picture.Contains(point) && ShapeOf(thing).Contains((point - picture.Min) / picture.Size);
    }
}
