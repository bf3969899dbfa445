namespace Quarrowfall.Town.Land.Objects.Behaviours;

/// <summary>
/// Lets an object be taken up, carried over the cells and put down: where there is room, or in exchange for something of the same size.
/// While it is carried it takes no cells; <see cref="MapObject.Cell"/> stays the place to which it returns.
/// </summary>
public sealed class Moveable(MapObject mapObject)
{
    /// <summary>How high, and how far in front of all others, it is carried.</summary>
    private const float CarriedHeight = 0.2f, CarriedDepth = -1.01f;

    private const float LiftTime = 0.2f, LowerTime = 0.1f, SquashDelay = 0.05f, ExchangeTime = 0.5f, GlideSpeed = 12, Arrived = 0.001f;

    private static readonly Vector3 Squashed = new(1.05f, 0.95f, 1);

    private readonly PlacementMarks marks = new(mapObject);
    private readonly GlassHouses glass = new(mapObject);
    private MapObject? exchanged;

    /// <summary>From the finger to the object's cell.</summary>
    private Vector2 grip;

    private Map Map => mapObject.Map;

    /// <summary>The player has it selected or in the hand.</summary>
    public bool IsPicked { get; private set; }

    /// <summary>It follows a finger, or waits for one.</summary>
    public bool Moving { get; private set; }

    /// <summary>Where it would stand now.</summary>
    public Cell Candidate { get; private set; }

    public bool Placeable { get; private set; } = true;

    /// <summary>Something new has to find its place first; all else returns where it was.</summary>
    public bool Dropable => mapObject.moveable && Moving && (!mapObject.newCreated || Placeable);

    internal void Pick(bool isMoving)
    {
        Moving = isMoving;
        Placeable = true;
        exchanged = null;
        Candidate = mapObject.Cell;
        if (isMoving)
            mapObject.ClearCells();
        IsPicked = true;
        mapObject.Get<CarryTouch>()!.Enabled = true;
        if (mapObject.newCreated)
            UpdatePlaceability();
        marks.Show(Placeable);
        TellParts();
        glass.LookAt(Candidate);
        Raise(isMoving ? CarriedHeight : 0, LiftTime);
    }

    /// <summary>A finger went down on it, at that place in the town.</summary>
    internal void Press(Vector2 finger) => grip = Candidate.Position - finger;

    internal void Drag(Vector2 finger)
    {
        Rect bounds = Map.mapPanZoom.PanObjectsBounds;
        SetPosition(Cell.At(Vector2.Clamp(finger + grip, bounds.Min, bounds.Max)));
    }

    /// <summary>The finger is up. What doesn't fit stays in the hand, and something new waits to be confirmed.</summary>
    internal void Release()
    {
        if (Moving && Placeable && !mapObject.newCreated)
            Map.MapObjectsController.UnmoveCurrent();
    }

    /// <summary>Moves the object towards its candidate cell, frame by frame.</summary>
    internal void UpdatePosition()
    {
        Vector2 target = Candidate.Position, place = mapObject.Node.LocalPosition.AsVector2();
        if (place == target)
            return;
        Vector2 next = Vector2.Lerp(place, target, Math.Min(Time.Delta * GlideSpeed, 1));
        MoveTo(Vector2.DistanceSquared(next, target) > Arrived ? next : target);
    }

    /// <summary>It leaves the town out of the player's hand.</summary>
    internal void Forget()
    {
        marks.Hide();
        glass.Clear();
    }

    /// <summary>Puts it back where it was, wherever it has been carried.</summary>
    internal void Return()
    {
        SetPosition(mapObject.Cell);
        Drop();
    }

    /// <summary>Puts it down: at its candidate cell, or back where it was.</summary>
    internal void Drop()
    {
        if (!Dropable)
            return;
        if (!Placeable)
            SetPosition(mapObject.Cell);
        if (exchanged != null)
            exchanged.Moveable.GoTo(mapObject.Cell);
        PutDown();
        exchanged = null;
        Lower();
        Tween.Scale(mapObject, LowerTime, SquashDelay).To(Squashed).OnComplete(() => Tween.Scale(mapObject, LowerTime).To(Vector3.One).Start()).Start();
        Sound.Play("building_drop");
    }

