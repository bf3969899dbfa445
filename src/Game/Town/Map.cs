using Game;

namespace Quarrowfall.Game.Town;

/// <summary>
/// The root of the town. Whenever it is switched on it builds the town that the player's state describes;
/// when it is switched off the town goes back there.
/// </summary>
public sealed class Map : Component, ITown, ITownView
{
    /// <summary>How close the camera comes to whoever has the next quest, between its nearest and its widest view.</summary>
    private const float QuestZoom = 0.42f;

    /// <summary>Everything that stands on the ground is below it.</summary>
    [Setting] private SceneObject objects = null!;
    [Setting] public MapPanZoom mapPanZoom = null!;

    private bool isDirty;

    /// <summary>The map object that was tapped.</summary>
    public event Action<MapObject>? ObjectClicked;

    /// <summary>Where the story goes on; the camera shows it when the town opens.</summary>
    public Func<Vector2?>? QuestPlace { get; set; }

    public Node ObjectsRoot => objects.Node;
    public MapCellsController MapCellsController { get; } = new();
    public MapObjectsController MapObjectsController { get; private set; } = null!;

    /// <summary>The town stands.</summary>
    public bool Loaded { get; private set; }

    internal bool IsLoading => !Loaded;

    bool ITown.IsThere => Loaded;

    // Storehouses hold resources only from the crafting buildings on.
    IEnumerable<ITownStorage> ITown.Storages => [];

    public int HighestLevelOf(string identifier) => MapObjectsController.HighestLevelOf(identifier);

    public Table NewTown() => Resources.Load<TownPlan>("town/plan") is { } plan ? plan.ToTable() : [];

    public void SetDirty() => isDirty = true;

    public void Save()
    {
        GameState state = State.Current;
        if (!Loaded || !isDirty || state.IsAlien || !state.Synchronized)
            return;

        // What other areas keep beside the objects stays as it is.
        Table map = new(state.Map) { ["objects"] = MapObjectsController.ToList() };
        state.Map = map;
        isDirty = false;
    }

    /// <summary>Places something that a reward gives, finished, or raises what stands there already.</summary>
    public MapObject? BuildReward(string identifier, Cell cell, int level)
    {
        MapObject? standing = MapObjectsController.FindExistingObject(identifier);
        if (standing != null)
            standing.SetActiveLevel(level);
        else
            standing = MapObjectsController.AddObject(identifier, cell, level);
        CountPrestige();
        return standing;
    }

    public void OnMapObjectClick(MapObject clicked) => ObjectClicked?.Invoke(clicked);

    void ITown.SwitchUI(bool buildingInformers, bool drop, bool citizenInformers)
    {
    }

    void ITownView.ZoomOut(float seconds, Action? ended, Action? completed) =>
        mapPanZoom.ZoomTo(mapPanZoom.pinchMax, Vector2.Zero, seconds, 0.1f, completed, ended);

    void ITownView.FlyToQuest(float seconds, Action? ended, Action? completed)
    {
        mapPanZoom.SetView(mapPanZoom.pinchMax, Vector2.Zero);
        float zoom = mapPanZoom.pinchMin + (mapPanZoom.pinchMax - mapPanZoom.pinchMin) * QuestZoom;
        mapPanZoom.ZoomTo(zoom, QuestPlace?.Invoke() ?? Vector2.Zero, Math.Max(seconds - 0.5f, 0.3f), 0.1f, completed, ended);
    }

    void ITownView.ZoomToCell(int x, int y, float zoom, float seconds) =>
        mapPanZoom.ZoomTo(zoom, new Cell(x, y).Position, seconds);

    protected override void OnCreated()
    {
        MapObjectsController = new(this);
        Neighbours.Town = this;
        TownView.Current = this;
    }

    protected override void OnEnabled()
    {
        MapObjectsController.Load(State.Current.Map.List("objects"));
        Loaded = true;
        Road.JoinAll(this);
        CountPrestige();
        isDirty = false;
    }

    protected override void OnDisabled()
    {
        Save();
        Loaded = false;
        MapObjectsController.DestroyAll();
    }

    private void CountPrestige()
    {
        if (!State.Current.IsAlien)
            State.Player.Prestige = MapObjectsController.CountPrestige() + State.Player.BonusPrestige;
    }
}
