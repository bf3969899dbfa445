using Citizens;
using Quarrowfall.Player.Friends;
using Quarrowfall.Town.Land.Buildings;
using Quarrowfall.Town.Land.Colours;
using Quarrowfall.Town.Land.Ground;
using Quarrowfall.Town.Land.Locations;
using Quarrowfall.Town.Land.Prestige;
using Quarrowfall.Town.Land.Prizes;
using Quarrowfall.Town.Land.Roads;
using Quarrowfall.Town.Land.View;

namespace Quarrowfall.Town.Land;

/// <summary>
/// The root of the town. Whenever it is switched on it builds the town that the player's state describes;
/// when it is switched off the town goes back there.
/// </summary>
public sealed partial class Map : Component, ITown, IPointerClick
{
    /// <summary>Everything that stands on the ground is below it.</summary>
    [Setting] private SceneObject objects = null!;
    [Setting] public MapPanZoom mapPanZoom = null!;
    [Setting] public Darkness darkness = null!;
    [Setting] private PrestigeRanksManager ranks = null!;

    /// <summary>Seconds after the last change until the town is saved: whoever moves one thing often moves the next.</summary>
    private const float SaveDelay = 3;

    private const int FriendsPrestige = 4200;

    private bool isDirty, mayRoadsDiffer, mayDepthsDiffer, wasPlacing;
    private float untilSave;
    private Vector3 informersScale;

    /// <summary>Null before the player has come to the town.</summary>
    public static Map? Instance { get => Remembered<Map>.Value; private set => Remembered<Map>.Value = value; }

    /// <summary>Where the story goes on; the camera shows it when the town opens.</summary>
    public Func<Vector2>? QuestPlace { get; set; }

    /// <summary>A reward has appeared or raised something, or a thing has come in another's place.</summary>
    public Signal<MapObject> ObjectBuilt { get; } = new();

    public event Action<MapObject>? ObjectTapped;

    /// <summary>The player has something else selected, or nothing.</summary>
    public event Action<MapObject?>? SelectionChanged;

    public Node ObjectsRoot => objects.Node;
    public MapCellsController MapCellsController { get; private set; } = null!;
    public MapObjectsController MapObjectsController { get; private set; } = null!;
    public MapBuildingProcessController MapBuildingProcessController { get; private set; } = null!;
    public MapArrangementActionsController MapArrangementActionsController { get; private set; } = null!;
    public GameLocationsManager LocationsManager { get; private set; } = null!;
    public PrizesManager Prizes { get; private set; } = null!;
    public TownColours Colours { get; private set; } = null!;
    public Sight Sight { get; private set; } = null!;

    /// <summary>The town stands.</summary>
    public bool Loaded { get; private set; }

    /// <summary>The town stands, and its darkness with it: from now on the player sees what changes.</summary>
    internal bool IsSeen { get; private set; }

    /// <summary>The player has something new in the hand and looks for its place; whatever else asks for him steps aside.</summary>
    public bool IsPlacing => MapObjectsController.IsPlacing;

    /// <summary>Developers see on which cell everything stands.</summary>
    internal bool AreCoordinatesShown { get; set; }

    /// <summary>What floats over buildings may be seen now.</summary>
    internal bool AreInformersShown { get; private set; }

    /// <summary>What people say and want may be seen now.</summary>
    internal bool AreBubblesOfPeopleShown { get; private set; }

    /// <summary>The part of its size that all of that has, from 0 to 1, while it leaves with the screen's buttons.</summary>
    internal float BubblesSize
    {
        get;
        set
        {
            field = value;
            UpdateInformers();
            foreach (ScenarioCitizen citizen in Get<SpecialCitizensController>()!.Citizens.Citizens)
                citizen.UpdateBubbles();
        }
    } = 1;

    bool ITown.IsThere => Loaded;

    void ITown.CheckRank() => ranks.CheckRank();

