namespace lGui.M3;

/// <summary>One kind of reminder: a switch, and a short note over the screen when it is turned.</summary>
public sealed class M3LocalPushWindowButtonSetting : Component
{
    [Setting] private Toggle m_toggle = null!;
    [Setting] private string EnabledAlertLocalizationID = "";
    [Setting] private string DisableAlertLocalizationID = "";

    private bool isShowing;

    public bool IsOn => m_toggle.IsOn;

    /// <summary>The player has turned the switch.</summary>
    public Action? Changed { get; set; }

    /// <summary>Shows what the player has chosen before.</summary>
    public void Show(bool isOn)
    {
        isShowing = true;
        m_toggle.IsOn = isOn;
        isShowing = false;
    }

    protected override void OnCreated() => m_toggle.Changed.Add(isOn =>
    {
        if (!isShowing)
            GameScreen.Current.Say(isOn ? EnabledAlertLocalizationID : DisableAlertLocalizationID);
        Changed?.Invoke();
    });
}
