using Quarrowfall.Town.Land.Buildings;
using Quarrowfall.Town.Land.Effects;
using Quarrowfall.Town.Land.Objects.Behaviours;
using Quarrowfall.Town.Land.Roads;

namespace Quarrowfall.Town.Land.Objects;

/// <summary>
/// Whatever stands on the town's ground: houses, trees, lanterns, roads. Each kind is a template in resources/town/objects, named
/// by its identifier, with a child for each of its levels.
/// </summary>
public sealed partial class MapObject : Component
{
    /// <summary>How something new drops onto the ground, and the seconds until it has come to rest.</summary>
    private static readonly Vector3 Squashed = new(1.25f, 0.6f, 1);
    private const float SettleTime = 0.9f;
    private const string FadeTag = "fade";

    /// <summary>The cells that it takes along x and along y.</summary>
    [Setting] public int columns = 1;
    [Setting] public int rows = 1;

    /// <summary>Lies on the ground, where people walk over it: a road.</summary>
    [Setting] private bool isFlat;

    /// <summary>Gives way to whatever is built there: weeds, stones.</summary>
    [Setting] public bool isGroundObject;

    /// <summary>Answers a tap. Whatever doesn't is scenery.</summary>
    [Setting] public bool selectable = true;

    /// <summary>The player may carry it to another place, take it off the map and keep it, or have it cleared away for good.</summary>
    [Setting] public bool moveable;
    [Setting] public bool storable;
    [Setting] public bool destroyable;

    /// <summary>Stands there to be looked at: it isn't a building.</summary>
    [Setting] public bool isDecoration;

    /// <summary>Counts for more once a road leads to it.</summary>
    [Setting] public bool isNeedRoadConnect;

    /// <summary>Takes its time to be built.</summary>
    [Setting] public bool upgradeable;

    /// <summary>How many of it the town may have; 0 for as many as the player likes.</summary>
    [Setting] public int maxCount;

    /// <summary>Each of these buildings that the town has allows one more of it.</summary>
    [Setting] private BuildingCondition[] countDependBuildings = [];

    /// <summary>Each of these levels that the player has reached allows one more of it.</summary>
    [Setting] private int[] countDependLevels = [];

    /// <summary>Kinds of the same size into which the player can have it rebuilt, and such that are only another look of it.</summary>
    [Setting] public string[] possibleUpgrades = [];
    [Setting] public string[] possibleSkins = [];

    /// <summary>It has to be made whole again.</summary>
    [Setting] public bool broken;

    /// <summary>Stands there only for a feast: no save knows it, and nobody counts it.</summary>
    [Setting] public bool isPassing;

    /// <summary>Leaves its place to what the story brings there: the player can keep it, or it would go after the feast anyway.</summary>
    internal bool MakesWay => storable || isPassing;

    /// <summary>Comes into the town only by the story, which also decides what becomes of it.</summary>
    [Setting] public bool isAppearing;

    /// <summary>Can be carried, but not put down: a developer's cursor.</summary>
    [Setting] public bool isNeverPlaced;

    /// <summary>Heard when it is tapped.</summary>
    [Setting] private string sound = "building_select";

    private MapObjectSharedLevels[] shared = [];

    /// <summary>Which of its looks it wears: its place has decided on that when it came into the town.</summary>
    private int look;

    public string identifier => Name;
    public string SelectSound => sound;
    public bool IsFlat => isFlat;

    public Map Map { get; private set; } = null!;

    /// <summary>Just bought: the player is still looking for its place. It counts for nothing and isn't saved.</summary>
    public bool newCreated { get; internal set; }

    /// <summary>Tells objects of one kind apart, counted from 0.</summary>
    public int Instance { get; private set; }
    public string UniqueIdentifier => $"{identifier}-{Instance}";

    /// <summary>All its levels; a template has them, too.</summary>
    public IReadOnlyList<MapObjectLevel> Levels => field ??= Object.GetAllInChildren<MapObjectLevel>(includeInactive: true);
    public MapObjectLevel CurrentLevel { get; private set; } = null!;
    public Selectable Selectable { get; private set; } = null!;
    public Moveable Moveable { get; private set; } = null!;
    public Upgradeable Upgrade { get; private set; } = null!;
    public Destroyable Destroyable { get; private set; } = null!;
    public Connectable Connectable { get; private set; } = null!;

    /// <summary>What it is worth to the town, with the road to it.</summary>
    public int Prestige => CurrentLevel.Prestige + Connectable.Prestige;

