using Quests;

namespace Quarrowfall.Town.Server;

/// <summary>Asks at every start whether the player takes part in a test of other levels or configurations, and fetches the test's files.</summary>
public sealed class ServerAbTestingController(ServerConnection server)
{
    /// <summary>The version of the game at the last start.</summary>
    private const string VersionKey = "ABTestVersionApp";

    /// <summary>Out of reach, the server changes nothing: a test that runs goes on, and no new one begins.</summary>
    public async Task CheckUserIsTester()
    {
        if (Preferences.GetText(VersionKey) != Device.GameVersion)
            EndTest();
        Preferences.Set(VersionKey, Device.GameVersion);
        try
        {
            if (ABTestingData.IsAbTester)
            {
                if (!await CheckABTestIsDiscard(ABTestingData.AbTestId))
                    return;
                EndTest();
            }
            await StartSync(ABTestingData.GetTestingData());
        }
        catch (ServerException error)
        {
            Log.Warning($"The server doesn't tell about tests: {error.Message}");
        }
    }

    private static void EndTest()
    {
        ABTestingData.ClearABTestFiles();
        ABTestingData.ClearAbTestData();
        GameQuestsConfig.ForceClearQuestCache();
    }

    private async Task<bool> CheckABTestIsDiscard(string abTestKey) =>
        (await server.Get("get_ab_test_status", new() { ["ab_id"] = abTestKey })).Text("status") == "DISCARD";

    private async Task StartSync(Table userData)
    {
        Table? result = (await server.Get("check_ab_testing", new() { ["filters"] = JsonHelper.Write(userData) })).Inner("result");
        if (result?.Text("key") == "complete")
        {
            await LoadAbTestFiles(ServerConnection.Read(result.Text("files")));
            ABTestingData.AddUserData(ABTestingData.FilterType.AbTestId, result.Text("ab_key"));
            ABTestingData.AddUserData(ABTestingData.FilterType.AbTestName, result.Text("ab_name"));
        }
        ABTestingData.AddUserData(ABTestingData.FilterType.LastDateEntryGame, (int)(World.Current.Clock.UtcNow - DateTime.UnixEpoch).TotalSeconds);
    }

    /// <summary>Nothing is written before everything has come: half a test would be a game that nobody has tried.</summary>
    private async Task LoadAbTestFiles(Table files)
    {
        string[] paths = [.. files.Values.Select(static file => ABTestingData.PathOfFile((file as Table)?.Text("type"), (file as Table)?.Text("name"))
            ?? throw new ServerErrorException("a test has a file that is neither a configuration nor a level"))];
        byte[][] contents = await Task.WhenAll(files.Keys.Select(id => server.Load("load_ab_file", new() { ["id"] = id })));
        if (contents.Any(static content => content.Length == 0))
            throw new ServerErrorException("a test has an empty file");
        if (paths.Zip(contents).All(static file => SafeFile.Write(file.First, file.Second)))
            return;
        ABTestingData.ClearABTestFiles();
        throw new ServerErrorException("there is no room for the files of a test");
    }
}
