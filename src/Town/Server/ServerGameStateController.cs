using System.Globalization;

namespace Quarrowfall.Town.Server;

/// <summary>Exchanges whole states with the server: other players' come, the player's own goes.</summary>
public sealed class ServerGameStateController(ServerConnection server)
{
    /// <summary>What has changed since the state that is on its way was sent.</summary>
    private Table? waiting;
    private bool isSending;

    public async Task UpdateGameState()
    {
        try
        {
            Table copy = (await GetGameState(State.Player.GameId)).Values;
            if (!IsFurther(copy))
                return;
            Snapshots.Save("replaced_by_server", State.Player.TakeSnapshot());
            Prefs.Save(GameState.StoreId, copy);
            State.Reload();
        }
        catch (ServerException error)
        {
            Log.Warning($"The server's copy can't be looked at: {error.Message}");
        }
    }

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

    /// <summary>A copy from the rounds after the story only helps a player who has nothing: its level says little there.</summary>
    private static bool IsFurther(Table copy) => copy.Int("level") > State.Player.Level
        && (State.Player.Level == 1 || copy.Inner("citizenTasks")?.Inner("__current")?.Text("__puzzle") != "fin00");

    /// <summary>Who plays, and under which names the services know him; these never stand in for what the game itself says.</summary>
    private static Table Parameters() =>
        new([.. State.Player.ConnectedServices, .. LocalGameState.Describe(State.Player)]) { ["deviceid"] = Device.Id };
}
