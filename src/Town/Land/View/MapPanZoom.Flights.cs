namespace Quarrowfall.Town.Land.View;

/// <summary>How the camera flies to places by itself, and where it may be at all.</summary>
public sealed partial class MapPanZoom
{
    private const string FlightTag = "_zoom-to";

    /// <summary>Stays free above and below what is to be seen whole, and how far the camera goes back at a time until it is.</summary>
    private const float Margin = 0.4f, ZoomStep = 0.1f;

    /// <summary>How close the camera comes to whoever has the next quest, between its nearest and its widest view.</summary>
    private const float QuestZoom = 0.55f;

    /// <summary>The camera moves off a little after the curtain, and a quick curtain opens on a town that still comes nearer.</summary>
    private const float CurtainDelay = 0.1f, QuestTimeLess = 0.5f, ShortestFlight = 0.8f;

    private Node? followed;
    private Vector2 followShift, seenSize;
    private Tween? flight;

    private string OwnTag => mapCamera.Name + FlightTag;

    /// <summary>A scripted flight is on its way.</summary>
    public bool IsZooming => flight is { IsRunning: true, RunningTime: >= 0 };

    public bool IsFollowing => followed != null;

    /// <summary>Flies to a place, in real time. A flight that was on its way ends, and what should come after it comes at once.</summary>
    /// <param name="complete">Runs when the camera has arrived, or is led elsewhere.</param>
    public Tween ZoomTo(float zoom, Vector2 position, float time, float delay = 0, Action? complete = null) =>
        Fly(zoom, position, time, delay, Easing.EaseInOutQuad, complete);

    /// <summary>Flies nearer than the player can go: to a face, say. The next flight leads back.</summary>
    /// <param name="height">What is seen from top to bottom.</param>
    public Tween CloseUp(float height, Vector2 position, float time) => Fly(height / 2, position, time, 0, Easing.EaseInOutQuad, null, nearest: height / 2);

    /// <summary>Flies to a place, for whoever waits until the camera is there. Meanwhile the player can only watch.</summary>
    public IEnumerator<Wait> Visit(float zoom, Vector2 position, float time)
    {
        using IDisposable hold = TouchLocker.Hold(0);
        yield return ZoomTo(zoom, position, time).End;
    }

    /// <summary>Shows what a dialogue speaks of, if need be from nearer than the player can go.</summary>
    public void ZoomTo(CameraDescription view) =>
        Fly(view.Zoom, new Cell(view.X, view.Y).Position, view.Duration, 0, Easing.EaseInOutQuad, null, nearest: Math.Min(view.Zoom, pinchMin));

    /// <summary>Draws back until the whole town is seen. Whatever else leads the camera ends the flight, so nobody can wait for it.</summary>
    public void ZoomOut(float seconds) => ZoomTo(pinchMax, Vector2.Zero, seconds, CurtainDelay);

    /// <summary>Flies from there to the place where the story goes on, with a longer start and landing.</summary>
    public void FlyToQuest(float seconds)
    {
        SetPinch(pinchMax);
        Fly(float.Lerp(pinchMin, pinchMax, QuestZoom), Map.Instance!.QuestPlace?.Invoke() ?? Vector2.Zero, Math.Max(seconds - QuestTimeLess, ShortestFlight), CurtainDelay, Easing.EaseInOutQuart, null);
    }

    /// <summary>Flies to where a part of the town is seen whole below the screen's counters. The camera goes back as far as that takes.</summary>
    /// <param name="nearest">It doesn't come nearer than this.</param>
    /// <param name="label">The height of what hangs over that part when <see cref="ObjectsScale"/> is 1.</param>
    public Tween ZoomToSee(Rect part, float nearest, float time, float label = 0)
    {
        float counters = GameScreen.Current.CountersShare, zoom = nearest;
        while (zoom < pinchMax && Needed() > 2 * zoom * (1 - counters))
            zoom += ZoomStep;
        return ZoomTo(zoom, new(part.Center.X, part.Y + Needed() / 2 + counters * zoom), time);

        float Needed() => part.Height + label * ScaleOfObjects(zoom) + Margin;
    }