    IEnumerable<ITownStorage> ITown.Storages => Buildings.Select(static building => building.Object.Get<Storage>()).OfType<ITownStorage>();

    int ITown.CountBuildings() => Buildings.Count();

    int ITown.CountBuildingsAllowed() => Buildings.Select(static building => building.Object.Get<Windpower>()).OfType<Windpower>().Sum(static wind => wind.addBuildingsCount);

    private IEnumerable<MapObject> Buildings => MapObjectsController.Objects.Where(static thing => thing.isNeedRoadConnect && !thing.newCreated && thing.CurrentLevel.level > 0);

    public int HighestLevelOf(string identifier) => MapObjectsController.HighestLevelOf(identifier);

    public int GetBuildingCount(string identifier) => MapObjectsController.GetBuildingCount(identifier);

    public string PictureOf(string identifier) => MapObjectsController.FindObject(identifier)!.FirstLevel.Picture.Sprite!.Path;

    public Table NewTown() => TownPlan.First.ToTable();

    public Table FriendsTown() => new()
    {
        [SaveKeys.Name] = Localization.Translate("bot_town"),
        [SaveKeys.Level] = Friend.First.Level,
        [SaveKeys.Prestige] = FriendsPrestige,
        [SaveKeys.LastOpenLocationId] = LocationsManager.LastLocationId,
        [SaveKeys.Map] = Resources.Load<TownPlan>("town/friend")!.ToTable(),
    };

    internal void OnObjectTapped(MapObject mapObject) => ObjectTapped?.Invoke(mapObject);

    public void SetDirty()
    {
        isDirty = mayRoadsDiffer = mayDepthsDiffer = true;
        untilSave = SaveDelay;
    }

    public void Save()
    {
        GameState state = State.Current;
        if (!Loaded || !isDirty || state.IsAlien || !state.Synchronized)
            return;

        // What other areas keep beside the objects stays as it is.
        state.Map = new(state.Map) { [SavedThing.Key] = MapObjectsController.ToList(), ["prizes"] = Prizes.ToList() };
        isDirty = false;
    }

    internal void OnMapObjectSelect()
    {
        LocationsManager.UnselectLocation();
        Prizes.Collect(MapObjectsController.SelectedObject!);
        SelectionChanged?.Invoke(MapObjectsController.SelectedObject);
    }

    internal void OnMapObjectUnselect() => SelectionChanged?.Invoke(null);

    /// <summary>Lets go of whatever the player has selected or in the hand. Answers whether there was something.</summary>
    internal bool LetGo()
    {
        bool hadSomething = MapObjectsController.SelectedObject != null || MapObjectsController.MovingObject != null || LocationsManager.SelectedLocation != null;
        MapObjectsController.CancelMovingAndSelection();
        LocationsManager.UnselectLocation();
        return hadSomething;
    }

    /// <summary>
    /// A tap on free ground ends what somebody says, and lets go of everything but something new, which waits for its place. In the dark the ground shows itself.
    /// </summary>
    void IPointerClick.OnPointerClick(Touch touch)
    {
        Get<SpecialCitizensController>()!.MuteTalkingCitizen();
        if (IsPlacing)
            return;
        MapObjectsController.UnselectCurrent();
        MapObjectsController.UnmoveCurrent();

        Vector2 place = mapPanZoom.mapCamera.ToWorld(touch.Position).AsVector2();
        if (MapCellsController.GetCell(Cell.At(place)) is { } cell && cell.LocationId > LocationsManager.CurrentLocationId)
            LocationsManager.OnDarknessClick(cell.LocationId, place);
        else
            LocationsManager.UnselectLocation();
    }

    void ITown.SwitchUI(bool buildingInformers, bool drop, bool citizenInformers)
    {
        (AreInformersShown, AreBubblesOfPeopleShown) = (buildingInformers, citizenInformers);
        BubblesSize = 1;
        Prizes.SwitchPrizes(drop);
    }

