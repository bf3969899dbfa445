using Quarrowfall.Engine.Inputs;

namespace Quarrowfall.Engine.Ui;

/// <summary>A handle on a track, as long as the visible part of the whole. A <see cref="ScrollView"/> may share it; alone it sets a value from 0 to 1.</summary>
public sealed class ScrollBar : Control, IDrag
{
    private float grip;

    [Setting] private float value;
    [Setting] private float size = 0.2f;

    [Setting] public Signal<float> Changed { get; set; } = new();

    /// <summary>Stretched over its place on its parent, which is the track.</summary>
    [Setting] public Node? Handle { get; set; }

    [Setting] public bool IsVertical { get; set; } = true;

    /// <summary>The player has moved it.</summary>
    internal Action<float>? Moved;

    /// <summary>0 is left or at the bottom.</summary>
    public float Value
    {
        get => value;
        set
        {
            Show(value);
            Moved?.Invoke(this.value);
        }
    }

    /// <summary>The handle's part of the track; 1 when everything is visible.</summary>
    public float Size
    {
        get => size;
        set
        {
            size = Math.Clamp(value, 0.05f, 1);
            ShowState();
        }
    }

    internal void Show(float at)
    {
        at = Math.Clamp(at, 0, 1);
        bool isChanged = at != value;
        value = at;
        ShowState();
        if (isChanged)
            Changed.Invoke(at);
    }

    protected internal override void OnCreated()
    {
        base.OnCreated();
        // The handle's image would take its picture's size if it weren't stretched by now.
        ShowState();
    }

    public override void OnPointerDown(Touch touch)
    {
        base.OnPointerDown(touch);
        // A press on the handle keeps its point under the finger; one beside it brings the handle's middle there.
        float at = PlaceOn(touch) - value * (1 - size);
        grip = at >= 0 && at <= size ? at : size / 2;
        Follow(touch);
    }

    void IDrag.OnDrag(Touch touch) => Follow(touch);

    private void Follow(Touch touch)
    {
        if (Interactable && size < 1)
            Value = (PlaceOn(touch) - grip) / (1 - size);
    }

    private float PlaceOn(Touch touch)
    {
        Node track = Handle != null && Handle.Parent is { } parent ? parent : Node;
        Rect area = track.UseRect().Local;
        Vector2 at = touch.PointIn(track);
        return IsVertical ? (at.Y - area.Y) / MathF.Max(area.Height, 1) : (at.X - area.X) / MathF.Max(area.Width, 1);
    }

    protected override void ShowState()
    {
        base.ShowState();
        if (Handle == null)
            return;
        UiRect handle = Handle.UseRect();
        float start = value * (1 - size);
        handle.AnchorMin = IsVertical ? new(0, start) : new(start, 0);
        handle.AnchorMax = IsVertical ? new(1, start + size) : new(start + size, 1);
    }
}
