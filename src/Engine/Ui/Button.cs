using Quarrowfall.Engine.Inputs;

namespace Quarrowfall.Engine.Ui;

/// <summary>Runs its click listeners when a touch is pressed and released on it without a drag. While it is held, it is shown a little lower.</summary>
public sealed class Button : Control, IPointerClick, IUiScope
{
    private bool isLowered;

    public Button() => DisabledColor = new(0.62f, 0.6f, 0.66f);

    [Setting] public Signal Click { get; set; } = new();

    /// <summary>How far it goes down while it is held, in its own units.</summary>
    [Setting] public float PressedDepth { get; set; } = 3;

    /// <summary>Does what a click of the player does.</summary>
    public void Press()
    {
        if (IsActive && Interactable)
            Click.Invoke();
    }

    void IPointerClick.OnPointerClick(Touch touch) => Press();

    protected override void ShowState()
    {
        base.ShowState();
        if (isLowered == IsPressed)
            return;
        isLowered = IsPressed;
        if (isLowered)
            Scopes.Join(this);
        else
            Scopes.Leave(this);
    }

    void IUiScope.Narrow(ref Surroundings surroundings) =>
        surroundings.Shift += Vector2.TransformNormal(new(0, -PressedDepth), Node.WorldMatrix);
}