    /// <summary>The player can turn it.</summary>
    public bool m_ObjectRotation => CurrentLevel.CanRotate;

    /// <summary>Something is done with it that takes its time.</summary>
    public bool IsBusy => Upgrade.Upgrading || Destroyable.Destroying;

    public MapObjectPopupsController Popups { get; private set; } = null!;

    /// <summary>Of its level with the scaffold, and what stays over several.</summary>
    private IEnumerable<SpriteRenderer> Pictures =>
        shared.SelectMany(static part => part.Pictures).Concat(Upgrade.Scaffold == null ? [CurrentLevel.Picture] : [CurrentLevel.Picture, Upgrade.Scaffold]);

    /// <summary>The site of something new is no ruin.</summary>
    private bool IsRuin => CurrentLevel.level == 0 && !isDecoration;

    /// <summary>In another's town the player's house is somebody else's.</summary>
    public string NameTerm => $"obj_{identifier}_name{(IsRuin ? "_broken" : State.Current.IsAlien && identifier == MapRoadPathFinder.Home ? "_visited" : "")}";

    /// <summary>Something hides it, and what is told about it has to keep the secret. Ends the term of that text.</summary>
    internal string Disguise { get; set; } = "";

    /// <summary>What the window about it tells, of each level something else.</summary>
    public string DescriptionTerm => $"obj_{identifier}_description{(IsRuin ? "_broken" : CurrentLevel.level > 1 ? $"_level{CurrentLevel.level}" : "")}{Disguise}";

    /// <summary>Puts a new object of a template onto the map.</summary>
    /// <param name="isNew">The player will put it down; until then it takes no cells.</param>
    /// <param name="look">Null for the one that belongs to the place.</param>
    internal static MapObject Create(Map map, MapObject template, Cell cell, int level, int instance, bool isNew = false, int? look = null)
    {
        MapObject made = template.Object.Clone(map.ObjectsRoot).Get<MapObject>()!;
        try
        {
            made.Begin(map, cell, level, instance, isNew, look);
            return made;
        }
        catch
        {
            // Half of a thing would fail at each touch of the town.
            made.Object.Destroy();
            throw;
        }
    }

    private void Begin(Map map, Cell cell, int level, int instance, bool isNew, int? chosen)
    {
        Map = map;
        Instance = instance;
        MapObjectRoadConnection? wayToDoor = MapObjectRoadConnection.AddTo(this);
        shared = [.. Object.GetAllInChildren<MapObjectSharedLevels>(includeInactive: true)];
        Selectable = new(this);
        Moveable = new(this);
        Upgrade = new(this);
        Destroyable = new(this);
        Connectable = new(this, wayToDoor);
        Popups = new(this);
        if (!isFlat || moveable)
            Object.Add<MapObjectTouch>();
        if (moveable)
            Object.Add<CarryTouch>().Enabled = false;
        if (map.AreCoordinatesShown && !isFlat)
            Object.Add<CoordinatesIndicator>();
        look = chosen ?? LookAt(cell);
        foreach (MapObjectLevel known in Levels)
            known.ChooseLook(look);
        SetActiveLevel(level);
        newCreated = isNew;
        if (isNew)
            StandAt(cell);
        else
            SetPosition(cell);
    }

    /// <summary>How it looks when it is built, also for a template.</summary>
    public MapObjectLevel FirstLevel => GetLevel(1)!;

    /// <summary>How windows show one of its levels; a template's as it will look on that cell. Null when it has no such level.</summary>
    public Sprite? PortraitAt(Cell cell, int level)
    {
        MapObjectLevel? shown = GetLevel(level);
        return shown == null ? null : shown.PortraitOf(Map == null ? LookAt(cell) : look);
    }

    /// <summary>How many of it the town may have now, without what the player has won.</summary>
    public int GetMaxCount() => maxCount + countDependBuildings.Count(static needed => needed.IsMet) + countDependLevels.Count(static level => State.Current.Level >= level);

    public MapObjectLevel? GetLevel(int level) => Levels.FirstOrDefault(known => known.level == level);

    public MapObjectLevel? GetNextLevel() => GetLevel(CurrentLevel.level + 1);

    /// <summary>Shows another level. For one that the object doesn't have it is as when it was just built, and no ruin.</summary>
    public void SetActiveLevel(int level)
    {
        MapObjectLevel? next = GetLevel(level);
        if (next == null)
            next = FirstLevel;
        CurrentLevel = next;
        ShowShade();
        Picture(next);
        Map.SetDirty();
    }

