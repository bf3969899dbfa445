namespace Quarrowfall.Town.Ui.Settings;

/// <summary>The language that the player has chosen, or else that of the system.</summary>
public static class PlayerLanguage
{
    private const string Key = "language";

    public static void Apply() => Localization.Language = Preferences.GetText(Key, Localization.NearestOffered(Device.Language));

    public static void Choose(string code)
    {
        Preferences.Set(Key, code);
        Apply();
    }
}
