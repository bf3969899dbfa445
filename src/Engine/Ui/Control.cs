using Quarrowfall.Engine.Inputs;

namespace Quarrowfall.Engine.Ui;

/// <summary>
/// What the player operates: buttons, toggles, sliders, fields. <see cref="Component.Enabled"/> takes a control out of the play while it stays visible;
/// one that isn't <see cref="Interactable"/> also looks so and still catches the touches.
/// </summary>
public abstract class Control : Component, IPointerDown, IPointerUp, IPointerEnter, IPointerExit, IFocusable
{
    [Setting] private bool interactable = true;

    private Touch? pressedBy;
    private bool isHovered;

    public bool Interactable
    {
        get => interactable;
        set
        {
            interactable = value;
            ShowState();
        }
    }

    /// <summary>The image that takes the colours below; usually the one on the control's own object.</summary>
    [Setting] public Image? Target { get; set; }

    // Multiplied into the target's own colour.
    [Setting] public Color NormalColor { get; set; } = Color.White;
    [Setting] public Color HoveredColor { get; set; } = Color.White;
    [Setting] public Color PressedColor { get; set; } = Color.White;
    [Setting] public Color DisabledColor { get; set; } = Color.White;

    /// <summary>Shown by the target, without the colour, while the control isn't interactable.</summary>
    [Setting] public Sprite? DisabledSprite { get; set; }

    /// <summary>The control that the Tab key leads to; without one it is the nearest below on the screen.</summary>
    [Setting] public Control? Next { get; set; }

    public bool IsPressed => pressedBy is not null;

    public bool HasFocus => Focus.Current == this;

    /// <summary>The nearest control below this one on the screen that can be used; none when there isn't any.</summary>
    public Control? FindBelow()
    {
        if (Next != null)
            return Next;
        Control? nearest = null;
        float least = float.MaxValue;
        foreach (Control other in Object.World!.FindAll<Control>())
        {
            float down = Node.WorldPosition.Y - other.Node.WorldPosition.Y;
            float aside = MathF.Abs(Node.WorldPosition.X - other.Node.WorldPosition.X);
            if (other == this || !other.IsActive || !other.interactable || down <= 0 || aside > 2 * down || down + aside >= least)
                continue;
            least = down + aside;
            nearest = other;
        }
        return nearest;
    }

    protected internal override void OnCreated()
    {
        if (Target == null)
            Target = Get<Image>();
    }

    protected internal override void OnEnabled() => ShowState();

    protected internal override void OnDisabled()
    {
        pressedBy = null;
        isHovered = false;
        Object.World!.Part<InputState>().ForgetFocus(this);
        ShowState();
    }

    public virtual void OnPointerDown(Touch touch)
    {
        if (!interactable)
            return;
        pressedBy = touch;
        ShowState();
    }

    public virtual void OnPointerUp(Touch touch)
    {
        pressedBy = null;
        ShowState();
    }

    void IPointerEnter.OnPointerEnter(Touch touch)
    {
        isHovered = true;
        ShowState();
    }

    void IPointerExit.OnPointerExit(Touch touch)
    {
        isHovered = false;
        ShowState();
    }

    void IFocusable.OnFocusChanged(bool hasFocus) => OnFocusChanged(hasFocus);

    protected virtual void OnFocusChanged(bool hasFocus)
    {
    }

    /// <summary>Brings the control's look in line with its state.</summary>
    protected virtual void ShowState()
    {
        if (Target == null)
            return;
        Target.StateSprite = interactable ? null : DisabledSprite;
        Target.Tint = Target.StateSprite is not null ? Color.White
            : !interactable ? DisabledColor : IsPressed ? PressedColor : isHovered ? HoveredColor : NormalColor;
    }
}
