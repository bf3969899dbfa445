using Game;
using Quarrowfall.Engine.Hosting;
using Quarrowfall.Engine.Scenes;
using Quarrowfall.Kit.Storage;
using Quarrowfall.Town.Server;
using Quests;

namespace Quarrowfall.Town.Tests.Server;

public sealed class AbTestingTests : ServerStand
{
    private static string LevelFile => Path.Combine(Device.DataFolder, "ab_testing_LEVELs", "loc01.json");
    private static string[] Files => Directory.GetFiles(Device.DataFolder, "*.*", SearchOption.AllDirectories).Where(static file => file.Contains("ab_testing_", StringComparison.Ordinal)).ToArray();

    private void Offer(string files) => Answers["check_ab_testing"] = _ =>
        JsonHelper.Write(new Table { ["result"] = new Table { ["key"] = "complete", ["files"] = files, ["ab_key"] = "77", ["ab_name"] = "harder" } });

    [Fact]
    public void ATestBringsItsFilesAndLastsUntilTheServerEndsIt()
    {
        Offer("""{"1":{"type":"CONFIG","name":"SarvikCfg/prices.json"}, "2":{"type":"LEVEL","name":"loc01.json"}}""");
        Answers["load_ab_file"] = static request => $"file {request.Query["id"]}";
        Assert.Null(ErrorOf(Server.CheckUserIsTester));
        Assert.Equal(("77", "harder", "file 1", "file 2"), (ABTestingData.AbTestId, ABTestingData.AbTestName, SealedText.Read(ABTestingData.PathOfConfig("prices")), SealedText.Read(LevelFile)));
        Assert.Contains("\"IsNewUser\":1", (string)HeardBy("check_ab_testing")[0].Query["filters"]!);

        // Neither a server that can't be reached ends a test, nor one that says anything but the one word.
        Assert.Null(ErrorOf(Server.CheckUserIsTester));
        Answers["get_ab_test_status"] = static _ => """{"status":"RUNNING"}""";
        Assert.Null(ErrorOf(Server.CheckUserIsTester));
        Assert.Equal((true, 2, 1), (ABTestingData.IsAbTester, Files.Length, HeardBy("check_ab_testing").Length));

        Answers["get_ab_test_status"] = static request => request.Query["ab_id"] is "77" ? """{"status":"DISCARD"}""" : "{}";
        Answers["check_ab_testing"] = static _ => """{"result":{"key":"none"}}""";
        Assert.Null(ErrorOf(Server.CheckUserIsTester));
        Assert.Equal((false, 0, 2), (ABTestingData.IsAbTester, Files.Length, HeardBy("check_ab_testing").Length));
    }

    /// <summary>With or without a server.</summary>
    [Fact]
    public void ANewVersionOfTheGameEndsTheTest()
    {
        Offer("""{"1":{"type":"CONFIG","name":"prices.json"}}""");
        Answers["load_ab_file"] = static _ => "{}";
        Assert.Null(ErrorOf(Server.CheckUserIsTester));
        AbTest.EndIfOutdated();
        Assert.Equal((true, 1), (ABTestingData.IsAbTester, Files.Length));
        Preferences.Set("ABTestVersionApp", "0.0.1");
        Services.Server = new NoServer();
        Assert.True(SceneLoader.Load("game"));
        Assert.Equal((false, 0), (ABTestingData.IsAbTester, Files.Length));
    }

    /// <summary>The game has ended when all files had come and some were in their places.</summary>
    [Fact]
    public void ATestIsPutInItsPlacesAtTheNextStart()
    {
        AbTest.EndIfOutdated();
        string whole = Path.Combine(Device.DataFolder, "ab_testing_whole", "ab_testing_LEVELs");
        SafeFile.Write(ABTestingData.PathOfConfig("prices"), "new"u8);
        SafeFile.Write(Path.Combine(whole, "loc01.json"), "new"u8);
        SafeFile.Write(LevelFile, "old"u8);
        AbTest.EndIfOutdated();
        Assert.Equal(("new", "new", false), (File.ReadAllText(ABTestingData.PathOfConfig("prices")), File.ReadAllText(LevelFile), Directory.Exists(Path.GetDirectoryName(whole))));
    }

    /// <summary>On Windows a virus scanner holds them; here a file stands in their folder's place.</summary>
    [Fact]
    public void FilesThatCantBeMovedKeepNobodyFromPlaying()
    {
        string folder = Path.GetDirectoryName(LevelFile)!;
        File.WriteAllText(folder, "");
        Offer("""{"1":{"type":"LEVEL","name":"loc01.json"}}""");
        Answers["load_ab_file"] = static _ => "{}";
        Assert.Null(ErrorOf(Server.CheckUserIsTester));
        AbTest.EndIfOutdated();
        Assert.False(ABTestingData.IsAbTester);

        File.Delete(folder);
        AbTest.EndIfOutdated();
        Assert.True(File.Exists(LevelFile));
    }

    [Fact]
    public void AConfigurationThatIsHeldIsLeftOutUntilTheNextStart()
    {
        string file = ABTestingData.PathOfConfig("default-puzzle_gameachivment");
        SafeFile.Write(file, """{"achivment":[]}"""u8);
        using (new FileStream(file, FileMode.Open, FileAccess.ReadWrite, FileShare.None))
            Assert.NotEmpty(GameAchievementConfig.Instance.Achievements);
        GameAchievementConfig next = new();
        next.LoadInGame();
        Assert.Empty(next.Achievements);
    }

    /// <summary>Its end could never be asked for.</summary>
    [Fact]
    public void ATestWithoutAnIdIsOfferedAnew()
    {
        Answers["check_ab_testing"] = static _ => """{"result":{"key":"complete","files":"{}"}}""";
        for (int start = 0; start < 3; start++)
            Assert.Null(ErrorOf(Server.CheckUserIsTester));
        Assert.Equal((3, 0), (HeardBy("check_ab_testing").Length, HeardBy("get_ab_test_status").Length));
    }

    [Theory]
    [InlineData("")]
    [InlineData("""{"1":{"type":"LEVEL","name":"loc01.json"}, "missing":{"type":"LEVEL","name":"loc02.json"}}""")]
    [InlineData("""{"1":{"type":"LEVEL","name":"loc01.json"}, "empty":{"type":"LEVEL","name":"loc02.json"}}""")]
    [InlineData("""{"1":{"type":"LEVEL","name":"loc01.json"}, "2":{"type":"LEVEL","name":"../prefs-gamestate.txt"}}""")]
    [InlineData("""{"1":{"type":"/../../x","name":"loc01.json"}}""")]
    [InlineData("""{"1":7}""")]
    public void ATestThatDoesntComeWholeNeverBegins(string files)
    {
        Offer(files);
        Answers["load_ab_file"] = static request => request.Query["id"] switch
        {
            "missing" => null,
            "empty" => "",
            _ => "content",
        };
        Assert.Null(ErrorOf(Server.CheckUserIsTester));
        Assert.Equal((1, false, 0), (HeardBy("check_ab_testing").Length, ABTestingData.IsAbTester, Files.Length));
    }
}
