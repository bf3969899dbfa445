namespace Quarrowfall.Town.Land.View;

/// <summary>
/// Moves the town's camera: one finger drags the town, two fingers, the wheel and the keys zoom. It stands on the town's root,
/// so drags that begin on a building reach it too. It also finds room in what is seen for words over the town. Scripted flights stand in the other part.
/// </summary>
public sealed partial class MapPanZoom : Component, IDragPossible, IDrag, IScroll
{
    /// <summary>Keeps the distance of two fingers from ever being nothing.</summary>
    private const float PinchSmoother = 1;

    /// <summary>How much less is seen, in units of the camera's size, for a notch of the wheel and for a key.</summary>
    private const float WheelStep = 0.35f, KeyStep = 0.4f, KeyTime = 0.1f;

    /// <summary>For its outline, and so that it doesn't stick to the screen's edge.</summary>
    private const float AirBesideName = 8;

    // How the view follows a finger, and two of them.
    private const float DragFollowSpeed = 0.9f, DragMagnitude = 30, DragInertia = 6, PairInertia = 40;

    /// <summary>Below this the view was springing back from an edge, which a new drag ends.</summary>
    private const float LeastDragInertia = 20;

    [Setting] public Camera mapCamera = null!;

    /// <summary>What the player may see, and how far beyond it the view can be dragged before it springs back.</summary>
    [Setting] private Rect panBounds;
    [Setting] private float panBorder;

    /// <summary>Half the height of what is seen: at first, and the ends to which the view springs back.</summary>
    [Setting] private float pinchDefault;
    [Setting] public float pinchMin;
    [Setting] public float pinchMax;

    /// <summary>How near and how far fingers can pinch the view before it springs back.</summary>
    [Setting] private float pinchMinLimit;
    [Setting] private float pinchMaxLimit;

    private readonly Kinematics.Vector2 panKm = new(Vector2.Zero);
    private Kinematics.Value pinchKm = null!;
    private float pinch;

    /// <summary>The view goes to the dragging point's place less this anchor.</summary>
    private Vector2 mapPosition, camPosition;

    private TouchInfo? controlTouch, pairTouch;
    private bool isScrollLocked;

    /// <summary>Whether fingers may move the town, and zoom it.</summary>
    public bool panEnabled { get; set; } = true;
    public bool pinchEnabled { get; set; } = true;

    /// <summary>What hangs over the town's things is scaled by this, so that it stays readable from afar.</summary>
    public Vector3 ObjectsScale { get; private set; } = Vector3.One;

    /// <summary>Where the player may carry things: somewhat within what he can see. On the left the town's ground reaches beyond that, and trees stand close to the edge.</summary>
    public Rect PanObjectsBounds => Rect.FromCorners(panBounds.Min + new Vector2(0.2f, 0.5f), panBounds.Max - Vector2.One);

    /// <summary>What the player sees of the town without the strip where the screen's counters lie over it.</summary>
    public Rect SeenBelowCounters
    {
        get
        {
            Rect seen = mapCamera.WorldArea;
            return new(seen.X, seen.Y, seen.Width, seen.Height * (1 - GameScreen.Current.CountersShare));
        }
    }

    /// <summary>
    /// How far words over the town have to step aside, in their own units, so that they lie neither beyond the screen's edges nor under the buttons there.
    /// They go with a place that leaves the screen.
    /// </summary>
    /// <param name="foot">The middle of their lower edge, over that place.</param>
    /// <param name="scale">How large their units are in the town.</param>
    /// <param name="reach">So far to both sides of that place something of it can still be seen.</param>
    public float StepAside(Vector2 foot, Vector2 size, float scale, float reach = 0)
    {
        (float first, float last) = GameScreen.Current.FindRoomBetweenButtons(mapCamera.ToScreen(new(foot, 0)).Y, mapCamera.ToScreen(new(foot + size * scale, 0)).Y);
        Rect seen = mapCamera.WorldArea;
        float lastSeen = Math.Clamp(foot.X, seen.X - reach, seen.Right + reach);
        float left = (mapCamera.ToWorld(new(first, 0)).X - lastSeen) / scale + size.X / 2, right = (mapCamera.ToWorld(new(last, 0)).X - lastSeen) / scale - size.X / 2;

        // A narrow window may show less of the town than the words are wide: then they hang in the middle.
        return left < right ? Math.Clamp(0, left, right) : (left + right) / 2;
    }

