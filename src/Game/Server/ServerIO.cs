namespace Quarrowfall.Game.Server;

/// <summary>All that the game has to do with its server.</summary>
public sealed class ServerIO : IGameServer
{
    private readonly ServerGameStateController states;
    private readonly ServerBonusResourcesController bonuses;

    public ServerIO(ServerConfig config)
    {
        ServerConnection connection = new(config);
        states = new(connection);
        bonuses = new(connection);
        ServerLoadLevelController = new(connection);
    }

    public ServerLoadLevelController ServerLoadLevelController { get; }

    /// <summary>Takes the server that the player's settings name; without one, or with one that isn't safe, the game stays on the device.</summary>
    public static void Connect(string? address, string? accessKey)
    {
        if (string.IsNullOrWhiteSpace(address))
            return;
        try
        {
            Neighbours.Server = new ServerIO(new(address, accessKey ?? ""));
        }
        catch (ArgumentException error)
        {
            Log.Error($"The game runs without its server: {error.Message}");
        }
    }

    public Task UpdateGameState() => states.UpdateGameState();

    public Task<ServerGameState> GetGameState(string gameId) => states.GetGameState(gameId);

    public void SaveGameState(Table values) => states.SaveGameState(values);

    public Task CheckUserIsTester() => Task.CompletedTask;

    public Task CheckAddBonusResources() => bonuses.CheckAddBonusResources();
}
