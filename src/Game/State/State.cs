namespace Game;

/// <summary>Owns the states: the player's own and, during a visit, the one of whoever is visited.</summary>
public sealed class State : Singleton<State>
{
    private static GameState? player, current;

    /// <summary>The player's own state.</summary>
    public static GameState Player => Loaded(ref player);

    /// <summary>The state that the town shows.</summary>
    public static GameState Current => Loaded(ref current);

    /// <summary>Saves the state that is shown, if it is the player's own.</summary>
    public static void Save() => Current.Save();

    /// <summary>Shows another player's state; it has to be synchronised then. Behind a covered screen only.</summary>
    public static void Visit(GameState other)
    {
        if (Current.GameId == other.GameId)
            return;
        Current.Save();
        current = other;
    }

    /// <summary>Comes back from a visit; the player's state has to be synchronised again.</summary>
    public static void SwitchToPlayer()
    {
        current = Player;
        current.Synchronized = false;
    }

    /// <summary>Reads the player's state from its file, after that was replaced.</summary>
    public static void Reload() => player = current = new();

    protected override void OnCreated() => player = current = new();

    protected override void OnUpdate() => Player.Update();

    protected override void OnPaused(bool paused)
    {
        if (paused)
            Leave();
    }

    protected override void OnQuit() => Leave();

    /// <summary>The first who asks for a state has it loaded.</summary>
    private static GameState Loaded(ref GameState? state)
    {
        _ = Instance;
        return state!;
    }

    private static void Leave()
    {
        Player.Energy.SaveTimer();

        // Even if nothing has changed: the save tells when the player left.
        Player.Save(force: true);
        Prefs.Defaults.Save();
    }
}
