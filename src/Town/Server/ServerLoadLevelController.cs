namespace Quarrowfall.Town.Server;

/// <summary>States that testers keep on the server under names, to play on from them on any device.</summary>
public sealed class ServerLoadLevelController(ServerConnection server)
{
    private IReadOnlyList<string> levelNames = [];

    /// <summary>The names that the server had when it was asked last; asks again, for the next time.</summary>
    public IReadOnlyList<string> GetLevelsName()
    {
        LoadAllLevelsName();
        return levelNames;
    }

    public async Task<Table> GetGameStateFromServer(string level) =>
        StateText.Read((await server.Get("load_level", new() { ["level"] = level }))["state"])
        ?? throw new ServerErrorException($"the server has no whole state named \"{level}\"");

    public async void SaveLevels(Table values, string level)
    {
        try
        {
            Table parameters = new(State.Player.ConnectedServices) { ["id"] = State.Player.GameId, ["level"] = level };
            await server.Send("save_levels", parameters, StateText.ToForm(values));
        }
        catch (ServerException error)
        {
            Log.Error($"\"{level}\" isn't on the server: {error.Message}");
        }
    }

    private async void LoadAllLevelsName()
    {
        try
        {
            levelNames = [.. (await server.Get("load_levels", [])).List("result").OfType<string>()];
        }
        catch (ServerException error)
        {
            Log.Error($"The server doesn't name its states: {error.Message}");
        }
    }
}