    /// <summary>Goes along with something that flies over the town, from as near as that, and comes back to where it was.</summary>
    /// <param name="placeAt">Where it is, by the part of the time that is over.</param>
    /// <param name="approach">The part of the time in which the camera comes near, as for the way back.</param>
    public void Accompany(Func<float, Vector2> placeAt, float zoom, float time, float approach)
    {
        Tween.StopTagged(OwnTag);
        (Vector2 from, float size) = (panKm.Current, pinchKm.Current);
        Lead(time, 0, nearest: zoom, last: size, null, progress =>
        {
            float near = Easing.EaseInOutSine(Math.Clamp(Math.Min(progress, 1 - progress) / approach, 0, 1));
            return (Vector2.Lerp(from, placeAt(progress), near), float.Lerp(size, zoom, near));
        });
    }

    /// <summary>Keeps something that moves in the middle until the player drags the town.</summary>
    public void SetObjectToFollow(Node objectToFollow, Vector2 shift) => (followed, followShift) = (objectToFollow, shift);

    public void StopFollowing() => followed = null;

    private Tween Fly(float zoom, Vector2 position, float time, float delay, Func<float, float> easing, Action? complete, float? nearest = null)
    {
        Tween.StopTagged(OwnTag);
        Vector2 startPosition = panKm.Current;
        float startSize = pinchKm.Current, endSize = Math.Clamp(zoom, nearest ?? pinchMin, pinchMax);
        return Lead(time, delay, Math.Min(startSize, endSize), endSize, complete, progress =>
        {
            float way = easing(progress);
            return (Vector2.Lerp(startPosition, position, way), startSize + (endSize - startSize) * way);
        });
    }

    /// <param name="nearest">The nearest that the camera comes on its way.</param>
    /// <param name="last">How much it sees at the end.</param>
    /// <param name="viewAt">Where it is and how much it sees, by the part of the time that is over.</param>
    private Tween Lead(float time, float delay, float nearest, float last, Action? complete, Func<float, (Vector2 Place, float Size)> viewAt)
    {
        LetSee(nearest);
        return flight = Tween.Value(time, delay).RealTime().Tags(OwnTag).OnUpdate(progress =>
        {
            (Vector2 place, float size) = viewAt(progress);
            panKm.SetExactTarget(place);
            pinchKm.SetExactTarget(size);
        }).OnFinal(complete).OnComplete(() =>
        {
            pinch = last;
            LetSee(last);
        }).Start();
    }

    /// <summary>The player goes on from where the camera is. What should come after its flight comes at once, and a view from nearer than he may go springs back.</summary>
    internal void TakeOver()
    {
        if (flight is not { IsRunning: true })
            return;
        flight.Stop();
        pinch = Math.Clamp(pinchKm.Current, pinchMin, pinchMax);
        pinchKm.SetBounds(pinchMin, pinchMax);
        pinchKm.SetTarget(pinch);
    }

    /// <summary>The view springs back to what the player may see, unless a flight leads nearer.</summary>
    private void LetSee(float nearest)
    {
        pinchKm.SetBounds(Math.Min(pinchMin, nearest), pinchMax);
        pinchKm.SetLimit(Math.Min(pinchMinLimit, nearest), pinchMaxLimit);
    }

    /// <summary>What <see cref="ObjectsScale"/> is when so much is seen.</summary>
    public float ScaleOfObjects(float size)
    {
        float scale = size / ((pinchMinLimit + pinchMaxLimit) / 2);
        return scale < 1 ? MathF.Sqrt(scale) : scale;
    }

    private void Follow()
    {
        mapPosition = -followed!.WorldPosition.AsVector2() - followShift;
        camPosition = Vector2.Zero;
        panKm.SetTarget(-mapPosition);
    }

    /// <summary>A window of another shape sees more or less of the town.</summary>
    private bool SeenSizeChanged() => mapCamera.WorldArea.Size != seenSize;

    private void UpdateBoundsAndScale()
    {
        seenSize = mapCamera.WorldArea.Size;
        Vector2 half = seenSize / 2;
        panKm.SetBounds(panBounds.X + half.X, panBounds.Right - half.X, panBounds.Y + half.Y, panBounds.Top - half.Y);
        panKm.SetLimit(panBounds.X + half.X - panBorder, panBounds.Right - half.X + panBorder, panBounds.Y + half.Y - panBorder, panBounds.Top - half.Y + panBorder);
        float scale = ScaleOfObjects(mapCamera.Size);
        ObjectsScale = new(scale, scale, 1);
    }
}
