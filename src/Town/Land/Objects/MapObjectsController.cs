using System.Text;
using Quarrowfall.Town.Land.Effects;
using Quarrowfall.Town.Land.Roads;

namespace Quarrowfall.Town.Land.Objects;

/// <summary>The register of everything that stands in the town, and of every kind that could.</summary>
public sealed partial class MapObjectsController(Map map)
{
    private const string Folder = "town/objects/", ConflictFile = "default_quest_conflict.txt";

    private readonly List<MapObject> mapObjects = [];
    private readonly MapRoadPathFinder roads = new(map);

    /// <summary>What was saved but can't be shown, because this version doesn't know it or fails at it. It stays in the save.</summary>
    private readonly List<object?> unknown = [];

    /// <summary>In the order in which they were placed, which is also that of the save.</summary>
    public IReadOnlyList<MapObject> Objects => mapObjects;

    /// <summary>All but what the player is still finding a place for.</summary>
    private IEnumerable<MapObject> Built => mapObjects.Where(static mapObject => !mapObject.newCreated);

    /// <summary>The templates of all kinds.</summary>
    public static IEnumerable<MapObject> AvailableObjects => Resources.List<SceneObject>(Folder).Select(static path => Resources.Load<MapObject>(path)!);

    /// <summary>Whether there is such a kind, without reading it.</summary>
    public static bool Exists(string identifier) => identifier != "" && Resources.Has<SceneObject>(Folder + identifier);

    /// <summary>The template of a kind.</summary>
    public static MapObject? FindObject(string identifier) => Exists(identifier) ? Resources.Load<MapObject>(Folder + identifier) : null;

    /// <summary>Builds the town that a save describes.</summary>
    public void Load(IEnumerable<object?> records)
    {
        foreach (object? record in records)
            if (!TryCreate(record))
                unknown.Add(record);
        WriteConflictFile();
    }

    public List<object?> ToList() => [.. Built.Where(static mapObject => !mapObject.isPassing).Select(static mapObject => mapObject.Save().ToTable()), .. unknown];

    public int CountPrestige() => Built.Sum(static mapObject => mapObject.Prestige);

    /// <summary>Finds out which buildings have a road now. In a town that the player sees the difference is paid, or taken back.</summary>
    internal void UpdateBuildingsConnected()
    {
        bool wereRoads = roads.LeadSomewhere;
        roads.Search();
        foreach (MapObject building in Built)
        {
            bool wasConnected = building.Connectable.IsConnected;
            int gain = building.Connectable.Update(roads);
            if (!map.Loaded)
                continue;

            // When the player's house has just been restored, that is what everybody should look at.
            if (gain > 0 && wereRoads && !wasConnected)
                BuildDoneEffect.Show(building, BuildDoneEffect.EffectType.RoadConnect);
            map.GivePrestige(building, gain);
            map.TakePrestige(-gain);
        }
    }

    public void DestroyAll()
    {
        CancelMovingAndSelection();
        mapObjects.ForEach(static mapObject => mapObject.Remove());
        mapObjects.Clear();
        unknown.Clear();
    }

    public MapObject? FindExistingObject(string identifier) => mapObjects.Find(mapObject => mapObject.identifier == identifier);

    public int GetBuildingCount(string identifier) => Built.Count(mapObject => mapObject.identifier == identifier);

    public int HighestLevelOf(string identifier) =>
        Built.Where(mapObject => mapObject.identifier == identifier).Select(static mapObject => mapObject.CurrentLevel.level).DefaultIfEmpty().Max();

    /// <summary>Places something new. Null, and a line in the log, when there is no such template.</summary>
    /// <param name="isNew">The player gets it into the hand and places it himself.</param>
    public MapObject? AddObject(string identifier, Cell cell, int level, bool isNew = false)
    {
        MapObject? template = FindObject(identifier);
        if (template == null)
        {
            Log.Error($"Tried to get invalid building from AvailableObjects: {identifier}");
            return null;
        }
        MapObject made = MapObject.Create(map, template, cell, level, GetBuildingCount(identifier), isNew);
        mapObjects.Add(made);
        if (isNew)
            Move(made, isMoving: true);
        return made;
    }

    /// <param name="leavesPicture">The player sees it shrink away, if he sees the town.</param>
    public void Remove(MapObject mapObject, bool leavesPicture = true)
    {
        if (mapObject == SelectedObject)
            UnselectCurrent();
        if (mapObject == MovingObject)
            MovingObject = null;
        if (!mapObjects.Remove(mapObject))
            return;
        if (map.Loaded && !mapObject.newCreated && !mapObject.isPassing)
            map.OnDeedDone(TownDeed.Cleared, mapObject);
        if (leavesPicture && map.IsSeen)
            mapObject.LeavePicture().FadeOut(size: 0.5f);
        mapObject.Remove();
    }

    /// <summary>Tells testers what of a town is missing.</summary>
    private void WriteConflictFile()
    {
        if (unknown.Count == 0)
            return;
        Log.Warning($"{unknown.Count} things of the saved town can't be shown; they are kept in the save. {ConflictFile} lists them.");
        StringBuilder list = new();
        foreach (object? record in unknown)
            list.AppendLine($"{SavedThing.From(record)?.Identifier}  not found");
        SafeFile.Write(Path.Combine(Device.DataFolder, ConflictFile), Encoding.UTF8.GetBytes(list.ToString()));
    }

    /// <summary>One faulty thing must not take the rest of the town with it.</summary>
    private bool TryCreate(object? record)
    {
        if (SavedThing.From(record) is not { } saved)
            return false;
        MapObject? template = FindObject(saved.Identifier);
        if (template == null)
            return false;
        try
        {
            mapObjects.Add(MapObject.From(saved, map, template));
            return true;
        }
        catch (Exception error)
        {
            Log.Exception(error, $"{template.identifier} of the saved town");
            return false;
        }
    }
}
