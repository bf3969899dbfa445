namespace Quarrowfall.Game.Server;

/// <summary>All that the game has to do with its server.</summary>
public sealed class ServerIO : IGameServer
{
    private readonly ServerGameStateController states;

    public ServerIO(ServerConfig config)
    {
        ServerConnection connection = new(config);
        states = new(connection);
    }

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

    public Task<ServerGameState> GetGameState(string gameId) => states.GetGameState(gameId);

    public void SaveGameState(Table values) => states.SaveGameState(values);

    public Task CheckUserIsTester() => Task.CompletedTask;
}
