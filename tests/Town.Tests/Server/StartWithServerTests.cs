using Game;
using Quarrowfall.Engine.Hosting;
using Quarrowfall.Engine.Inputs;
using Quarrowfall.Engine.Scenes;
using Quarrowfall.Engine.Text;
using Quarrowfall.Engine.Ui;
using Quarrowfall.Kit.Messages;
using Quarrowfall.Kit.Storage;
using Quarrowfall.Kit.Windows;
using Quarrowfall.Player.Publishing;
using Quarrowfall.Town.DevTools;
using Quarrowfall.Town.LiveOps.Mails;
using Quarrowfall.Town.Server;

namespace Quarrowfall.Town.Tests.Server;

/// <summary>The whole game beside its server.</summary>
public sealed class StartWithServerTests : ServerStand
{
    private void Start()
    {
        Assert.True(SceneLoader.Load("game"));
        OpenTown.SkipOpening();
        WaitUntil(static () => State.Player.Synchronized);
        OpenTown.WaitFor(Host);
    }

    private static string Copy(int level, string puzzle, int coins = 250) => StateText.Write(new()
    {
        ["level"] = level,
        ["premiumCurrency"] = coins,
        ["citizenTasks"] = new Table { ["__current"] = new Table { ["__puzzle"] = puzzle } },
    });

    [Theory]
    [InlineData(1, 20, "loc01", 20)]
    [InlineData(1, 20, "fin00", 20)]
    [InlineData(20, 20, "loc01", 20)]
    [InlineData(21, 20, "loc01", 21)]
    [InlineData(0, 20, "loc01", 0)]
    [InlineData(0, 20, "fin00", 0)]
    [InlineData(1, 0, "", 0)]
    public void OnlyAFurtherCopyTakesThePlaceOfTheDevicesState(int own, int copy, string puzzle, int expected)
    {
        State.Player.Level = own;
        State.Player.Set("isOwn", true);
        Answers["load"] = _ => $$"""{"time":"1.7e9","state":"{{Copy(copy, puzzle)}}"}""";
        Assert.Null(ErrorOf(Server.UpdateGameState));
        Assert.Equal((expected, expected == own), (State.Player.Level, State.Player.Get("isOwn", false)));

        // What was replaced can still be had.
        Assert.Equal(expected == own ? 0 : 1, Snapshots.Names.Count);
    }

    /// <summary>Somebody else may have sent the copy, or the player himself from another device: only he can know.</summary>
    [Theory]
    [InlineData(true, 20, "loc01", "level 20.", 7)]
    [InlineData(false, 20, "loc01", "level 20.", 5000)]
    [InlineData(true, 4, "fin00", "in which the story is finished.", 7)]
    [InlineData(true, 0, "", "in which the story is finished.", 7)]
    public void RealProgressIsOnlyReplacedWhenThePlayerAgrees(bool agrees, int copy, string puzzle, string described, int coins)
    {
        State.Player.Level = 5;
        State.Player.PremiumCurrency = 5000;
        Answers["load"] = _ => $$"""{"time":"1.7e9","state":"{{Copy(copy, puzzle, coins: 7)}}"}""";
        Assert.True(SceneLoader.Load("game"));
        WaitUntil(static () => MessageBox.Visible);
        Assert.Contains(DialogsManager.GetWindowFSMLumoUI("MessageBoxWindow").Object.GetAllInChildren<Label>(), label =>
            label.Text.Contains("level 5.", StringComparison.Ordinal) && label.Text.Contains(described, StringComparison.Ordinal));
        Assert.False(State.Player.Synchronized);
        Reply(agrees ? "The server" : "This device");
        Confirm();
        WaitUntil(static () => State.Player.Synchronized);
        Assert.Equal((coins, Device.Secret), (State.Player.PremiumCurrency, HeardBy("load")[0].Query["secret"]));

        // A slip of the finger isn't the end of the other one.
        Assert.True(Snapshots.Restore(Assert.Single(Snapshots.Names), "left"));
        Assert.Equal(agrees ? 5 : copy, Prefs.Load("left").Get("level", -1));
    }

