namespace Game;

/// <summary>What the player wants to be reminded of while the game is closed.</summary>
public sealed class GamePushState(Prefs.Data prefs)
{
    public bool IsLifePushOn { get => Get("life"); set => Set("life", value); }
    public bool IsResourcePushOn { get => Get("resource"); set => Set("resource", value); }
    public bool IsEventPushOn { get => Get("event"); set => Set("event", value); }
    public bool IsGiftPushOn { get => Get("gift"); set => Set("gift", value); }

    /// <summary>The player has been asked and has answered.</summary>
    public bool IsSettingsOn { get => Get("setting"); set => Set("setting", value); }

    private static string Key(string kind) => $"user_is_on_{kind}_push";

    private bool Get(string kind) => prefs.Get(Key(kind), false);

    private void Set(string kind, bool value) => prefs.Set(Key(kind), value);
}
