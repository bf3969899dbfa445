using System.Globalization;

namespace Quarrowfall.Town.Server;

/// <summary>Exchanges whole states with the server: other players' come, the player's own goes.</summary>
public sealed class ServerGameStateController(ServerConnection server)
{
    /// <summary>What has changed since the state that is on its way was sent.</summary>
    private Table? waiting;
    private bool isSending, hasNewId;

    /// <summary>
    /// A player who has nothing yet, or has lost it, gets the server's copy at once; anybody else is asked. Whatever is wrong with the copy,
    /// the start goes on with the device's own state.
    /// </summary>
    /// <returns>False when the server didn't answer.</returns>
    public async Task<bool> UpdateGameState()
    {
        try
        {
            Table copy = (await GetGameState(State.Player.GameId)).Values;
            if (!IsFurther(copy) || State.Player.HasProgress && !await ServerCopyQuestion.Ask(State.Player.Level, copy.Int(SaveKeys.Level)))
                return true;
            Snapshots.Save("replaced_by_server", State.Player.TakeSnapshot());
            Prefs.Save(GameState.StoreId, copy);
            State.Reload();
        }
        catch (ServerConnectionProblemException error)
        {
            Log.Warning($"The server's copy can't be had: {error.Message}");
            return false;
        }
        catch (Exception error)
        {
            Log.Warning($"The server's copy can't be used: {error.Message}");
        }
        return true;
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
            catch (ServerStrangerException error) when (!hasNewId)
            {
                // The device has lost its secret, or the save comes from another one. All of it goes there again, under an id of its own.
                Log.Warning($"The player goes on under another id: {error.Message}");
                hasNewId = true;
                State.Player.ChangeId();
                waiting ??= next;
            }
            catch (ServerException error)
            {
                Log.Warning($"The server doesn't have the latest state: {error.Message}");
            }
        }
        isSending = false;
    }

    /// <summary>
    /// A copy from the rounds after the story only helps a player who has nothing: its level says little there. Older versions of the game
    /// gave a finished story the level 0; nothing is further than that.
    /// </summary>
    private static bool IsFurther(Table copy)
    {
        int own = State.Player.Level, level = copy.Int(SaveKeys.Level);
        bool isAfterStory = copy.ContainsKey(SaveKeys.Level) && level == 0 || copy.Inner(SaveKeys.UsedQuests)?.Inner("__current")?.Text("__puzzle") == "fin00";
        return own == 1 && isAfterStory || own != 0 && level > own && !isAfterStory;
    }

    /// <summary>Who plays, and under which names the services know him; these never stand in for what the game itself says.</summary>
    private static Table Parameters() =>
        new([.. State.Player.ConnectedServices, .. LocalGameState.Describe(State.Player)]) { ["deviceid"] = State.DeviceId };
}
