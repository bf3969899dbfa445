namespace Quarrowfall.Game.Town;

/// <summary>
/// Whatever stands on the town's ground: houses, trees, lanterns, roads. Each kind is a template in resources/town/objects, named
/// by its identifier, with a child for each of its levels.
/// </summary>
public sealed partial class MapObject : Component
{
    /// <summary>The cells that it takes along x and along y.</summary>
    [Setting] public int columns = 1;
    [Setting] public int rows = 1;

    /// <summary>Lies on the ground, where people walk over it: a road.</summary>
    [Setting] private bool isFlat;

    /// <summary>Gives way to whatever is built there: weeds, stones.</summary>
    [Setting] public bool isGroundObject;

    /// <summary>Heard when it is tapped.</summary>
    [Setting] private string sound = "building_select";

    private MapObjectLevel[] levels = [];

    public string identifier => Name;
    public string SelectSound => sound;
    public bool IsFlat => isFlat;

    public Map Map { get; private set; } = null!;

    /// <summary>Tells objects of one kind apart, counted from 0.</summary>
    public int Instance { get; private set; }
    public string UniqueIdentifier => $"{identifier}-{Instance}";

    public IReadOnlyList<MapObjectLevel> Levels => levels;
    public MapObjectLevel CurrentLevel { get; private set; } = null!;
    public Upgradeable Upgrade { get; private set; } = null!;
    public MapObjectPopupsController Popups { get; private set; } = null!;

    public string NameTerm => $"obj_{identifier}_name{(CurrentLevel.level == 0 ? "_broken" : "")}";

    /// <summary>Puts a new object of a template onto the map.</summary>
    internal static MapObject Create(Map map, MapObject template, Cell cell, int level, int instance)
    {
        MapObject made = template.Object.Clone(map.ObjectsRoot).Get<MapObject>()!;
        made.Map = map;
        made.Instance = instance;
        made.levels = [.. made.Object.GetAllInChildren<MapObjectLevel>(includeInactive: true)];
        made.Upgrade = new(made);
        made.Popups = new(made);
        if (!made.isFlat)
            made.Object.Add<MapObjectTouch>();
        made.SetActiveLevel(level);
        made.SetPosition(cell);
        return made;
    }

    public MapObjectLevel? GetLevel(int level) => Array.Find(levels, known => known.level == level);

    public MapObjectLevel? GetNextLevel() => GetLevel(CurrentLevel.level + 1);

    /// <summary>Shows another level; one that the object doesn't have is taken for its first.</summary>
    public void SetActiveLevel(int level)
    {
        MapObjectLevel? next = GetLevel(level);
        if (next == null)
            next = levels[0];
        CurrentLevel = next;
        CurrentLevel.SetShade(shade);
        foreach (MapObjectLevel other in levels)
            other.Object.SetActive(other == next);
        Map.SetDirty();
    }

    /// <summary>Lets it come out of nothing, or go there, in real time. It stays where it is.</summary>
    public void Fade(float from, float to, float seconds)
    {
        SpriteRenderer picture = CurrentLevel.Picture;
        picture.Alpha = from;
        Tween.Value(seconds).RealTime().Target(picture).OnUpdate(progress => picture.Alpha = from + (to - from) * progress).Start();
    }

    internal void Remove()
    {
        ClearCells();
        foreach (IMapObjectPart part in Object.GetAll<IMapObjectPart>())
            part.OnRemove(this);
        Object.Destroy();
        Map.SetDirty();
    }

    /// <summary>As saves hold it. What has its usual value isn't written.</summary>
    internal Table ToTable()
    {
        Table record = new() { ["identifier"] = identifier, ["x"] = Cell.X, ["y"] = Cell.Y };
        if (Instance != 0)
            record["instance"] = Instance;
        if (CurrentLevel.level != 1)
            record["level"] = CurrentLevel.level;
        Upgrade.Write(record);
        return record;
    }

    internal static MapObject From(Table record, Map map, MapObject template)
    {
        MapObject made = Create(map, template, new(record.Int("x"), record.Int("y")), record.Int("level", 1), record.Int("instance"));
        made.Upgrade.Read(record);
        return made;
    }
}
