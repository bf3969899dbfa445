namespace Quarrowfall.Town.Ui.Settings;

/// <summary>One of the languages that the player can choose.</summary>
public sealed class SettingsLanguage : Component
{
    [Setting] private Label m_name = null!;

    /// <summary>Lies around the language that is shown.</summary>
    [Setting] private SceneObject m_flagIconBorder = null!;

    /// <summary>"en", "ru-RU" or "zh-CN".</summary>
    private string m_languageRegion = "";

    public void Show(string language)
    {
        m_languageRegion = language;
        Object.Name = $"lang_{language[..2]}";
        m_name.Text = Localization.NameOf(language);
        Get<LumoUISimpleButton>()!.NotFsmAction = () => PlayerLanguage.Choose(language);
        ShowChoice();
    }

    protected override void OnEnabled()
    {
        Localization.LanguageChanged += ShowChoice;
        ShowChoice();
    }

    protected override void OnDisabled() => Localization.LanguageChanged -= ShowChoice;

    private void ShowChoice() => m_flagIconBorder.SetActive(Localization.Language == m_languageRegion);
}
