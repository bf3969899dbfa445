namespace Quarrowfall.Kit.Controls;

/// <summary>A switch: every change of its value, on or off, is a click.</summary>
public sealed class LumoUISimpleToggle : LumoUISimpleBase
{
    private Toggle? m_attachedToggle;

    public Toggle AttachedToggle
    {
        get
        {
            if (m_attachedToggle == null)
                m_attachedToggle = Get<Toggle>();
            return m_attachedToggle!;
        }
    }

    protected override void StartInitialization() => AttachedToggle.Changed.Add(_ => StartEvents());
}
