namespace Quarrowfall.Town.Ui.Settings;

/// <summary>A button for each language that the game speaks wholly.</summary>
public sealed class SettingsLanguages : Component
{
    [Setting] private SettingsLanguage m_language = null!;

    protected override void OnCreated()
    {
        foreach (string language in Localization.Languages)
            m_language.Object.Clone(Node).Get<SettingsLanguage>()!.Show(language);
    }
}
