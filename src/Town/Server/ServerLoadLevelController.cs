namespace Quarrowfall.Town.Server;

/// <summary>States that testers keep on the server under names, to play on from them on any device.</summary>
public sealed class ServerLoadLevelController(ServerConnection server)
{
    private IReadOnlyList<string> levelNames = [];

    /// <summary>The names that the server had when it was asked last; asks again, for the next time.</summary>
    public IReadOnlyList<string> GetLevelsName()
    {
        _ = LoadAllLevelsName().OrNote("The server doesn't name its states", Log.Error);
        return levelNames;
    }

    public async Task<Table> GetGameStateFromServer(string level) =>
        StateText.Read((await server.Get("load_level", new() { ["level"] = level }))["state"])
        ?? throw new ServerErrorException($"the server has no whole state named \"{level}\"");

    public async void SaveLevels(Table values, string level)
    {
        Table parameters = new(State.Player.ConnectedServices) { ["id"] = State.Player.GameId, ["level"] = level };
        await server.Send("save_levels", parameters, ServerUtils.ToForm(values)).OrNote($"\"{level}\" isn't on the server", Log.Error);
    }

    private async Task LoadAllLevelsName() => levelNames = [.. (await server.Get("load_levels", [])).List("result").OfType<string>()];
}
