namespace Quarrowfall.Town.Ui.Settings;

/// <summary>The switches for music, sounds and what trembles.</summary>
public sealed class SettingsGUI : Component
{
    [Setting] private Toggle m_musicToggle = null!;
    [Setting] private Toggle m_sfxToggle = null!;
    [Setting] private Toggle m_VibrationToggle = null!;
    [Setting] private Label m_versionText = null!;
    [Setting] private Label m_bundleText = null!;

    protected override void OnCreated()
    {
        m_musicToggle.IsOn = !SoundController.IsMusicMuted;
        m_sfxToggle.IsOn = !SoundController.IsSfxMuted;
        m_VibrationToggle.IsOn = !SoundController.IsVibrationDisabled;
        m_musicToggle.Changed.Add(static isOn => SoundController.IsMusicMuted = !isOn);
        m_sfxToggle.Changed.Add(static isOn =>
        {
            // After the change, so that it clicks when sounds come back and not when they go.
            SoundController.IsSfxMuted = !isOn;
            Sound.Play("click_toggle");
        });
        m_VibrationToggle.Changed.Add(static isOn => SoundController.IsVibrationDisabled = !isOn);
        m_versionText.Text = $"ver. {Device.GameVersion}";
        m_bundleText.Text = $"bundle version {Game.Main.BundleVersion}";
        m_versionText.Object.GetInChildren<Button>()!.Click.Add(DevTools.OutLog.OnClickSwitch);
    }
}
