namespace Quarrowfall.Kit.Texts;

/// <summary>Shows the picture that the texts name for the player's language, for words that are drawn.</summary>
public sealed class TranslatedPicture : Component
{
    [Setting] private string term = "";

    protected override void OnEnabled()
    {
        Localization.LanguageChanged += Show;
        Show();
    }

    protected override void OnDisabled() => Localization.LanguageChanged -= Show;

    private void Show()
    {
        Image image = Get<Image>()!;
        image.Sprite = Resources.Load<Sprite>(Localization.Translate(term));
        image.UseNativeSize();
    }
}
