using Quarrowfall.Engine.Audio;

namespace Quarrowfall.Game.Town;

/// <summary>
/// Whatever stands on the town's ground: houses, trees, lanterns, roads. Each kind is a template "town/objects/IDENTIFIER"
/// whose children are its levels.
/// </summary>
public sealed class MapObject : Component, IPointerClick
{
    /// <summary>Things of more cells stand a little further back than their nearest cell says.</summary>
    private const float DepthOfFront = 902, DepthStep = 1000;

    private const float TapSwell = 0.05f, TapTime = 0.45f;

    [Setting] public string identifier = "";

    /// <summary>The cells that it takes along x and along y.</summary>
    [Setting] public int columns = 1;
    [Setting] public int rows = 1;

    /// <summary>Lies flat on the ground: a road, a tile.</summary>
    [Setting] private bool isFlat;

    [Setting] public bool selectable = true;

    /// <summary>Heard when it is tapped.</summary>
    [Setting] private string sound = "building_select";

    private MapObjectLevel[] levels = [];
    private PolygonCollider? touchArea;

    public Map Map { get; private set; } = null!;

    /// <summary>The nearest of its cells.</summary>
    public Cell Cell { get; private set; }

    public MapObjectLevel CurrentLevel { get; private set; } = null!;
    public bool IsFlat => isFlat;

    /// <summary>Where bubbles and effects over the object belong, in the town's plane.</summary>
    public Vector3 Top => Node.ToWorld(new((columns - rows) * Cell.HalfWidth / 2, CurrentLevel.Picture.LocalBounds.Top, 0));

    /// <summary>The middle of its ground.</summary>
    public Vector2 Middle => Cell.PositionOf(Cell.X + (columns - 1) / 2f, Cell.Y + (rows - 1) / 2f);

    public string NameTerm => $"obj_{identifier}_name{(CurrentLevel.level == 0 ? "_broken" : "")}";

    /// <summary>Puts a new object of a template onto the map.</summary>
    internal static MapObject Create(Map map, MapObject template, Cell cell, int level)
    {
        MapObject made = template.Clone(map.ObjectsRoot);
        made.Map = map;
        made.levels = [.. made.Object.GetAllInChildren<MapObjectLevel>(includeInactive: true)];
        made.SetActiveLevel(level);
        made.SetPosition(cell);
        return made;
    }

    public MapObjectLevel? GetLevel(int level) => Array.Find(levels, known => known.level == level);

    /// <summary>Shows another level; one that the object doesn't have changes nothing.</summary>
    public void SetActiveLevel(int level)
    {
        MapObjectLevel? next = GetLevel(level);
        if (next == null)
            next = CurrentLevel != null ? CurrentLevel : levels[0];
        CurrentLevel = next;
        foreach (MapObjectLevel other in levels)
            other.Object.SetActive(other == next);
        if (selectable && !isFlat)
            ShapeTouchArea();
        Map.SetDirty();
    }

    /// <summary>Moves it; whoever stood in the way keeps his cells.</summary>
    public void SetPosition(Cell cell)
    {
        ClearCells();
        Cell = cell;
        float depth = isFlat ? 0 : -(DepthOfFront - columns - rows - 2 * (cell.X + cell.Y)) / DepthStep;
        Node.LocalPosition = new(cell.Position, depth);
        foreach (Cell own in Cells())
            Map.MapCellsController.Set(own, this);
        foreach (IMapObjectPart part in Object.GetAll<IMapObjectPart>())
            part.OnPlace(this);
        Map.SetDirty();
    }

    internal void Remove()
    {
        ClearCells();
        foreach (IMapObjectPart part in Object.GetAll<IMapObjectPart>())
            part.OnRemove(this);
        Object.Destroy();
        Map.SetDirty();
    }

    internal Table ToTable()
    {
        Table record = new() { ["identifier"] = identifier, ["x"] = Cell.X, ["y"] = Cell.Y };
        if (CurrentLevel.level != 1)
            record["level"] = CurrentLevel.level;
        return record;
    }

    /// <summary>A tap gives way at once, with the thing's own sound.</summary>
    void IPointerClick.OnPointerClick(Touch touch)
    {
        Sound.Play(sound);
        if (!isFlat)
            Tween.PunchScale(CurrentLevel, new(TapSwell, -TapSwell, 0), TapTime).Start();
        Map.OnMapObjectClick(this);
    }

    private IEnumerable<Cell> Cells()
    {
        for (int x = 0; x < columns; x++)
            for (int y = 0; y < rows; y++)
                yield return Cell.Plus(x, y);
    }

    private void ClearCells()
    {
        foreach (Cell cell in Cells())
            Map.MapCellsController.Clear(cell, this);
    }

    /// <summary>The outline of the object's body: its ground, raised as high as it is.</summary>
    private void ShapeTouchArea()
    {
        if (touchArea == null)
            touchArea = Object.Add<PolygonCollider>();
        Vector2 Corner(int x, int y) => new((x - y) * Cell.HalfWidth, (x + y - 1) * Cell.HalfHeight);
        float top = CurrentLevel.Picture.LocalBounds.Top;
        Vector2 left = Corner(0, rows), right = Corner(columns, 0), back = Corner(columns, rows);
        Vector2 wall = new(0, Math.Max(top - back.Y, 0.2f) * 0.55f);
        touchArea.Points = [Corner(0, 0), right, right + wall, new(back.X, top), left + wall, left];
    }
}

/// <summary>A component of a map object that has to know where the object stands.</summary>
public interface IMapObjectPart
{
    void OnPlace(MapObject mapObject);
    void OnRemove(MapObject mapObject);
}
