namespace Game;

/// <summary>The copies of states that the game's server keeps. What fails throws a <see cref="ServerException"/>.</summary>
public interface IGameServer
{
    /// <summary>Takes over the server's copy of the player's own state if that is further, as after a lost file. Out of reach, it changes nothing.</summary>
    Task UpdateGameState();

    /// <summary>The events that are on now or will be.</summary>
    Task<IReadOnlyList<SarvikGameEventConfig>> GetActivities();

    /// <summary>Fetches the state of another player.</summary>
    Task<ServerGameState> GetGameState(string gameId);

    /// <summary>Sends the player's state in the background, unless the server's copy hasn't been seen yet or is further. If that fails, the next one brings everything again.</summary>
    void SaveGameState(Table values);

    /// <summary>Brings the configurations of A/B tests up to date, as far as the server can be reached.</summary>
    Task CheckUserIsTester();

    /// <summary>Lets the player have what the server gives him, as soon as it has come.</summary>
    Task CheckAddBonusResources();

    /// <summary>Where it is; empty without one.</summary>
    string Address { get; }

    /// <summary>There are others, to visit and to compare towns with.</summary>
    bool IsThere { get; }

    /// <summary>Shows the town's prestige to other players.</summary>
    void PublishPrestige(int prestige);

    /// <summary>The towns with the most prestige, and those around the player's own.</summary>
    Task<IReadOnlyList<LeaderboardItem>> GetPrestigeboard();

    /// <summary>The players who have won most levels in a time.</summary>
    Task<IReadOnlyList<LeaderboardItem>> GetLeaderboard(TimeInterval interval, bool friendsOnly);

    /// <summary>Fetches the configurations that the operator keeps on the server, if the settings want them.</summary>
    Task LoadGameConfigs();

    /// <summary>One of these; empty when the game has to take its own.</summary>
    string GetConfig(string name);

    /// <summary>Another state is about to be loaded: nobody says any more that this device plays the last one.</summary>
    void StopPing();
}

/// <summary>A state as the server sends it.</summary>
/// <param name="Time">The server's seconds since 1970.</param>
public sealed record ServerGameState(double Time, string DeviceId, Table Values, Table ConnectedServices);

/// <summary>The time that a board of scores looks back on; the names go to the server.</summary>
public enum TimeInterval
{
    Day,
    Week,
    Month,
    Year,
    All,
}

/// <summary>A town on the board.</summary>
/// <param name="Category">Towns are compared with those of about the same prestige.</param>
/// <param name="Rank">The place in its category.</param>
/// <param name="StartInterval">The least prestige in the category.</param>
public sealed record LeaderboardItem(string GameId, string Name, int Category, int Rank, int Prestige, int StartInterval)
{
    public int Level { get; init; }

    /// <summary>On a board of scores: the levels won in its time.</summary>
    public int Score { get; init; }
}

/// <summary>A game without a server: everything stays on the device, and there is nobody to visit.</summary>
public class NoServer : IGameServer
{
    public virtual Task UpdateGameState() => Task.CompletedTask;

    public virtual Task<IReadOnlyList<SarvikGameEventConfig>> GetActivities() => Task.FromResult<IReadOnlyList<SarvikGameEventConfig>>([]);

    public virtual Task<ServerGameState> GetGameState(string gameId) => throw new ServerConnectionProblemException("there is no server");

    public virtual void SaveGameState(Table values)
    {
    }

    public virtual Task CheckUserIsTester() => Task.CompletedTask;

    public virtual Task CheckAddBonusResources() => Task.CompletedTask;

    public virtual string Address => "";

    public virtual bool IsThere => false;

    public virtual void PublishPrestige(int prestige)
    {
    }

    public virtual Task<IReadOnlyList<LeaderboardItem>> GetPrestigeboard() => throw new ServerConnectionProblemException("there is no server");

    public virtual Task<IReadOnlyList<LeaderboardItem>> GetLeaderboard(TimeInterval interval, bool friendsOnly) =>
        throw new ServerConnectionProblemException("there is no server");

    public virtual Task LoadGameConfigs() => Task.CompletedTask;

    public virtual string GetConfig(string name) => "";

    public virtual void StopPing()
    {
    }
}