    /// <summary>
    /// How far from a thing's top its name has to stand, so that it can be read: below the screen's counters, over the buttons with what can be done with the thing,
    /// and between those at the sides. But it goes with a thing that leaves the screen.
    /// </summary>
    /// <param name="top">The middle of the thing's upper edge.</param>
    /// <param name="thing">How large it is; nothing for a mere place.</param>
    /// <param name="words">How large the name is, in its own units.</param>
    /// <param name="scale">How large those are in the town.</param>
    /// <param name="usual">So far over the top it stands where there is room.</param>
    /// <param name="ceiling">So high it may reach; to the counters, if nothing else is in its way.</param>
    public Vector2 FindRoomForName(Vector2 top, Vector2 thing, Vector2 words, float scale, float usual = 0, float? ceiling = null)
    {
        words.X += 2 * AirBesideName;
        Rect area = mapCamera.WorldArea, seen = SeenBelowCounters;
        float height = words.Y * scale, half = words.X * scale / 2, reach = thing.X / 2, middle = top.X + StepAside(top, words, scale, reach) * scale;
        float deeds = area.Height * GameScreen.Current.GetDeedsShare(mapCamera.ToScreen(new(middle - half, 0, 0)).X, mapCamera.ToScreen(new(middle + half, 0, 0)).X);

        float lowest = usual - thing.Y - height - (area.Top - seen.Top), highest = Math.Max(usual, deeds + Math.Min(area.Y - top.Y, 0));
        float up = Math.Clamp((ceiling ?? seen.Top) - height - top.Y, lowest, highest);
        return new(StepAside(top + new Vector2(0, up), words, scale, reach) * scale, up);
    }

    public Vector2 Position => panKm.Current;
    public float Pinch => pinchKm.Current;

    /// <summary>Keeps the wheel from zooming; fingers and keys still do.</summary>
    public void LockScroll() => isScrollLocked = true;

    public void UnlockScroll() => isScrollLocked = false;

    /// <summary>Shows so much at once, in the middle of the town.</summary>
    public void SetPinch(float size)
    {
        pinchKm.SetExactTarget(size);
        mapCamera.Size = pinchKm.Current = size;
        panKm.SetExactTarget(Vector2.Zero);
    }

    public void SetTargetPosition(Vector2 place) => panKm.SetExactTarget(place);

    /// <summary>Two fingers move and zoom the town.</summary>
    internal bool IsPinching => pairTouch is not null;

    void IDragPossible.OnDragPossible(Touch touch) => Hold(touch);

    void IDrag.OnDrag(Touch touch) => Follow(touch);

    /// <summary>A finger went down that may move the town.</summary>
    internal void Hold(Touch touch)
    {
        LetGoOfLifted();
        if (controlTouch is null && panEnabled)
        {
            controlTouch = new(touch);
            mapPosition -= ToWorld(touch.Position);
            Tune(DragInertia);
        }
        else if (controlTouch is { } control && pairTouch is null && pinchEnabled)
        {
            pairTouch = new(touch);
            panKm.Inertia = new(PairInertia);
            control.PairDistance = FingerDistance;
            control.StartScale = pinchKm.Current;
            mapPosition += ToWorld(control.ScreenPoint) - ToWorld(Middle);
        }
    }

    internal void Follow(Touch touch)
    {
        if (controlTouch is not null)
            TakeOver();

        // The finger that rests while the other one zooms hasn't tapped what lies below it.
        if (pairTouch is not null)
        {
            controlTouch!.Touch.ForgoClick();
            pairTouch.Touch.ForgoClick();
        }
        if (controlTouch?.Touch == touch)
            controlTouch.ScreenPoint = touch.Position;
        else if (pairTouch?.Touch == touch)
            pairTouch.ScreenPoint = touch.Position;
    }

    void IScroll.OnScroll(Touch touch, Vector2 notches)
    {
        if (!isScrollLocked)
            pinchKm.SetTarget(pinch = Math.Clamp(pinch - WheelStep * notches.Y, pinchMin, pinchMax));
    }

    protected override void OnCreated()
    {
        pinch = pinchDefault;
        pinchKm = new(Math.Clamp(pinchDefault, pinchMin, pinchMax));
        LetSee(pinchMin);
        mapCamera.Size = pinchKm.Current;
        UpdateBoundsAndScale();
    }

    protected override void OnEnabled()
    {
        controlTouch = pairTouch = null;
        mapCamera.Enabled = true;
    }

