using Quarrowfall.Engine.Inputs;

namespace Quarrowfall.Engine.Ui;

/// <summary>
/// A value between two ends, shown by a bar, a handle or both and set by dragging. <see cref="Changed"/> runs inside the call that changes it,
/// and only if it really changes. One that isn't interactable doesn't follow the finger; code still moves it.
/// </summary>
public sealed class Slider : Control, IDragBegin, IDrag
{
    [Setting] private float value;

    [Setting] public float Min { get; set; }
    [Setting] public float Max { get; set; } = 1;

    [Setting] public Signal<float> Changed { get; set; } = new();

    /// <summary>Stretched over the part of its parent up to the value; an image that fills (also round) is filled instead.</summary>
    [Setting] public Node? Fill { get; set; }

    /// <summary>Stands at the value's place on its parent.</summary>
    [Setting] public Node? Handle { get; set; }

    [Setting] public bool IsVertical { get; set; }

    public float Value
    {
        get => value;
        set
        {
            float wanted = Math.Clamp(value, Min, MathF.Max(Min, Max));
            bool isChanged = wanted != this.value;
            this.value = wanted;
            ShowState();
            if (isChanged)
                Changed.Invoke(wanted);
        }
    }

    /// <summary>The value's place between the ends, from 0 to 1.</summary>
    public float Fraction
    {
        get => Max > Min ? Math.Clamp((value - Min) / (Max - Min), 0, 1) : 0;
        set => Value = Min + (Max - Min) * Math.Clamp(value, 0, 1);
    }

    public override void OnPointerDown(Touch touch)
    {
        base.OnPointerDown(touch);
        Follow(touch);
    }

    void IDragBegin.OnDragBegin(Touch touch) => Follow(touch);

    void IDrag.OnDrag(Touch touch) => Follow(touch);

    private void Follow(Touch touch)
    {
        Node? track = Handle != null ? Handle.Parent : Fill != null ? Fill.Parent : Node;
        if (!Interactable || track == null || track.Rect is not { } rect)
            return;
        Rect area = rect.Local;
        Vector2 at = touch.PointIn(track);
        float length = IsVertical ? area.Height : area.Width;
        if (length > 0)
            Fraction = (IsVertical ? at.Y - area.Y : at.X - area.X) / length;
    }

    protected override void ShowState()
    {
        base.ShowState();
        float fraction = Fraction;
        if (Handle != null && Handle.UseRect() is { } handle)
        {
            handle.AnchorMin = IsVertical ? new(handle.AnchorMin.X, fraction) : new(fraction, handle.AnchorMin.Y);
            handle.AnchorMax = IsVertical ? new(handle.AnchorMax.X, fraction) : new(fraction, handle.AnchorMax.Y);
        }
        if (Fill == null)
            return;
        if (Fill.Object.Get<Image>() is { Fill: not ImageFill.Whole } image)
            image.FillAmount = fraction;
        else
            Fill.UseRect().AnchorMax = IsVertical ? new(Fill.Rect!.AnchorMax.X, fraction) : new(fraction, Fill.Rect!.AnchorMax.Y);
    }
}
