namespace Game;

/// <summary>What the player wants to be reminded of while the game is closed.</summary>
public sealed class GamePushState(Prefs.Data prefs)
{
    private const string TimesKey = "user_number_of_times_to_show_push_settings_window", LastTimeKey = "user_last_time_when_window_show";

    public bool IsLifePushOn { get => Get("life"); set => Set("life", value); }
    public bool IsResourcePushOn { get => Get("resource"); set => Set("resource", value); }
    public bool IsEventPushOn { get => Get("event"); set => Set("event", value); }
    public bool IsGiftPushOn { get => Get("gift"); set => Set("gift", value); }

    /// <summary>The player has been asked and has answered.</summary>
    public bool IsSettingsOn { get => Get("setting"); set => Set("setting", value); }

    /// <summary>How often he has been asked.</summary>
    public int NumberOfTimesShowPushSettingsWindow { get => prefs.Get(TimesKey, 0); set => prefs.Set(TimesKey, value); }

    /// <summary>When he was asked first, or has last gone without an answer.</summary>
    public DateTime GetLastTimeToShowPushSettingsWindow
    {
        get => DateTime.UnixEpoch.AddSeconds(prefs.Get(LastTimeKey, 0));
        set => prefs.Set(LastTimeKey, (int)(value - DateTime.UnixEpoch).TotalSeconds);
    }

    private static string Key(string kind) => $"user_is_on_{kind}_push";

    private bool Get(string kind) => prefs.Get(Key(kind), false);

    private void Set(string kind, bool value) => prefs.Set(Key(kind), value);
}