    [Theory]
    [InlineData("This device", "SaveConsoleLevels/replaced_of_server.txt")]
    [InlineData("The server", "SaveConsoleLevels/replaced_by_server.txt")]
    [InlineData("The server", "prefs-gamestate.txt")]
    public void AGameWhoseCopyCantBeKeptStaysOnTheServer(string answer, string file)
    {
        (State.Player.Level, State.Player.PremiumCurrency) = (5, 5000);
        State.Player.Set("isOwn", true);
        Answers["load"] = static _ => $$"""{"time":"1.7e9","state":"{{Copy(20, "loc01", coins: 7)}}"}""";
        Answers["save"] = static _ => "{}";
        string obstacle = Block(file);
        Assert.True(SceneLoader.Load("game"));
        Reply(answer);
        Confirm();
        Reply("OK");
        WaitUntil(static () => State.Player.Synchronized);
        SaveAndListen();
        Assert.Equal((true, 0), (State.Player.Get("isOwn", false), HeardBy("save").Length));
        Directory.Delete(obstacle);
    }

    /// <summary>The device has lost its save and begins anew, before the server has said what it keeps. As soon as it does, the player is asked.</summary>
    [Theory]
    [InlineData(null, 3, "The server", 85)]
    [InlineData("", 3, "This device", 3)]
    [InlineData("""{"error":"the server is busy"}""", 1, "The server", 85)]
    [InlineData("""{"time":"1.7e9", "version":{"google":1000}}""", 1, "This device", 1)]
    public void NothingTakesThePlaceOfACopyThatNobodyHasSeen(string? answer, int own, string choice, int level)
    {
        Answers["save"] = static _ => "{}";
        Answers["load"] = _ => answer;
        Start();
        WaitUntil(() => HeardBy("load").Length > 1);
        Answers["load"] = static _ => $$"""{"time":"1.7e9","state":"{{Copy(85, "loc04", coins: 7)}}"}""";
        int asked = HeardBy("load").Length;
        while (HeardBy("load").Length == asked)
            SaveAndListen();
        State.Player.Level = own;
        SaveAndListen();
        Reply(choice);
        if ((own, choice) != (1, "The server"))
        {
            // Something would be lost, and the tap may have been meant for the words before. Nobody comes between the two windows.
            for (int frame = 0; frame < 60; frame++, Host.Step())
                Assert.True(Stage.Current.IsTaken);
            Press("ReplaceProfileConfirmWindow", "close");
            SaveAndListen();
            Assert.Equal((own, typeof(ServerErrorException)), (State.Player.Level, ErrorOf(static () => ServerIO.Current!.Redeem("WELCOME"))));
            Assert.Empty(((string[])["save", "prestige", "get_bonus_resource", "get_gift_info"]).SelectMany(HeardBy));
            Reply(choice);
            Confirm();
        }
        WaitUntil(() => HeardBy("save").Length > 0);
        Assert.Equal($"{level}", HeardBy("save")[0].Query["level"]);
        Assert.Single(Snapshots.Names);
        OpenTown.WaitFor(Host);
        Assert.False(MessageBox.Visible);
    }

    /// <summary>Whatever the save makes the game ask has been answered afterwards.</summary>
    private void SaveAndListen()
    {
        Do(static () => State.Player.Save(force: true));
        for (int time = 0; time < 2; time++)
            ErrorOf(Server.GetActivities);
    }

    /// <summary>A server that has no mark for players it doesn't know sends a state without any values.</summary>
    [Theory]
    [InlineData("""{"time":"1.7e9"}""")]
    [InlineData("""{"error":"nobody knows this player", "unknown":true}""")]
    public void ANewPlayersStateIsSentOnceTheServerHasSaidThatItHasNone(string answer)
    {
        Answers["save"] = static _ => "{}";
        Answers.TryRemove("load", out _);
        Start();
        Answers["load"] = _ => answer;
        // An earlier answer that is still on its way takes the first save along.
        WaitUntil(() =>
        {
            SaveAndListen();
            return HeardBy("save").Length > 0;
        });
    }

