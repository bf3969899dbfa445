namespace Quarrowfall.Town.Ui.Settings;

/// <summary>One of the languages that the player can choose.</summary>
public sealed class SettingsLanguage : Component
{
    /// <summary>"en", "ru-RU" or "zh-CN".</summary>
    [Setting] private string m_languageRegion = "";

    /// <summary>Lies around the language that is shown.</summary>
    [Setting] private SceneObject m_flagIconBorder = null!;

    protected override void OnCreated() => Get<LumoUISimpleButton>()!.NotFsmAction = () => PlayerLanguage.Choose(m_languageRegion);

    protected override void OnEnabled()
    {
        Localization.LanguageChanged += ShowChoice;
        ShowChoice();
    }

    protected override void OnDisabled() => Localization.LanguageChanged -= ShowChoice;

    private void ShowChoice() => m_flagIconBorder.SetActive(Localization.Language == m_languageRegion);
}
