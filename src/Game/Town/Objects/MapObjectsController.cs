/*
 * Keeps the list of placed objects and turns it from and into save records. Load makes an object
 * from each record whose template exists and sets the others aside; ToList writes both back.
 * DestroyAll empties both lists, so Map saves before it calls that. MapObject claims and clears
 * its cells itself, and calls Remove here when it displaces ground objects.
 */
namespace Quarrowfall.Game.Town;

/// <summary>The register of everything that stands in the town.</summary>
public sealed class MapObjectsController(Map map)
{
    private const string Folder = "town/objects/";

    private readonly List<MapObject> mapObjects = [];

    /// <summary>Saved things that this version of the game doesn't know. They stay in the save.</summary>
    private readonly List<object?> unknown = [];

    public IReadOnlyList<MapObject> Objects => mapObjects;

    /// <summary>Builds the town that a save describes. The player's prestige follows from what stands there.</summary>
    public void Load(IEnumerable<object?> records)
    {
        foreach (object? record in records)
        {
            MapObject? template = record is Table known ? FindObject(known.Text("identifier")) : null;
            if (template == null || record is not Table table)
            {
                // Kept as it came, whether it is no table, has an empty identifier or names a
                // missing template, so ToList can write it back unchanged.
                unknown.Add(record);
                continue;
            }
            mapObjects.Add(MapObject.Create(map, template, new(table.Int("x"), table.Int("y")), table.Int("level", 1)));
        }
        if (unknown.Count > 0)
            Log.Warning($"{unknown.Count} things of the saved town aren't known; they are kept in the save.");
    }

    public List<object?> ToList() => [.. mapObjects.Select(static mapObject => mapObject.ToTable()), .. unknown];

    public int CountPrestige() => mapObjects.Sum(static mapObject => mapObject.CurrentLevel.prestige);

    public void DestroyAll()
    {
        // MapObject.Remove doesn't touch this list, which mustn't change while ForEach runs; the
        // controller's own Remove would.
        mapObjects.ForEach(static mapObject => mapObject.Remove());
        mapObjects.Clear();
        // Load only adds, so leftovers would be saved twice after the next one.
        unknown.Clear();
    }

    /// <summary>The template of a kind.</summary>
    public static MapObject? FindObject(string identifier) => identifier == "" || !Resources.Has<SceneObject>(Folder + identifier) ? null : Resources.Load<MapObject>(Folder + identifier);

    public MapObject? FindExistingObject(string identifier) => mapObjects.Find(mapObject => mapObject.identifier == identifier);

    public int GetBuildingCount(string identifier) => mapObjects.Count(mapObject => mapObject.identifier == identifier);

    /// <summary>
    /// Gives 0 without such an object, but also when only ruins of level 0 stand; levels 1 and 3
    /// give 3.
    /// </summary>
    public int HighestLevelOf(string identifier) =>
        mapObjects.Where(mapObject => mapObject.identifier == identifier).Select(static mapObject => mapObject.CurrentLevel.level).DefaultIfEmpty().Max();

    /// <summary>Null when there is no such template.</summary>
    public MapObject? AddObject(string identifier, Cell cell, int level)
    {
        MapObject? template = FindObject(identifier);
        if (template == null)
        {
            Log.Error($"Tried to get invalid building from AvailableObjects: {identifier}");
            return null;
        }
        // Placing it can already call Remove here, for ground objects on its cells.
        MapObject made = MapObject.Create(map, template, cell, level);
        mapObjects.Add(made);
        return made;
    }

    public void Remove(MapObject mapObject)
    {
        if (mapObjects.Remove(mapObject))
            mapObject.Remove();
    }
}
