namespace MatchGame;

/// <summary>Arrows and the hand that point at cells and at parts of the panel while a lesson speaks of them.</summary>
public sealed class TutorialPointers : Component
{
    private const float Distance = 6, Swing = 7, SwingsASecond = 1.4f, MoveTime = 1, RestTime = 0.5f, FadeTime = 0.2f;

    /// <summary>Seconds that the hand takes for each of two taps, and how much larger it is between them, as if it were nearer to the eye.</summary>
    private const float TapTime = 0.3f, TapDepth = 0.3f;

    /// <summary>Seconds after which other things may stand beside an element: a window opens piece by piece.</summary>
    private const float LookTime = 0.5f;

    /// <summary>From where an arrow points best, if there is room.</summary>
    private static readonly TutorialSingleArrowType[] Sides = [TutorialSingleArrowType.Left, TutorialSingleArrowType.Right, TutorialSingleArrowType.Bottom, TutorialSingleArrowType.Top];

    /// <summary>Points to the right.</summary>
    [Setting] private SceneObject arrow = null!;

    /// <summary>Its fingertip is its place.</summary>
    [Setting] private SceneObject hand = null!;

    private readonly List<OpacityGroup> shown = [];

    /// <summary>An arrow beside a part of the interface, where it covers the least.</summary>
    /// <param name="neighbours">Have to be seen, too, although they are neither words nor buttons.</param>
    public void PointAt(Node element, params Node[] neighbours)
    {
        Run(Nod(Add(arrow), null, element, FindSide));

        TutorialSingleArrowType FindSide()
        {
            FreeRoom room = new(Node, [Node, element]);
            Array.ForEach(neighbours, neighbour => room.Keep(neighbour));
            return room.Choose(Sides, side => [WayBeside(OnScreen.PlaceOf(element, Node), DirectionOf(side).Outwards)]);
        }
    }

    public void PointAt(CellView? cell, TutorialSingleArrowType side, bool hasHand)
    {
        if (cell != null)
            Run(Nod(Add(arrow), hasHand ? Add(hand) : null, cell.Node, () => side));
    }

    /// <summary>A hand that drags one cell's element to the other, again and again.</summary>
    public void ShowMove(CellView? from, CellView? to)
    {
        if (from != null && to != null)
            Run(Drag(Add(hand), from.Node, to.Node));
    }

    /// <summary>A hand that taps a cell twice, again and again.</summary>
    public void ShowDoubleTap(CellView cell) => Run(TapTwice(Add(hand), cell.Node));

    public void Clear()
    {
        shown.ForEach(static pointer => pointer.Leave(FadeTime, pointer.Object.Destroy));
        shown.Clear();
    }

    /// <summary>All that an arrow covers while it nods.</summary>
    private Rect WayBeside(Rect place, Vector2 outwards)
    {
        Vector2 size = arrow.Node.Rect!.Size, way = new(size.X + Distance + Swing, size.Y);
        if (outwards.X == 0)
            way = new(way.Y, way.X);
        return new Rect(0, 0, way.X, way.Y).MovedTo(place.Center + outwards * (place.Size + way) / 2 - way / 2);
    }

    private static (Vector2 Outwards, float Turn) DirectionOf(TutorialSingleArrowType side) => side switch
    {
        TutorialSingleArrowType.Top => (Vector2.UnitY, 270),
        TutorialSingleArrowType.Right => (Vector2.UnitX, 180),
        TutorialSingleArrowType.Bottom => (-Vector2.UnitY, 90),
        _ => (-Vector2.UnitX, 0),
    };

    private SceneObject Add(SceneObject template)
    {
        OpacityGroup pointer = template.Clone(Node).Get<OpacityGroup>()!;
        pointer.ShowSoftly(true, FadeTime);
        shown.Add(pointer);
        return pointer.Object;
    }

    /// <summary>Asked in every frame, because a window of another size has other places.</summary>
    private Vector3 MiddleOf(Node node) => Node.ToLocal(node.ToWorld(new(node.Rect!.Local.Center, 0)));

    /// <summary>Goes on until the arrow is gone, also while it fades.</summary>
    private IEnumerator<Wait> Nod(SceneObject pointer, SceneObject? finger, Node element, Func<TutorialSingleArrowType> findSide)
    {
        Vector2 outwards = default;
        float nextLook = 0;
        for (float time = 0; element != null && pointer != null; time += Time.Delta)
        {
            if (time >= nextLook)
            {
                (outwards, float turn) = DirectionOf(findSide());
                pointer.Node.LocalRotation = new(0, 0, turn);
                nextLook += LookTime;
            }
            Vector2 reach = outwards * (element.Rect!.Size / 2 + new Vector2(pointer.Node.Rect!.Width / 2 + Distance));
            float away = Swing * (0.5f + 0.5f * MathF.Sin(time * SwingsASecond * MathF.Tau));
            Vector3 middle = MiddleOf(element);
            pointer.Node.LocalPosition = middle + new Vector3(reach + outwards * away, 0);
            if (finger != null)
                finger.Node.LocalPosition = middle;
            yield return Wait.Frame;
        }
    }

    private IEnumerator<Wait> Drag(SceneObject pointer, Node from, Node to)
    {
        Image picture = pointer.Get<Image>()!;
        for (float time = 0; from != null && to != null && pointer != null; time = time > MoveTime + RestTime ? 0 : time + Time.Delta)
        {
            pointer.Node.LocalPosition = Vector3.Lerp(MiddleOf(from), MiddleOf(to), Easing.EaseInOutQuad(Math.Min(time / MoveTime, 1)));
            picture.Alpha = Math.Clamp(Math.Min(time * 5, (MoveTime + RestTime - time) * 3), 0, 1);
            yield return Wait.Frame;
        }
    }

    private IEnumerator<Wait> TapTwice(SceneObject pointer, Node cell)
    {
        for (float time = 0; cell != null && pointer != null; time = time > 2 * TapTime + RestTime ? 0 : time + Time.Delta)
        {
            float size = 1 + TapDepth * MathF.Abs(MathF.Cos(Math.Min(time / TapTime, 2) * MathF.PI));
            (pointer.Node.LocalPosition, pointer.Node.LocalScale) = (MiddleOf(cell), new(size, size, 1));
            yield return Wait.Frame;
        }
    }
}