    /// <summary>Ends a selection in which it wasn't carried anywhere.</summary>
    internal void Place()
    {
        if (!IsPicked || mapObject.newCreated)
            return;
        if (!Placeable)
            SetPosition(mapObject.Cell);
        PutDown();
        Lower();
    }

    /// <summary>Makes room for whoever takes its place. It has its new cells at once; the player sees it fly there.</summary>
    private void GoTo(Cell cell)
    {
        Vector2 from = mapObject.Node.LocalPosition.AsVector2();
        mapObject.SetPosition(cell);
        MoveTo(from);
        Tween.Move(mapObject, ExchangeTime).To(cell.Position).OnFinal(() =>
        {
            if (mapObject == null)
                return;
            mapObject.selectable = true;
            Lower();
        }).Start();

        // After the start, which ends a flight that is still on.
        mapObject.selectable = false;
        Raise(CarriedHeight, LiftTime);
    }

    private void PutDown()
    {
        Moving = IsPicked = false;
        mapObject.Get<CarryTouch>()!.Enabled = false;
        marks.Hide();
        glass.Clear();
        mapObject.SetPosition(Candidate);
    }

    private void SetPosition(Cell cell)
    {
        if (cell == Candidate)
            return;
        Candidate = cell;
        if (UpdatePlaceability())
            marks.Colour(Placeable);
        marks.ShowCells();
        TellParts();
        glass.LookAt(Candidate);
    }

    private void TellParts()
    {
        foreach (IMapObjectPart part in mapObject.Object.GetAll<IMapObjectPart>())
            part.OnCarry(mapObject);
    }

    /// <summary>Answers whether that has changed.</summary>
    private bool UpdatePlaceability()
    {
        bool before = Placeable;
        exchanged = null;

        // It can always go back, also where nobody could put it now: some of the story's things stand half on a road.
        bool isHome = !mapObject.newCreated && Candidate == mapObject.Cell;
        Placeable = !mapObject.isNeverPlaced && (isHome || mapObject.CellsAt(Candidate).All(IsFree));
        return Placeable != before;
    }

    private bool IsFree(Cell cell)
    {
        MapCellsController cells = Map.MapCellsController;
        if (cells.IsFreeFor(cell, mapObject))
            return true;
        MapObject? there = cells.GetObject(cell);
        if (there == null || !cells.IsOpen(cell) || !CanExchange(there))
            return false;
        exchanged = there;
        return true;
    }

    /// <summary>A road lies under what stands on it, so the two can't change places.</summary>
    private bool CanExchange(MapObject other) =>
        !mapObject.newCreated && other.moveable && other.IsFlat == mapObject.IsFlat && other.Cell == Candidate && other.CellsAt(Candidate).SequenceEqual(mapObject.CellsAt(Candidate));

    private void MoveTo(Vector2 place) => mapObject.Node.LocalPosition = new(place, mapObject.Node.LocalPosition.Z);

    /// <summary>Shows it in front of whatever would hide it.</summary>
    private void Raise(float height, float time)
    {
        Node picture = mapObject.CurrentLevel.Node;
        SetDepth(picture, CarriedDepth);
        Tween.Move(picture, time).ToY(height).Start();
    }

    /// <summary>On its way down it stays in front of its marks, which fade meanwhile.</summary>
    private void Lower()
    {
        Node picture = mapObject.CurrentLevel.Node;
        Tween.Move(picture, LowerTime).ToY(0).OnComplete(() =>
        {
            if (picture != null)
                SetDepth(picture, 0);
        }).Start();
    }

    /// <summary>It is down at once.</summary>
    internal void Settle()
    {
        Node picture = mapObject.CurrentLevel.Node;
        Tween.Stop(picture);
        picture.LocalPosition = picture.LocalPosition with { Y = 0, Z = 0 };
    }

    private static void SetDepth(Node picture, float depth) => picture.LocalPosition = picture.LocalPosition with { Z = depth };
}
