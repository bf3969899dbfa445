using Quarrowfall.Engine.Inputs;

namespace Quarrowfall.Engine.Ui;

/// <summary>A switch. <see cref="Changed"/> runs inside the call that changes it, and only if it really changes.</summary>
public sealed class Toggle : Control, IPointerClick
{
    [Setting] private bool isOn;
    [Setting] private ToggleGroup? group;

    [Setting] public Signal<bool> Changed { get; set; } = new();

    /// <summary>Shown while the toggle is on.</summary>
    [Setting] public SceneObject? Mark { get; set; }

    public bool IsOn
    {
        get => isOn;
        set
        {
            if (isOn == value || !value && group != null && group.MustKeep(this))
                return;
            isOn = value;
            ShowState();
            // Its neighbours are told first that they are off.
            if (value && group != null)
                group.SwitchOthersOff(this);
            if (isOn == value)
                Changed.Invoke(value);
        }
    }

    /// <summary>Of the toggles of a group one at most is on.</summary>
    public ToggleGroup? Group
    {
        get => group;
        set
        {
            if (group != null)
                group.Toggles.Remove(this);
            group = value;
            if (group != null && IsActive)
                group.Toggles.Add(this);
        }
    }

    /// <summary>Does what a click of the player does.</summary>
    public void Press()
    {
        if (IsActive && Interactable)
            IsOn = !isOn;
    }

    void IPointerClick.OnPointerClick(Touch touch)
    {
        if (!touch.IsSecondClick)
            Press();
    }

    protected internal override void OnEnabled()
    {
        base.OnEnabled();
        if (group != null)
            group.Toggles.Add(this);
    }

    protected internal override void OnDisabled()
    {
        base.OnDisabled();
        if (group != null)
            group.Toggles.Remove(this);
    }

    protected override void ShowState()
    {
        base.ShowState();
        if (Mark != null)
            Mark.SetActive(isOn);
    }
}
