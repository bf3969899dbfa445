using Quarrowfall.Town.Land.View;

namespace Quarrowfall.Town.Ui.Hud;

/// <summary>
/// An arrow at the very edge of the screen to a bubble that can't be seen, the quest's first; a tap brings the camera back to it.
/// What lies below a button is as good as outside, and the arrow itself keeps clear of them all.
/// </summary>
public sealed class FollowButtonLogic : Component
{
    private const float FlightTime = 0.5f, GrowTime = 0.25f, ShrinkTime = 0.12f;

    /// <summary>Seconds after which the screen's buttons may have changed.</summary>
    private const float LookTime = 0.25f;

    /// <summary>So far apart are the places along the edges that are tried.</summary>
    private const float Step = 12;

    /// <summary>How far it may turn from the edge towards the bubble, in degrees.</summary>
    private const float MostTurn = 30;

    /// <summary>An edge that leads farther off than so many degrees points the wrong way.</summary>
    private const float MostDetour = 80;

    [Setting] private SceneObject _followButton = null!;

    /// <summary>Turned towards the bubble; at rest it points to the right.</summary>
    [Setting] private Node _arrowImage = null!;
    [Setting] private Image sign = null!;

    /// <summary>Below the sign: how far the quest is.</summary>
    [Setting] private Label _starProgressText = null!;

    private readonly List<TouchPopup> followed = [];

    private bool isShown;

    /// <summary>The one to which the button leads now.</summary>
    private TouchPopup? lost;

    /// <summary>The bubble's place and the room in which the arrow found its own.</summary>
    private (Vector2, FreeRoom?) pointedTo;

    private FreeRoom? room;
    private float lastLook;

    /// <summary>None where there is no town's screen.</summary>
    public static FollowButtonLogic? Current { get => Remembered<FollowButtonLogic>.Value; private set => Remembered<FollowButtonLogic>.Value = value; }

    public void StartFollowing(TouchPopup bubble)
    {
        if (!followed.Contains(bubble))
            followed.Add(bubble);
    }

    public void OnClick()
    {
        if (lost == null)
            return;
        LguiHud.StopMapInteractions();
        MapPanZoom view = Map.Instance!.mapPanZoom;
        Vector3 place = lost.Node.WorldPosition;
        view.Run(view.Visit(view.Pinch, new(place.X, place.Y), FlightTime));
    }

    protected override void OnCreated() => Current = this;

    protected override void OnLateUpdate()
    {
        followed.RemoveAll(static bubble => bubble == null);
        lost = GameScreen.Current is { IsShown: true, IsMoving: false } ? followed.Where(IsLost).OrderByDescending(static bubble => bubble is PopupQuestTouch).FirstOrDefault() : null;
        if (isShown != (lost != null))
            Show(lost != null);
        if (lost == null)
            return;
        sign.Sprite = Resources.Load<Sprite>(lost.FollowSign!);
        _starProgressText.Text = lost.FollowText;
        PointTo(OnScreen.PlaceOf(lost.Node, Node).Center);
    }

    private void Show(bool isWanted)
    {
        isShown = isWanted;
        if (!_followButton.IsActive)
            _followButton.Node.LocalScale = new(0, 0, 1);
        _followButton.SetActive(true);
        Tween.Scale(_followButton, isShown ? GrowTime : ShrinkTime).To(isShown ? Vector2.One : Vector2.Zero).RealTime().OnComplete(() => _followButton.SetActive(isShown)).Start();
    }

    /// <summary>Everything on the screen that lies over the town.</summary>
    private FreeRoom Room
    {
        get
        {
            if (room is null || Time.RealNow > lastLook + LookTime)
                (room, lastLook) = (new(Node, [Node], among: LguiHud.Current!.Node.Parent), Time.RealNow);
            return room;
        }
    }

    private bool IsLost(TouchPopup bubble)
    {
        if (!bubble.IsShown)
            return false;

        // Its sign and number are in its middle.
        Rect place = OnScreen.PlaceOf(bubble.Node, Node), middle = Rect.FromCorners(Vector2.Lerp(place.Min, place.Center, 0.75f), Vector2.Lerp(place.Max, place.Center, 0.75f));
        return !middle.Overlaps(Room.Whole) || !Room.IsFree(middle.Intersect(Room.Whole));
    }

    private void PointTo(Vector2 target)
    {
        if ((target, Room) == pointedTo)
            return;
        pointedTo = (target, Room);
        Vector2 size = _followButton.Node.Rect!.Size;
        Rect edge = Rect.FromCorners(Room.Whole.Min + size / 2, Room.Whole.Max - size / 2);
        bool isOutside = !Room.Whole.Contains(target);
        (Vector2 stand, float outwards, float nearest) = (Vector2.Clamp(target, edge.Min, edge.Max), 0, float.MaxValue);

        // Where buttons fill the edge it stands beside them.
        for (Vector2 inwards = default; nearest == float.MaxValue && inwards.X < size.X * 2; inwards += size / 4)
        {
            Rect frame = Rect.FromCorners(edge.Min + inwards, edge.Max - inwards);
            Vector2 wanted = Vector2.Clamp(target, frame.Min, frame.Max);
            foreach ((Vector2 place, float way) in PlacesAlong(frame))
                if (Vector2.DistanceSquared(place, wanted) is var distance && distance < nearest && (!isOutside || Math.Abs(TurnFrom(place, way)) < MostDetour) && Room.IsFree(Rect.FromCorners(place - size / 2, place + size / 2)))
                    (stand, outwards, nearest) = (place, way, distance);
        }
        _followButton.Node.Rect.AnchoredPosition = stand - Room.Whole.Center;

        // Towards something below a button it may also turn inwards.
        float turn = TurnFrom(stand, outwards);
        _arrowImage.LocalRotation = new(0, 0, outwards + (isOutside ? Math.Clamp(turn, -MostTurn, MostTurn) : turn));

        float TurnFrom(Vector2 place, float way) => MathF.IEEERemainder(MathF.Atan2(target.Y - place.Y, target.X - place.X) * 180 / MathF.PI - way, 360);
    }

    /// <summary>Places on the four edges, and the direction that leads out there.</summary>
    private static IEnumerable<(Vector2 Place, float Outwards)> PlacesAlong(Rect edge)
    {
        for (float y = edge.Y; y <= edge.Top; y += Step)
        {
            yield return (new(edge.Right, y), 0);
            yield return (new(edge.X, y), 180);
        }
        for (float x = edge.X; x <= edge.Right; x += Step)
        {
            yield return (new(x, edge.Top), 90);
            yield return (new(x, edge.Y), -90);
        }
    }
}
