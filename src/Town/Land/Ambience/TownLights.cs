using Quarrowfall.Town.Land.Objects;

namespace Quarrowfall.Town.Land.Ambience;

/// <summary>Where light shines when it gets dark over the town: from windows and lanterns.</summary>
internal static class TownLights
{
    /// <summary>How far light shines from a house for each of its cells, and from a lantern, whose light is so far below its top.</summary>
    private const float HouseLight = 0.8f, LanternLight = 1, LanternTop = 0.24f;

    /// <summary>Parts of the names of all that shines.</summary>
    private static readonly string[] Lamps = ["lantern", "lamp", "light"];

    public static List<(Vector2 Place, float Size)> Of(Map map)
    {
        List<(Vector2, float)> lights = [];
        foreach (MapObject thing in map.MapObjectsController.Objects.Where(static thing => !thing.broken && thing.CurrentLevel.level > 0))
            if (thing.isNeedRoadConnect)
                lights.Add((thing.Cell.Position + thing.Middle, thing.columns * HouseLight));
            else if (Array.Exists(Lamps, lamp => thing.identifier.Contains(lamp, StringComparison.Ordinal)))
                lights.Add((new(thing.Cell.Position.X, thing.PictureAt(thing.Cell).Top - LanternTop), LanternLight));
        return lights;
    }
}
