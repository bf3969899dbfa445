using Quarrowfall.Engine.Inputs;

namespace Quarrowfall.Engine.Ui;

/// <summary>
/// Runs its click listeners when a touch is pressed and released on it. While it is held, it is shown a little lower,
/// and while the mouse rests on it, a little higher.
/// </summary>
public sealed class Button : Control, IPointerClick
{
    /// <summary>How far it rises for the mouse, in parts of the way that it goes down.</summary>
    private const float RiseUnderMouse = 0.67f;

    public Button() => DisabledColor = new(0.62f, 0.6f, 0.66f);

    [Setting] public Signal Click { get; set; } = new();

    /// <summary>How far it goes down while it is held, in its own units.</summary>
    [Setting] public float PressedDepth { get; set; } = 3;

    /// <summary>A double click is one click: the second would take back what the first has done, or pass over what it has brought.</summary>
    [Setting] public bool IgnoresSecondClick { get; set; }

    /// <summary>Does what a click of the player does.</summary>
    public void Press()
    {
        if (IsActive && Interactable)
            Click.Invoke();
    }

    void IPointerClick.OnPointerClick(Touch touch)
    {
        if (!(IgnoresSecondClick && touch.IsSecondClick))
            Press();
    }

    protected override void ShowState()
    {
        base.ShowState();
        Node.UseRect().Lift = PressedDepth * (IsPressed ? -1 : IsUnderMouse ? RiseUnderMouse : 0);
    }
}
