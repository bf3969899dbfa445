namespace Quarrowfall.Kit.Controls;

/// <summary>
/// What all buttons, switches and touchable things of the game share: a click makes its sound, may show or hide a window,
/// and then does what the window's code has given it to do. A control may also explain itself while the pointer rests on it.
/// </summary>
public abstract class LumoUISimpleBase : Component, IPointerEnter, IPointerExit
{
    /// <summary>How dark the screen gets behind a window that a click shows.</summary>
    private const float WindowShade = 0.43f;

    public enum Operation
    {
        Show,
        Hide,

        /// <summary>Shows the window on which the control itself stands.</summary>
        Parent,
    }

    [Setting] public string SoundOnClick = "";

    /// <summary>The window that a click shows or hides; without one it is looked up by <see cref="WindowName"/>.</summary>
    [Setting] public WindowAnimationController? Fsm;
    [Setting] public Operation m_Operation = Operation.Hide;

    /// <summary>A click works on a window only if this is set, to the name of the window's trigger.</summary>
    [Setting] public string FsmEventName = "";
    [Setting] public string WindowName = "";

    [Setting] public bool m_IsNeedToolTip;

    /// <summary>In seconds.</summary>
    [Setting] public int m_ToolTipDelay = 2;
    [Setting] public float m_ToolTipOffsetFromButton;

    /// <summary>How far above the middle it stands, where something else is beside the control.</summary>
    [Setting] private float toolTipHeight;

    [Setting] public string m_toolTipLocalizationText = "";

    private Routine? toolTipOnItsWay;

    /// <summary>Done last on every click; whoever sets it replaces what was set before.</summary>
    public Action? NotFsmAction { get; set; }

    public static void SetActiveButtons(bool isActive, params ReadOnlySpan<LumoUISimpleBase> controls)
    {
        foreach (LumoUISimpleBase control in controls)
            control.Object.SetActive(isActive);
    }

    /// <summary>The click.</summary>
    public void StartEvents()
    {
        if (SoundOnClick != "")
            Sound.Play(SoundOnClick);
        if (FsmEventName == "" && NotFsmAction == null)
        {
            if (!HasOtherListeners)
                Log.Warning($"{Object.Path}: Действие по кнопке на назначено!");
            return;
        }

        // The window goes before the action, which may show another one.
        if (FsmEventName != "")
            OperateWindow();
        NotFsmAction?.Invoke();
    }

    /// <summary>Somebody else does what the click is for.</summary>
    protected virtual bool HasOtherListeners => false;

    /// <summary>Runs once, for what a control has to listen to.</summary>
    protected virtual void StartInitialization()
    {
    }

    protected override void OnCreated() => StartInitialization();

    private void OperateWindow()
    {
        if (m_Operation == Operation.Parent)
            Fsm = Object.GetInParents<WindowAnimationController>();
        else if (Fsm == null && WindowName != "")
            Fsm = DialogsManager.GetWindowFSMLumoUI(WindowName);
        if (Fsm == null)
            return;
        if (m_Operation == Operation.Hide)
            Fsm.Hide();
        else
            Fsm.Show(WindowShade);
    }

    void IPointerEnter.OnPointerEnter(Touch touch)
    {
        if (m_IsNeedToolTip && toolTipOnItsWay is not { IsRunning: true })
            toolTipOnItsWay = Run(DelayAndShowToolTip());
    }

    void IPointerExit.OnPointerExit(Touch touch)
    {
        if (!m_IsNeedToolTip)
            return;
        toolTipOnItsWay?.Stop();
        ToolTip.HideFor(this);
    }

    protected override void OnDisabled() => ToolTip.HideFor(this);

    private IEnumerator<Wait> DelayAndShowToolTip()
    {
        yield return Wait.Seconds(m_ToolTipDelay);
        ToolTip.ShowFor(this, new(m_ToolTipOffsetFromButton, toolTipHeight), Localization.Translate(m_toolTipLocalizationText));
    }
}
