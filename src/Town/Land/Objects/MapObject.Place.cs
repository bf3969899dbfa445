using Quarrowfall.Town.Land.Colours;

namespace Quarrowfall.Town.Land.Objects;

/// <summary>Where an object stands: its cells, its depth and its district.</summary>
public sealed partial class MapObject
{
    /// <summary>How bright something is that stands in the darkness.</summary>
    private const float DarkShade = 0.66f;

    /// <summary>How bright something in a dark district is while the player looks into it.</summary>
    private const float SeenShade = 0.9f;

    /// <summary>Things of more cells stand a little further back than their nearest cell says.</summary>
    private const float DepthOfFront = 902, DepthStep = 1000;

    /// <summary>Seconds in which the light comes and goes, and things come out of the clouds, while the player looks on.</summary>
    private const float ShadeTime = 0.7f;
    private const string ShadeTag = "shade";

    private float shade = 1, dimming;
    private bool? isDark;

    /// <summary>The nearest of its cells.</summary>
    public Cell Cell { get; internal set; }

    /// <summary>The district in which it stands; of several the one that opens last.</summary>
    public byte LocationId { get; private set; }

    /// <summary>All of its cells.</summary>
    public IEnumerable<Cell> Footprint => Cells().Select(static own => own.Cell);

    /// <summary>The middle of its ground, seen from its node.</summary>
    public Vector2 Middle => Cell.PositionOf((columns - 1) / 2f, (rows - 1) / 2f) - Cell.PositionOf(0, 0);

    /// <summary>What its picture would take of the town's view if it stood on a cell; also for a template, of which no level is shown.</summary>
    internal Rect PictureAt(Cell cell)
    {
        Rect picture = (CurrentLevel != null ? CurrentLevel : FirstLevel).Picture.LocalBounds;
        return Rect.FromCorners(cell.Position + picture.Min, cell.Position + picture.Max);
    }

    /// <summary>Makes it darker for a moment, from 0 to 1.</summary>
    internal float Dimming
    {
        get => dimming;
        set
        {
            dimming = value;
            ShowShade();
        }
    }

    /// <summary>Moves it. What grows there gives way; whoever else stands there keeps his cells.</summary>
    public void SetPosition(Cell cell)
    {
        ClearCells();
        StandAt(cell);
        foreach (MapCellInfo own in Cells())
        {
            if (own.MapObject != null && own.MapObject.isGroundObject)
                Map.MapObjectsController.Remove(own.MapObject);
            if (own.HasRoomFor(this))
                own.Put(this);
        }
        Map.MapCellsController.Version++;
        foreach (IMapObjectPart part in Object.GetAll<IMapObjectPart>())
            part.OnPlace(this);
        Map.SetDirty();
    }

    internal bool IsDark => isDark == true;

    /// <summary>How much further back it is drawn than it stands.</summary>
    internal float Setback
    {
        get;
        set
        {
            field = value;
            Node.LocalPosition = Node.LocalPosition with { Z = DepthAt(Cell) };
        }
    }

    /// <summary>Comes softly out of the clouds before which it is drawn from now on. What could be seen of it between them stays meanwhile.</summary>
    internal void Emerge(float setback)
    {
        SpriteRenderer picture = CurrentLevel.Picture;
        SceneObject seen = new("seen", picture.Node);
        seen.Node.LocalPosition = new(0, 0, Setback - setback);
        TownPicture copy = seen.Add<TownPicture>();

        // With the mesh it sways as the picture does.
        (copy.Sprite, copy.Color, copy.Mesh) = (picture.Sprite, picture.Color, picture.Mesh);
        Setback = setback;
        Fade(0, 1, ShadeTime);

        // It goes softly, too: where the picture is transparent both have been seen.
        Tween.Opacity(copy, ShadeTime / 2, ShadeTime).To(0).RealTime().Target(seen).OnComplete(seen.Destroy).Start();
    }

    internal void SetDark(bool isDark)
    {
        if (this.isDark == isDark)
            return;
        this.isDark = isDark;
        foreach (IMapObjectPart part in Object.GetAll<IMapObjectPart>())
            part.OnDark(this, isDark);
        FadeTo(isDark ? DarkShade : 1);
    }

    /// <summary>The player looks into its dark district, or has seen enough of it. What stands there keeps still meanwhile.</summary>
    internal void SetSeenInDark(bool isSeen)
    {
        if (isDark == true)
            FadeTo(isSeen ? SeenShade : DarkShade);
    }

    internal void ClearCells()
    {
        foreach (MapCellInfo own in Cells())
            own.Take(this);
        Map.MapCellsController.Version++;
    }

    /// <summary>How far in front it would stand on a cell.</summary>
    internal float DepthAt(Cell cell) => isFlat ? 0 : Setback + LitDepthAt(cell);

    /// <summary>The same without darkness.</summary>
    internal float LitDepthAt(Cell cell) => -(DepthOfFront - columns - rows - 2 * (cell.X + cell.Y)) / DepthStep;

    private void StandAt(Cell cell)
    {
        Cell = cell;
        Node.LocalPosition = new(cell.Position, DepthAt(cell));
        LocationId = Cells().Select(static own => own.LocationId).DefaultIfEmpty().Max();
    }

    private void FadeTo(float light)
    {
        Tween.Stop(this, ShadeTag);
        float from = shade;
        if (Map.IsSeen && from != light)
            Tween.Value(ShadeTime).Target(this).Tags(ShadeTag).OnUpdate(progress => SetShade(float.Lerp(from, light, progress))).Start();
        else
            SetShade(light);
    }

    private void SetShade(float light)
    {
        shade = light;
        ShowShade();
    }

    private void ShowShade()
    {
        float light = shade * (1 - dimming);
        foreach (SpriteRenderer picture in Pictures)
            picture.Color = new(light, light, light, picture.Alpha);
    }

    /// <summary>The cells that it takes, or would take, with its corner on one; also for a template.</summary>
    public IEnumerable<Cell> CellsAt(Cell corner)
    {
        MapObjectBizarre? shape = Object.Get<MapObjectBizarre>();
        return corner.To(corner.Plus(columns - 1, rows - 1)).Where(own => shape == null || shape.Takes(own.X - corner.X, own.Y - corner.Y, columns));
    }

    private IEnumerable<MapCellInfo> Cells() => CellsAt(Cell).Select(Map.MapCellsController.GetCell).OfType<MapCellInfo>();
}
