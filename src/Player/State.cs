namespace Game;

/// <summary>Owns the states: the player's own and, during a visit, the one of whoever is visited.</summary>
public sealed class State : Singleton<State>
{
    private const string DeviceKey = "device-id";

    /// <summary>The states of one run of the game.</summary>
    private sealed class Loaded
    {
        public GameState? Player, Current;
    }

    /// <summary>The player's own state.</summary>
    public static GameState Player => LoadOnce().Player!;

    /// <summary>The state that the town shows.</summary>
    public static GameState Current => LoadOnce().Current!;

    /// <summary>What servers and records are told of this device.</summary>
    public static string DeviceId
    {
        get => Prefs.Defaults.Get(DeviceKey, "") is { Length: > 0 } chosen ? chosen : Device.Id;
        set
        {
            Prefs.Defaults.Set(DeviceKey, value);
            Prefs.Defaults.Save();
        }
    }

    /// <summary>Nobody plays here: a developer prepares a town that others will visit.</summary>
    public static bool IsBot => GameState.IsBotDevice(DeviceId);

    /// <summary>Saves the state that is shown, if it is the player's own.</summary>
    public static void Save() => Current.Save();

    /// <summary>Shows another player's state; it has to be synchronised then. Behind a covered screen only.</summary>
    public static void Visit(GameState other)
    {
        if (Current.GameId == other.GameId)
            return;
        Current.Save();
        LoadOnce().Current = other;
    }

    /// <summary>Comes back from a visit; the player's state has to be synchronised again.</summary>
    public static void SwitchToPlayer()
    {
        LoadOnce().Current = Player;
        Player.Synchronized = false;
    }

    /// <summary>Puts another state of the player's in the place of his own, which is kept as a snapshot. Behind a covered screen only.</summary>
    /// <returns>False when the disk doesn't take both: then all is as before.</returns>
    public static bool Replace(Table values, string snapshot)
    {
        if (!Snapshots.Save(snapshot, Player.TakeSnapshot()) || !Prefs.Save(GameState.StoreId, values))
            return false;
        Reload();
        return true;
    }

    /// <summary>Reads the player's state from its file, after that was replaced.</summary>
    public static void Reload()
    {
        Loaded states = World.Current.Part<Loaded>();
        states.Player = states.Current = new();
    }

    /// <summary>Whoever needed the state before the game's scene was there has put one beside it.</summary>
    protected override void OnCreated()
    {
        LoadOnce();
        if (Instance != this)
            Destroy();
    }

    protected override void OnUpdate() => Player.Update();

    protected override void OnPaused(bool paused)
    {
        if (paused)
            Leave();
    }

    protected override void OnQuit() => Leave();

    /// <summary>Whoever asks first in a run has the state loaded, and someone to move and save it put into the scene.</summary>
    private static Loaded LoadOnce()
    {
        Loaded states = World.Current.Part<Loaded>();
        if (states.Player is null)
        {
            Reload();
            _ = Instance;
        }
        return states;
    }

    private static void Leave()
    {
        Player.Energy.SaveTimer();

        // Even if nothing has changed: the save tells when the player left.
        Player.Save(force: true);
        Prefs.Defaults.Save();
    }
}
