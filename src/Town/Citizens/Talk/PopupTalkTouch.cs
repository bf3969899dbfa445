using Quarrowfall.Town.Land.View;

namespace Citizens;

/// <summary>What somebody in the town says, in a bubble over his head; or under him, where the screen's counters would cover it.</summary>
public sealed class PopupTalkTouch : TouchPopup
{
    /// <summary>The tail doesn't come nearer to the bubble's sides.</summary>
    private const float Corner = 46;

    /// <summary>Room for the tail between his feet and a bubble under them.</summary>
    private const float Gap = 14;

    /// <summary>The bubble goes back over his head only where it has so much more room than it needs, and not to and fro while the town is dragged.</summary>
    private const float SpareRoom = 20;

    /// <summary>Seconds in which it grows on its new side.</summary>
    private const float TurnTime = 0.25f;

    [Setting] private Label m_Phrase = null!;
    [Setting] private Node bubble = null!;

    /// <summary>Point down and up to whoever speaks.</summary>
    [Setting] private Node lowerTail = null!;
    [Setting] private Node upperTail = null!;

    private ITalkingObject speaker = null!;

    /// <summary>Null until the bubble has found its first place.</summary>
    private bool? wasUnder;

    protected override int Order => PopupOrder.Talk;

    public void Say(string phrase) => m_Phrase.Text = phrase;

    protected override void OnCreated()
    {
        base.OnCreated();
        speaker = Object.GetInParents<ITalkingObject>()!;
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        wasUnder = null;
    }

    /// <summary>After the camera has moved. The bubble keeps clear of the screen's edges, counters and buttons, but goes with a speaker who leaves the screen.</summary>
    protected override void OnLateUpdate()
    {
        MapPanZoom view = Map.Instance!.mapPanZoom;
        Rect seen = view.SeenBelowCounters;
        Vector2 head = Node.WorldPosition.AsVector2(), scale = Node.WorldScale, size = bubble.Rect!.Size;

        bool isUnder = ChooseSide((seen.Top - head.Y) / scale.Y * Map.Instance.BubblesSize);
        float covered = Math.Clamp(speaker.Foot - seen.Top, 0, view.mapCamera.WorldArea.Top - seen.Top);
        float height = isUnder ? (speaker.Foot - covered - head.Y) / scale.Y - Gap : 0;

        float half = size.X / 2, side = view.StepAside(new(head.X, head.Y + (isUnder ? height - size.Y : height) * scale.Y), size, scale.X);

        bubble.Rect.Pivot = new(0.5f, isUnder ? 1 : 0);
        bubble.Rect.AnchoredPosition = new(side, height);
        lowerTail.Object.SetActive(!isUnder);
        upperTail.Object.SetActive(isUnder);
        foreach (UiRect tail in (ReadOnlySpan<UiRect>)[lowerTail.Rect!, upperTail.Rect!])
            tail.AnchoredPosition = new(Math.Clamp(-side, Corner - half, half - Corner), tail.AnchoredPosition.Y);
    }

    /// <summary>Answers whether the bubble has to lie under the speaker. On another side than before it grows anew; on its way out it stays where it is.</summary>
    /// <param name="room">Over his head.</param>
    private bool ChooseSide(float room)
    {
        if (wasUnder is { } before && IsLeaving)
            return before;
        bool isUnder = room < bubble.Rect!.Height + (wasUnder == true ? SpareRoom : 0);
        if (wasUnder == !isUnder)
            Grow(TurnTime);
        wasUnder = isUnder;
        return isUnder;
    }
}
