namespace Quarrowfall.Town.Server;

/// <summary>Asks at every start whether the player takes part in a test of other levels or configurations, and fetches the test's files.</summary>
public sealed class ServerAbTestingController(ServerConnection server)
{
    /// <summary>Out of reach, the server changes nothing: a test that runs goes on, and no new one begins.</summary>
    public async Task CheckUserIsTester()
    {
        AbTest.EndIfOutdated();
        try
        {
            await Update().OrNote("The server doesn't tell about tests");
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            AbTest.NoteHeldFiles(error);
        }
    }

    private async Task Update()
    {
        if (ABTestingData.IsAbTester)
        {
            if (!await CheckABTestIsDiscard(ABTestingData.AbTestId))
                return;
            AbTest.End();
        }
        await StartSync(ABTestingData.GetTestingData());
    }

    private async Task<bool> CheckABTestIsDiscard(string abTestKey) =>
        (await server.Get("get_ab_test_status", new() { ["ab_id"] = abTestKey })).Text("status") == "DISCARD";

    private async Task StartSync(Table userData)
    {
        Table? result = (await server.Get("check_ab_testing", new() { ["filters"] = JsonHelper.Write(userData) })).Inner("result");
        if (result?.Text("key") == "complete")
        {
            await LoadAbTestFiles(ServerConnection.Read(result.Text("files")));

            // Without an id there is no test whose end the server could tell: then the player is asked anew at the next start.
            if (result.Text("ab_key") is { Length: > 0 } id)
                ABTestingData.AddUserData(ABTestingData.FilterType.AbTestId, id);
            if (result.Text("ab_name") is { Length: > 0 } name)
                ABTestingData.AddUserData(ABTestingData.FilterType.AbTestName, name);
        }
        ABTestingData.AddUserData(ABTestingData.FilterType.LastDateEntryGame, (int)GameClock.Current.RealTime);
    }

    /// <summary>Nothing is written before everything has come: half a test would be a game that nobody has tried.</summary>
    private async Task LoadAbTestFiles(Table files)
    {
        string[] paths = [.. files.Values.Select(static file => ABTestingData.PathOfFile((file as Table)?.Text("type"), (file as Table)?.Text("name"), isNew: true)
            ?? throw new ServerErrorException("a test has a file that is neither a configuration nor a level"))];
        ABTestingData.ClearNewFiles();
        byte[][] contents = await Task.WhenAll(files.Keys.Select(id => server.Load("load_ab_file", new() { ["id"] = id })));
        if (contents.Any(static content => content.Length == 0))
            throw new ServerErrorException("a test has an empty file");
        if (paths.Zip(contents).All(static file => SealedText.Write(file.First, file.Second)))
        {
            ABTestingData.UseNewFiles();
            return;
        }
        ABTestingData.ClearNewFiles();
        throw new ServerErrorException("there is no room for the files of a test");
    }
}