    /// <summary>It happens before the player may enter, and only once.</summary>
    [Fact]
    public void TheTitleAsksForAFurtherCopy()
    {
        Prefs.Save(GameState.StoreId, new() { ["level"] = 5, ["premiumCurrency"] = 5000 });
        Answers["load"] = static _ => $$"""{"time":"1.7e9","state":"{{Copy(20, "loc01", coins: 7)}}"}""";
        Answers["get_activity_list"] = static _ => """{"act_list":[{"code":"magictree","name":"Tree","start_time":"01/01/2026 00:00:00","end_time":"02/01/2026 00:00:00"}]}""";
        Main.Begin();
        WaitUntil(static () => MessageBox.Visible);
        Assert.Null(Host.World.Find("BtnStart"));
        Reply("The server");
        Confirm();
        WaitUntil(() => Host.World.Find("BtnStart") != null);
        Host.Run(1);
        Assert.Equal("Tree", ResourceLoadHelper.Instance.GetSarvikGameEventConfig("magictree")?.Name);

        // A finger reaches the button: nothing is left over it.
        Input.Queue.TouchDown(0, new(667, 96));
        Host.Step();
        Input.Queue.TouchUp(0, new(667, 96));
        WaitUntil(static () => State.Player.Synchronized);
        Assert.Equal((20, 7, 1), (State.Player.Level, State.Player.PremiumCurrency, HeardBy("load").Length));
    }

    /// <summary>Few bytes that unfold into very many.</summary>
    [Fact]
    public void ACopyThatFillsTheMemoryDoesntKeepTheGameFromStarting()
    {
        byte[] bomb = [0, 0, .. Enumerable.Repeat<byte[]>([0xE0, 0xFF, 0], 125_000).SelectMany(static part => part)];
        Answers["load"] = _ => $$"""{"time":"1.7e9","state":"{{Convert.ToBase64String(bomb)}}"}""";
        long before = GC.GetTotalAllocatedBytes();
        Assert.Null(ErrorOf(Server.UpdateGameState));
        Assert.InRange(GC.GetTotalAllocatedBytes() - before, 0, 50_000_000);
        Start();
    }

    [Fact]
    public void PresentsOfTheServerWaitAsMailsAndArePaidOnce()
    {
        Answers["get_bonus_resource"] = static _ => """
            {"complete":1, "resources":[
                {"is_active":1, "bonus_count":1000, "bonus_type":"hammer", "create_bonus_at":"taken"},
                {"is_active":0.4, "bonus_count":2.9, "bonus_type":"hammer", "create_bonus_at":"a"},
                {"is_active":0, "bonus_count":5, "bonus_type":"dragon", "create_bonus_at":"unknown"},
                {"is_active":0, "bonus_count":-5, "bonus_type":"life", "create_bonus_at":"theft"},
                {"is_active":0, "bonus_count":50, "bonus_type":"premium currency", "create_bonus_at":"b"},
                {"is_active":0, "bonus_count":20, "bonus_type":"premium currency", "create_bonus_at":"d"},
                {"is_active":0, "bonus_count":3600, "bonus_type":"endless lives", "create_bonus_at":"c"}]}
            """;
        Answers["activate_bonus_resource"] = static request => (string)request.Query["create_at_bonus"]! == "c" ? "{}" : """{"complete":1}""";
        Start();
        WaitUntil(() => HeardBy("activate_bonus_resource").Length == 4);
        WaitUntil(static () => new GameMails(State.Player).Mails.Count == 3);
        Host.Run(1);

        (int coins, int hammers) = (State.Player.PremiumCurrency, State.Player.BombBonusCount);
        SceneObject button = Host.World.Find("mails")!;
        button.Get<Button>()!.Press();
        Host.Run(1);
        SceneObject window = DialogsManager.GetWindowFSMLumoUI(MailsWindow.WindowName).Object;
        Assert.Equal("<sprite=0> Hammers: x2\n<sprite=1> Coins: 70", window.Find("window/box/list")!.Get<Label>()!.Text);
        Button take = window.Find("window/box/take")!.Get<Button>()!;
        take.Press();
        take.Press();
        Host.Run(2);
        Assert.Equal((coins + 70, hammers + 2, false), (State.Player.PremiumCurrency, State.Player.BombBonusCount, button.IsActive));
    }