    /// <summary>Lets one of its levels be seen. It stays what it is, and the town's next loading shows it as that.</summary>
    public void Picture(MapObjectLevel shown)
    {
        foreach (MapObjectLevel other in Levels)
            other.Object.SetActive(other == shown);
        foreach (MapObjectSharedLevels part in shared)
            part.Show(shown.level);
    }

    /// <summary>Shows it turned the next way.</summary>
    public void Rotate()
    {
        CurrentLevel.RotateSprite();
        Map.SetDirty();
    }

    /// <summary>Leaves what is seen of it in its place, for as long as the player shall still see it there.</summary>
    internal Afterimage LeavePicture() => Afterimage.Of(Map, Node, CurrentLevel.Object.GetAllInChildren<SpriteRenderer>().Concat(shared.SelectMany(static part => part.Pictures)));

    /// <summary>Lets it come out of nothing, or go there, in real time. It stays where it is.</summary>
    public void Fade(float from, float to, float seconds)
    {
        Tween.Stop(this, FadeTag);
        SetAlpha(from);
        Tween.Value(seconds).RealTime().Target(this).Tags(FadeTag).OnUpdate(progress => SetAlpha(from + (to - from) * progress)).Start();
    }

    /// <summary>Lets it go from whatever is still seen of it.</summary>
    public void FadeAway(float seconds) => Fade(CurrentLevel.Picture.Alpha, 0, seconds);

    internal void SetAlpha(float alpha)
    {
        foreach (SpriteRenderer picture in Pictures)
            picture.Alpha = alpha;
    }

    /// <summary>Something new stands in its place and is paid: its building begins, or it is there at once. Out of the stock comes what has been built already.</summary>
    internal void OnBought(Payback paid)
    {
        bool isNew = paid.Shelf != DecorationsInStore.StoreType.Stock;
        if (upgradeable && isNew)
            Upgrade.Build(paid);
        else if (!isFlat)
            Celebrate(BuildDoneEffect.EffectType.Build, CurrentLevel.Prestige);

        // A site can still be given up.
        if (isDecoration && !isFlat && isNew && !Upgrade.Upgrading)
            Map.OnDeedDone(TownDeed.Decorated, this);
        if (isNew)
            new Reward(RewardName.coin, CurrentLevel.Cost.BonusCoins).Give(Node);
    }

    /// <summary>Lets the player see that something is done, and pays the prestige for it.</summary>
    internal void Celebrate(BuildDoneEffect.EffectType done, int prestige)
    {
        BuildDoneEffect.Show(this, done);
        Map.Colours.Spread(this);
        CurrentLevel.Node.LocalScale = Squashed;
        Tween.Scale(CurrentLevel, SettleTime).To(Vector3.One).Ease(Easing.EaseOutElastic).Start();
        Map.GivePrestige(this, prestige);
    }

    internal void Remove()
    {
        foreach (Entity moved in (Entity[])[this, CurrentLevel, CurrentLevel.Node])
            Tween.Stop(moved);
        Moveable.Forget();
        Popups.RemovePopup<BuildPopup>();
        ClearCells();
        foreach (IMapObjectPart part in Object.GetAll<IMapObjectPart>())
            part.OnRemove(this);
        Object.Destroy();
        Map.SetDirty();
    }

    internal SavedThing Save() => new(identifier, Cell, CurrentLevel.level)
    {
        Instance = Instance,
        Variant = CurrentLevel.CurrentSprite,
        Look = look == LookAt(Cell) || !Levels.Any(static known => known.HasLooks) ? null : look,
        Upgrade = Upgrade.Upgrading ? new(Upgrade.StartTime, Upgrade.EndTime) : null,
        Clearing = Destroyable.Destroying ? new(Destroyable.StartTime, Destroyable.EndTime) : null,
        Paid = Upgrade.Upgrading ? Upgrade.Paid : null,
    };

    internal static MapObject From(SavedThing saved, Map map, MapObject template)
    {
        MapObject made = Create(map, template, saved.Cell, saved.Level, saved.Instance, look: saved.Look);
        made.CurrentLevel.LoadSprite(saved.Variant);
        if (saved.Upgrade is { } upgrade)
            made.Upgrade.Continue(upgrade, saved.Paid);
        if (saved.Clearing is { } clearing && made.destroyable)
            made.Destroyable.Continue(clearing.Start, clearing.End);
        return made;
    }

    /// <summary>With these numbers no neighbours in the town's plan have roofs of one colour, also when all of them have been improved.</summary>
    private static int LookAt(Cell cell) => (13 * cell.X + 15 * cell.Y) / 7;
}
