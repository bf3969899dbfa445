namespace MatchGame;

/// <summary>The level's texts.</summary>
public static class LocalizationAdapter
{
    /// <summary>Tutorial texts stand in the texts' tables; one that is still missing there has its first wording in the level file.</summary>
    public static string GetTutorialString(string key, string def) => key != "" && Localization.Has(key) ? Localization.Translate(key) : def;
}
