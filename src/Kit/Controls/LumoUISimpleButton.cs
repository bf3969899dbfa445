namespace Quarrowfall.Kit.Controls;

/// <summary>A button of a window or of the town's screen.</summary>
public class LumoUISimpleButton : LumoUISimpleBase
{
    private Button? m_attachedButton;

    /// <summary>The button on the same object, for whoever switches it or listens to it.</summary>
    public Button AttachedButton
    {
        get
        {
            if (m_attachedButton == null)
                m_attachedButton = Get<Button>();
            return m_attachedButton!;
        }
    }

    protected override bool HasOtherListeners => AttachedButton.Click.ListenerCount > 1;

    protected override void StartInitialization() => AttachedButton.Click.Add(StartEvents);
}
