namespace Quarrowfall.Kit.Messages;

/// <summary>The one small text that explains the control under the pointer. It belongs to the town's screen and only moves to where it is needed.</summary>
public sealed class ToolTip : Component
{
    private static ToolTip? current { get => Remembered<ToolTip>.Value; set => Remembered<ToolTip>.Value = value; }

    [Setting] private Label m_toolTipText = null!;

    private Component? shownFor;

    public string Text
    {
        get => m_toolTipText.Text;
        set => m_toolTipText.Text = value ?? throw new ArgumentNullException(nameof(value), "String for tooltip is empty.");
    }

    public bool IsVisiable => Object.IsActive;

    /// <summary>Shows the tooltip beside a control, if the screen has one.</summary>
    public static void ShowFor(Component control, Vector2 offset, string text)
    {
        if (current == null)
            return;
        current.shownFor = control;
        current.Node.WorldPosition = control.Node.ToWorld(new(offset, 0));
        current.Show(text);
    }

    public static void HideFor(Component control)
    {
        if (current != null && current.shownFor == control)
            current.Hide();
    }

    public void Show(string? text)
    {
        if (text != null)
            Text = text;
        Object.SetActive(true);
    }

    public void Show(Vector3 point, string? text)
    {
        Node.LocalPosition = point;
        Show(text);
    }

    public void Hide()
    {
        shownFor = null;
        Object.SetActive(false);
    }

    protected override void OnCreated()
    {
        current = this;
        Text = "";
        Hide();
    }
}
