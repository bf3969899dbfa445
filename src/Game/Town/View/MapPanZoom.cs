namespace Quarrowfall.Game.Town;

/// <summary>
/// The town's camera: a finger drags it and it glides on, two fingers or the wheel zoom, and scripts fly it to a place.
/// It stands on the town's root, so that a drag that begins on a house moves the town all the same.
/// </summary>
public sealed class MapPanZoom : Component, IDrag, IScroll
{
    private const string FlightTag = "camera_zoom-to";

    /// <summary>What a notch of the wheel and a press of a key change.</summary>
    private const float WheelStep = 0.35f, KeyStep = 0.4f, KeyTime = 0.1f;

    /// <summary>Two fingers on one spot must not divide by nothing.</summary>
    private const float LeastDistance = 1;

    // How the view follows a finger, and how long it glides after it.
    private static readonly Vector2 DragFollow = new(0.9f), DragMagnitude = new(30), DragInertia = new(6), PinchInertia = new(40);

    [Setting] public Camera mapCamera = null!;

    /// <summary>The part of the world that the view should stay in, and how far it may be dragged beyond.</summary>
    [Setting] private Rect panBounds = new(-14, -9, 28, 18);
    [Setting] private float panBorder = 1.2f;

    /// <summary>Half the height of the view: at the start, where it comes to rest, and where fingers can't get beyond.</summary>
    [Setting] private float pinchDefault = 3.4f;
    [Setting] public float pinchMin = 1.8f;
    [Setting] public float pinchMax = 5.6f;
    [Setting] private float pinchMinLimit = 1.5f;
    [Setting] private float pinchMaxLimit = 6.2f;

    private readonly Kinematics.Vector2 pan = new(Vector2.Zero);
    private Kinematics.Value pinch = null!;
    private float wantedPinch, startPinch, startDistance;
    private int fingersBefore;

    /// <summary>The point of the town that the fingers hold.</summary>
    private Vector2 held;

    public bool panEnabled { get; set; } = true;
    public bool pinchEnabled { get; set; } = true;

    public bool IsZooming => Tween.IsTagRunning(FlightTag);

    public float GetOrthographicSize() => mapCamera.Size;

    /// <summary>
    /// Flies to a place. A flight that is under way ends: its <paramref name="ended"/> runs, its <paramref name="complete"/> doesn't.
    /// Flights run in real time.
    /// </summary>
    public Tween ZoomTo(float zoom, Vector2 position, float time, float delay = 0, Action? complete = null, Action? ended = null)
    {
        Tween.StopTagged(FlightTag);
        Vector2 from = pan.Current;
        float fromSize = pinch.Current, toSize = Math.Clamp(zoom, pinchMin, pinchMax);
        return Tween.Value(time, delay).RealTime().Tags(FlightTag).OnUpdate(progress =>
        {
            float way = progress < 0.5f ? 2 * progress * progress : 1 - 2 * (1 - progress) * (1 - progress);
            wantedPinch = fromSize + (toSize - fromSize) * way;
            pinch.SetExactTarget(wantedPinch);
            pinch.Current = wantedPinch;
            pan.SetExactTarget(Vector2.Lerp(from, position, way));
            pan.Current = pan.Target;
        }).OnFinal(ended).OnComplete(complete).Start();
    }

    /// <summary>Sets the view at once.</summary>
    public void SetView(float zoom, Vector2 position)
    {
        wantedPinch = Math.Clamp(zoom, pinchMin, pinchMax);
        pinch.Current = wantedPinch;
        pinch.SetExactTarget(wantedPinch);
        pan.Current = position;
        pan.SetExactTarget(position);
        Apply();
    }

    // Being there makes a touch that slips a drag, which no house takes for a tap. The fingers themselves are read below.
    void IDrag.OnDrag(Touch touch)
    {
    }

    void IScroll.OnScroll(Touch touch, float notches)
    {
        if (pinchEnabled && !IsZooming)
            SetPinch(wantedPinch - notches * WheelStep);
    }

    protected override void OnCreated()
    {
        pinch = new(pinchDefault);
        pinch.SetBounds(pinchMin, pinchMax);
        pinch.SetLimit(pinchMinLimit, pinchMaxLimit);
        wantedPinch = pinchDefault;
        Apply();
    }

    protected override void OnEnabled()
    {
        fingersBefore = 0;
        mapCamera.Enabled = true;
    }

    protected override void OnDisabled()
    {
        if (mapCamera != null)
            mapCamera.Enabled = false;
    }

    protected override void OnLateUpdate()
    {
        ReadKeys();
        ReadFingers();
        bool hasZoomed = pinch.Update(), hasMoved = pan.Update();
        if (hasZoomed || hasMoved)
            Apply();
    }

    private void ReadKeys()
    {
        float step = Input.WasPressed(Key.Plus) || Input.WasPressed(Key.KeypadPlus) ? -KeyStep
            : Input.WasPressed(Key.Minus) || Input.WasPressed(Key.KeypadMinus) ? KeyStep : 0;
        if (step != 0)
            ZoomTo(wantedPinch + step, pan.Current, KeyTime);
    }

    private void ReadFingers()
    {
        Vector2 first = default, second = default;
        int fingers = 0;
        for (int i = 0; i < Input.Touches.Count && fingers < 2; i++)
        {
            Touch touch = Input.Touches[i];
            if (!touch.IsDown || touch.Pressed == null || !touch.Pressed.Node.IsChildOf(Node))
                continue;
            if (fingers++ == 0)
                first = touch.Position;
            else
                second = touch.Position;
        }
        if (fingers == 0 || !panEnabled || IsZooming)
        {
            fingersBefore = 0;
            return;
        }
        Vector2 middle = fingers == 2 ? (first + second) / 2 : first;
        if (fingers != fingersBefore)
        {
            Vector3 under = mapCamera.ToWorld(middle);
            held = new(under.X, under.Y);
            startDistance = Vector2.Distance(first, second) + LeastDistance;
            startPinch = pinch.Current;
            pan.FollowSpeed = DragFollow;
            pan.Magnitude = DragMagnitude;
            pan.Inertia = fingers == 2 ? PinchInertia : DragInertia;
        }
        fingersBefore = fingers;
        if (fingers == 2 && pinchEnabled)
            SetPinch(startPinch * startDistance / (Vector2.Distance(first, second) + LeastDistance), pinchMinLimit, pinchMaxLimit);

        // The held point stays below the fingers.
        Vector3 now = mapCamera.ToWorld(middle), camera = mapCamera.Node.WorldPosition;
        pan.SetTarget(held - new Vector2(now.X - camera.X, now.Y - camera.Y));
    }

    private void SetPinch(float size) => SetPinch(size, pinchMin, pinchMax);

    private void SetPinch(float size, float least, float most)
    {
        wantedPinch = Math.Clamp(size, least, most);
        pinch.SetExactTarget(wantedPinch);
    }

    private void Apply()
    {
        mapCamera.Size = pinch.Current;
        mapCamera.Node.LocalPosition = new(pan.Current, mapCamera.Node.LocalPosition.Z);

        // The edges of the view, not its middle, stay in the town.
        Vector2 half = mapCamera.WorldArea.Size / 2;
        Rect bounds = Rect.FromCorners(panBounds.Min + half, panBounds.Max - half);
        pan.SetBounds(bounds.X, bounds.Right, bounds.Y, bounds.Top);
        pan.SetLimit(bounds.X - panBorder, bounds.Right + panBorder, bounds.Y - panBorder, bounds.Top + panBorder);
    }
}
