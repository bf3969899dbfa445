/*
 * Runs the game against a test server whose answers each test writes into Answers under the name
 * of a request. What the game asked is read back from Heard. Start brings the game up to an open
 * town, while single tests skip it where only the exchange with the server or the time taken
 * counts. Requests take their time, so the tests wait for a state to be reached before they check
 * it.
 */
using System.Diagnostics;
using Game;
using Quarrowfall.Engine.Scenes;
using Quarrowfall.Engine.Text;
using Quarrowfall.Engine.Ui;
using Quarrowfall.Game.DevTools;
using Quarrowfall.Game.Foundation.Storage;
using Quarrowfall.Game.Foundation.Windows;
using Quarrowfall.Game.LiveOps.Mails;
using Quarrowfall.Game.Server;
using Quarrowfall.Game.Ui.Messages;

namespace Quarrowfall.Game.Tests.Server;

/// <summary>The whole game beside its server.</summary>
public sealed class StartWithServerTests : ServerStand
{
    /// <summary>
    /// The order matters: the opening is skipped first, then the state must be in step with the
    /// server, and only then is the town waited for.
    /// </summary>
    private void Start()
    {
        Assert.True(SceneLoader.Load("game"));
        OpenTown.SkipOpening();
        WaitUntil(static () => State.Player.Synchronized);
        OpenTown.WaitFor(Host);
    }

    /// <summary>
    /// Packs a state as the server hands it out: the table becomes a binary message, is compressed
    /// and then written as Base64, so that it fits into a JSON text.
    /// </summary>
    private static string Copy(int level, string puzzle) => Convert.ToBase64String(Lzf.Compress(BinMsg.Encode(new Table
    {
        ["level"] = level,
        ["citizenTasks"] = new Table { ["__current"] = new Table { ["__puzzle"] = puzzle } },
    })));

    /// <summary>
    /// A copy with a higher level wins and an equal or lower one loses. The puzzle "fin00" makes a
    /// difference once the device has progress of its own: at level 1 the copy with level 20 is
    /// still taken, at level 5 it is not.
    /// </summary>
    [Theory]
    [InlineData(1, 20, "loc01", 20)]
    [InlineData(1, 20, "fin00", 20)]
    [InlineData(5, 20, "fin00", 5)]
    [InlineData(20, 20, "loc01", 20)]
    [InlineData(21, 20, "loc01", 21)]
    public void OnlyAFurtherCopyTakesThePlaceOfTheDevicesState(int own, int copy, string puzzle, int expected)
    {
        State.Player.Level = own;
        // Marks the device's own state. A copy lacks the mark, so reading it with false as the
        // default tells which of the two is in place.
        State.Player.Set("isOwn", true);
        Answers["load"] = _ => $$"""{"time":"1.7e9","state":"{{Copy(copy, puzzle)}}"}""";
        Assert.Null(ErrorOf(Server.UpdateGameState));
        Assert.Equal((expected, expected == own), (State.Player.Level, State.Player.Get("isOwn", false)));

        // What was replaced can still be had.
        Assert.Equal(expected == own ? 0 : 1, Snapshots.Names.Count);
    }

    [Fact]
    public void PresentsOfTheServerWaitAsMailsAndArePaidOnce()
    {
        // Of the six presents three are asked for: "a", "b" and "c". The first is already active,
        // "dragon" is no known kind and -5 is no amount to give. Fractions are cut off, so 0.4
        // counts as not active and 2.9 hammers become 2.
        Answers["get_bonus_resource"] = static _ => """
            {"complete":1, "resources":[
                {"is_active":1, "bonus_count":1000, "bonus_type":"hammer", "create_bonus_at":"taken"},
                {"is_active":0.4, "bonus_count":2.9, "bonus_type":"hammer", "create_bonus_at":"a"},
                {"is_active":0, "bonus_count":5, "bonus_type":"dragon", "create_bonus_at":"unknown"},
                {"is_active":0, "bonus_count":-5, "bonus_type":"life", "create_bonus_at":"theft"},
                {"is_active":0, "bonus_count":50, "bonus_type":"premium currency", "create_bonus_at":"b"},
                {"is_active":0, "bonus_count":3600, "bonus_type":"endless lives", "create_bonus_at":"c"}]}
            """;
        // The server does not confirm "c", so three requests lead to two mails.
        Answers["activate_bonus_resource"] = static request => (string)request.Query["create_at_bonus"]! == "c" ? "{}" : """{"complete":1}""";
        Start();
        WaitUntil(() => Heard.Count(static request => request.Method == "activate_bonus_resource") == 3);
        WaitUntil(static () => new GameMails(State.Player).Mails.Count == 2);
        Host.Run(1);

        (int coins, int hammers) = (State.Player.PremiumCurrency, State.Player.BombBonusCount);
        SceneObject button = Host.World.Find("mails")!;
        button.Get<Button>()!.Press();
        Host.Run(1);
        SceneObject window = DialogsManager.GetWindowFSMLumoUI(MailsWindow.WindowName).Object;
        Assert.Equal("Hammers: x2\nCoins: 50", window.Find("window/box/list")!.Get<Label>()!.Text);
        Button take = window.Find("window/box/take")!.Get<Button>()!;
        take.Press();
        // The second press comes before another frame has run and must not pay again: the sums
        // below rise by 50 and 2 once.
        take.Press();
        Host.Run(2);
        Assert.Equal((coins + 50, hammers + 2, false), (State.Player.PremiumCurrency, State.Player.BombBonusCount, button.IsActive));
    }