    [Fact]
    public void TestersKeepStatesOnTheServer()
    {
        Answers["save_levels"] = static _ => "";
        Start();
        State.Player.PremiumCurrency = 77;
        Do(() => Choose("SaveToServer"));
        WaitUntil(() => HeardBy("save_levels").Length == 1);
        string kept = ((string)HeardBy("save_levels")[0].Form["state"]!).Replace(' ', '+');
        State.Player.PremiumCurrency = 5;

        string state = "damaged";
        Answers["load_levels"] = static _ => """{"result":["rich"]}""";
        Answers["load_level"] = request => (string)request.Query["level"]! == "rich" ? $$"""{"state":"{{state}}"}""" : "{}";
        Do(() => Server.ServerLoadLevelController.GetLevelsName());
        WaitUntil(() => Server.ServerLoadLevelController.GetLevelsName().Count == 1);
        Do(() => Choose("LoadLevelFromServer", "rich"));
        WaitUntil(static () => MessageBox.Visible);
        Assert.Equal(5, State.Player.PremiumCurrency);
        MessageBox.Close();
        Host.Run(1);

        state = kept;
        Do(() => Choose("LoadLevelFromServer", "rich"));
        WaitUntil(static () => State.Player.PremiumCurrency == 77);
        OpenTown.WaitFor(Host);
    }

    private static void Choose(params string[] names)
    {
        IReadOnlyList<ConsoleCommand> commands = ConsoleCommands.All;
        foreach (string name in names[..^1])
            commands = commands.First(command => command.Name == name).Choices;
        commands.First(command => command.Name == names[^1]).Run!();
    }

    [Fact]
    public void ThePrestigeIsPublishedOneAfterTheOther()
    {
        Start();
        WaitUntil(() => HeardBy("prestige").Length == 1);
        Assert.Equal(($"{State.Player.Prestige}", "1", true), (HeardBy("prestige")[0].Query["prestige"], HeardBy("prestige")[0].Query["level"],
            ((string)HeardBy("prestige")[0].Query["categories"]!).StartsWith("[3150,", StringComparison.Ordinal)));
        Do(() =>
        {
            Server.PublishPrestige(5000);
            Server.PublishPrestige(4000);
        });
        WaitUntil(() => HeardBy("prestige").Length == 2);
        PlayOn(2);
        Assert.Equal(2, HeardBy("prestige").Length);
        WaitUntil(() => HeardBy("prestige").Length == 3);
        Assert.Equal(["5000", "4000"], HeardBy("prestige")[1..].Select(static request => request.Query["prestige"]));
    }

    [Fact]
    public void ThePingGoesOnUntilAnotherDevicePlays()
    {
        Start();
        string device = Device.Id;
        Answers["ping"] = _ => $$"""{"deviceid":"{{device}}"}""";
        Do(Server.PingServer.StartPing);
        for (int pings = 1; pings < 3; pings++)
        {
            Assert.Equal(pings - 1, HeardBy("ping").Length);
            PlayOn(130);
            WaitUntil(() => HeardBy("ping").Length == pings);
        }
        device = "another";
        PlayOn(130);
        WaitUntil(() => HeardBy("ping").Length == 3);
        WaitUntil(() => !Server.PingServer.IsRunning);
    }

    private void PlayOn(int seconds)
    {
        for (; seconds > 0; seconds--)
            Host.Step(1);
    }

    [Fact]
    public void AServerThatNeverAnswersIsWaitedForOnlyOnce()
    {
        Connect(longestAnswer: 1);
        using ManualResetEventSlim end = new();
        Func<Request, string?> silent = _ =>
        {
            end.Wait();
            return "";
        };
        foreach (string method in (string[])["load", "save", "get_bonus_resource", "get_ab_test_status", "check_ab_testing"])
            Answers[method] = silent;
        Assert.True(SceneLoader.Load("game"));
        WaitUntil(static () => State.Player.Synchronized);
        end.Set();
        Assert.Empty(HeardBy("check_ab_testing"));
    }

    /// <summary>An operator whose list is empty has the days of luck off, whatever the game's own calendar says.</summary>
    [Fact]
    public void OnlyTheServerTellsWhenWinsAreCounted()
    {
        CfgWinCounterEvent.Instance.HoldNow();
        Assert.Null(WinCounterEvent.Current);
        Services.Server = new NoServer();
        Assert.NotNull(WinCounterEvent.Current);
    }
}
