using System.Globalization;

namespace Quarrowfall.Game.Server;

/// <summary>Exchanges whole states with the server: other players' come, the player's own goes.</summary>
public sealed class ServerGameStateController(ServerConnection server)
{
    /// <summary>What has changed since the state that is on its way was sent.</summary>
    private Table? waiting;
    private bool isSending;

    public async Task<ServerGameState> GetGameState(string gameId)
    {
        Table answer = await server.Get("load", new() { ["id"] = gameId, ["guestid"] = State.Player.GameId });
        if (!double.TryParse(answer["time"] as string, NumberStyles.Float, CultureInfo.InvariantCulture, out double time))
            throw new ServerErrorException("the state has no time");
        if (answer.Inner("version")?.Int(ServerConfig.Store) > ServerConfig.Version)
            throw new ServerUpdateRequiredException();
        return new(time, answer["deviceid"] as string ?? "", StateText.Read(answer["state"]) ?? [], answer.Inner("services") ?? []);
    }

    /// <summary>One after another, and the newest as soon as the one before has arrived: an older state never takes the place of a newer one.</summary>
    public async void SaveGameState(Table values)
    {
        waiting = values;
        if (isSending)
            return;
        isSending = true;
        while (waiting is { } next)
        {
            waiting = null;
            try
            {
                await server.Send("save", Parameters(), StateText.ToForm(next));
            }
            catch (ServerException error)
            {
                Log.Warning($"The server doesn't have the latest state: {error.Message}");
            }
        }
        isSending = false;
    }

    private static Table Parameters()
    {
        Table parameters = LocalGameState.Describe(State.Player);
        parameters["deviceid"] = Device.Id;
        foreach ((object service, object? id) in State.Player.ConnectedServices)
            parameters[service] = id;
        return parameters;
    }
}