    [Fact]
    public void TestersKeepStatesOnTheServer()
    {
        Answers["save_levels"] = static _ => "";
        Start();
        State.Player.PremiumCurrency = 77;
        Do(() => Choose("SaveToServer"));
        WaitUntil(() => Heard.Any(static request => request.Method == "save_levels"));
        // Base64 contains plus signs, which the decoding of a form turns into spaces. Base64
        // itself has no spaces, so all of them can be turned back.
        string kept = ((string)Heard.Last(static request => request.Method == "save_levels").Form["state"]!).Replace(' ', '+');
        State.Player.PremiumCurrency = 5;

        // The answer below reads this variable at the time of each request, so a later assignment
        // changes what the server sends.
        string state = "damaged";
        Answers["load_levels"] = static _ => """{"result":["rich"]}""";
        Answers["load_level"] = request => (string)request.Query["level"]! == "rich" ? $$"""{"state":"{{state}}"}""" : "{}";
        // This call sets off the request for the names; the list is then asked again until "rich"
        // has arrived.
        Do(() => Server.ServerLoadLevelController.GetLevelsName());
        WaitUntil(() => Server.ServerLoadLevelController.GetLevelsName().Count == 1);
        Do(() => Choose("LoadLevelFromServer", "rich"));
        WaitUntil(static () => MessageBox.Visible);
        // A state that can't be read leads to a message and leaves the current one untouched, here
        // with its 5 coins.
        Assert.Equal(5, State.Player.PremiumCurrency);
        MessageBox.Close();
        Host.Run(1);

        state = kept;
        Do(() => Choose("LoadLevelFromServer", "rich"));
        WaitUntil(static () => State.Player.PremiumCurrency == 77);
        OpenTown.WaitFor(Host);
    }

    /// <summary>
    /// Follows the names down the tree of console commands: all but the last open a list of
    /// choices, the last one is run. With a single name the loop is passed over. A name that
    /// doesn't exist makes First throw, which fails the test.
    /// </summary>
    private static void Choose(params string[] names)
    {
        IReadOnlyList<ConsoleCommand> commands = ConsoleCommands.All;
        foreach (string name in names[..^1])
            commands = commands.First(command => command.Name == name).Choices;
        commands.First(command => command.Name == names[^1]).Run!();
    }

    [Fact]
    public void AServerThatNeverAnswersHoldsTheStartUpForAFewSecondsOnly()
    {
        using ManualResetEventSlim end = new();
        // Blocks the answering side until the event is set, so the game sees a server that accepts
        // requests and stays silent.
        Func<Request, string> silent = _ =>
        {
            end.Wait();
            return "";
        };
        foreach (string method in (string[])["load", "save", "get_bonus_resource", "get_ab_test_status", "check_ab_testing"])
            Answers[method] = silent;
        Stopwatch time = Stopwatch.StartNew();
        Assert.True(SceneLoader.Load("game"));
        WaitUntil(static () => State.Player.Synchronized);
        // Lets the blocked answers go before the event is disposed at the end of the test.
        end.Set();
        Assert.InRange(time.Elapsed.TotalSeconds, 0, 4);
    }
}