    protected override void OnCreated()
    {
        Instance = this;
        MapCellsController = new(this, MapCellsConfig.Load());
        MapObjectsController = new(this);
        MapBuildingProcessController = new(this);
        MapArrangementActionsController = new(this);
        LocationsManager = new(this);
        Prizes = new(this);
        Colours = new(this);
        Sight = new(this);
        Services.Town = this;
    }

    /// <summary>Puts other things in the place of the town's, only to be looked at: the save keeps the player's town. Without any the player's come back.</summary>
    public void Show(List<object?>? others)
    {
        Save();
        Loaded = false;
        DestroyAll();
        MapObjectsController.Load(others ?? State.Current.Map.List(SavedThing.Key));
        if (others is null && !State.Current.IsAlien)
            Prizes.Load(State.Current.Map.List("prizes"));
        MapObjectsController.UpdateBuildingsConnected();
        Colours.Gather();
        Loaded = others is null;
        Road.JoinAll(this);
        if (others is null)
            MapArrangementActionsController.TryToLoadEventEnvironment(GameQuestsSingleton.Instance.QuestsManager.Events.HeldNow);
        isDirty = mayRoadsDiffer = false;
    }

    protected override void OnEnabled()
    {
        // Two fingers zoom the town; on the board the second one must do nothing.
        TouchLocker.Multitouch = true;
        if (!State.Current.IsAlien)
            MapArrangementActionsController.TryToUpdateByNewDefaultState();
        Show(null);
        LocationsManager.UpdateDarkness();
        IsSeen = true;
        State.Current.TownResources.Recount();

        // The save doesn't hold it: it follows from what stands in the town.
        if (!State.Current.IsAlien)
        {
            State.Player.Prestige = MapObjectsController.CountPrestige() + State.Player.BonusPrestige;
            ranks.CheckRank();
        }
    }

    protected override void OnDisabled()
    {
        TouchLocker.Multitouch = false;
        Save();
        Loaded = IsSeen = false;
        LocationsManager.WithdrawQuests();
        DestroyAll();
        isDirty = false;
    }

    private void DestroyAll()
    {
        Prizes.DestroyAll();
        MapObjectsController.DestroyAll();
    }

    protected override void OnDestroyed() => Instance = null;

    protected override void OnUpdate()
    {
        MapObject? moving = MapObjectsController.MovingObject;
        if (moving != null)
            moving.Moveable.UpdatePosition();
        if (wasPlacing != IsPlacing)
        {
            wasPlacing = IsPlacing;
            UpdateInformers();
        }
        if (mayDepthsDiffer && !darkness.IsAnyLeaving)
        {
            mayDepthsDiffer = false;
            LocationsManager.UpdateDepths();
        }
        TellWhatWasDoneMeanwhile();
        SaveWhenQuiet();

        // A road that the player has only taken up isn't gone from its place.
        if (!mayRoadsDiffer || !Loaded || !IsPlacing && moving != null && moving.IsFlat)
            return;
        mayRoadsDiffer = false;
        MapObjectsController.UpdateBuildingsConnected();
        State.Current.TownResources.Recount();
    }

    private void SaveWhenQuiet()
    {
        if (!isDirty || untilSave <= 0)
            return;
        untilSave -= Time.Delta;
        if (untilSave <= 0)
            State.Player.Save();
    }

    /// <summary>After the camera has moved: what floats over the town keeps its size on the screen.</summary>
    protected override void OnLateUpdate()
    {
        if (mapPanZoom.ObjectsScale == informersScale)
            return;
        informersScale = mapPanZoom.ObjectsScale;
        UpdateInformers();
    }

    private void UpdateInformers()
    {
        foreach (MapObject mapObject in MapObjectsController.Objects)
            mapObject.Popups.UpdateContainer();
        LocationsManager.UpdateHuds();
    }
}
