using Quarrowfall.Town.Land.Effects;

namespace Quarrowfall.Town.Land.Objects.Behaviours;

/// <summary>What shows around an object that the player has taken up: an arrow on each side and, once it has left its place, the cells below it. Green where it may stand, else red.</summary>
internal sealed class PlacementMarks(MapObject mapObject)
{
    private const float AppearTime = 0.1f, CellsTime = 0.25f, ColourTime = 0.3f, LeaveTime = 0.1f;

    /// <summary>In front of everything that stands in the town, but behind what is carried.</summary>
    private const float Depth = -1;

    private static readonly Vector3 ArrowScale = new(0.7f, 0.7f, 1);

    private static readonly Color Free = new(0.36f, 0.95f, 0.3f), Taken = new(1, 0.3f, 0.3f);

    private readonly List<SpriteRenderer> arrows = [], cells = [];
    private SceneObject? container;

    public void Show(bool isFree)
    {
        if (container != null)
            return;
        container = new("marks", mapObject.Node);
        container.Node.LocalPosition = new(0, 0, Depth);
        float columns = mapObject.columns, rows = mapObject.rows;
        cells.AddRange(mapObject.CellsAt(default).Select(cell => Mark("cell_mark", cell.X, cell.Y)));
        arrows.Add(Mark("arrow_left", -1, (rows - 1) / 2));
        arrows.Add(Mark("arrow_right", columns, (rows - 1) / 2));
        arrows.Add(Mark("arrow_up", (columns - 1) / 2, rows));
        arrows.Add(Mark("arrow_down", (columns - 1) / 2, -1));
        foreach (SpriteRenderer arrow in arrows)
            arrow.Node.LocalScale = ArrowScale;

        // All of it can be grabbed, also where a house in front hides the object. A tap is meant for what stands there.
        PolygonCollider grip = container.Add<PolygonCollider>();
        grip.IsForDrags = true;
        grip.Points = [At(-1.5f, -1.5f), At(columns + 0.5f, -1.5f), At(columns + 0.5f, rows + 0.5f), At(-1.5f, rows + 0.5f)];
        PictureGrip crown = container.Add<PictureGrip>();
        (crown.IsForDrags, crown.Picture) = (true, mapObject.Get<MapObjectTouch>()!);
        Paint(isFree ? Free : Taken);
        FadeIn(arrows, AppearTime);
    }

    /// <summary>The cells show once the object has left its own.</summary>
    public void ShowCells()
    {
        if (container != null && cells[0].Alpha == 0)
            FadeIn(cells, CellsTime);
    }

    public void Colour(bool isFree)
    {
        if (container == null)
            return;
        Color from = arrows[0].Color, to = isFree ? Free : Taken;
        Tween.Stop(this);
        Tween.Value(ColourTime).Target(this).OnUpdate(progress => Paint(Color.Lerp(from, to, progress))).Start();
    }

    /// <summary>They fade out where they are, also when the object goes in the same moment.</summary>
    public void Hide()
    {
        Tween.Stop(this);
        if (container != null)
        {
            Afterimage left = Afterimage.Of(mapObject.Map, container.Node, [.. arrows, .. cells]);
            left.Node.LocalPosition = left.Node.LocalPosition with { Z = mapObject.DepthAt(mapObject.Moveable.Candidate) + Depth };
            left.FadeOut(LeaveTime);
            container.Destroy();
        }
        container = null;
        arrows.Clear();
        cells.Clear();
    }

    private static Vector2 At(float x, float y) => Cell.PositionOf(x, y) - Cell.PositionOf(0, 0);

    private SpriteRenderer Mark(string sprite, float x, float y)
    {
        SceneObject made = new(sprite, container!.Node);
        made.Node.LocalPosition = new(At(x, y), 0);
        SpriteRenderer mark = made.Add<SpriteRenderer>();
        mark.Sprite = Resources.Load<Sprite>($"town/{sprite}");
        mark.Alpha = 0;
        return mark;
    }

    private void Paint(Color color)
    {
        foreach (SpriteRenderer mark in (SpriteRenderer[])[.. arrows, .. cells])
            mark.Color = color.WithAlpha(mark.Alpha);
    }

    private void FadeIn(List<SpriteRenderer> marks, float time)
    {
        SpriteRenderer[] shown = [.. marks];
        Tween.Value(time).Target(container).OnUpdate(alpha =>
        {
            foreach (SpriteRenderer mark in shown)
                mark.Alpha = Math.Max(alpha, 0.01f);
        }).Start();
    }
}
