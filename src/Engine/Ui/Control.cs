using Quarrowfall.Engine.Inputs;
using Quarrowfall.Engine.Text;

namespace Quarrowfall.Engine.Ui;

/// <summary>
/// What the player operates: buttons, toggles, sliders, fields. <see cref="Component.Enabled"/> takes a control out of the play while it stays visible;
/// one that isn't <see cref="Interactable"/> also looks so and still catches the touches.
/// </summary>
public abstract class Control : Component, IPointerDown, IPointerUp, IMouseRest, IFocusable
{
    /// <summary>How much brighter its image is while the mouse rests on it.</summary>
    private const float LightUnderMouse = 0.1f;

    [Setting] private bool interactable = true;

    private Touch? pressedBy;
    private bool isMouseThere;

    public bool Interactable
    {
        get => interactable;
        set
        {
            interactable = value;
            ShowState();
        }
    }

    /// <summary>The image that shows whether the control is interactable; usually the one on its own object.</summary>
    [Setting] public Image? Target { get; set; }

    /// <summary>Multiplied into the target's own colour while the control isn't interactable.</summary>
    [Setting] public Color DisabledColor { get; set; } = Color.White;

    /// <summary>Shown by the target, without the colour, while the control isn't interactable.</summary>
    [Setting] public Sprite? DisabledSprite { get; set; }

    /// <summary>What is written on the control.</summary>
    [Setting] public List<Label> Captions { get; set; } = [];

    /// <summary>The text style whose colours and outline the captions have while the control isn't interactable; none leaves them as they are.</summary>
    [Setting] public string DisabledStyle { get; set; } = "";

    public bool IsPressed => pressedBy is not null;

    /// <summary>The mouse rests on it, and a click would operate it.</summary>
    protected bool IsUnderMouse => isMouseThere && interactable && IsActive;

    public bool HasFocus => Focus.Current == this;

    protected internal override void OnCreated()
    {
        if (Target == null)
            Target = Get<Image>();
    }

    protected internal override void OnEnabled() => ShowState();

    protected internal override void OnDisabled()
    {
        pressedBy = null;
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

    void IMouseRest.OnMouseRest(bool isThere)
    {
        isMouseThere = isThere;
        ShowState();
    }

    void IFocusable.OnFocusChanged(bool hasFocus) => OnFocusChanged(hasFocus);

    protected virtual void OnFocusChanged(bool hasFocus)
    {
    }

    /// <summary>Brings the control's look in line with its state.</summary>
    protected virtual void ShowState()
    {
        TextStyle? style = interactable || DisabledStyle == "" ? null : TextStyles.Find(DisabledStyle);
        foreach (Label caption in Captions)
            caption.StateStyle = style;
        if (Target == null)
            return;
        Target.StateSprite = interactable ? null : DisabledSprite;
        Target.Tint = interactable || DisabledSprite is not null ? Color.White : DisabledColor;
        Target.Light = IsUnderMouse ? LightUnderMouse : 0;
    }
}