    protected override void OnDisabled()
    {
        if (mapCamera != null)
            mapCamera.Enabled = false;
    }

    protected override void OnUpdate()
    {
        if (Stage.Current.AreTouchesHeld)
            return;
        int keys = (Input.WasPressed(Key.Minus) || Input.WasPressed(Key.KeypadMinus) ? 1 : 0)
            - (Input.WasPressed(Key.Plus) || Input.WasPressed(Key.KeypadPlus) ? 1 : 0);
        if (keys == 0)
            return;
        pinch = Math.Clamp(pinch + keys * KeyStep, pinchMin, pinchMax);
        ZoomTo(pinch, panKm.Current, KeyTime);

        // It leads nowhere, so a finger that drags the town meanwhile doesn't end it.
        flight = null;
    }

    /// <summary>After all else has moved, so that it sees this frame's fingers and the place of what it follows.</summary>
    protected override void OnLateUpdate()
    {
        LetGoOfLifted();
        if (pairTouch is not null)
            PinchByFingers(controlTouch!);
        if (pinchKm.Update() || SeenSizeChanged())
        {
            mapCamera.Size = pinchKm.Current;
            UpdateBoundsAndScale();
        }
        if (controlTouch is not null)
            DragByFingers();
        else if (followed != null)
            Follow();
        else
            mapPosition = -panKm.Current;
        if (panKm.Update())
            mapCamera.Node.LocalPosition = new(panKm.Current, mapCamera.Node.LocalPosition.Z);
    }

    private void PinchByFingers(TouchInfo control)
    {
        float distance = FingerDistance;
        float wanted = control.StartScale * control.PairDistance / distance;
        pinch = Math.Clamp(wanted, pinchMinLimit, pinchMaxLimit);

        // Beyond the end the fingers begin anew, so that the way back shows at once.
        if (pinch != wanted)
            control.PairDistance = distance * pinch / control.StartScale;
        pinchKm.SetTarget(pinch);
    }

    private void DragByFingers()
    {
        StopFollowing();
        camPosition = -ToWorld(pairTouch is null ? controlTouch!.ScreenPoint : Middle);
        if (pairTouch is not null)
            panKm.Inertia = new(PairInertia);
        else if (panKm.Inertia.X < LeastDragInertia || panKm.Inertia.Y < LeastDragInertia)
            Tune(DragInertia);

        // The same to the left and right: who drags back from beyond the edge moves the town at once.
        float x = camPosition.X - mapPosition.X;
        mapPosition.X += x - Math.Clamp(x, panKm.MaxTargetLimit.X, panKm.MaxTargetLimit.Right);
        panKm.SetTarget(camPosition - mapPosition);
    }

    private void LetGoOfLifted()
    {
        if (pairTouch is { Touch.IsDown: false } lifted)
            LetGo(lifted.Touch);
        if (controlTouch is { Touch.IsDown: false } last)
            LetGo(last.Touch);
    }

    /// <summary>The finger is up, or carries something now.</summary>
    internal void LetGo(Touch touch)
    {
        if (controlTouch?.Touch == touch)
        {
            if (pairTouch is not null)
                (controlTouch, pairTouch) = (pairTouch, controlTouch);
            else
                ReleaseControl();
        }
        if (pairTouch?.Touch == touch)
            ReleasePair();
    }

    private void ReleaseControl()
    {
        if (controlTouch is not { } control)
            return;
        controlTouch = null;
        mapPosition += ToWorld(control.ScreenPoint);
        camPosition = Vector2.Zero;
    }

    private void ReleasePair()
    {
        if (pairTouch is null)
            return;
        if (controlTouch is { } control)
            mapPosition -= ToWorld(control.ScreenPoint) - ToWorld(Middle);
        pairTouch = null;
    }

    private void Tune(float inertia)
    {
        panKm.FollowSpeed = new(DragFollowSpeed);
        panKm.Magnitude = new(DragMagnitude);
        panKm.Inertia = new(inertia);
    }

    private Vector2 Middle => (controlTouch!.ScreenPoint + pairTouch!.ScreenPoint) / 2;

    private float FingerDistance => Vector2.Distance(controlTouch!.ScreenPoint, pairTouch!.ScreenPoint) + PinchSmoother;

    /// <summary>How far a point of the screen lies from the middle of the view, in the town's units.</summary>
    private Vector2 ToWorld(Vector2 screen) => (screen - mapCamera.PixelSize / 2) / mapCamera.PixelsAUnit;
}
