using System.Globalization;

namespace Quarrowfall.Town.Land.Ambience;

/// <summary>Where light shines when it gets dark over the town: from windows, lanterns, and whatever else is lit in its picture.</summary>
internal sealed class TownLights(Map map)
{
    /// <summary>How far light shines from a house without lit windows, for each of its cells.</summary>
    private const float HouseLight = 0.8f;

    /// <summary>How far a star shines that swims in the lake.</summary>
    private const float StarLight = 1;

    /// <summary>The lights in each picture, as resources/town/lights.txt tells them: their places and reach as parts of it.</summary>
    private static readonly Lazy<Dictionary<string, Vector3[]>> InPictures = new(static () => Read(Resources.Load<string>("town/lights")!));

    /// <summary>Their places and how far they shine.</summary>
    public List<(Vector2 Place, float Size)> All { get; private set; } = [];

    /// <summary>Looks for them, in each frame at one thing: so they light up one after another.</summary>
    public IEnumerator<Wait> Find()
    {
        List<(Vector2 Place, float Size)> found = [];
        if (All.Count == 0)
            All = found;
        foreach (MapObject thing in map.MapObjectsController.Objects.ToArray())
            if (thing != null && !thing.broken && thing.CurrentLevel.level > 0 && AddOf(thing, found))
                yield return Wait.Frame;
        All = found;
    }

    private bool AddOf(MapObject thing, List<(Vector2 Place, float Size)> found)
    {
        BathingStars? stars = thing.Object.GetInChildren<BathingStars>();
        if (stars != null)
            found.AddRange(stars.Places.Select(static place => (place, StarLight)));
        if (InPictures.Value.TryGetValue(thing.CurrentLevel.Picture.Sprite!.Path, out Vector3[]? lights))
        {
            Rect picture = thing.PictureAt(thing.Cell);
            Predicate<Vector2> isSeen = map.Sight.PastAllBefore(thing);
            found.AddRange(lights.Select(light => (Place: picture.Min + picture.Size * light.AsVector2(), Size: picture.Width * light.Z)).Where(light => isSeen(light.Place)));
            return true;
        }
        if (thing.isNeedRoadConnect)
            found.Add((thing.Cell.Position + thing.Middle, thing.columns * HouseLight));
        return false;
    }

    private static Dictionary<string, Vector3[]> Read(string list) => list.Split('\n').Select(static line => line.Split(": ")).Where(static line => line.Length == 2)
        .ToDictionary(static line => "town/" + line[0], static line => Array.ConvertAll(line[1].Split(", "), ReadLight));

    private static Vector3 ReadLight(string text)
    {
        float[] numbers = Array.ConvertAll(text.Split(' '), static number => float.Parse(number, CultureInfo.InvariantCulture));
        return new(numbers[0], numbers[1], numbers[2]);
    }
}
