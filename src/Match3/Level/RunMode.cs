namespace MatchGame;

/// <summary>Whether developers test or edit levels instead of playing the game.</summary>
public static class RunMode
{
    public enum GameMode
    {
        None,
        TesterMode,
        EditorMode,
    }

    private const string Key = "game_run_mode";

    public static GameMode Current { get => (GameMode)Preferences.GetInt(Key); set => Preferences.Set(Key, (int)value); }

    public static bool IsDeveloper => Current != GameMode.None;
}
